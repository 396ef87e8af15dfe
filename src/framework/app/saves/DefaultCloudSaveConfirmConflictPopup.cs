namespace ZKQuorl;

/// <summary>Names the chosen save and asks whether it is really meant.</summary>
public sealed class DefaultCloudSaveConfirmConflictPopup : Component
{
    /// <summary>{0} is the save's name.</summary>
    public required string ConfirmDescription { get; init; }
    public required Button ConfirmButton { get; init; }
    public required Text ConfirmDescriptionText { get; init; }

    public void Show(Action restoreAction, Action closeAction, string saveName)
    {
        Object.Active = true;
        ConfirmDescriptionText.Value = string.Format(Localisation.Culture, Localisation.Text(ConfirmDescription), saveName);
        // Whoever went back and chose the other save wants only that one.
        ConfirmButton.RemoveListeners();
        ConfirmButton.Clicked += restoreAction;
        ConfirmButton.Clicked += closeAction;
    }

    public void Hide() => Object.Active = false;

    internal static SceneObject Build()
    {
        var (text, confirm) = (Kit.Sentence("", 50, 760).Aligned(Anchor.Middle), Kit.Button("save_confirm", Look.Green).Named("Confirm"));
        return Kit.Popup("save_sure", text, Kit.Row(Kit.Button("save_back", Look.Blue).Named("Back"), confirm)).With(_ => new DefaultCloudSaveConfirmConflictPopup
        {
            ConfirmDescription = "save_confirm_text", ConfirmButton = confirm.Get<Button>()!, ConfirmDescriptionText = text.Get<Text>()!,
        });
    }
}
