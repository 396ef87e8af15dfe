namespace Match3Base;

/// <summary>One kind of piece. The rules ask these marks instead of knowing kinds.</summary>
public sealed class PieceConfigEntry : Asset
{
    public int Id = -1;

    /// <summary>The colour it matches as.</summary>
    public PiecesConfigEnum MatchableId = PiecesConfigEnum.EMPTY_TILE;

    /// <summary>What takes its place when it is destroyed.</summary>
    public PiecesConfigEnum ReplaceOnDestroy = PiecesConfigEnum.EMPTY_TILE;

    public string GoalAnalyticsName = "";

    /// <summary>Its sign in the list of goals.</summary>
    public Sprite? HudIcon;

    /// <summary>Its sign in the stage editor.</summary>
    public Sprite? StageEditorMarker;

    /// <summary>How it looks on the board.</summary>
    public Template? Prefab;

    public int Layer;
    public int DefaultProbability;
    public bool Swappable;
    public bool Matchable;
    public bool Gravity;
    public bool Destructible;
    public bool AdjacentDestructible;
    public bool CanDestroyAdjacencies = true;

    /// <summary>It leaves the board at vanish cells.</summary>
    public bool Vanish;

    /// <summary>It enters by growing chance, not by the weighted table.</summary>
    public bool DynamicSpawn;

    public bool DoubleTappable;
    public bool HasState;
    public bool ShowInEditor;
    public bool IsTiledPiece;
    public bool AvoidRemoveEqualSwap;
    public bool AvoidEmptySwap;
    public bool AvoidEqualSwap;
    public bool GrowOnPreIdle;
    public bool ReplacePieceOnPreIdle;
    public PiecesConfigEnum PieceToReplace;
    public bool IsAutoDamageable;
    public bool SwapOnPreIdle;
    public Direction PreIdleSwapDirection;
    public bool ModifyOnDestroy;
    public List<DestroyStrategy> DestroyStrategies = [];
    public PieceTypeEnum PieceType;
    public PieceGoalType GoalType;
    public DestroyMethod DestroyMethod = DestroyMethod.Default;
    public MatchDestroy? MatchDestroy;

    public override int GetHashCode() => Id;
    public override bool Equals(object? other) => ReferenceEquals(this, other);
}

public enum PieceTypeEnum { Basic, Special, Obstacle, Rainbow }

/// <summary>How the stage editor turns placed pieces into goals.</summary>
public enum PieceGoalType { Default, Automatic, NotCollectable, Dynamic }

/// <summary>What a special piece destroys. Combination pieces may carry two.</summary>
[Flags]
public enum DestroyMethod { Default = 1, Area = 2, Row = 4, Column = 8, Rainbow = 16, Cross = 32 }
