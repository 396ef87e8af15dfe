namespace Match3Base;

/// <summary>Says before the first move what the level asks for.</summary>
public sealed class Match3StartGameBanner : Component
{
    public required StageGoalHolderUI goalUiHolder { get; init; }
    public required LocalisedText Title { get; init; }

    protected override void OnStarted()
    {
        if (Get<ZKMachinaScreenBase>()?.ScreenParams is StageConfig stage) goalUiHolder.Init(stage, withAmount: true);
        Title["0"] = Scenes.Find<StageIndexUI>()?.StageIndex;
    }
}
