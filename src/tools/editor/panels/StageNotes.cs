namespace Tools.Editor;

/// <summary>Says what keeps the stage from being played, and marks the cells where that is.</summary>
public sealed class StageNotes : Component
{
    const int Most = 7;

    public required Text Text { get; init; }

    public void Show(IReadOnlyList<StageProblem> problems)
    {
        Text.Value = problems.Count == 0 ? "It can be played." : string.Join('\n', problems.Take(Most)) + (problems.Count > Most ? $"\nand {problems.Count - Most} more" : "");
        Text.Colour = problems.Count == 0 ? Plain.Mint : "#ff9a8a";
        foreach (var tile in TileEditorManager.instance.grid.tiles) tile.Wrong.Active = problems.Any(problem => problem.Cell == tile.gridPosition);
    }
}
