namespace Lunvik.QA;

/// <summary>Shows what is hidden, and hides what is shown.</summary>
public sealed class ToggleObjectButton : Component
{
    public required IReadOnlyList<SceneObject> targets { get; init; }

    protected override void OnStarted() => Get<Button>()!.Clicked += OnClick;

    void OnClick()
    {
        foreach (var target in targets) target.Active = !target.Active;
    }
}
