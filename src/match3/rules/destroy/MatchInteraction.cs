namespace Match3Base;

/// <summary>What happens when two special pieces are swapped together.</summary>
public sealed class MatchInteraction : Asset
{
    public string InteractionName = "";
    public MatchDestroy? MatchDestroy1;
    public MatchDestroy? MatchDestroy2;

    /// <summary>The piece that performs the combination.</summary>
    public PieceConfigEntry? DestroyPiece;

    public int ComboDelay;
}

public sealed class Match3InteractionConfig : Asset
{
    public List<Match3InteractionConfigEntry> Entries = [];
}

public sealed class Match3InteractionConfigEntry
{
    public MatchInteraction? MatchInteraction;
}
