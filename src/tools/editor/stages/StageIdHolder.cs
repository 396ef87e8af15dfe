namespace Tools.Editor;

/// <summary>Shows the id by which reports know the open stage.</summary>
public sealed class StageIdHolder : EditorPart<StageIdHolder>
{
    public string baseText { get; init; } = "Stage id: ";

    public void SetIdText(string id) => Object.Get<Text>()!.Value = baseText + id;
}
