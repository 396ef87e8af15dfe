using Lunvik.Economy;
using Lunvik.House;

namespace Lunvik.Levels;

/// <summary>Shows how the quests go on, before a level and with its results.</summary>
public sealed class UIQuestCampaignHolder : Component
{
    public Match3GameInfoEntryPoint EntryPoint { get; init; }

    protected override void OnStarted()
    {
        foreach (var campaign in GameServices.GetService<IQuestManager>()?.GetCampaigns() ?? [])
            if (campaign.UIItemPrefab is { } prefab) ZKApp.InstanceManager.InstantiateAs<UIQuestCampaignItem>(prefab, Object)!.Init(campaign, EntryPoint);
    }

    [Template("Levels/Quests")]
    static SceneObject BeforeLevel() => Build(668, Match3GameInfoEntryPoint.PreGame)
        // Who has never won a level doesn't know what the stars are for.
        .With(_ => new OnboardingShowOrHide { stepCondition = OnboardingIntroSteps.INTRO_PRESENT_DECORATION });

    public static SceneObject Build(float width, Match3GameInfoEntryPoint entryPoint) =>
        Kit.Box("Quests", width, 104).With(_ => new UIQuestCampaignHolder { EntryPoint = entryPoint });
}
