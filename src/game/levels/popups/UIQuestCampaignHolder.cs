namespace Lunvik.Levels;

/// <summary>Shows how the quests go on, before a level and with its results.</summary>
public sealed class UIQuestCampaignHolder : Component
{
    public required Match3GameInfoEntryPoint EntryPoint { get; init; }

    public static SceneObject Build(float width, Match3GameInfoEntryPoint entryPoint) =>
        Kit.Box("Quests", width, 104).With(_ => new UIQuestCampaignHolder { EntryPoint = entryPoint });
}
