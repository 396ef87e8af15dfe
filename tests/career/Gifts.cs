/*
 * Claims what the game gives for free. Take goes through the day's shop offers, the gift of the
 * day with its extras, the row of wins and the finished quests; TakeLife and TurnWheel are asked
 * for when needed. Each claim runs inside Books.Give under a name, and Books.Check reports a name
 * that brought the same credit twice. So the name must hold whatever limits the gift, such as the
 * day or the level.
 */
using Lunvik.DailyRewards;
using Lunvik.DailyRewards.Data;
using Lunvik.Economy;
using Lunvik.Shop;
using ZKQuorl.Flow;

namespace Career;

/// <summary>What the game gives away. This player takes all of it, and sees every film to its end.</summary>
sealed class Gifts(Books books)
{
    static int Level => GameServices.GetService<IMatch3System>()!.GetMatch3Level();
    static string Today => $"{Time.UtcNow:yyyy-MM-dd}";

    public void Take()
    {
        TakeOffers();
        TakeGiftOfTheDay();
        TakeRowOfWins();
        OpenChest();
    }

    void TakeOffers()
    {
        var shop = new DailyOffersSectionModel(new ShopConfigProvider(new ShopRemoteConfig()), GameDatabase.GetInstance(), GameStatus.Instance.CreditsSystem);
        shop.Init();
        // The filter runs as the loop goes, so each offer is checked only after the ones before it
        // were claimed.
        foreach (var offer in shop.FreeDailyOffers.Where(IsThere)) Give(offer, () => shop.ClaimOffer(offer.ShopItemId, ShopItemCategory.Free));
        using var films = new RewardedVideoShopDailyAdOfferController();
        foreach (var offer in shop.RewardedAdDailyOffers.Where(IsThere))
        {
            // One controller serves all offers, so its reward is set anew before each film.
            films.GiveRewardsForWatchingAd = () => shop.ClaimOffer(offer.ShopItemId, ShopItemCategory.VideoRewardedAd);
            Give(offer, films.ShowAd);
        }

        bool IsThere(ShopItem offer) => shop.IsItemAvailable(offer.ShopItemId);
        void Give(ShopItem offer, Action claim) => books.Give($"{offer.ShopItemId} on {Today}", claim);
    }

    void TakeGiftOfTheDay()
    {
        var days = new DailyRewardsModel(new DailyRewardsRemoteConfig(), GameDatabase.GetInstance(), GameServices.GetService<IDateTimeProvider>()!, GameStatus.Instance.CreditsSystem);
        // Without a gift today the extras aren't tried either.
        if (!days.CheckDailyReward()) return;
        books.Give($"the day's on {Today}", days.ReceiveDailyReward);
        var extras = new DailyRewardsController(days, new ZKMachinaMockImplementation(), GameStatus.Instance.CreditsSystem);
        if (days.ToggleFeatureByCurrentDay(days.RemoteConfig.GetHCOfferDays())) books.Give($"the day's extra for gems on {Today}", extras.PurchaseReward);
        if (!days.CanLoadRewardedAds()) return;
        using var films = new DailyRewardsRewardedVideoController(extras, static () => { }, static () => { }, static () => { });
        books.Give($"the day's extra for a film on {Today}", films.ShowAd);
    }

    void TakeRowOfWins()
    {
        using var row = new RewardedVideoMatch3WinController(Level, new RewardedVideoMatch3WinRemoteConfig());
        if (row.GetVideoRewardClaimAvailability() == VideoRewardAvailability.CanClaimAndShowAd) books.Give($"row of wins up to level {Level}", row.ShowAd);
    }

    void OpenChest()
    {
        // The level is part of the name, so the same quest may be claimed again after a later
        // level.
        foreach (var chest in GameServices.GetService<IQuestManager>()!.GetCampaigns().SelectMany(static c => c.Quests).Where(static q => q.Progress >= 1))
            books.Give($"{chest.QuestId} after level {Level}", () => chest.OnClaim!([.. chest.Rewards]));
    }

    /// <summary>False when the player has to wait for one.</summary>
    public bool TakeLife()
    {
        using var place = new RewardedVideoLivesController();
        if (!place.IsAvailable()) return false;
        // The time goes down to fractions of a second, so several lives on one day get names of
        // their own.
        books.Give($"life at {Time.UtcNow:O}", place.ShowAd);
        return true;
    }

    /// <summary>True when it brings more moves, and the level goes on.</summary>
    public bool TurnWheel()
    {
        using var wheel = new RewardedVideoMatch3LoseController();
        if (!wheel.IsAvailable()) return false;
        books.Give($"wheel at {Time.UtcNow:O}", wheel.ShowAd);
        // Known only once the film has been shown. Another prize is booked as well, but gives
        // false.
        return wheel.DrawnGachaEntry!.Rewards[0].Type == GachaRewardType.MoreMoves;
    }
}
