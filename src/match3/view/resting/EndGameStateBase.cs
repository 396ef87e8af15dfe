using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>All goals are reached, and the moves that are left are about to be spent.</summary>
public sealed class EndGameStateBase : StateBehaviour
{
    EndGameStateBehaviour? behaviour;

    public void Init(EndGameStateBehaviour behaviour) => this.behaviour = behaviour;

    public void ConfigureEndGame(Action endGameCallback) => behaviour!.SetupEndGameState(endGameCallback);

    protected override void OnEntered(StateMachine machine) => behaviour?.OnEnterState();
    protected override void OnLeft(StateMachine machine) => behaviour?.OnExitState();
}

/// <summary>What a board does between two rounds of the bonus.</summary>
public abstract class EndGameStateBehaviour : Asset
{
    protected Action? EndGameCallback { get; private set; }

    public void SetupEndGameState(Action endGameCallback) => EndGameCallback = endGameCallback;

    public virtual void OnEnterState() { }
    public virtual void OnExitState() { }
}

/// <summary>The bonus goes on at once; only its first round waits until the banner has gone.</summary>
public sealed class DefaultEndGameStateBehaviour : EndGameStateBehaviour
{
    bool isLaterRound;

    public override void OnEnterState()
    {
        if (isLaterRound || Surroundings.Screens is not { } screens) EndGameCallback?.Invoke();
        else screens.Once(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit, () => EndGameCallback?.Invoke());
        isLaterRound = true;
    }
}
