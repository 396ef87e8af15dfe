using System.Numerics;
using ZKMatch3Base;

namespace Match3Base;

/// <summary>The board of a match: what lies where, what may be moved, and what follows from it.</summary>
public interface IMatch3BoardController : IMVCController
{
    void LoadBoard(IStageConfig config);
    int GetSpecialPieceId(int matchableId, DestroyMethod destroyMethod);

    void DestroyPositionWithBooster(GridPosition position, DestroyEntry destroyEntry, Match3DestroyTileBooster booster);
    void DestroyPositions(List<Piece> pieces, DestroyEntry destroyEntry);
    void DestroyByPosition(GridPosition position, DestroyEntry destroyEntry, bool shouldSkipAsGoal);
    bool CheckMatchOnWholeGrid(DestroyEntry? destroyEntry);
    bool CanSwap(Piece p1, Piece p2, bool ignoreCanSwapExtension);
    bool CanDoubleTap(GridPosition position);
    bool CheckMatchOnSwapNotDestroying(GridPosition origin, GridPosition target, List<Match> matches);
    bool CheckMatchOnSwap(Piece p1, Piece p2, DestroyEntry destroyEntry);
    void SubscribeOnShuffleAction(Action callback, bool subscribe);
    bool PowerUpExplodeOnEndSwap(Piece p1, Piece p2, List<Match>? matches, DestroyEntry destroyEntry);
    bool CheckSpecialSwap(Piece p1, Piece p2);

    /// <summary>The hints found so far; empty again after each change of the board.</summary>
    List<MatchHint> GetMatchHints();
    void GetMatchHints(List<MatchHint> hints);
    void GetMatchHintsForAIPlayer(List<MatchHint> hints, int numberOfHints, bool fullSearch);
    bool IsThereAFreePowerUpOnBoard();
    void GetSpecialInteractionHints(List<MatchHint> hints);
    void GetBestSpecialSwapHint(List<MatchHint> hints);

    void AutoShuffle(List<ShuffleInfo> shuffleData);
    void SwapPieces(Piece p1, Piece p2);
    void SwapPieces(GridPosition a, GridPosition b, int layer);
    bool UpdateVanishablePieces();

    /// <summary>The one way anything on the board changes. It leaves the piece counters to the caller.</summary>
    void SetPiece(int x, int y, int layer, int pieceId);
    void SetPiece(Piece piece, int layer);

    Tile GetTileAtPosition(int x, int y);
    int GetMatchableIdAtPosition(int x, int y);
    int GetMostAvailableNotGoalPieceMatchableId();
    IStageConfig GetLoadedStageConfig();
    int GetPieceIdAtPosition(GridPosition position, int layer);
    int GetPieceIdAtPosition(int x, int y, int layer);
    PieceConfigEntry? GetPieceAtTile(Tile tile, int layer);
    bool IsSpawner(int x, int y);
    bool IsWall(int x, int y);
    bool IsPieceTile(int x, int y);
    List<GridPosition> GetVanishingPoints();

    /// <summary>Whoever changes a piece counts it.</summary>
    PieceCounts Counts { get; }
    BuriedTreasures Treasures { get; }

    MatchCheckerGrid GetMatchChecker();
    Match3DestroyController GetDestroyer();

    int GetRandomPieceId(bool basic);
    void UpdateShuffablePieces(bool discardDefaultPieces);
    List<GridPosition> GetReplaceablePiecesPositions(bool discardDefaultPieces);
    List<GridPosition> GetPregameBoosterSpawnPositions();
    void UpdateMatchChecker();

    /// <summary>Private copies of the cells, and of all that follows them.</summary>
    (Tile[,] Tiles, BoardTracking Tracking) Capture();
    void Restore(Tile[,] captured, BoardTracking tracking);

    OrderedPositions GetSpecialPiecesInBoard();
    List<GridPosition> GetPreIdlePiecesInBoard();
    void SetSpecialPiecesInBoard(IReadOnlyCollection<GridPosition> positions);
    void SetPreIdlePiecesInBoard(IReadOnlyCollection<GridPosition> positions);

    bool AreNotMatchable(Piece p1, Piece p2);
    PieceConfigEntry? GetPieceEntryById(int pieceId);
    void Init(PieceConfig pieceConfig, IStageConfig stageConfig, IMatch3Statistics match3Statistics, PowerUpModeLoader powerUpModeLoader, IObstacleFixedGrowingTracker? fixedGrowingTracker, IEventManager events);
    Tile[,] GetTiles();
    PieceConfig GetPiecesConfig();
    IMatch3BoardView? GetMatch3BoardView();
    ICanSwapExtension? GetCanSwapExtension();
    bool CanReplaceOrDestroy(GridPosition position, Match3DestroyTileBooster booster);
    void SetCanSwapExtension(ICanSwapExtension? extension);
    MatchPatternsConfig GetPatternsConfig();
    List<GridPosition> GetShuffablePieces();
    List<GridPosition> ForceUpdateAndGetShuffablePieces();
    PowerUpModeLoader GetPowerUpModeLoader();
    bool UpdateStatefulPieces();
    void UpdateTiledPieces();
    void UpdateTiledPiece(GridPosition position);
    void UpdateTiledTiles();
    PreIdleData GetPreIdleData();
    IPieceStateHandler GetPieceStateHandler();
    IPreIdleHandler GetPreIdleHandler();
    Vector3 GetMovesUIPosition();
    IDoubleHitPieceTracker GetDoubleHitPieceTracker();
    bool HasAGoalInPosition(GridPosition position);
}
