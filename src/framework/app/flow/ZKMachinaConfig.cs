namespace ZKQuorl.Flow;

/// <summary>What the flow machine is set up with.</summary>
public sealed class ZKMachinaConfig : Asset
{
    public FlowGraph? ZKMachinaFlowController { get; init; }

    /// <summary>Keeps all touches while one screen gives way to another.</summary>
    public Template? ZKMachinaLockScreenPrefab { get; init; }
    public Template? ZKMachinaCanvas { get; init; }

    /// <summary>The dark behind the screen in front.</summary>
    public Template? ZKMachinaModal { get; init; }
    public int CanvasDistance { get; init; } = 10;
}
