using ZKMatch3Base;

namespace Match3Base;

/// <summary>Decides which pieces leave the board. So far it destroys nothing, and says so.</summary>
public sealed class Match3DestroyController : ClassController
{
    public override void RegisterController() => mvcRoot?.RegisterController(this);

    public void Init(IMatch3BoardController board, IMatch3Statistics statistics, PowerUpModeLoader powerUpModeLoader, IPieceStateHandler pieceStateHandler) { }

    public void DestroyByMatches(List<Match> matches, DestroyEntry destroyEntry) => Say();
    public void DestroyByPieces(Piece piece1, Piece piece2, DestroyEntry destroyEntry) => Say();
    public void DestroyPositionWithBooster(GridPosition position, DestroyEntry destroyEntry, Match3DestroyTileBooster booster) => Say();
    public void DestroyByPosition(GridPosition position, DestroyEntry destroyEntry, int layer, bool shouldSkipAsGoal) => Say();
    public void DestroyByPiecesList(List<Piece> pieces, DestroyEntry destroyEntry, int layer) => Say();
    public void DestroyByPiecesList(List<GridPosition> positions, DestroyEntry destroyEntry, int layer, bool shouldSkipAsGoal) => Say();
    public bool DestroyVanishablePieces(List<GridPosition> vanishPoints) => false;
    public void UpdateMatch3BoardController() { }

    void Say() => Log.Warning("The destroy rules are not there yet: nothing is destroyed", this);
}
