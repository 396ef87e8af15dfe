using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What the board on the screen may ask the rules. It changes nothing.</summary>
public interface IMatch3BoardInfoStrategy
{
    bool IsTeleportOut(int x, int y);
    bool IsSpawner(int x, int y);
    bool IsWall(int x, int y);
    bool IsPieceTile(int x, int y);
    int GetPieceIdAtPosition(int x, int y);
    void CheckMatchOnSwapNotDestroying(GridPosition pieceToSwap, GridPosition targetPosition, List<Match> matches);
    Tile[,] GetTiles();
    IStageInfo GetStageInfo();
    Tile GetTileAtPostion(int x, int y);
    bool IsAllGoalsCompleted();
    bool ShouldCollectGoal(int pieceId);
    Vector3 GetGoalsUIPosition(int pieceId);
    Component? GetGoalsUI(int destroyedPieceMatchableId);
    Vector3 GetCoinUIPosition();
    void IncreaseCoinCollectGoal(int amount);
    IStageConfig GetStageConfig();
    bool IsAGoal(int pieceId);
    void OnIncrementGoalUIValue(int destroyedMatchableId);
    Vector3 GetMovesUIPosition();

    /// <summary>Outside the board it points back into it.</summary>
    Direction GetGravityDirection(int x, int y);
}

public sealed class Match3BoardInfoStrategy(IMatch3Controller match3Controller, IMatch3BoardController boardController, IGravityController gravityController) : IMatch3BoardInfoStrategy
{
    IMatch3GoalsController Goals => match3Controller.Match3GoalsController;

    public bool IsTeleportOut(int x, int y) => gravityController.IsTeleportOut(x, y);

    public bool IsSpawner(int x, int y) => boardController.IsSpawner(x, y);
    public bool IsWall(int x, int y) => boardController.IsWall(x, y);
    public bool IsPieceTile(int x, int y) => boardController.IsPieceTile(x, y);
    public int GetPieceIdAtPosition(int x, int y) => boardController.GetPieceIdAtPosition(x, y, MATCHABLE_LAYER);
    public void CheckMatchOnSwapNotDestroying(GridPosition pieceToSwap, GridPosition targetPosition, List<Match> matches) =>
        boardController.CheckMatchOnSwapNotDestroying(pieceToSwap, targetPosition, matches);
    public Tile[,] GetTiles() => boardController.GetTiles();
    public IStageInfo GetStageInfo() => boardController.GetLoadedStageConfig().GetStageInfo();
    public Tile GetTileAtPostion(int x, int y) => boardController.GetTileAtPosition(x, y);
    public Vector3 GetMovesUIPosition() => boardController.GetMovesUIPosition();

    public IStageConfig GetStageConfig() => match3Controller.StageConfig;
    public bool IsAllGoalsCompleted() => match3Controller.IsAllGoalsCompleted;
    public bool IsAGoal(int pieceId) => Goals.IsAGoal(pieceId);
    public bool ShouldCollectGoal(int pieceId) => Goals.ShouldCollectGoal(pieceId);
    public void OnIncrementGoalUIValue(int destroyedMatchableId) => Goals.OnIncrementGoalUIValue?.Invoke(destroyedMatchableId);

    public Vector3 GetGoalsUIPosition(int pieceId) => Goals.GoalsView?.GetGoalsUIPosition(pieceId) ?? default;
    public Component? GetGoalsUI(int destroyedPieceMatchableId) => Goals.GoalsView?.GetGoalsUI(destroyedPieceMatchableId);
    public Vector3 GetCoinUIPosition() => Goals.GoalsView?.GetCoinUIPosition() ?? default;
    public void IncreaseCoinCollectGoal(int amount) => Goals.GoalsView?.IncreaseCoinCollectGoal(amount);

    public Direction GetGravityDirection(int x, int y) =>
        x < 0 ? Direction.Right
        : x >= BOARD_WIDTH ? Direction.Left
        : y < 0 ? Direction.Down
        : y >= BOARD_HEIGHT ? Direction.Up
        : boardController.GetTileAtPosition(x, y).GravityDirection;
}
