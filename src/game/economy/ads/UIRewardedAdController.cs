using Lunvik.Levels;

namespace Lunvik.Economy;

/// <summary>Wins in a row and the gift for them, at the edge beside the popups before and after a level.</summary>
public sealed class UIRewardedAdController : Component
{
    const float Later = .7f;

    RewardedVideoMatch3WinController? place;
    UIRewardedAdProgress? bar;

    public Match3GameInfoEntryPoint EntryPoint { get; init; }

    /// <summary>From the results of a level the popups lead home, and otherwise back.</summary>
    ZKMachinaTriggers WayOn => EntryPoint == Match3GameInfoEntryPoint.PostBonus ? ZKMachinaTriggers.Match3ReturnFromMatch3 : ZKMachinaTriggers.BackKey;

    protected override void OnStarted()
    {
        int level = GameServices.GetService<IMatch3System>()!.GetMatch3Level();
        place = new(EntryPoint == Match3GameInfoEntryPoint.PreGame ? level + 1 : level, new RewardedVideoMatch3WinRemoteConfig());
        if (!place.IsAvailable()) return;
        place.OnRewardedVideoWatchedSuccessfully += ShowRewards;
        bar = ZKApp.InstanceManager.InstantiateAs<UIRewardedAdProgress>(Template.At("Levels/WinsInARow")!, Object)!;
        bar.Init(place);
        bar.AdButtonClickedHandler += OnBarClick;
        if (EntryPoint == Match3GameInfoEntryPoint.PreGame) bar.Show(Later);
    }

    /// <summary>The results have been counted.</summary>
    public void Come() => bar?.Show();

    protected override void OnDestroyed() => place?.Dispose();

    void OnBarClick()
    {
        if (!ZKMachina.Instance.IsIdle) return;
        switch (place!.GetVideoRewardClaimAvailability())
        {
            case VideoRewardAvailability.CanNotClaim:
                ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.RewardedAdMatch3WinInfo,
                    new RewardedAdNotReadyScreenParams { RemainingVictories = place.RemainingVictories, CustomTriggerToDispatch = WayOn });
                break;
            case VideoRewardAvailability.CanClaimButCanNotShow:
                ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.RewardAdNotReady);
                break;
            default:
                place.ShowAd();
                break;
        }
    }

    void ShowRewards(List<RewardBase> given) => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Reward, new RewardScreenParams
    {
        RewardsBundle = new() { Rewards = given }, GiftType = GiftType.Red, CustomTriggerToDispatch = WayOn,
    });

    public static SceneObject Build(Match3GameInfoEntryPoint entryPoint) => new("Wins") { Rect.Filling(), new UIRewardedAdController { EntryPoint = entryPoint } };

    [Template("Levels/Wins")]
    static SceneObject BeforeLevel() => Build(Match3GameInfoEntryPoint.PreGame);
}
