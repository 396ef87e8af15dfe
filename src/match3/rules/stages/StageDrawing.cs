namespace Match3Base;

/// <summary>A stage as designers write it: names instead of numbers, and the board as a picture.</summary>
public sealed partial class StageDrawing
{
    const int UsualProbability = 20;

    /// <summary>How many of what to collect.</summary>
    public Dictionary<string, int> Goals = [];

    /// <summary>The fruit that falls, all kinds alike.</summary>
    public string[] Fruit = [];

    /// <summary>What else falls, or fruit that is rarer than others.</summary>
    public Dictionary<string, PieceProbabilityEntry> Falls = [];

    public DynamicBalancingConfig Balancing = new() { MovesThreshold = 6, DelayedMovesThreshold = 2, MissingFruitEnabled = true, DoubleFruitEnabled = true, MinimumDropProbability = 15 };

    /// <summary>A tutorial, step by step.</summary>
    public StageStep[] Steps = [];

    PieceConfig pieces = null!;
    StageConfig stage = null!;

    internal void Fill(StageConfig stage)
    {
        this.stage = stage;
        pieces = new Match3PiecesConfigProvider().GetPieceConfig();
        stage.DynamicBalancing = Balancing;
        foreach (var (name, amount) in Goals) stage.CollectGoals.Add(new() { PieceId = IdOf(name), Amount = amount });
        foreach (var name in Fruit) stage.PiecesProbability.Add(new() { PieceId = IdOf(name), Probability = UsualProbability });
        foreach (var (name, entry) in Falls)
        {
            entry.PieceId = IdOf(name);
            stage.PiecesProbability.Add(entry);
        }
        DrawCells();
        if (Steps.Length > 0) stage.Tags = [.. stage.Tags, .. Steps.SelectMany((step, i) => step.Tags(i))];
    }

    int IdOf(string name)
    {
        if (pieces.entries.Find(kind => kind.Name == name) is { } kind) return kind.Id;
        Report($"there is no piece called {name}");
        return (int)PiecesConfigEnum.EMPTY_TILE;
    }

    void Report(string problem) => Log.Error($"{stage}: {problem}");
}

/// <summary>One step of a tutorial: these cells are lit, and the hand shows what to do with one of them.</summary>
public sealed class StageStep
{
    /// <summary>The term that explains it.</summary>
    public string Text = "";

    public SpotlightTextPosition TextAt;

    /// <summary>The piece to move to its lit neighbour. Without one it is to be tapped twice.</summary>
    public GridPosition Hand;

    public GridPosition[] Lit = [];

    internal void Light(TileEntry tile, int step)
    {
        var cell = new GridPosition(tile.X, tile.Y);
        if (cell != Hand && !Lit.Contains(cell)) return;
        tile.isSpotlightVisual |= 1 << step;
        if (cell != Hand) tile.isSpotlightInput |= 1 << step;
    }

    internal TagEntry[] Tags(int step) =>
        [new() { Name = $"spotlight{step}", Value = Text }, new() { Name = $"spotlight_position{step}", Value = TextAt.ToString() }];
}
