namespace Match3Base;

/// <summary>The catalogue of all kinds of pieces.</summary>
public sealed partial class PieceConfig : Asset
{
    static PieceConfig? piecesConfig;

    public List<PieceConfigEntry> entries = [];

    Dictionary<int, PieceConfigEntry>? known;

    public static PieceConfig Match3Pieces => piecesConfig ?? throw new InvalidOperationException("Match3 pieces config provider service is not registered");

    public static void SetTestsPiecesConfig(PieceConfig config) => piecesConfig = config;

    public Dictionary<int, PieceConfigEntry> knownPieces => known ??= entries.ToDictionary(e => e.Id);
}
