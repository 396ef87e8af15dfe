namespace Match3Base;

public sealed partial class BoardAnimationController
{
    public const string SWAP_TRIGGER = "swap", DOUBLE_SWAP_TRIGGER = "doubleSwap", STABILIZE_TRIGGER = "stabilize", DESTROY_TRIGGER = "destroy",
        GRAVITY_TRIGGER = "runGravity", CHECK_MATCH_TRIGGER = "checkMatch", PRE_IDLE_TRIGGER = "preIdle", SHUFFLE_TRIGGER = "shuffle", INSTANTIATE_TRIGGER = "instantiate",
        FORCE_CHECK_TRIGGER = "forceCheckMatch", FORCE_DESTROY_TRIGGER = "forceDestroy", END_GAME_TRIGGER = "endGame", BONUS_TRIGGER = "bonus", HINT_TRIGGER = "hint";

    static readonly string[] all =
    [
        BONUS_TRIGGER, DESTROY_TRIGGER, GRAVITY_TRIGGER, HINT_TRIGGER, INSTANTIATE_TRIGGER, SHUFFLE_TRIGGER, STABILIZE_TRIGGER,
        SWAP_TRIGGER, CHECK_MATCH_TRIGGER, DOUBLE_SWAP_TRIGGER, END_GAME_TRIGGER, FORCE_CHECK_TRIGGER, FORCE_DESTROY_TRIGGER, PRE_IDLE_TRIGGER,
    ];

    /// <summary>What was asked for before must not happen later.</summary>
    public void ResetTriggers()
    {
        foreach (string trigger in all) stateMachine.Reset(trigger);
    }

    /// <summary>The board rests, and yet it is to be looked at again.</summary>
    public void TriggerForceCheck() => stateMachine.Set(FORCE_CHECK_TRIGGER);

    /// <summary>A resting board destroys something without a swap.</summary>
    public void TriggerForceDestroy() => InsteadOfRest(FORCE_DESTROY_TRIGGER);

    public void TriggerEndGame() => InsteadOfRest(END_GAME_TRIGGER);

    void InsteadOfRest(string trigger)
    {
        stateMachine.Reset(STABILIZE_TRIGGER);
        stateMachine.Set(trigger);
    }
}
