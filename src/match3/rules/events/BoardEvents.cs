namespace Match3Base.Events;

/// <summary>Signal: a growing obstacle left the board.</summary>
public sealed class DestroyedObstacleFixedGrowingEvent : ZKEvent;

/// <summary>Every piece of a group has changed: all of them go.</summary>
public sealed class OnDestroyStatefulPiecesEvent : ZKEvent
{
    public List<GridPosition> PositionsToDestroy = [];
    public int StatefulPieceId;
}

/// <summary>The view removed a piece that is drawn with its neighbours.</summary>
public sealed class OnDestroyTiledPiecesEvent : ZKEvent
{
    public GridPosition Position;
    public int PieceId;
}

/// <summary>The view made a piece that is drawn with its neighbours.</summary>
public sealed class OnInstanciateTiledPiecesEvent : ZKEvent
{
    public GridPosition Position;
}

/// <summary>Signal: the player may begin.</summary>
public sealed class OnMatch3GameStarted : ZKEvent;

/// <summary>A special piece went off alone (the second method is Default) or together with another.</summary>
public sealed class ActivateSpecialPiecesComboEvent : ZKEvent
{
    public DestroyMethod DestroyMethod1;
    public DestroyMethod DestroyMethod2;
}
