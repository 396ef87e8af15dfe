namespace Tools.Editor;

/// <summary>How many moves a stage has, and what is to be collected. Pieces that are counted on the board have no number of their own here.</summary>
public sealed class GoalParametersManager : EditorPart<GoalParametersManager>
{
    public required ScrollView goalsScroll { get; init; }
    public required SceneObject collectPanel { get; init; }
    public required TextField numberOfMoves { get; init; }
    public required Toggle hardLevelToggle { get; init; }
    public required Func<PieceConfigEntry, SceneObject> collectTileGoalPrefab { get; init; }

    /// <summary>By the piece's id, in catalogue order.</summary>
    public Dictionary<int, TextField> collectTile { get; } = [];

    public bool isHardLevel { get => hardLevelToggle.IsOn; set => hardLevelToggle.IsOn = value; }

    protected override void OnStarted()
    {
        foreach (var piece in TileEditorManager.instance.tilesetConfig.entries)
        {
            if (piece.Prefab is null) continue;
            var row = collectTileGoalPrefab(piece);
            collectPanel.Add(row);
            var amount = collectTile[piece.Id] = row.GetInChildren<TextField>()!;
            if (piece.GoalType != PieceGoalType.Default)
            {
                amount.Interactable = false;
                amount.Colours = ControlColours.None;
                amount.Label.Colour = Plain.Mint;
            }
            row.Active = piece.GoalType != PieceGoalType.NotCollectable;
        }
        Layout.Now();
        goalsScroll.VerticalPosition = 1;
    }

    public void SetStageMoves(int value) => numberOfMoves.Value = $"{value}";
    public void SetCollectPiece(int pieceId, int value) => collectTile[pieceId].Value = $"{value}";

    /// <summary>Goals that can't be typed show what lies on the board.</summary>
    public void ShowCounted(List<GoalCollectPieceEntry> goals)
    {
        foreach (var (id, amount) in collectTile)
            if (!amount.Interactable) amount.Value = $"{goals.Find(goal => goal.PieceId == id)?.Amount ?? 0}";
    }

    public void ResetGoals()
    {
        foreach (var amount in collectTile.Values) amount.Value = "0";
    }
}
