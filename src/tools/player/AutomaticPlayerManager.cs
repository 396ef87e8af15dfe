using Tools.Editor;
using ZKMatch3Base;
using static ZKQuorl.TryParseWithDefault;

namespace Tools.Player;

/// <summary>Lets the computer play the open stage many times, and says how hard it is.</summary>
public sealed class AutomaticPlayerManager : Component
{
    internal const string PLAYER_PROFILE_LOAD_PATH = "Match3/Configs/AutomaticPlayer/";
    const string Header = "Bot Profile, Bot Intelligence, Run Id, Target Moves, Double Fruit On, Missing Fruit On, Moves Threshold, Tolerated Delayed Moves, Moves Used, "
        + "Objective 1 Goal, Objective 1 Collected, Objective 2 Goal, Objective 2 Collected, Drink Goal, Drink Collected";

    internal static readonly Colour greenPositiveColor = new(.45f, .86f, .54f), redNegativeColor = new(1, .4f, .38f);

    AutomaticPlayerRunner runner = null!;
    IReadOnlyList<AutomaticPlayerOutput> automaticPlayerOutputs = [];
    int progressCounter;
    // The designer may go on painting it meanwhile, or open another one.
    StageConfig tested = new();

    /// <summary>A toggle for each booster that a player can take along.</summary>
    public required IReadOnlyDictionary<Match3StageBoosters, Toggle> preGameBoosters { get; init; }
    public required Slider intelligenceSlider { get; init; }
    public required Text runText { get; init; }
    public required DropDown playerProfiles { get; init; }
    public required Toggle doubleFruitEnabled { get; init; }
    public required Toggle missingFruitEnabled { get; init; }
    /// <summary>Gives the player five more moves, twice, when none is left.</summary>
    public required Toggle tenMoreMoves { get; init; }
    public required TextField movesThreshold { get; init; }
    public required TextField delayedMovesThreshold { get; init; }
    public required TextField missingFruitMinimumProbability { get; init; }
    public required CanvasGroup InteractablePanel { get; init; }
    public required Image ProgressBar { get; init; }
    public required Text ProgressText { get; init; }
    public required Text outputUI { get; init; }
    public required TextField attemps { get; init; }
    public required Button RunAbortSwitchButton { get; init; }

    public AutomaticPlayerProfile? currentProfile { get; set; }

    protected override void OnCreated() => runner = Object.Add(new AutomaticPlayerRunner());

    protected override void OnStarted()
    {
        playerProfiles.Options = [.. Resources.LoadAll<AutomaticPlayerProfile>(PLAYER_PROFILE_LOAD_PATH).Select(static p => p.Name)];
        playerProfiles.Value = Math.Max(playerProfiles.Options.ToList().IndexOf("Generalist"), 0);
        StageSerializerManager.instance.StageSelected += UpdateUIWithConfig;
        SwitchButton(isRunning: false);
    }

    /// <summary>Takes over the balancing of the stage that was just opened.</summary>
    public void UpdateUIWithConfig(StageConfig? stage)
    {
        if (stage?.DynamicBalancing is not { } balancing) return;
        doubleFruitEnabled.IsOn = balancing.DoubleFruitEnabled;
        missingFruitEnabled.IsOn = balancing.MissingFruitEnabled;
        movesThreshold.Value = $"{balancing.MovesThreshold}";
        delayedMovesThreshold.Value = $"{balancing.DelayedMovesThreshold}";
        missingFruitMinimumProbability.Value = $"{balancing.MinimumDropProbability}";
    }

    public void RunAutomaticPlayer()
    {
        // The figures of the last saved stage would be taken for those of the one in sight.
        if (!int.TryParse(attemps.Value, out int attempts) || attempts < 1)
        {
            outputUI.Value = $"\"{attemps.Value}\" is no number of attempts";
            Log.Error(outputUI.Value);
        }
        else if (StageSerializerManager.instance.SaveStage() && StageSerializerManager.instance.FindPlayable() is { } stage) Play(stage, attempts);
    }

    void Play(StageConfig stage, int attempts)
    {
        SwitchButton(isRunning: true);
        InteractablePanel.Interactable = false;
        currentProfile = Resources.Load<AutomaticPlayerProfile>(PLAYER_PROFILE_LOAD_PATH + playerProfiles.Shown);
        tested = stage.Copy();
        progressCounter = 0;
        ShowProgress(attempts);
        runner.RunAutomaticPlayer(new()
        {
            StageToTest = tested, NumberOfMovesToTest = tested.NumberOfMoves, PlayerProfile = currentProfile,
            PreGameBoosters = [.. preGameBoosters.Where(static b => b.Value.IsOn).Select(static b => b.Key)], NumberOfAttempts = attempts, UseMoreMoves = tenMoreMoves.IsOn,
            Balancing = new()
            {
                DoubleFruitEnabled = doubleFruitEnabled.IsOn, MissingFruitEnabled = missingFruitEnabled.IsOn, MovesThreshold = ToInt32(movesThreshold.Value, 0),
                DelayedMovesThreshold = ToInt32(delayedMovesThreshold.Value, 0), MinimumDropProbability = ToInt32(missingFruitMinimumProbability.Value, 0),
            },
            Intelligence = intelligenceSlider.Value, MaxIntelligence = intelligenceSlider.Max,
        }, UpdateReports);
    }

    public void AbortAutomaticPlayer()
    {
        runner.StopAutomaticPlayer();
        ResetUI();
    }

    /// <summary>Called after each attempt with the number that are done, or with -1 when the run had to be given up.</summary>
    public void UpdateReports(int progressCounter)
    {
        if (progressCounter == -1)
        {
            ResetUI();
            outputUI.Value = "<b>Reached maximum of failed attempts</b>";
            return;
        }
        this.progressCounter = progressCounter;
        automaticPlayerOutputs = runner.Outputs;
        UpdateProgress();
        // Another stage may be open by now.
        outputUI.Value = $"{tested.Name}\n" + AttemptSummary.Of(automaticPlayerOutputs, progressCounter, tested.NumberOfMoves, tenMoreMoves.IsOn);
    }

    void UpdateProgress()
    {
        int attempts = int.Parse(attemps.Value);
        if (progressCounter >= attempts) ResetUI();
        else ShowProgress(attempts);
    }

    /// <summary>Counts the attempt that is being played as done.</summary>
    void ShowProgress(int attempts)
    {
        ProgressBar.Fill = (progressCounter + 1f) / attempts;
        ProgressText.Value = $"{ProgressBar.Fill:P0}";
    }

    void ResetUI()
    {
        SwitchButton(isRunning: false);
        InteractablePanel.Interactable = true;
    }

    void SwitchButton(bool isRunning)
    {
        RunAbortSwitchButton.RemoveListeners();
        RunAbortSwitchButton.Clicked += isRunning ? AbortAutomaticPlayer : RunAutomaticPlayer;
        RunAbortSwitchButton.Object.Get<Image>()!.Colour = isRunning ? redNegativeColor : greenPositiveColor;
        runText.Value = isRunning ? "Abort" : "Run";
    }

    /// <summary>Adds the last attempt to the stage's own file.</summary>
    public void CSVReportOutput()
    {
        if (automaticPlayerOutputs is not [.., var last]) return;
        var (first, second, drinks) = (Goal(0), Goal(1), last.GoalDroppingStatus ?? new());
        string file = Path.Combine(CsvReport.CSV_REPORT_SAVE_DIRECTORY, tested.Name + ".csv");
        CsvReport.Append(file, Header,
            currentProfile?.Name ?? playerProfiles.Shown, intelligenceSlider.Value, progressCounter, tested.NumberOfMoves, doubleFruitEnabled.IsOn, missingFruitEnabled.IsOn,
            ToInt32(movesThreshold.Value, 0), ToInt32(delayedMovesThreshold.Value, 0), last.moves,
            first.Goal, first.Collected, second.Goal, second.Collected, drinks.Goal, drinks.Collected);
        outputUI.Value = $"Written to {Path.GetFullPath(file)}";

        GoalStatus Goal(int place) => last.goals.ElementAtOrDefault(place) ?? new();
    }
}
