using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;

namespace Ads.Tests;

public class LoadingTests : AdsTest
{
    const int TryNext = 20, GiveUp = 240;

    readonly TestNetwork[] networks = [new("a"), new("b")];
    readonly List<string> steps = [];

    Promise<int> Load()
    {
        var configs = networks.ToDictionary(n => n.NetworkInstanceId, _ => new NetworkMediationConfig { SecondsToTryNext = TryNext, SecondsToAbortCache = GiveUp });
        var load = new AdLoader<IRewardedNetwork>(ZKQuorl.ZKTimer.Instance, ZKQuorl.NativeTimeService.Instance).PrepareAd(configs, networks, Shop,
            (network, index, _) => steps.Add($"{network.NetworkInstanceId} asked"),
            (network, index, success, time, _, aborted) => steps.Add($"{network.NetworkInstanceId} {(success ? "has an ad" : aborted ? "given up" : "has none")}"));
        load.Then(index => steps.Add($"resolved {index}"), e => steps.Add(e.Message));
        return load;
    }

    [Fact]
    public void A_slow_network_gets_company_and_may_still_bring_its_ad()
    {
        Load();
        Pass(TryNext + 2);
        networks[1].Bring(Shop);
        networks[0].Bring(Shop);
        Assert.Equal(["a asked", "b asked", "b has an ad", "resolved 1", "a has an ad"], steps);
    }

    [Fact]
    public void A_load_fails_when_all_have_failed_and_not_before()
    {
        Load();
        Pass(TryNext + 2);
        networks[1].Fail(Shop);
        Assert.Equal(["a asked", "b asked", "b has none"], steps);
        networks[0].Fail(Shop);
        Assert.Equal(["a has none", "Rejected all 2 networks"], steps[3..]);
    }

    [Fact]
    public void Who_never_answers_is_given_up_and_comes_too_late()
    {
        Load();
        Pass(TryNext + 2);
        networks[1].Fail(Shop);
        Pass(GiveUp);
        networks[0].Bring(Shop);
        Assert.Equal(["a given up", "Rejected all 2 networks"], steps[3..]);
    }

    [Fact]
    public void The_next_is_asked_at_once_when_one_has_nothing()
    {
        var load = Load();
        networks[0].Fail(Shop);
        networks[1].Bring(Shop);
        Assert.True(load.IsResolved);
        Assert.Equal(["a asked", "a has none", "b asked", "b has an ad", "resolved 1"], steps);
    }

    [Theory]
    // Weights, ranks, and the orders that can come of them.
    [InlineData("30 70 0", "2 1 3", "abc bac")]
    [InlineData("0 0 0", "5 5 1", "cab")]
    [InlineData("10 0", "-1 1", "ab")]
    [InlineData("0 0", "1 -1", "")]
    public void Weights_say_who_comes_first_and_ranks_who_follows(string weights, string ranks, string orders)
    {
        var numbers = ranks.Split(' ').Zip(weights.Split(' ')).ToList();
        var generator = new NetworkQueueGenerator();
        void Init() => generator.Init(numbers.Select((n, i) => (Id: (NetworkId)"abc"[i..(i + 1)], Backfill: int.Parse(n.First), Weight: int.Parse(n.Second)))
            .ToDictionary(n => n.Id, n => new NetworkMediationConfig { Weight = n.Weight, Backfill = n.Backfill }));
        if (orders == "")
        {
            Assert.Contains("either positive weight (is was 0) or positive backfill (it was -1)", Assert.Throws<ArgumentException>(Init).Message);
            return;
        }
        Init();
        var seen = Enumerable.Range(0, 60).Select(_ => string.Concat(generator.GetOrder())).Distinct().Order();
        Assert.Equal(orders.Split(' '), seen);
    }
}
