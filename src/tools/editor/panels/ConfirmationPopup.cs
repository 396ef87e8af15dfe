namespace Tools.Editor;

/// <summary>Asks before something is lost. One question at a time.</summary>
public sealed class ConfirmationPopup : Component
{
    public const string BUSY_POPUP_ERROR = "The confirmation popup is already being used";

    Action? confirmationCallback;

    public required Text Title { get; init; }
    public required Text Content { get; init; }
    public required Button ConfirmationButton { get; init; }
    public required Button CancelButton { get; init; }
    public required EnableCanvasGroup CanvasGroupController { get; init; }
    public bool busy { get; private set; }

    protected override void OnCreated()
    {
        ConfirmationButton.Clicked += OnConfirmationClick;
        CancelButton.Clicked += OnCancelClick;
    }

    public void Show(string title, string content, Action? onConfirm)
    {
        if (busy)
        {
            ZKDebug.LogError(BUSY_POPUP_ERROR);
            return;
        }
        Setup(title, content, onConfirm);
        busy = true;
        OpenPopup();
    }

    public void Setup(string title, string content, Action? callback) => (Title.Value, Content.Value, confirmationCallback) = (title, content, callback);
    public void ResetPopup() => Setup("", "", null);
    public void OpenPopup() => CanvasGroupController.SetRenderer(true);

    public void OnConfirmationClick()
    {
        confirmationCallback?.Invoke();
        ClosePopup();
    }

    public void OnCancelClick() => ClosePopup();

    public void ClosePopup()
    {
        busy = false;
        ResetPopup();
        CanvasGroupController.SetRenderer(false);
    }
}
