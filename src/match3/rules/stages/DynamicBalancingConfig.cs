namespace Match3Base;

/// <summary>When and how a stage helps a player who falls behind.</summary>
public sealed class DynamicBalancingConfig
{
    public int MovesThreshold;
    public int DelayedMovesThreshold;
    public bool MissingFruitEnabled;
    public bool DoubleFruitEnabled;

    /// <summary>Percent given to the missing colour.</summary>
    public int MinimumDropProbability;

    // The drop probability alone doesn't make two settings differ.
    public override bool Equals(object? other) => other is DynamicBalancingConfig config
        && config.MovesThreshold == MovesThreshold
        && config.DelayedMovesThreshold == DelayedMovesThreshold
        && config.MissingFruitEnabled == MissingFruitEnabled
        && config.DoubleFruitEnabled == DoubleFruitEnabled;

    public override int GetHashCode() =>
        HashCode.Combine(MovesThreshold, DelayedMovesThreshold, MissingFruitEnabled, DoubleFruitEnabled);
}
