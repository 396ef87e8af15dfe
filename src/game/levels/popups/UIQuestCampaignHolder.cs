namespace Lunvik.Levels;

/// <summary>Shows how the quests go on, before a level and with its results.</summary>
public sealed class UIQuestCampaignHolder : Component
{
    public Match3GameInfoEntryPoint EntryPoint { get; init; }

    [Template("Levels/Quests")]
    static SceneObject BeforeLevel() => Build(668, Match3GameInfoEntryPoint.PreGame);

    public static SceneObject Build(float width, Match3GameInfoEntryPoint entryPoint) =>
        Kit.Box("Quests", width, 104).With(_ => new UIQuestCampaignHolder { EntryPoint = entryPoint });
}
