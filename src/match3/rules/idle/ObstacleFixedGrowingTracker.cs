using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Knows where growing obstacles may spread.</summary>
public interface IObstacleFixedGrowingTracker : IGrowablePositionTracker
{
    void Init();
    void AddPiece(PieceConfigEntry pieceConfig, GridPosition position);
    void RemovePiece(PieceConfigEntry pieceConfig, GridPosition position);

    /// <summary>Cells of growing obstacles, in the order in which they came.</summary>
    OrderedPositions GetTrackedPositions();
    void SetTrackedPositions(IReadOnlyCollection<GridPosition> positions);
}

public interface IGrowablePositionTracker
{
    List<GrowingPosition> GetFreeEmptyEdgePositions();
}

/// <summary>A free cell, and the obstacle that may grow into it.</summary>
public readonly record struct GrowingPosition(int Id, GridPosition Position);

public sealed class ObstacleFixedGrowingTracker(IMatch3BoardController boardController, IGoalChecker goalsController, int trackingLayer) : IObstacleFixedGrowingTracker
{
    readonly OrderedPositions trackingPositions = new();

    public void Init()
    {
        trackingPositions.Clear();
        foreach (var tile in boardController.GetTiles())
            if (boardController.GetPieceAtTile(tile, trackingLayer) is { GrowOnPreIdle: true }) trackingPositions.Add(new(tile.X, tile.Y));
    }

    public void AddPiece(PieceConfigEntry pieceConfig, GridPosition position)
    {
        if (pieceConfig.GrowOnPreIdle) trackingPositions.Add(position);
    }

    public void RemovePiece(PieceConfigEntry pieceConfig, GridPosition position)
    {
        if (pieceConfig.GrowOnPreIdle) trackingPositions.Remove(position);
    }

    public OrderedPositions GetTrackedPositions() => trackingPositions;
    public void SetTrackedPositions(IReadOnlyCollection<GridPosition> positions) => trackingPositions.Set(positions);

    /// <summary>A cell beside two obstacles is listed twice: it is twice as likely to be grown over.</summary>
    public List<GrowingPosition> GetFreeEmptyEdgePositions()
    {
        var free = new List<GrowingPosition>();
        foreach (var position in trackingPositions)
            foreach (var neighbour in position.Get4AdjacentPositions(boardController))
                if (IsFree(neighbour)) free.Add(new(boardController.GetPieceIdAtPosition(position, MATCHABLE_LAYER), neighbour));
        return free;
    }

    bool IsFree(GridPosition position)
    {
        var tile = boardController.GetTileAtPosition(position.x, position.y);
        return boardController.GetPieceAtTile(tile, trackingLayer) is not { } kind
            || kind is { GrowOnPreIdle: false, PieceType: not PieceTypeEnum.Obstacle } && !goalsController.IsAGoal(kind.Id)
                && tile.Layers[CHAIN_LAYER] == (int)PiecesConfigEnum.EMPTY_TILE && !tile.IsPreIdleMoving;
    }
}
