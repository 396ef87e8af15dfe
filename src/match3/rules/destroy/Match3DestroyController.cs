/*
 * Keeps the state of one destroy step and writes it into the board at the end. Init has to come
 * first, as it fetches the configs and joins the event bus. ResetToLists then opens each step, the
 * destroy methods fill destroyList and the sets beside it, and UpdateMatch3BoardController carries
 * the result over to the board. Until that last call the board still holds the old pieces, so
 * strategies and views ask the queries here what is already on its way out.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What destroy strategies and views ask about the step under way.</summary>
public interface IMatch3DestroyController
{
    MatchInteraction? GetPiecesInteration(PieceConfigEntry pieceConfig1, PieceConfigEntry pieceConfig2);
    bool IsCenterCollapse(Piece piece, DestroyEntry entry);
    DestroyedPiece GetPieceToDestroy(int x, int y, int layer, int delay, DestroyedPiece? trigger);
    bool IsPieceBeingDestroyed(DestroyedPiece piece);
    bool IsPieceBeingDestroyedAtPosition(GridPosition position);
    bool HasPieceAbove(int x, int y);
    bool HasPieceBelow(int x, int y);
    bool CanDestroy(int pieceId);
    IReadOnlyCollection<DestroyedPiece> GetDestroyedPieces();

    /// <summary>Tells the match that this piece belongs to, which need not be the one on the screen.</summary>
    void DispatchEvent(ZKEvent happened);
}

/// <summary>Decides what leaves the board, how late, what appears in its place and which treasures come to light.</summary>
public sealed partial class Match3DestroyController : ClassController, IMatch3DestroyController
{
    const int Rainbow = (int)PiecesConfigEnum.PIECE_REMOVE_EQUAL;

    /// <summary>The actions of the current step, in the order the view plays them.</summary>
    public readonly List<DestroyEntry> destroyList = [];

    // These span all actions of a step: whichever reaches a piece first has it.
    readonly HashSet<DestroyedPiece> destroyedPieces = new(DestroyedPiece.SameLayerAndKind);
    readonly HashSet<Piece> tilesToInstantiate = [];
    readonly HashSet<GridPosition> hitCells = [];

    IMatch3BoardController board = null!;
    IMatch3Statistics statistics = null!;
    IPieceStateHandler pieceStateHandler = null!;
    PowerUpModeLoader powerUpModeLoader = null!;
    IDoubleHitPieceTracker doubleHits = null!;
    Dictionary<int, PieceConfigEntry> knownPieces = [];
    MatchPatternsConfig patterns = null!;
    Match3InteractionConfig interactions = null!;
    /// <summary>
    /// Null when the level score is switched off, so calls to it have to allow for that.
    /// </summary>
    SpecialPiecesCombosTracker? combos;
    IEventManager? events;
    bool canHitTwice, isOnBonus;

    /// <summary>A match left a special piece behind.</summary>
    public event Action? OnSpecialPieceCreated;

    public override void RegisterController() => mvcRoot!.RegisterController(this);

    /// <summary>
    /// The board must have its piece and pattern configs ready, since they are read here and kept.
    /// </summary>
    public void Init(IMatch3BoardController board, IMatch3Statistics statistics, PowerUpModeLoader powerUpModeLoader, IPieceStateHandler pieceStateHandler, IEventManager events)
    {
        this.board = board;
        this.statistics = statistics;
        this.powerUpModeLoader = powerUpModeLoader;
        this.pieceStateHandler = pieceStateHandler;
        knownPieces = board.GetPiecesConfig().knownPieces;
        patterns = board.GetPatternsConfig();
        doubleHits = board.GetDoubleHitPieceTracker();
        // Without the config asset no piece can be hit twice; without the interaction config
        // below, the list of combinations is empty.
        canHitTwice = Resources.Load<Match3DestroyConfig>("Match3/Configs/Match3DestroyConfig")?.EnableMultiHit ?? false;
        interactions = Resources.Load<Match3InteractionConfig>("Match3/Configs/Match3InteractionConfig") ?? new();
        isOnBonus = false;
        ResetToLists();
        // This is the bus passed in, not the field of the same name, which Listen sets on the next
        // line.
        combos = Match3Services.Instance.GetService<ILevelScoreToggle>() is { LevelScoreToggle: true } ? new(events) : null;
        Listen(events);
    }

    void Listen(IEventManager bus)
    {
        // Leaves the old bus before the field is overwritten. Otherwise a second Init would leave
        // the handlers on a bus that can no longer be reached from here, or register them twice on
        // the same one.
        events?.RemoveEventListener<OnDestroyStatefulPiecesEvent>(DestroyStatefulPieces);
        events?.RemoveEventListener<BonusEvent>(EnterBonus);
        events = bus;
        bus.AddEventListener<OnDestroyStatefulPiecesEvent>(DestroyStatefulPieces);
        bus.AddEventListener<BonusEvent>(EnterBonus);
    }

    void EnterBonus(BonusEvent _) => isOnBonus = true;

    /// <summary>
    /// Does nothing before Init, when there is no bus yet.
    /// </summary>
    public void DispatchEvent(ZKEvent happened) => events?.DispatchEvent(happened);

    /// <summary>Starts a new step.</summary>
    public void ResetToLists()
    {
        // The collections are emptied, not replaced, so whoever holds destroyList sees the new
        // step in the same list.
        destroyList.Clear();
        destroyedPieces.Clear();
        tilesToInstantiate.Clear();
        hitCells.Clear();
    }

    /// <summary>Writes the step into the board. Whatever goes is gone before anything new is placed.</summary>
    public void UpdateMatch3BoardController()
    {
        // Two passes over all entries, because one entry may create a piece where a later one
        // destroys. In a single pass a new piece at (3, 4) would be wiped by the later entry on
        // the same layer. An id of -1 leaves the cell empty.
        foreach (var entry in destroyList)
            foreach (var gone in entry.piecesToDestroy)
                board.Replace(gone.Piece.x, gone.Piece.y, gone.Layer, -1);
        foreach (var entry in destroyList)
            for (int i = entry.piecesToInstantiate.Count - 1; i >= 0; i--)
            {
                var piece = entry.piecesToInstantiate[i];
                board.Replace(piece, knownPieces[piece.id].Layer);
            }
    }

    void AddDestroyEntry(DestroyEntry entry)
    {
        // Entries can be handed on from a trigger to its chain, and one listed twice would be
        // played and written twice.
        if (!destroyList.Contains(entry)) destroyList.Add(entry);
    }

    /// <summary>
    /// The entry is listed while still empty, so the order of play follows the order of creation
    /// and not of filling.
    /// </summary>
    DestroyEntry NewEntry()
    {
        var entry = new DestroyEntry();
        destroyList.Add(entry);
        return entry;
    }

    /// <summary>
    /// This is the live set, not a copy: it grows during the step, and adding to it inside a
    /// foreach over it throws.
    /// </summary>
    public IReadOnlyCollection<DestroyedPiece> GetDestroyedPieces() => destroyedPieces;
    /// <summary>
    /// Equality is that of the comparer given to the set, not the one DestroyedPiece has by itself.
    /// </summary>
    public bool IsPieceBeingDestroyed(DestroyedPiece piece) => destroyedPieces.Contains(piece);
    public bool IsPieceBeingInstantiated(Piece piece) => tilesToInstantiate.Contains(piece);

    /// <summary>
    /// Looks at the cell alone, so a piece on any layer counts. It walks the whole set, as the set
    /// is not keyed by position.
    /// </summary>
    public bool IsPieceBeingDestroyedAtPosition(GridPosition position)
    {
        foreach (var piece in destroyedPieces)
            if (piece.Piece.ToGridPosition() == position) return true;
        return false;
    }

    /// <summary>
    /// True when this entry creates a piece on the same cell. Id and layer play no part, and other
    /// entries are not searched.
    /// </summary>
    public bool IsCenterCollapse(Piece piece, DestroyEntry entry)
    {
        foreach (var created in entry.piecesToInstantiate)
            if (created.x == piece.x && created.y == piece.y) return true;
        return false;
    }

    /// <summary>
    /// Above means the chain layer and below the grass layer; -1 stands for an empty place.
    /// </summary>
    public bool HasPieceAbove(int x, int y) => board.GetPieceIdAtPosition(x, y, CHAIN_LAYER) != -1;
    public bool HasPieceBelow(int x, int y) => board.GetPieceIdAtPosition(x, y, GRASS_LAYER) != -1;
    /// <summary>
    /// The empty cell is ruled out first, because the lookup throws for an id that is not in
    /// knownPieces.
    /// </summary>
    public bool CanDestroy(int pieceId) => pieceId != -1 && knownPieces[pieceId].Destructible;

    /// <summary>
    /// Counts steps along rows and columns: from (1, 2) to (4, 6) is 3 + 4 = 7, where the spreading
    /// of a special piece would reckon 5.
    /// </summary>
    public static int GetPieceDistance(Piece a, Piece b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);
}
