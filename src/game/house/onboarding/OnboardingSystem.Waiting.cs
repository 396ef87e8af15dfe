namespace Lunvik.House;

public sealed partial class OnboardingSystem
{
    static readonly ZKMachinaStates[] dialogues =
        [ZKMachinaStates.DIALOG, ZKMachinaStates.DIALOG_ONBOARD, ZKMachinaStates.DIALOG_ONBOARD_NO_BACK, ZKMachinaStates.DIALOG_ONBOARD_HOUSE];

    Action? stopWaiting;

    /// <summary>Goes on when any dialogue ends, or at once when there was none to show. Whoever waited before gives up.</summary>
    void AfterDialogue(Action then, Func<bool>? tell = null)
    {
        stopWaiting?.Invoke();
        stopWaiting = Stop;
        eventManager.AddEventListener<EndDialogEvent>(Ended);
        // Left with the back key, a dialogue ends without a word.
        foreach (var state in dialogues) zkMachina.AddStateListener(state, StateCallback.OnExit, Left, ZKMACHINA_CONTEXT);
        if (tell?.Invoke() == false) End();

        void Ended(EndDialogEvent? end) => End();
        void Left(ZKMachinaScreenBase? screen) => End();

        void End()
        {
            if (stopWaiting != Stop) return;
            Stop();
            then();
        }

        void Stop()
        {
            stopWaiting = null;
            eventManager.RemoveEventListener<EndDialogEvent>(Ended);
            foreach (var state in dialogues) zkMachina.RemoveStateListener(state, StateCallback.OnExit, Left, ZKMACHINA_CONTEXT);
        }
    }

    /// <summary>Waits for a screen to open; whoever waited for it before gives up.</summary>
    void BeforeEntering(ZKMachinaStates state, Action then)
    {
        zkMachina.RemoveAllListeners(state, ZKMACHINA_CONTEXT);
        zkMachina.AddStateListener(state, StateCallback.OnWillEnter, _ => then(), ZKMACHINA_CONTEXT);
    }

    void StopWaitingFor(params ReadOnlySpan<ZKMachinaStates> states)
    {
        foreach (var state in states) zkMachina.RemoveAllListeners(state, ZKMACHINA_CONTEXT);
    }
}
