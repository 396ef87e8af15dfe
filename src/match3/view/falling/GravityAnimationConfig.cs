namespace Match3Base;

/// <summary>How fast pieces fall.</summary>
public sealed class GravityAnimationConfig : Asset
{
    /// <summary>Seconds for a cell, and between pieces that start one after the other. Equal, they keep their distances.</summary>
    public float fallAnimationTime = .1f;
    public float delay;

    /// <summary>Of the fall as a whole, so that a column stays together while it gathers speed.</summary>
    public Ease fallEaseType;

    public static GravityAnimationConfig Shared => Resources.Load<GravityAnimationConfig>("StateAnimationConfigs/GravityAnimationConfig") ?? new();
}
