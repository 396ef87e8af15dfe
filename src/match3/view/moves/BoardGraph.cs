using static Match3Base.BoardAnimationController;

namespace Match3Base;

/// <summary>The phases of a board and what leads from one to the next.</summary>
static class BoardGraph
{
    const string Idle = "Idle", Hint = "Hint", Swap = "Swap", DoubleSwap = "DoubleSwap", Destroy = "Destroy", CheckMatch = "CheckMatch",
        PreIdle = "PreIdle", AutoShuffle = "AutoShuffle", EndGame = "EndGame", Bonus = "Bonus";

    public static StateMachine Make() => new(
        Still(Idle, new IdleStateBase()).On(HINT_TRIGGER, Hint),
        Still(Hint, new HintState()).On(STABILIZE_TRIGGER, Idle),
        new MachineState(Swap, new SwapState()).On(DESTROY_TRIGGER, Destroy),
        new MachineState(DoubleSwap, new DoubleSwapState()).On(STABILIZE_TRIGGER, Idle),
        new MachineState(Destroy, new DestroyLoopState()).On(CHECK_MATCH_TRIGGER, CheckMatch),
        // Rest comes first: a player who is quick may swap in the very frame in which the board is released.
        new MachineState(CheckMatch)
            .On(DESTROY_TRIGGER, Destroy).On(PRE_IDLE_TRIGGER, PreIdle).On(SHUFFLE_TRIGGER, AutoShuffle).On(END_GAME_TRIGGER, EndGame)
            .On(STABILIZE_TRIGGER, Idle).On(SWAP_TRIGGER, Swap).On(DOUBLE_SWAP_TRIGGER, DoubleSwap).On(FORCE_CHECK_TRIGGER, CheckMatch),
        // The next destroy loop is asked for in the frame in which these end: only the state after them may take it.
        new MachineState(PreIdle, new PreIdleStateBase()).On(CHECK_MATCH_TRIGGER, CheckMatch),
        new MachineState(AutoShuffle, new ShuffleState()).On(CHECK_MATCH_TRIGGER, CheckMatch),
        new MachineState(EndGame, new EndGameStateBase()).On(BONUS_TRIGGER, Bonus),
        new MachineState(Bonus, new BonusState()).On(DESTROY_TRIGGER, Destroy));

    /// <summary>A board that waits for the player.</summary>
    static MachineState Still(string name, StateBehaviour behaviour) => new MachineState(name, behaviour)
        .On([DESTROY_TRIGGER, FORCE_DESTROY_TRIGGER], Destroy).On(SWAP_TRIGGER, Swap).On(DOUBLE_SWAP_TRIGGER, DoubleSwap)
        .On(FORCE_CHECK_TRIGGER, CheckMatch).On(END_GAME_TRIGGER, EndGame);
}
