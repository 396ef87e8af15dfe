using ZKQuorl.Ads;
using ZKQuorl.Ads.Mediation;

namespace Ads.Tests;

public class RewardedTests : AdsTest
{
    readonly TestNetwork near = new("near"), far = new("far");
    readonly List<string> heard = [];
    IRewardedObject? ad;
    IRewardedAds ads = null!;

    void Start(string shop = "") => Start(ConfigOf("near far", shop), near, far);

    void Start(AdsConfig config, params TestNetwork[] networks)
    {
        var rewarded = Mediate(config).Rewarded;
        rewarded.Init(config.MediationConfigs[AdType.Rewarded], networks);
        ads = rewarded;
        Pass(.25);
    }

    IRewardedAdRequest Ask(AdLocation location) => ads.GetRewardedAdRequest(location, a => { ad = a; heard.Add("ready"); }, () => heard.Add("lost"), () => heard.Add("over"));

    void Watch() => ad!.ShowAd(earned => heard.Add(earned ? "earned" : "nothing"));

    string[] Heard()
    {
        string[] all = [.. heard];
        heard.Clear();
        return all;
    }

    [Fact]
    public void An_ad_that_is_watched_pays_and_every_step_is_reported()
    {
        Start();
        Ask(Shop);
        near.Fail(Shop);
        far.Bring(Shop);
        Assert.Equal(["ready"], Heard());
        Watch();
        Assert.Equal(["over"], Heard());
        far.Click();
        far.Reward();
        far.Close();
        Assert.Equal(["earned"], Heard());
        Assert.Equal(
        [
            "cache_started Shop", "request Shop near 1", "cache_started Lives", "request Lives near 1", "cache_started defaultScreen", "request defaultScreen near 1",
            "impression_requested Shop", "impression_denied Shop 0",
            "cache_completed Shop near 1 0", "request Shop far 2", "cache_completed Shop far 2 1",
            "impression_available Shop far 2", "impression Shop far 2", "impression_clicked Shop far 2", "impression_completed Shop far 2 1",
        ], Told("tadlocation", "tadnetwork", "tadnetwork_order", "ad_available", "tcache_completed", "complete"));
    }

    /// <summary>A place tries again every second or so.</summary>
    [Fact]
    public void A_place_without_ads_is_reported_once_until_it_has_had_one()
    {
        int errors = 0;
        void Count(LogLine line) => errors += line.Text.Contains("no fill") || line.Text.Contains("Rejected all") ? 1 : 0;
        Log.Written += Count;
        Start(ConfigOf("near"), near);
        for (int round = 1; round <= 2; round++)
        {
            for (int i = 0; i < 3; i++, Pass(1.5)) near.Fail(Shop);
            Assert.Equal(2 * round, errors);
            Ask(Shop);
            near.Bring(Shop);
            Watch();
            near.Close();
            Pass(1.5);
        }
        Log.Written -= Count;
    }

    [Fact]
    public void Who_closes_early_gets_nothing_also_after_an_ad_that_failed_late()
    {
        Start();
        Ask(Shop);
        near.Bring(Shop);
        Watch();
        near.Reward();
        near.Break("12");
        Assert.Equal(["ready", "over", "nothing"], Heard());
        Assert.Equal("network_error 12", Told("network_error_code")[^1]);

        Ask(Shop);
        Pass(1.5);
        near.Bring(Shop);
        Watch();
        near.Close();
        near.Reward();
        Assert.Equal(["ready", "over", "nothing"], Heard());
    }

    [Fact]
    public void An_error_in_the_game_costs_neither_the_next_ad_nor_pays_for_it()
    {
        Start();
        Ask(Shop);
        near.Bring(Shop);
        ad!.ShowAd(_ => throw new InvalidOperationException("the game is wrong"));
        near.Reward();
        near.Close();
        Ask(Shop);
        Pass(1.5);
        near.Bring(Shop);
        Heard();
        Watch();
        near.Close();
        Assert.Equal(["over", "nothing"], Heard());
    }

    [Fact]
    public void A_network_that_never_says_its_ad_is_gone_is_asked_for_the_next()
    {
        var silent = new TestNetwork("near") { IsSilent = true };
        Start(ConfigOf("near"), silent);
        for (int round = 1; round <= 3; round++)
        {
            Ask(Shop);
            silent.Bring(Shop);
            Watch();
            silent.Close();
            Pass(1.5);
            // Two other places have asked it, too.
            Assert.Equal(3 + round, silent.Asked);
        }
    }

    [Fact]
    public void A_place_that_loses_its_ad_to_another_gets_a_new_one()
    {
        Start(ConfigOf("near"), near);
        near.Bring(Lives);
        near.Bring(Shop);
        Ask(Shop);
        Watch();
        near.Lose(Lives);
        near.Close();
        Assert.Equal(3, near.Asked);
        Pass(1.5);
        Assert.Equal(5, near.Asked);
    }

    [Fact]
    public void An_ad_that_expires_unseen_is_replaced_and_one_that_is_seen_only_after_its_end()
    {
        Start(ConfigOf("near"), near);
        near.Bring(Shop);
        near.Lose(Shop);
        Pass(1.5);
        Assert.Equal(4, near.Asked);
        Ask(Shop);
        near.Bring(Shop);
        Watch();
        Pass(1.5);
        Assert.Equal(4, near.Asked);
        near.Close();
        Pass(1.5);
        Assert.Equal(5, near.Asked);
    }

    [Fact]
    public void Another_network_steps_in_for_one_that_has_lost_its_ad()
    {
        Start();
        Ask(Shop);
        Pass(21);
        far.Bring(Shop);
        near.Bring(Shop);
        far.Lose(Shop);
        Watch();
        near.Reward();
        near.Close();
        Assert.Equal(["ready", "over", "earned"], Heard());
    }

    [Fact]
    public void A_cap_holds_until_the_oldest_ad_is_out_of_its_period()
    {
        Start("\"cap\": { \"amount\": 1, \"period\": 0.01 }, \"loadCutOffTimer\": 0");
        Ask(Shop);
        near.Bring(Shop);
        Watch();
        near.Close();
        Heard();
        Told();
        Ask(Shop);
        Pass(34);
        var told = Told("ad_available", "cap");
        Assert.Equal("impression_denied 0 0", told[1]);
        // Meanwhile it asks whether it may load again, but not in every frame.
        Assert.InRange(told.Length, 10, 40);
        Assert.Empty(Heard());
        Pass(3);
        near.Bring(Shop);
        Assert.Equal(["ready"], Heard());
    }

    [Fact]
    public void A_place_has_one_request_and_those_without_a_configuration_share_one()
    {
        Start();
        Ask(new("Attic"));
        Ask(new("Cellar"));
        Assert.Equal(["over"], Heard());
        near.Bring(AdLocation.Default);
        near.Lose(AdLocation.Default);
        Assert.Equal(["ready", "lost", "over"], Heard());
        near.Bring(AdLocation.Default);
        Assert.Empty(Heard());
    }

    [Fact]
    public void A_request_may_be_exchanged_for_the_next_while_it_ends()
    {
        Start();
        IRewardedAdRequest? request = null;
        void Again()
        {
            request?.Cancel();
            request = ads.GetRewardedAdRequest(Shop, _ => heard.Add("ready"), Again, () => heard.Add("over"));
        }
        Again();
        near.Bring(Shop);
        near.Lose(Shop);
        near.Bring(Shop);
        Assert.Equal(["ready", "over", "ready"], Heard());
    }
}
