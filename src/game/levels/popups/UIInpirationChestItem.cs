using Lunvik.Economy;

namespace Lunvik.Levels;

/// <summary>The chest that the stars of all levels fill. When it is full, it can be opened here.</summary>
public sealed class UIInpirationChestItem : UIQuestCampaignItem
{
    const float StarSize = 76, FlySeconds = .55f, StepSeconds = .05f;
    const int Steps = 3;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    IQuest quest = null!;
    Sequence? filling;

    public required ProgressBar RewardProgress { get; init; }
    public required Text ScoreProgress { get; init; }
    public required SceneObject Chest { get; init; }

    /// <summary>While it fills, and when it's full.</summary>
    public required SceneObject[] Filling { get; init; }
    public required SceneObject[] Full { get; init; }

    public required Button ClaimButton { get; init; }

    public override void Init(IQuestCampaign questCampaign, Match3GameInfoEntryPoint entryPoint)
    {
        quest = questCampaign.Quests[0];
        bool isResult = entryPoint == Match3GameInfoEntryPoint.PostBonus;
        if (isResult) eventManager.AddEventListener<OnStarsAnimationFinishedEvent>(Collect);
        Show(isResult ? quest.LastProgress : quest.Progress);
        ShowWhetherFull();
        quest.OnComplete += ShowWhetherFull;
        ClaimButton.Clicked += Claim;
    }

    /// <summary>Whoever leaves in the middle finds the stars in it.</summary>
    protected override void OnDisabled()
    {
        filling?.Kill(complete: true);
        Show(quest.Progress);
    }

    protected override void OnDestroyed()
    {
        eventManager.RemoveEventListener<OnStarsAnimationFinishedEvent>(Collect);
        quest.OnComplete -= ShowWhetherFull;
    }

    void Show(double progress)
    {
        RewardProgress.Part = (float)progress;
        ScoreProgress.Value = string.Format(Localisation.Culture, "{0:N0}/{1:N0}", quest.GoalAmount * progress, quest.GoalAmount);
    }

    void ShowWhetherFull()
    {
        bool isFull = quest.Progress >= 1;
        foreach (var part in Filling) part.Active = !isFull;
        foreach (var part in Full) part.Active = isFull;
    }

    /// <summary>The stars fly into the chest together, and then the bar fills.</summary>
    void Collect(OnStarsAnimationFinishedEvent? landed)
    {
        if (quest.Progress >= 1 || landed is null or { starsPositions: [] }) return;
        filling = Sequence.Of();
        foreach (var place in landed.starsPositions)
        {
            var star = Flying.Comet(Sprite.At("icons/star"), StarSize);
            star.SetParent(Object.GetInParents<ZKMachinaScreenBase>()!.Object);
            star.Position = place;
            filling.Insert(0, star.FlyTo(Chest.Position, FlySeconds).OnComplete(() => ZKApp.InstanceManager.Destroy(star)));
        }
        filling.Append(() => Chest.PunchScale(new(.15f), .3f).Unscaled().Play());
        float before = RewardProgress.Part, step = ((float)quest.Progress - before) / Steps;
        for (int i = 1; i <= Steps; i++)
        {
            float part = before + step * i;
            filling.Append(StepSeconds).Append(() => RewardProgress.Part = part);
        }
        filling.Append(() => Show(quest.Progress)).For(Object).Unscaled().Play();
    }

    /// <summary>What was in it is owned before it is shown.</summary>
    void Claim()
    {
        if (quest.Progress < 1 || !ZKMachina.Instance.IsIdle) return;
        List<RewardBase> rewards = [.. quest.Rewards];
        quest.OnClaim?.Invoke(rewards);
        Show(0);
        ShowWhetherFull();
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Reward, new RewardScreenParams { RewardsBundle = new() { Rewards = rewards } });
    }

    [Template("Levels/StarChest")]
    static SceneObject Build()
    {
        const float Width = 668;
        var item = Kit.Chest("0/0", 0, Width);
        item.Rect.Fill();
        var open = Kit.Across(Kit.Button("star_chest_open", Look.Blue, Width - 156, 106, letters: 56), 156, -6).Named("Open").Shown(false);
        SceneObject Glint(float x, float y, float size) => Kit.Picture("particles/glint", size).Round(x, y);
        var shine = Kit.Box("Shine", 112, 112, Kit.Rays("#ffd032c0", 260).Hold(Anchor.Middle), Glint(4, 8, 44), Glint(110, 14, 36)).Round(56, 48).Shown(false);
        item.With(shine, open);
        shine.ToBack();
        return item.With(i => new UIInpirationChestItem
        {
            RewardProgress = i.Below("Progress").Get<ProgressBar>()!, ScoreProgress = i.Text("Amount"), Chest = i.Below("Box"),
            Filling = [i.Below("Progress"), i.Below("Name")], Full = [shine, open], ClaimButton = open.Get<Button>()!,
        });
    }
}
