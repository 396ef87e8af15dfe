using Lunvik.Analytics;
using Lunvik.Economy;
using Lunvik.Shop;
using Lunvik.SpecialProductOffer.LocalNotification;
using static Lunvik.SpecialProductOffer.SpecialProductOfferModel;

namespace Lunvik.SpecialProductOffer;

/// <summary>Offers something for a while: once by itself, then by a button with a countdown, until it's bought or over.</summary>
public sealed class SpecialProductOfferController(ITriggerableActionController triggerableActionController, IZKMachina zkMachina, GameStatus player) : IDisposable
{
    static readonly PerWorld<SpecialProductOfferNotificationProvider?> notificationProvider = new(static () => null);

    readonly IGameAnalytics gameAnalytics = GameServices.GetService<IGameAnalytics>()!;
    readonly List<ZKStopWatch> timers = [];
    ISpecialProductOfferButton button = null!;
    IReadOnlyDictionary<string, SpecialProductOfferConfig> offers = null!;
    /// <summary>The last one has the button.</summary>
    readonly List<(string Id, SpecialProductOfferConfig Config, OfferTimeValues Times)> running = [];

    static IShop Shop => ZKApp.Shop;

    public void Init() => Init(new SpecialProductOfferConfigBuilder(new SpecialProductOfferRemoteConfig()), new SpecialProductOfferButton());

    public void Init(ISpecialProductOfferConfigBuilder configBuilder, ISpecialProductOfferButton offerButton)
    {
        (button, offers) = (offerButton, configBuilder.GetAllSpecialProductOffersConfigById());
        button.SetOnClickAction(() =>
        {
            if (running is [.., var (id, config, times)]) OpenSpecialProductOfferPopup(id, config, times);
        });
        Shop.IAPFinishedEvent += OnDelivered;
        BringWhatIsOwed();
        var active = configBuilder.GetActiveSpecialProductOffersConfigById();
        (notificationProvider.Value ??= new(player.NotificationController)).Offers = active;
        // By the clock: the machine may sleep while an offer ends.
        timers.Add(ZKTimer.RunWithDelay(1, EndWhatIsOver, -1));
        foreach (var (id, config) in active)
        {
            if (IsOfferUnavailableForPlayer(id, config.productId) || RewardsOf(id, config) is []) continue;
            var action = new TriggerableAction { Id = id, Conditions = config.conditionList ?? [] };
            action.TriggerAction += () => OnOfferTriggered(id, config);
            triggerableActionController.RegisterTriggerableAction(action);
        }
    }

    /// <summary>Whoever still waits for the answer is told first.</summary>
    void OnDelivered(ZKProduct product, IAPFinishedArgs finished) => timers.Add(ZKTimer.RunWithDelay(0, BringWhatIsOwed));

    /// <summary>The store may deliver long after the game in which the player paid has ended.</summary>
    void BringWhatIsOwed()
    {
        foreach (var (id, config) in offers)
        {
            if (GiveProductCredits(id, config) is not { } rewards) continue;
            TakeAway(id);
            zkMachina.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.Reward, new RewardScreenParams { RewardsBundle = new() { Rewards = rewards } });
        }
    }

    public void Dispose()
    {
        Shop.IAPFinishedEvent -= OnDelivered;
        button.Dispose();
        foreach (var timer in timers.Where(static t => t.IsActive)) timer.Kill();
    }

    static bool IsOfferUnavailableForPlayer(string offerId, string? productId) => IsOver(offerId) || PriceOf(productId) is null;
    static string? PriceOf(string? productId) => productId is null ? null : Shop.GetProduct(productId)?.IAPPrice;

    /// <summary>A player who is being taught something is asked at the next visit.</summary>
    void OnOfferTriggered(string offerId, SpecialProductOfferConfig config)
    {
        if (player.OnboardingSystem is { IsTeaching: true } || !Begin(offerId)) return;
        var times = TimesOf(offerId, config);
        if (times.OfferExpired) SetSpecialProductOfferExpired(offerId);
        if (IsOver(offerId)) return;
        if (!WasSpecialProductOfferShown(offerId))
        {
            SetSpecialProductOfferShown(offerId);
            gameAnalytics.VirtualOfferAnalytics.LogVirtualTimedOffer(
                nameof(ZKMachinaStates.HOUSE), true, true, config.productId!, PriceOf(config.productId) ?? "", times.OfferRemainingTimeInSec);
            OpenSpecialProductOfferPopup(offerId, config, times);
        }
        running.Add((offerId, config, times));
        UpdateButton();
    }

    /// <summary>Its time counts from the first visit on. False while the disk is full: then it waits.</summary>
    static bool Begin(string offerId)
    {
        // Whoever's clock was wrong doesn't see an offer for years.
        bool beginsLater = unchecked(OfferTimeValues.Now - GetSpecialProductOfferStartTime(offerId)) < 0;
        if (!HasStarted(offerId) || beginsLater) SetSpecialProductOfferStartTime(offerId, OfferTimeValues.Now);
        return HasStarted(offerId);
    }

    void UpdateButton()
    {
        button.SetAvailable(running is not []);
        if (running is [.., var last]) button.StartTimer(last.Times.OfferStartTimeInSec, last.Times.OfferDurationInSec);
        else button.StopTimer();
    }

    void EndWhatIsOver()
    {
        foreach (var (id, _, _) in running.FindAll(static offer => offer.Times.OfferExpired))
        {
            SetSpecialProductOfferExpired(id);
            TakeAway(id);
        }
    }

    void TakeAway(string offerId)
    {
        if (running.RemoveAll(offer => offer.Id == offerId) > 0) UpdateButton();
    }

    void OpenSpecialProductOfferPopup(string offerId, SpecialProductOfferConfig config, OfferTimeValues times) =>
        zkMachina.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.SpecialProductOffer, new SpecialProductOfferPopupParams
        {
            offerId = offerId, productId = config.productId!, rewards = config.rewards ?? [], offerPopupTitleLocaleKey = config.offerPopupTitleLocaleKey ?? "",
            displayedPercentageDiscount = config.displayedPercentageDiscount, times = times,
            beginPurchase = () => BeginPurchase(offerId, config.productId!),
            purchaseCompleted = (success, reason) => OnSpecialProductOfferPurchaseEnded(offerId, success, reason, config),
        });

    /// <summary>False when nobody would know later what was paid for.</summary>
    bool BeginPurchase(string offerId, string productId)
    {
        BringWhatIsOwed();
        return !WasSpecialProductOfferBought(offerId) && SetPurchasesBefore(offerId, productId, Shop.GetProduct(productId)!.PurchaseCount);
    }

    public void OnSpecialProductOfferPurchaseEnded(string offerId, bool success, StoreFailure reason, SpecialProductOfferConfig config)
    {
        if (success)
        {
            TakeAway(offerId);
            GiveProductCredits(offerId, config);
        }
        zkMachina.DispatchTrigger(ZKMachinaTriggers.IAPStoreConfirmation, new ShopPurchaseConfirmationParams { success = success, reason = reason });
    }

    /// <summary>True when the offer was paid for and not given yet, however late the store tells of the payment.</summary>
    static bool IsOwed(string offerId, string? productId) =>
        !WasSpecialProductOfferBought(offerId) && Shop.GetProduct(productId ?? "") is { } product && product.PurchaseCount > GetPurchasesBefore(offerId, product.Name);

    static List<RewardBase> RewardsOf(string offerId, SpecialProductOfferConfig config) => RewardPrizesRemoteConfigEntry.ConvertWhatCanBeGiven(config.rewards ?? [], offerId);

    /// <summary>Null when nothing is owed, or can't be kept.</summary>
    List<RewardBase>? GiveProductCredits(string offerId, SpecialProductOfferConfig config)
    {
        // An offer that has been emptied since brings them when it has some again.
        if (!IsOwed(offerId, config.productId) || RewardsOf(offerId, config) is not [_, ..] rewards) return null;
        bool areGiven = player.CreditsSystem.SaveOrTakeBack(() =>
        {
            rewards.ForEach(static r => r.GiveReward());
            SetSpecialProductOfferBought(offerId);
        });
        return areGiven ? rewards : null;
    }
}
