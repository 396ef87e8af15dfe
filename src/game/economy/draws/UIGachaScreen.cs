namespace Lunvik.Economy;

/// <summary>A film, and the prize wheel turns. More moves lead straight back to the board.</summary>
public sealed class UIGachaScreen : TweenPopupBase
{
    const float Later = .3f;

    readonly ZKBackKeyAction leaving;
    RewardedVideoMatch3LoseController? place;

    public required UIGachaDrawer GachaDrawer { get; init; }
    public required Button CloseButton { get; init; }
    public required Button ClaimButton { get; init; }
    public required UIRewardedAdButton GachaAdButton { get; init; }

    public UIGachaScreen() => leaving = new(Claim);

    protected override void OnStarted()
    {
        ClaimButton.Object.Active = false;
        CloseButton.Clicked += Claim;
        ClaimButton.Clicked += Claim;
        ZKBackKeyManager.Instance.PushAction(leaving);
        place = (ScreenParams as GachaScreenParams)?.RewardedVideoMatch3LoseController;
        if (place is null)
        {
            this.LogError("[UIGachaScreen:Start()] -> Gacha screen requires GachaScreenParams");
            return;
        }
        GachaDrawer.OnGachaComplete += LetClaim;
        GachaAdButton.Init(place);
        GachaDrawer.UpdateGachaVisual(place.GachaDrawer.GachaItens);
        place.OnRewardedVideoWatchedSuccessfully += Spin;
        place.OnRewardedVideoWatchedFailed += Leave;
    }

    protected override void OnDestroyed()
    {
        ZKBackKeyManager.Instance.RemoveAction(leaving);
        if (place is not null)
        {
            place.OnRewardedVideoWatchedSuccessfully -= Spin;
            place.OnRewardedVideoWatchedFailed -= Leave;
        }
        base.OnDestroyed();
    }

    void Spin(List<RewardBase> given)
    {
        GachaAdButton.Object.Active = false;
        ClaimButton.Object.Active = true;
        ClaimButton.Interactable = false;
        GachaDrawer.Init(place!.GachaDrawer.GachaItens, place.DrawnGachaEntry!);
        GachaDrawer.Roll(Later);
    }

    void LetClaim(GachaReward prize)
    {
        ClaimButton.Interactable = true;
        Object.Below("Petals").Active = true;
        ZKApp.Audio.PlaySound("sfx_customization_stinger_level_up");
    }

    static void Leave() => Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);

    /// <summary>A player who leaves while the wheel turns has won all the same.</summary>
    void Claim()
    {
        if (!Flow.IsIdle) return;
        if (place?.DrawnGachaEntry is { Rewards: [{ Type: GachaRewardType.MoreMoves }, ..] }) Flow.DispatchTrigger(ZKMachinaTriggers.Match3);
        else Leave();
    }

    [Template("Screens/PrizeWheel")]
    static SceneObject Build()
    {
        SceneObject wheel = UIGachaDrawer.Build().Hold(Anchor.Middle, 0, 56),
            watch = Kit.Button("wheel_spin", width: 540, height: 140, icon: "icons/film", letters: 62).Named("Watch").With(_ => new UIRewardedAdButton()).Hold(Anchor.Middle, 0, -446),
            collect = Kit.Button("catalogue_collect", width: 460, height: 140).Named("Collect").Hold(Anchor.Middle, 0, -446);
        var screen = Kit.Feast(wheel, watch, collect, Kit.Cross().Hold(Anchor.Middle, 396, 446)).Named("PrizeWheel").Roomy(width: 904);
        // Petals fall only when something is won.
        screen.Below("Petals").Active = false;
        return screen.With(s => new UIGachaScreen
        {
            GachaDrawer = wheel.Get<UIGachaDrawer>()!, CloseButton = s.Button("Close"), ClaimButton = collect.Get<Button>()!, GachaAdButton = watch.Get<UIRewardedAdButton>()!,
        });
    }
}
