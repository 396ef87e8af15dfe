namespace Lunvik.Economy;

public sealed partial class DecorationRewardSystem
{
    bool shouldShowReward;
    float toPercentage;

    /// <summary>Without a screen there is no bar, and all goes on as if it had filled at once.</summary>
    static IDecorationRewardBarController? Bar => GameServices.GetService<IDecorationRewardBarController>();

    int Target => nextReward is { IsFinalRoomReward: true } ? room!.TotalRoomSlots : nextReward!.Criterium;

    float GetCurrentMilestonePercentage()
    {
        if (room is null || nextReward is null) return 100;
        int from = currentReward?.Criterium ?? 0;
        return Target > from ? (room.EquippedSlots - from) / (float)(Target - from) * 100 : 100;
    }

    int GetCurrentMilestoneRemainingSlotsCount() => room is null || nextReward is null ? 0 : Target - room.EquippedSlots;

    void ShowBar(Sprite? customer)
    {
        if (Bar is not { } bar) return;
        bar.OnStopBar -= OnStopBar;
        bar.OnStopBar += OnStopBar;
        bar.Init(GetCurrentMilestonePercentage(), customer);
    }

    void OnFinishFeedbackAnimation(FinishSlotFeedbackAnimationEvent animation)
    {
        if (Bar is { } bar) bar.UpdateBar(toPercentage, true);
        else OnStopBar();
    }

    void OnStopBar()
    {
        if (!shouldShowReward)
        {
            eventManager.DispatchEvent<FinishSlotInteractionEvent>();
            return;
        }
        shouldShowReward = false;
        ShowRewardScreen(currentReward!);
    }

    public void ShowRewardScreen(RewardBundle bundle)
    {
        flow.AddStateListener(ZKMachinaStates.REWARD, StateCallback.OnExit, Closed);
        flow.DispatchTrigger(ZKMachinaTriggers.Reward, new RewardScreenParams
        {
            RewardsBundle = bundle, Heading = bundle is DecorationRewardBundleConfig { IsFinalRoomReward: true } ? "house_done" : "",
        });

        void Closed(ZKMachinaScreenBase? screen)
        {
            flow.RemoveStateListener(ZKMachinaStates.REWARD, StateCallback.OnExit, Closed);
            // Nobody sees it empty now: while the reward came it was still there, and full.
            Bar?.UpdateBar(GetCurrentMilestonePercentage(), false);
            eventManager.DispatchEvent<RewardSeenEvent>();
            eventManager.DispatchEvent<FinishSlotInteractionEvent>();
        }
    }
}
