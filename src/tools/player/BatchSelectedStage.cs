namespace Tools.Player;

/// <summary>A stage of the batch: how it is to be played, and how that goes.</summary>
public sealed class BatchSelectedStage : Component
{
    public const string DEFAULT_PLAYER_PROFILE = "Generalist";

    static readonly Colour selected = new(.79f, .78f, .23f), finished = new(0, 1, 0), failed = new(1, 0, 0);

    public required BatchAutomaticPlayerManager Batch { get; init; }
    public required Button DeleteButton { get; init; }
    public required Image TileStageImage { get; init; }
    public required Image LoadingBar { get; init; }
    /// <summary>The columns: won, moves, nearly won, won with five more moves and with ten.</summary>
    public required Text[] Figures { get; init; }
    public required StageConfig StageConfig { get; init; }

    public string PlayerProfile { get; set; } = DEFAULT_PLAYER_PROFILE;
    public int NumberofAttempts { get; set; } = 1;
    /// <summary>The stage is played with so many moves, whatever it gives itself.</summary>
    public int NumberOfMoves { get; set; }
    public float IntelligenceSliderValue { get; set; }
    public bool MissingFruit { get; set; }
    public bool DoubleFruit { get; set; }
    public int DelayMoves { get; set; }
    public int ThresholdMoves { get; set; }
    public bool TenMoreMoves { get; set; }
    public int MinimumProbability { get; set; }

    protected override void OnCreated()
    {
        DeleteButton.Clicked += DeleteStageSelected;
        Get<Button>()!.Clicked += LoadConfigs;
        Batch.AddStage(this);
    }

    public void LoadConfigs() => Batch.SelectedStage = this;

    public void DeleteStageSelected()
    {
        Batch.RemoveStage(this);
        Object.Destroy();
    }

    public void ResetState() => Show(0, Colour.White);
    public void SetSelected() => TileStageImage.Colour = selected;
    public void SetInteractable(bool canBeDeleted) => DeleteButton.Interactable = canBeDeleted;

    /// <param name="status">How many attempts are done; -1 when the stage had to be given up.</param>
    public void UpdateStatus(int status)
    {
        if (status < 0) Show(0, failed);
        else if (status >= NumberofAttempts) Show(0, finished);
        else LoadingBar.Fill = (float)status / NumberofAttempts;
    }

    void Show(float progress, Colour colour) => (LoadingBar.Fill, TileStageImage.Colour) = (progress, colour);

    public void ShowFigures(BatchAttemptRunOutput? played)
    {
        string[] figures = played is null ? ["", "", "", "", ""]
            : [$"{played.WinRate:P0}", $"{played.WinAverageMoves:0.0}", $"{played.FuuFactor:P0}", $"{played.UsedFiveMoreMovesPercentage:P0}", $"{played.UsedTenMoreMovesPercentage:P0}"];
        for (int i = 0; i < figures.Length; i++) Figures[i].Value = figures[i];
    }
}
