using Lunvik.Persistence;
using Tools.Editor;

namespace Lunvik.QA;

/// <summary>Begins the level again, or lets the automatic player play it on the screen.</summary>
public sealed class GeneralMatch3QATools : Component
{
    AIMatch3Controller? player;
    Match3QAToolsController match3QaToolsController = null!;

    public required Button stageEditorButton { get; init; }
    public required Button reloadStageButton { get; init; }
    public required Button AutomaticVisualPlayerButton { get; init; }
    public required Slider AutomaticVisualPlayerIntelligenceSlider { get; init; }
    public required Text AutomaticPlayerIntelligenceValueLabel { get; init; }

    protected override void OnStarted()
    {
        stageEditorButton.Clicked += OpenStageEditor;
        reloadStageButton.Clicked += ReloadStage;
        AutomaticVisualPlayerButton.Clicked += StartVisualAutomaticPlayer;
        AutomaticVisualPlayerIntelligenceSlider.Changed += HandleAutomaticPlayerIntelligenceChanged;
        match3QaToolsController = Scenes.Find<Match3QAToolsController>()!;
    }

    /// <summary>Opens the editor on the stage that is played.</summary>
    public void OpenStageEditor()
    {
        var match = match3QaToolsController.GetMatch3Controller()!;
        // The level isn't lost: without this, the next start would take a life for it.
        GameStatus.Instance.LivesSystem.CancelLifeToBeConsumedOnNextSession();
        Preferences.Set(StageSerializerManager.CurrentStage, match.StageConfig.GetName());
        ZKMachina.Instance.ForceStageDebugOnly(ZKMachinaStates.STAGE_EDITOR, new StageEditorParams { Context = match.Match3Context, Stage = match.StageConfig });
    }

    public void ReloadStage()
    {
        var match = match3QaToolsController.GetMatch3Controller()!;
        SceneAnew.Open(ZKMachinaStates.MATCH3, new Match3SceneParams { Context = match.Match3Context, Stage = match.StageConfig, StageIndex = match.Match3Statistics.GetStageIndex() });
    }

    void HandleAutomaticPlayerIntelligenceChanged(float newValue) => AutomaticPlayerIntelligenceValueLabel.Value = $"{MathF.Ceiling(newValue)}";

    /// <summary>Whoever played before stops: two would pull at the same board.</summary>
    public void StartVisualAutomaticPlayer()
    {
        Scenes.Find<QAPanelsTool>()!.HideQAToolsContainer();
        player?.StopOnVisualBoard();
        var (match, slider) = (match3QaToolsController.GetMatch3Controller()!, AutomaticVisualPlayerIntelligenceSlider);
        player = AIMatch3Controller.ForVisualBoard(match, slider.Value, slider.Max);
        // In the middle of a move it would pull at pieces that are on their way.
        if (Match3QAToolsController.IsBoardAtRest) player.PlayOnVisualBoard();
        else match.OnStabilize += player.PlayOnVisualBoard;
    }

    void Stop() => player?.StopOnVisualBoard();

    [Template("QATools/Match/Board")]
    static SceneObject Build()
    {
        var (edit, reload, play, stop) = (QALook.Key("Stage editor", 300), QALook.Key("Begin again", 300), QALook.Key("Play", 160, Plain.Green), QALook.Key("Stop", 126));
        var (slider, value) = (Plain.Slider(0, 20, 20, 420, 72, whole: false), Plain.Words("20", 38, Plain.Mint, Weight.Display, 60));
        var tool = new GeneralMatch3QATools
        {
            stageEditorButton = edit.Get<Button>()!, reloadStageButton = reload.Get<Button>()!, AutomaticVisualPlayerButton = play.Get<Button>()!,
            AutomaticVisualPlayerIntelligenceSlider = slider.Get<Slider>()!, AutomaticPlayerIntelligenceValueLabel = value.Get<Text>()!,
        };
        stop.Get<Button>()!.Clicked += tool.Stop;
        return QALook.Tool(
            QALook.Line("This level", reload, edit),
            QALook.Line("Automatic player", play, stop),
            QALook.Line("How clever it is", slider, value),
            QALook.Hint("Below 1 it makes any move, at 20 always the best. It goes on until the level ends.")).With(_ => tool);
    }
}
