/*
 * Checks three places where an ad is watched for a prize: lives, the wheel after a defeat and the
 * gift after wins. The test class itself is the ad service, the request and the ad, and it keeps
 * the callbacks a controller passes in. Tests fire these by hand, mostly through Watch, and so
 * decide when an ad is loaded, lost, shown or broken off. The requests counter shows how often a
 * controller asked for an ad.
 */
using Lunvik.Economy;
using Lunvik.Levels;
using Lunvik.Persistence;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Ads;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

/// <summary>Where ads are watched for prizes.</summary>
public sealed class PlacementTests : IDisposable, IRewardedAds, IRewardedAdRequest, IRewardedObject
{
    readonly Player player = new();
    readonly MovedClock clock = new();
    /// <summary>
    /// These hold the callbacks of the latest request, as each new request replaces them.
    /// </summary>
    Action<IRewardedObject>? whenValid;
    Action? whenInvalidated, whenFinished;
    Action<bool>? shown;
    int requests;

    public PlacementTests()
    {
        player.World.Calendar = clock;
        ZKApp.Clocks = ZKRealWorldClocks.Create();
        GameServices.RegisterService<IMatch3System>(new Match3System(null));
        GameStatus.Instance.LivesSystem = new LivesSystem(GameStatus.Instance.CreditsSystem, new TimerSystem(), ZKPlayerPrefs.Instance, new(), null);
    }

    static IMatch3System Levels => GameServices.GetService<IMatch3System>()!;
    static ILivesSystem Lives => GameStatus.Instance.LivesSystem;

    public void Dispose() => player.Dispose();

    IRewardedAdRequest IRewardedAds.GetRewardedAdRequest(AdLocation place, Action<IRewardedObject>? valid, Action? invalidated, Action? finished)
    {
        requests++;
        (whenValid, whenInvalidated, whenFinished) = (valid, invalidated, finished);
        return this;
    }

    /// <summary>
    /// A cancelled request reports that it has finished, just as a shown one does.
    /// </summary>
    void IRewardedAdRequest.Cancel() => whenFinished?.Invoke();

    void IRewardedObject.ShowAd(Action<bool> callback)
    {
        // The result is kept for later, so a test can let something happen while the ad is
        // running. The request ends at once, before it is known whether the ad was watched to the
        // end.
        shown = callback;
        whenFinished!();
    }

    void Watch(RewardedVideoControllerBase place, bool toTheEnd = true, Action? meanwhile = null)
    {
        // An ad is delivered if none is ready, because ShowAd throws without one.
        if (!place.CanShowAd) whenValid!(this);
        place.ShowAd();
        meanwhile?.Invoke();
        shown!(toTheEnd);
    }

    [Fact]
    public void An_ad_that_is_gone_is_followed_by_the_next()
    {
        var place = new RewardedVideoLivesController(Levels, Lives, new LivesValues(), this);
        List<string> told = [];
        place.OnAdRequestValid += () => told.Add("valid");
        place.OnAdRequestInValid += () => told.Add("invalid");
        place.OnRewardedVideoFinished += () => told.Add("finished");
        whenValid!(this);
        whenInvalidated!();
        // The loss of the ad alone leads to a second request, and until that one is answered there
        // is nothing to show.
        Assert.Equal((2, false), (requests, place.CanShowAd));
        Assert.Equal(["valid", "invalid", "finished"], told);
        Assert.Throws<InvalidOperationException>(() => { Have(0); place.ShowAd(); });
        place.Dispose();
        // Disposing must not be taken for another lost ad, which would bring a third request.
        Assert.Equal(2, requests);
    }

    static void Have(int lives)
    {
        while (Lives.GetCurrentLives() > lives) Lives.RemoveLife("test");
    }

    /// <summary>Also when the clock was set back.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(-30 * 24 * 3600)]
    public void Three_ads_bring_three_lives_and_then_the_place_rests_for_an_hour(double lastSeconds)
    {
        var place = new RewardedVideoLivesController(Levels, Lives, new LivesValues(), this);
        // No life has been lost yet, so there is nothing to offer.
        Assert.False(place.IsAvailable());
        for (int i = 0; i < 3; i++)
        {
            Have(0);
            // One that comes back meanwhile doesn't take the earned one away.
            Watch(place, meanwhile: () => Lives.AddLives(1, "test"));
            // One life came back during the ad and one was earned by it, which makes 2.
            Assert.Equal(2, Lives.GetCurrentLives());
        }
        Have(0);
        // With no lives left it is the three used charges that close the place.
        Assert.False(place.IsAvailable());
        clock.Pass(59 * 60);
        Assert.False(place.IsAvailable());
        // 59 minutes and 60 seconds complete the recharge time of 60 minutes. With the clock a
        // month back the place must open as well, or the player would wait until the old date came
        // round again.
        clock.Pass(lastSeconds);
        Assert.True(place.IsAvailable());
        Watch(place, toTheEnd: false);
        // An ad broken off gives no life. The requests are one at the start and one after each of
        // the four ads shown.
        Assert.Equal((0, 5), (Lives.GetCurrentLives(), requests));
    }

    sealed class LivesValues : IRewardedVideoLivesRemoteConfig
    {
        public bool RemoteToggle => true;
        public int StageToUnlockFeature => 0;
        public float RechargeTime => 60;
        public int MaxCharges => 3;
    }

    [Theory]
    [InlineData("", 0, false, true)]
    [InlineData("ShowAdsBasedOnMatch3Loses", 2, false, false)]
    [InlineData("ShowAdsBasedOnMatch3Loses", 3, false, true)]
    [InlineData("ShowAdsBasedOnMoreMovesPurchase", 3, false, false)]
    [InlineData("ShowAdsBasedOnMoreMovesPurchase", 0, true, true)]
    [InlineData("ShowAdsBasedOnHardCurrency", 9, true, false)]
    public void The_wheel_is_for_who_has_a_hard_time(string rule, int losses, bool boughtMoves, bool isOffered)
    {
        // The rule's name becomes a switch in the settings. The gem limit is set to exactly what
        // the player has, and as the case for hard currency isn't offered, the balance must lie
        // below the limit.
        player.Remote.Values["AdsRewardedVideoMatch3Lose"] = $$"""
            { "Toggle": true, "EnablePlayerSegmentation": true, "{{rule}}": true, "DefeatsForPayer": 5, "DefeatsForNonPayer": 3, "MaxHCToShowAds": {{player[ZKCreditType.HC]}},
              "GachaItens": [{ "Weight": 1, "Rewards": [{ "Type": 1, "Amount": 30 }] }] }
            """;
        // The segment isn't a payer, so 3 defeats are needed and not 5: 2 are too few. Under the
        // rule for bought moves the purchase decides and the defeats don't help.
        var known = new Segment { Match3LevelLoseCount = losses, OccurredPurchaseAfterLoss = boughtMoves };
        var wheel = new RewardedVideoMatch3LoseController(new RewardedVideoMatch3LoseRemoteConfig(), this, Levels, known, ZKApp.Credits);
        Assert.Equal(isOffered, wheel.IsAvailable());
        if (!isOffered) return;
        double before = player[ZKCreditType.SC];
        Watch(wheel);
        // The entry drawn can still be read after the payment, and the wheel isn't offered a
        // second time.
        Assert.Equal((before + 30, 30, false), (player[ZKCreditType.SC], wheel.DrawnGachaEntry!.Rewards[0].Amount, wheel.IsAvailable()));
    }

    sealed class Segment : IPlayerSegmentation
    {
        public int Match3LevelLoseCount { get; set; }
        public int LastMatch3LevelPlayed { get; set; }
        public bool PlayerIsPayer => false;
        public bool OccurredPurchaseAfterLoss { get; set; }
        /// <summary>
        /// The reports do nothing, so the values a test has set stay as they are.
        /// </summary>
        public void ReportMatch3Win(int currentLevel) { }
        public void ReportMatch3Lose(int currentLevel, GameOverType gameOverType) { }
        public void ReportPurchaseOfMoreMoves() { }
        public void Reset() { }
    }

    [Fact]
    public void Each_three_wins_bring_a_gift()
    {
        player.Remote.Values["AdsRewardedVideoMatch3Win"] = """
            { "Toggle": true, "StageToUnlockFeature": 2, "NumberOfWinsToClaim": 3, "GachaConfig": { "ConfigEntries": [{ "Id": 1, "Chance": 1, "Rewards": [{ "Id": 1, "Type": 0, "Amount": 4 }] }] } }
            """;
        // Builds a new controller for the level, as if the player had come back after winning up
        // to it.
        RewardedVideoMatch3WinController After(int level)
        {
            Levels.SetMatch3Level(level);
            return new(level, new RewardedVideoMatch3WinRemoteConfig(), this);
        }
        // The count starts at the first visit on level 4, with 3 wins to go, and asking again on
        // the same level doesn't change it.
        Assert.Equal((3, VideoRewardAvailability.CanNotClaim), (After(4).RemainingVictories, After(4).GetVideoRewardClaimAvailability()));
        // Two levels further one win is missing, and no ad has been requested yet.
        Assert.Equal((1, 0), (After(6).RemainingVictories, requests));
        double before = player[ZKCreditType.HC];
        var full = After(8);
        // Four wins don't take the count below 0. The gift is earned, but its ad hasn't been
        // delivered, so it can't be shown yet.
        Assert.Equal((0, VideoRewardAvailability.CanClaimButCanNotShow), (full.RemainingVictories, full.GetVideoRewardClaimAvailability()));
        Watch(full);
        // The payment starts a new count, so the same level 8 again needs 3 wins.
        Assert.Equal((before + 4, 3), (player[ZKCreditType.HC], After(8).RemainingVictories));
    }
}
