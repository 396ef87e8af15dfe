/*
 * Puts the stage's index into the title, then shows the goals with their amounts if the screen's
 * parameters are a StageConfig; otherwise it stops there. A hard level also changes the title's
 * term and the ribbon.
 */
namespace Match3Base;

/// <summary>Says before the first move what the level asks for.</summary>
public sealed class Match3StartGameBanner : Component
{
    public required StageGoalHolderUI goalUiHolder { get; init; }
    public required LocalisedText Title { get; init; }

    protected override void OnStarted()
    {
        Title["0"] = Scenes.Find<StageIndexUI>()?.StageIndex;
        if (Get<ZKMachinaScreenBase>()?.ScreenParams is not StageConfig stage) return;
        goalUiHolder.Init(stage, withAmount: true);
        if (!stage.IsHardLevel()) return;
        Title.Term = "level_title_hard";
        Object.Below("Ribbon").Harden();
    }
}
