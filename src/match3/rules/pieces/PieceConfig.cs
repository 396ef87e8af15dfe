/*
 * Holds the list of piece kinds and answers lookups by id, by colour with destroy method, and by
 * piece type. The static properties lead to the catalogue in use, which comes from the registered
 * provider unless another was set directly. Lookup tables are built from the entries when first
 * needed and then kept, so the entries must be complete before the first lookup.
 */
namespace Match3Base;

/// <summary>The catalogue of all kinds of pieces.</summary>
public sealed class PieceConfig : Asset
{
    static readonly PerWorld<PieceConfig> piecesConfig = new(() => Provider("Match3 pieces config provider service is not registered").GetPieceConfig());
    static readonly PerWorld<TiledPieceConfig> tiledPieceConfig = new(() => Provider("Tiled pieces config provider service is not registered").GetTiledPieceConfig());

    public List<PieceConfigEntry> entries = [];

    Dictionary<int, PieceConfigEntry>? known;
    Dictionary<(int, DestroyMethod), PieceConfigEntry>? knownSpecials;
    PieceConfigEntry?[]? byId;
    List<int>? basicPieces;

    public static PieceConfig Match3Pieces => piecesConfig.Value;
    public static TiledPieceConfig TiledPieceConfig => tiledPieceConfig.Value;
    /// <summary>
    /// Replaces the piece catalogue only; the tiled one still comes from the provider.
    /// </summary>
    public static void SetTestsPiecesConfig(PieceConfig config) => piecesConfig.Value = config;

    static IMatch3PiecesConfigProvider Provider(string missing)
    {
        if (Match3Services.Instance.GetService<IMatch3PiecesConfigProvider>() is { } provider) return provider;
        Log.Error(missing);
        throw new InvalidOperationException(missing);
    }

    public static bool IsEmpty(int pieceId) => pieceId == -1;

    public Dictionary<int, PieceConfigEntry> knownPieces => known ??= MapPieces();

    /// <summary>By colour and destroy method.</summary>
    public Dictionary<(int, DestroyMethod), PieceConfigEntry> knownSpecialPieces => knownSpecials ??= MapSpecials();

    /// <summary>The colours, in catalogue order.</summary>
    public List<int> BasicPieces => basicPieces is { Count: > 0 } ? basicPieces
        : basicPieces = [.. entries.Where(e => e.PieceType == PieceTypeEnum.Basic).Select(e => e.Id)];

    /// <summary>The kind with this id, or null. As quick as the inner loops need it.</summary>
    internal PieceConfigEntry? Find(int id)
    {
        byId ??= MapById();
        // Slots are shifted by one so that id -1 has slot 0. Ids below that wrap round to huge
        // numbers in the cast and give null, as do ids past the end.
        return (uint)(id + 1) < (uint)byId.Length ? byId[id + 1] : null;
    }

    /// <summary>How often a piece must be hit until it has become another and that one is gone, too; 0 when it never becomes that.</summary>
    public int HitsUntilGone(int pieceId, PiecesConfigEnum last)
    {
        // Bounds the walk, since kinds that turn into each other would otherwise keep it going for
        // ever.
        const int Most = 10;
        for (int hits = 1; hits <= Most && Find(pieceId) is { } kind; hits++)
        {
            // If A becomes B and B is the last, A fails at hit 1 and B matches at hit 2, so the
            // answer is 2. Asked about the last kind itself, it is 1.
            if (pieceId == (int)last) return hits;
            pieceId = (int)kind.ReplaceOnDestroy;
        }
        return 0;
    }

    /// <summary>
    /// Gives -1 for no colour, for the default method, and for a pair the catalogue lacks. The
    /// method must match as a whole: a piece with Row and Column together isn't found under Row.
    /// </summary>
    public int GetSpecialPieceId(int matchableId, DestroyMethod specialType) =>
        matchableId != -1 && specialType != DestroyMethod.Default && knownSpecialPieces.TryGetValue((matchableId, specialType), out var special) ? special.Id : -1;

    /// <summary>
    /// The draw comes before the lookup, so it gives -1 when the colour has no piece of the drawn
    /// method. The array must not be empty.
    /// </summary>
    public int GetRandomSpecialId(int matchableId, DestroyMethod[] specials) =>
        GetSpecialPieceId(matchableId, specials[Random.Range(0, specials.Length)]);

    public int GetRandomBasicPieceId() => BasicPieces[Random.Range(0, BasicPieces.Count)];

    Dictionary<int, PieceConfigEntry> MapPieces()
    {
        var map = new Dictionary<int, PieceConfigEntry>();
        foreach (var entry in entries)
        {
            if (entry.Id == -1) Log.Error("Piece id is not defined", entry);
            // Of entries with the same id the last one wins.
            map[entry.Id] = entry;
        }
        return map;
    }

    PieceConfigEntry?[] MapById()
    {
        // The highest id needs slot id + 1, hence two more than the maximum: with ids 0 and 5
        // there are 7 slots, and 5 lies in the last.
        var map = new PieceConfigEntry?[knownPieces.Count == 0 ? 0 : knownPieces.Keys.Max() + 2];
        foreach (var (id, entry) in knownPieces) map[id + 1] = entry;
        return map;
    }

    Dictionary<(int, DestroyMethod), PieceConfigEntry> MapSpecials()
    {
        var map = new Dictionary<(int, DestroyMethod), PieceConfigEntry>();
        foreach (var entry in entries)
        {
            if (entry.PieceType is not (PieceTypeEnum.Special or PieceTypeEnum.Rainbow)) continue;
            // Five of any colour make the same rainbow.
            if (entry.DestroyMethod == DestroyMethod.Rainbow)
                foreach (var colour in entries)
                    if (colour is { DestroyMethod: DestroyMethod.Default, Matchable: true }) map[((int)colour.MatchableId, DestroyMethod.Rainbow)] = entry;
            map[((int)entry.MatchableId, entry.DestroyMethod)] = entry;
        }
        return map;
    }
}
