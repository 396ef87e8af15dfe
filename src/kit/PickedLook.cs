namespace Engine;

/// <summary>Shows some things while the toggle beside it is on, and another while it's off.</summary>
public sealed class PickedLook : Component
{
    public required SceneObject[] On { get; init; }
    public required SceneObject Off { get; init; }

    protected override void OnCreated()
    {
        var toggle = Get<Toggle>()!;
        toggle.Changed += Show;
        Show(toggle.IsOn);
    }

    void Show(bool on)
    {
        foreach (var thing in On) thing.Active = on;
        if (Get<Toggle>()!.Interactable) Off.Active = !on;
    }
}
