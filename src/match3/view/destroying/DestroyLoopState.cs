namespace Match3Base;

/// <summary>Pieces go, and at the same time others fall into the cells that are free already.</summary>
public sealed class DestroyLoopState : StateBehaviour
{
    DestroyState destroyState = null!;
    GravityState gravityState = null!;
    Action? animationCallback;

    /// <summary>Real seconds between two steps of a cascade.</summary>
    public static float AfterDestroyLoopDelay => DestroyLoopAnimationConfig.Shared.AfterDestroyLoopDelay;

    public void Init(Match3BoardView boardView, DestroyState destroyState, GravityState gravityState, PieceConfig piecesConfig, IMatch3BoardInfoStrategy boardInfoStrategy)
    {
        (this.destroyState, this.gravityState) = (destroyState, gravityState);
        destroyState.Init(boardView, piecesConfig, boardInfoStrategy);
        gravityState.Init(boardView, boardInfoStrategy);
    }

    public void SetupDestroyLoop(Dictionary<GridPosition, GravityPath> gravityPaths, List<DestroyEntry> destroyList, int comboSequenceCounter, Action callback)
    {
        animationCallback = callback;
        var changes = destroyState.SetupDestroy(destroyList, comboSequenceCounter);
        gravityState.SetupGravity(gravityPaths, changes);
    }

    protected override void OnEntered(StateMachine machine)
    {
        if (animationCallback is null) return;
        destroyState.StartAnimation();
        gravityState.StartAnimation();
        Promise.All(destroyState.StateAnimationPromise, gravityState.StateAnimationPromise).Then(animationCallback);
    }
}

public sealed class DestroyLoopAnimationConfig : Asset
{
    public float AfterDestroyLoopDelay;

    public static DestroyLoopAnimationConfig Shared => Resources.Load<DestroyLoopAnimationConfig>("StateAnimationConfigs/DestroyLoopAnimationConfig") ?? new();
}
