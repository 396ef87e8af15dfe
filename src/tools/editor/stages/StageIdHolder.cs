namespace Tools.Editor;

/// <summary>Shows by what the reports know the open stage.</summary>
public sealed class StageIdHolder : Component
{
    static readonly PerWorld<StageIdHolder?> live = new(static () => null);
    public static StageIdHolder instance => live.Value!;

    public string baseText { get; init; } = "Stage id: ";

    protected override void OnCreated() => live.Value = this;

    public void SetIdText(string id) => Object.Get<Text>()!.Value = baseText + id;
}
