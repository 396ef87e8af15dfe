namespace Match3Base;

/// <summary>The number of the level that runs.</summary>
public sealed class StageIndexUI : Component
{
    public required LocalisedText text { get; init; }

    public int StageIndex { get; private set; }

    public void SetStageIndex(int newIndex) => text["0"] = StageIndex = newIndex;
}
