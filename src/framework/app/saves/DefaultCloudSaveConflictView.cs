/*
 * Takes the player through a choice between the local and the remote save in two steps on one
 * canvas. The solver's events fill in the save times and open the view. A choice goes through
 * Confirm to the second popup, whose button runs the solver's selection and then Close, while Back
 * returns to the first step. Build makes the parts and ties their events together.
 */
using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Asks which save to go on with, and then once more: the other one is lost.</summary>
public sealed class DefaultCloudSaveConflictView : Component
{
    public required CloudSaveConflictManualSolver Solver { get; init; }
    public required DefaultCloudSaveResolveConflictPopup ConflictPopup { get; init; }
    public required DefaultCloudSaveConfirmConflictPopup ConfirmPopup { get; init; }

    // The question stays until it's answered.
    readonly ZKBackKeyAction noBackKey = ZKBackKeyAction.Nothing();

    protected override void OnCreated() => ZKBackKeyManager.Instance.PushAction(noBackKey);
    /// <summary>
    /// Takes out the same instance that OnCreated pushed, or the action that does nothing would
    /// stay in the manager after the view is gone.
    /// </summary>
    protected override void OnDestroyed() => ZKBackKeyManager.Instance.RemoveAction(noBackKey);

    public void Show()
    {
        Object.Active = true;
        // Puts the first step in sight, so a view shown again doesn't open on an earlier
        // confirmation.
        Back();
        ConflictPopup.Object.Get<PopupMotion>()!.Open().Play();
    }

    public void Close() => Object.Destroy();
    public void SelectLocal() => Confirm(Solver.SelectLocal, "save_here");
    public void SelectRemote() => Confirm(Solver.SelectRemote, "save_online");

    public void Back()
    {
        ConfirmPopup.Hide();
        ConflictPopup.Show();
    }

    void Confirm(Action restore, string save)
    {
        ConflictPopup.Hide();
        // The order of the two actions counts: the solver sits on the object that Close destroys,
        // so restore is passed to run first.
        ConfirmPopup.Show(restore, Close, Localisation.Text(save));
    }

    [Template("CloudSaveConflict")]
    static SceneObject Build()
    {
        var (conflict, confirm) = (DefaultCloudSaveResolveConflictPopup.Build(), DefaultCloudSaveConfirmConflictPopup.Build());
        var solver = new CloudSaveConflictManualSolver();
        var view = new DefaultCloudSaveConflictView
        {
            Solver = solver,
            ConflictPopup = conflict.Get<DefaultCloudSaveResolveConflictPopup>()!,
            ConfirmPopup = confirm.Get<DefaultCloudSaveConfirmConflictPopup>()!,
        };
        solver.ShowSaveInformationRequested += view.ConflictPopup.ShowInformation;
        solver.ShowPopupRequested += view.Show;
        conflict.Button("Local").Clicked += view.SelectLocal;
        conflict.Button("Remote").Clicked += view.SelectRemote;
        confirm.Button("Back").Clicked += view.Back;
        // Starts hidden, until ShowPopupRequested reaches Show.
        return new SceneObject("CloudSaveConflict") { new Canvas { Order = 90 }, conflict, confirm, solver, view }.Shown(false);
    }
}
