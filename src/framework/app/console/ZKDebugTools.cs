namespace ZKQuorl;

/// <summary>Gives test builds their console.</summary>
public static class ZKDebugTools
{
    static readonly PerWorld<SceneObject?> console = new(static () => null);

    /// <summary>Whoever hid it by a long press doesn't want it back in this run.</summary>
    internal static PerWorld<bool> IsHidden { get; } = new(static () => false);

    public static SceneObject? zkCanvasInstance => console.Value;

    public static void InstantiateZKCanvas(IInstanceManager instanceManager)
    {
        if (console.Value.Exists() || IsHidden.Value || Template.At("ZKDebugCanvas") is not { } template) return;
        console.Value = instanceManager.Instantiate(template);
        instanceManager.KeepAcrossLoads(console.Value);
    }
}
