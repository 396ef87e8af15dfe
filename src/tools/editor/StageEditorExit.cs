/*
 * Leads the back key and the house button to the way out of the editor. The key's action is
 * registered only while this component is enabled, and a press does one thing: it cancels an open
 * question, else it closes the list of stages, else it leaves.
 */
namespace Tools.Editor;

/// <summary>Escape closes what is open over the board, and then leads home.</summary>
sealed class StageEditorExit : Component
{
    readonly ZKBackKeyAction backKey;

    /// <summary>
    /// A press may only close a popup, so the action has to stay registered for the next one;
    /// OnDisabled takes it away.
    /// </summary>
    public StageEditorExit() => backKey = new(GoBack, shouldPopAutomatically: false);

    public required StageSerializerManager Stages { get; init; }
    public required Button HouseButton { get; init; }

    protected override void OnCreated() => HouseButton.Clicked += Leave;
    protected override void OnEnabled() => ZKBackKeyManager.Instance.PushAction(backKey);
    protected override void OnDisabled() => ZKBackKeyManager.Instance.RemoveAction(backKey);

    void GoBack()
    {
        // The panel follows its toggle, so the list is closed by turning the toggle off and not by
        // hiding the panel.
        if (Stages.ConfirmationPopup.busy) Stages.ConfirmationPopup.OnCancelClick();
        else if (Stages.StageLoadPanel.StageLoadToggle.IsOn) Stages.StageLoadPanel.StageLoadToggle.IsOn = false;
        else Leave();
    }

    void Leave() => Stages.LeaveSafely(static () => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.House));
}
