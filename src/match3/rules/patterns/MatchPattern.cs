namespace Match3Base;

/// <summary>A shape that is a match.</summary>
public sealed class MatchPattern : PatternBase
{
    public GridPosition MatchCenter = new(-1, -1);

    public List<GridPosition> MatchCenterRotations { get; private set; } = [];

    public override void PrecalculateRotations()
    {
        if (MatchCenter.x < 0 || MatchCenter.y < 0) Log.Warning("MatchPattern: match center was not set", Name);
        base.PrecalculateRotations();
        MatchCenterRotations = [MatchCenter, .. Turns().Select(turns => Turned(MatchCenter, turns))];
    }
}

/// <summary>All matches of a power-up mode. The first that fits wins, however small it is.</summary>
public sealed class MatchPatternsConfig : Asset
{
    public List<MatchPattern> Patterns = [];

    /// <summary>Where on the board to look more closely. Each must be among <see cref="Patterns"/> too.</summary>
    public List<MatchPattern> BasicPatterns = [];
}
