/*
 * Switches touches for the graphics found below its object at creation; later ones aren't in the
 * list. Locking spares the exceptions, which add up over calls, while destruction switches touches
 * on for each listed graphic that still exists.
 */
namespace ZKQuorl;

/// <summary>Lets touches pass through all graphics below one object.</summary>
public sealed class UITouchLocker : Component
{
    readonly HashSet<Graphic> exceptionsSet = [];
    List<Graphic> graphics = [];

    protected override void OnCreated() => graphics = Object.AllInChildren<Graphic>();

    public void LockTouch(SceneObject except)
    {
        exceptionsSet.UnionWith(except.AllInChildren<Graphic>());
        LockTouch();
    }

    public void LockTouch() => Switch(false);

    protected override void OnDestroyed() => Switch(true);

    void Switch(bool value)
    {
        foreach (var graphic in graphics)
            if (graphic.Exists() && (value || !exceptionsSet.Contains(graphic))) graphic.TakesTouches = value;
    }
}
