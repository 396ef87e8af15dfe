namespace Tools.Editor;

/// <summary>What falls onto the board, and how often.</summary>
public sealed class ProbabilityParametersManager : EditorPart<ProbabilityParametersManager>
{
    public required Func<PieceConfigEntry, SceneObject> probabilityParameterPrefab { get; init; }
    public Dictionary<PieceConfigEntry, PiecesRandomParameter> parameters { get; } = [];

    protected override void OnStarted() => ResetProbabilities();

    /// <summary>Sets every row to what the catalogue says. The rows are made once.</summary>
    public void ResetProbabilities()
    {
        foreach (var piece in TileEditorManager.instance.tilesetConfig.entries)
        {
            if (piece is not { Layer: Match3Constants.MATCHABLE_LAYER, Prefab: not null }) continue;
            if (!parameters.TryGetValue(piece, out var row))
            {
                var made = probabilityParameterPrefab(piece);
                Object.Add(made);
                parameters[piece] = row = made.Get<PiecesRandomParameter>()!;
            }
            row.weight.Value = piece.DefaultProbability;
            row.limitOnBoard.Interactable = row.randomMultiplier.Interactable = piece.DynamicSpawn || piece.SwapOnPreIdle;
            row.limitOnBoard.Value = "0";
            row.randomMultiplier.Value = "1";
        }
        TileEditorManager.instance.UpdateRandomParameters();
    }

    public void SetProbability(int pieceId, int probability) => Find(pieceId)?.weight.Value = probability;
    public void SetLimitOnBoard(int pieceId, int limit) => Find(pieceId)?.limitOnBoard.Value = $"{limit}";
    public void SetMultiplier(int pieceId, int multiplier) => Find(pieceId)?.randomMultiplier.Value = $"{multiplier}";

    /// <summary>Only pieces that can fall have a row.</summary>
    PiecesRandomParameter? Find(int pieceId) => parameters.Values.FirstOrDefault(row => row.tile.Id == pieceId);
}

/// <summary>One kind of piece: how often it falls, how many of it may lie there, and how fast its chance grows.</summary>
public sealed class PiecesRandomParameter : Component
{
    bool updatingSlider;

    public required PieceConfigEntry tile { get; init; }
    public required TextField WeightInput { get; init; }

    /// <summary>The same number as a slider, which keeps it within its range.</summary>
    public required Slider weight { get; init; }

    public required TextField limitOnBoard { get; init; }
    public required TextField randomMultiplier { get; init; }

    protected override void OnCreated()
    {
        weight.Changed += _ => FollowSlider();
        foreach (var field in new[] { WeightInput, limitOnBoard, randomMultiplier }) field.Changed += _ => ValueChangeCheck();
        WeightInput.Value = $"{weight.Value}";
    }

    void FollowSlider()
    {
        updatingSlider = true;
        try { ValueChangeCheck(); }
        finally { updatingSlider = false; }
    }

    public void ValueChangeCheck()
    {
        if (updatingSlider) WeightInput.Value = $"{weight.Value}";
        weight.Value = WeightInput.Value == "" ? 0 : int.Parse(WeightInput.Value);
        TileEditorManager.instance.UpdateRandomParameters();
    }
}
