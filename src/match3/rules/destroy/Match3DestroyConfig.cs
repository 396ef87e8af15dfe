namespace Match3Base;

/// <summary>Whether one step may hit a cell more than once.</summary>
public sealed class Match3DestroyConfig : Asset
{
    public bool EnableMultiHit;
    public List<Match3DestroyConfigEntry> Entries = [];
}

public sealed class Match3DestroyConfigEntry
{
    public MatchDestroy? MatchDestroy;
}
