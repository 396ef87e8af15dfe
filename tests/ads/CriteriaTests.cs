using ZKQuorl;
using ZKQuorl.Ads;
using ZKQuorl.Ads.Mediation;

namespace Ads.Tests;

public class CriteriaTests : AdsTest
{
    MediatorInfoState Open(int capacity = 10) => new(capacity, NativeTimeService.Instance, ZKObjectSerializer.Instance, this);

    [Theory]
    // An ad of the session lies so far back; the session is as old as that and a second.
    [InlineData(AdType.Rewarded, 60, false)]
    [InlineData(AdType.Rewarded, 60.001, true)]
    [InlineData(AdType.Interstitial, 59, false)]
    [InlineData(AdType.Native, 1, true)]
    public void After_an_ad_the_player_is_left_in_peace(AdType seen, double seconds, bool passes)
    {
        var history = Open();
        history.UpdateAdShowInfo(seen, Lives);
        Leap(TimeSpan.FromSeconds(seconds));
        Assert.Equal(passes, new CutOffCriterion(new Dictionary<AdLocation, int> { [Shop] = 60_000 },
            [AdType.Interstitial, AdType.Rewarded]).CanShowAd(Shop, Shop, history));
        Assert.Equal(seconds > 60, new TimeToFirstAdCriterion(60_000).CanShowAd(Shop, Shop, history));
        StartSession();
        Assert.Null(history.GetTimeSinceLastAdInSession(null));
    }

    [Fact]
    public void A_cap_counts_what_is_younger_than_its_period()
    {
        var history = Open();
        for (int i = 0; i < 3; i++)
        {
            history.UpdateAdShowInfo(AdType.Rewarded, Shop);
            Leap(TimeSpan.FromMinutes(20));
        }
        // The first is exactly an hour old, and out.
        IExpirableShowAdCriterion cap = new CapCriterion(new Dictionary<AdLocation, AdCapParameters> { [Shop] = new(3, TimeSpan.FromHours(1)) },
            AdType.Rewarded, NativeTimeService.Instance);
        Assert.True(cap.CanShowAd(Shop, Shop, out _, history));
        Leap(TimeSpan.FromMinutes(-10));
        Assert.False(cap.CanShowAd(Shop, Shop, out var left, history));
        Assert.Equal(TimeSpan.FromMinutes(10), left);
        Assert.True(cap.CanShowAd(Shop, Lives, out _, history));
        // The clock had been wrong by a year.
        Leap(TimeSpan.FromDays(-365));
        Assert.True(cap.CanShowAd(Shop, Shop, out _, history));
    }

    [Fact]
    public void The_history_outlives_the_program_and_a_broken_one_costs_no_ads()
    {
        var history = Open();
        for (int i = 0; i < 12; i++) history.UpdateAdShowInfo(AdType.Rewarded, Shop);
        history.UpdateAdShowInfo(AdType.Interstitial, Shop);
        var later = Open(capacity: 5);
        Assert.Equal((0, 12, 12, 5), (later.GetAdsCountInSession(AdType.Rewarded, Shop), later.GetAdsCountInLifetime(AdType.Rewarded, Shop),
            later.GetAdsCountInLifetime(AdType.Rewarded, null), later.GetAdsTimestampsInInterval(AdType.Rewarded, Shop, TimeSpan.FromHours(1)).Count));
        ZKObjectSerializer.Instance.SerializeAndSave("_MediatorInfoState", "what is this?");
        Assert.Equal(0, Open().GetAdsCountInLifetime(AdType.Rewarded, null));
    }
}
