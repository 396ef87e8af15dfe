/*
 * Hands the phases of the board's state machine what they work with, passes triggers to that
 * machine and times the hint. The machine is fetched in OnCreated, so Init has to come after it.
 * The idle phase gets two callbacks: one raises OnFinishBoardAnimations, the other starts the hint
 * timer if the last ConfigureHint brought any hints. When the timer ends, the machine goes from
 * Idle to Hint.
 */
using static Match3Base.Match3AnimationState;

namespace Match3Base;

/// <summary>Plays on the board what the rules have done, one phase after the other, and lets them go on when it was seen.</summary>
public sealed partial class BoardAnimationController : Component, IBoardAnimations
{
    const int SoundsAtOnce = 30;

    /// <summary>
    /// The destroy loop is given this same object in Init, so IsAnyAnimationRunning speaks for the
    /// destruction alone and not for a swap or a shuffle.
    /// </summary>
    readonly DestroyState destroyState = new();

    StateMachine stateMachine = null!;
    ZKStopWatch? hintTimer;
    bool canShowHints;

    /// <summary>Real seconds from the last motion to a hint.</summary>
    public float hintDelay { get; init; } = 4;

    public event Action? OnFinishBoardAnimations;

    public bool IsAnyAnimationRunning => destroyState.IsAnyAnimationRunning;

    protected override void OnCreated() => stateMachine = Get<StateMachine>()!;

    protected override void OnDestroyed() => ForgetHint();

    public void Init(IMatch3BoardController board, IMatch3BoardView view, IMatch3BoardInfoStrategy boardInfo)
    {
        var boardView = (Match3BoardView)view;
        var states = Match3StateMachinaConfig.GetInstance();
        Phase<HintState>().Init(boardView, boardInfo);
        Phase<ShuffleState>().Init(boardView);
        Phase<DoubleSwapState>().Init(boardView, board);
        Phase<SwapState>().Init(boardView);
        Phase<DestroyLoopState>().Init(boardView, destroyState, new(), board.GetPiecesConfig(), boardInfo);
        Phase<EndGameStateBase>().Init(states.EndGameBehaviour);
        Phase<BonusState>().Init(boardView);
        Phase<PreIdleStateBase>().Init([states.SwappingPreIdleStateBehaviour, states.MovingPreIdleStateBehaviour, states.ReplaceStateBehaviour], boardView);
        Phase<IdleStateBase>().Init(states.IdleStateBehaviour, TriggerMatchHintCheck, FinishBoardAnimations);
        ZKApp.Audio.Prewarm(SoundsAtOnce);
    }

    T Phase<T>() where T : StateBehaviour => stateMachine.Behaviour<T>()!;

    /// <summary>
    /// Compares by name, so a member of the enum must be spelt exactly like its state in
    /// BoardGraph.
    /// </summary>
    public bool IsStateMachineInState(Match3AnimationState state) => stateMachine.Current == state.ToString();

    void FinishBoardAnimations() => OnFinishBoardAnimations?.Invoke();

    public void ConfigureStabilize() => stateMachine.Set(STABILIZE_TRIGGER);

    public void ConfigureHint(List<MatchHint> hints)
    {
        canShowHints = hints.Count > 0;
        Phase<HintState>().SetupHintState(hints);
    }

    /// <summary>The board rests: from now on time counts towards a hint.</summary>
    void TriggerMatchHintCheck()
    {
        // The old timer goes first, or two of them could count at once.
        ForgetHint();
        if (canShowHints) hintTimer = ZKTimer.RunWithDelay(hintDelay, ShowHint);
    }

    void ForgetHint()
    {
        if (hintTimer is { IsActive: true }) hintTimer.Kill();
    }

    void ShowHint()
    {
        if (IsStateMachineInState(Idle)) stateMachine.Set(HINT_TRIGGER);
    }

    public void TriggerIdleFromHint()
    {
        // STABILIZE_TRIGGER also leads from CheckMatch and DoubleSwap to Idle; without this test a
        // late call could cut those phases short.
        if (IsStateMachineInState(Hint)) stateMachine.Set(STABILIZE_TRIGGER);
    }
}
