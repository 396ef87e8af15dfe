using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.Levels;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Ads;
using ZKQuorl.Services;
using static ZKQuorl.Services.ZKCreditType;

namespace Game.Tests.Levels;

public sealed class LivesTests : IDisposable
{
    const double Minutes = 60;

    readonly Player player = new();
    readonly MovedClock clock = new();
    readonly LivesSystemConfig config = new();
    LivesSystem lives;

    public LivesTests() => lives = Start();

    public void Dispose() => player.Dispose();

    LivesSystem Start()
    {
        player.World.Calendar = clock;
        ZKApp.Clocks = ZKRealWorldClocks.Create();
        lives = new(GameStatus.Instance.CreditsSystem, new TimerSystem(), ZKPlayerPrefs.Instance, config, null);
        GameStatus.Instance.LivesSystem = lives;
        return lives;
    }

    /// <summary>The game is closed, and opened again after so many minutes.</summary>
    void Reopen(double minutes)
    {
        ZKApp.Credits.ForcePersist();
        lives.Dispose();
        clock.Pass(minutes * Minutes);
        player.Start();
        Start();
    }

    void Have(int count)
    {
        while (lives.GetCurrentLives() > count) lives.RemoveLife("test");
    }

    void Pass(double seconds)
    {
        clock.Pass(seconds);
        player.World.Frame((float)seconds);
        player.World.Frame(.02f);
    }

    [Theory]
    [InlineData(3, 75, 5, 0)]
    [InlineData(4, 70, 5, 0)]
    [InlineData(2, 40, 3, 1200)]
    [InlineData(0, 29, 0, 60)]
    [InlineData(0, 100_000, 5, 0)]
    public void Lives_come_back_while_the_game_is_closed(int had, double minutes, int has, int untilNext)
    {
        Have(had);
        Reopen(minutes);
        Assert.Equal((has, untilNext), (lives.GetCurrentLives(), lives.GetRemainingTimeForNextLife()));
    }

    [Fact]
    public void Lives_come_back_in_play_one_by_one()
    {
        Have(3);
        List<(int, int)> changes = [];
        lives.OnLivesChange += (from, to) => changes.Add((from, to));
        Pass(1700);
        Assert.Equal((3, 100), (lives.GetCurrentLives(), lives.GetRemainingTimeForNextLife()));
        Pass(101);
        Pass(1800);
        Pass(1800);
        Assert.Equal([(3, 4), (4, 5)], changes);
        Assert.Equal(0, lives.GetRemainingTimeForNextLife());
    }

    [Theory]
    [InlineData(5, 10, 4, 1800)]
    [InlineData(5, 31, 5, 0)]
    [InlineData(4, 10, 3, 1200)]
    [InlineData(4, 61, 5, 0)]
    public void Closing_the_game_in_a_level_costs_a_life_unless_one_would_have_come_back(int had, double minutes, int has, int untilNext)
    {
        Have(had);
        lives.RegisterLifeToBeConsumedOnNextSession();
        Reopen(minutes);
        Assert.Equal((has, untilNext), (lives.GetCurrentLives(), lives.GetRemainingTimeForNextLife()));
        Reopen(0);
        Assert.Equal(has, lives.GetCurrentLives());
    }

    [Fact]
    public void Endless_lives_add_up_and_cost_nothing_after_a_restart_either()
    {
        lives.AddInfinityLives(3600);
        Pass(2400);
        lives.AddInfinityLives(3600);
        Assert.Equal(4800, lives.GetInfinityLifeRemainingTime());
        Reopen(10);
        lives.RegisterLifeToBeConsumedOnNextSession();
        lives.RemoveLife("test");
        Assert.Equal((5, true), (lives.GetCurrentLives(), lives.AreInfinityLivesActive()));
        Reopen(1);
        Assert.Equal(5, lives.GetCurrentLives());
        Pass(4200);
        lives.RemoveLife("test");
        Assert.Equal((4, false), (lives.GetCurrentLives(), lives.AreInfinityLivesActive()));
        lives.AddInfinityLives(60);
        Assert.Equal(60, lives.GetInfinityLifeRemainingTime());
    }

    [Fact]
    public void Nobody_gets_more_lives_than_there_are()
    {
        lives.AddLives(1, "RewardedVideo");
        Assert.Equal((5, false), (lives.GetCurrentLives(), lives.CanReceiveLives()));
        Have(3);
        lives.AddLives(10, "RewardedVideo");
        Assert.Equal((5, 0), (lives.GetCurrentLives(), lives.GetRemainingTimeForNextLife()));
        Have(0);
        lives.RemoveLife("test");
        lives.RefillLives(LivesSystem.REFILL_BY_HC);
        Assert.Equal(5, lives.GetCurrentLives());
    }

    [Fact]
    public void A_life_lost_is_stored_with_its_clock()
    {
        Have(4);
        clock.Pass(600);
        // As after a crash: the purse itself is only saved now and then.
        player.Start();
        Start();
        Assert.Equal((4, 1200), (lives.GetCurrentLives(), lives.GetRemainingTimeForNextLife()));
    }

    [Theory]
    [InlineData(5, 0, null)]
    [InlineData(2, 1200, 4200L)]
    [InlineData(4, 1700, 1800L)]
    public void The_player_is_told_when_all_lives_are_back(int has, double since, long? seconds)
    {
        Have(has);
        clock.Pass(since);
        Assert.Equal(seconds, lives.OnApplicationLoseFocusNotificationsList().SingleOrDefault()?.secondsToTrigger);
    }

    [Fact]
    public void Bought_minutes_become_endless_lives_once()
    {
        ZKApp.Credits.AddCredits("infinity_lives", 30, "starter_basket");
        player.Events.DispatchEvent(new OnSuccessfulBuyWithIAPEvent { CreditsToReceive = new Dictionary<string, double> { ["infinity_lives"] = 30 } });
        Assert.Equal((1800, 0), (lives.GetInfinityLifeRemainingTime(), player[ZKCreditType.infinity_lives]));
    }

    [Theory]
    [InlineData(5, 0, "Full")]
    [InlineData(3, 0, "30:00")]
    [InlineData(3, 5405, "1:30 h")]
    public void The_counter_tells_how_long_to_wait(int count, double endless, string told)
    {
        Have(count);
        if (endless > 0) lives.AddInfinityLives(endless);
        var counter = Template.At("HUD/Lives")!.Copy();
        player.World.Frame(.02f);
        string Seen() => string.Join(' ', counter.AllInChildren<Text>().Select(t => t.Value));
        Assert.Equal(endless > 0 ? told : $"{told} {count}", Seen());
        lives.RefillLives("test");
        Assert.Equal(endless > 0 ? told : "Full 5", Seen());
    }

    [Fact]
    public void Endless_lives_in_a_box_are_counted_once_it_was_opened()
    {
        Have(3);
        var counter = Template.At("HUD/Lives")!.Copy();
        player.World.Frame(.02f);
        lives.AddInfinityLives(3600);
        player.Events.DispatchEvent(new RewardHeldBackEvent { Reward = new() { Rewards = [new TimeBasedReward { Amount = 60 }] } });
        Assert.False(counter.Below("Endless").Active);
        player.Events.DispatchEvent<RewardSeenEvent>();
        Assert.Equal("1:00 h", counter.Text("Time").Value);
        Reopen(24 * Minutes);
        Assert.Equal(0, lives.GetInfinityLifeRemainingTime());
    }

    [Theory]
    [InlineData(5, 200, 5, 200, "Lives are full!")]
    [InlineData(0, 120, 5, 0, "Lives are full!")]
    [InlineData(0, 119, 0, 119, "No lives left")]
    [InlineData(4, 200, 5, 80, "Lives are full!")]
    public void A_refill_is_paid_only_when_there_is_something_to_fill(int had, int gems, int has, int left, string title)
    {
        ZKApp.Credits.SetCredits("HC", gems, "test");
        var popup = OpenPopup(had);
        popup.Button("Refill").Click();
        popup.Button("Refill").Click();
        Assert.Equal((has, left, title), (lives.GetCurrentLives(), (int)player[HC], popup.Text("Title").Value));
        Assert.Equal(has == 0, popup.Below("Refill").Active);
    }

    [Fact]
    public void Nothing_is_sold_while_lives_are_endless()
    {
        var popup = OpenPopup(0);
        lives.AddInfinityLives(60);
        Assert.Equal(("Endless lives!", false), (popup.Text("Title").Value, popup.Below("Refill").Active));
        Pass(61);
        Assert.Equal(("No lives left", true), (popup.Text("Title").Value, popup.Below("Refill").Active));
    }

    SceneObject OpenPopup(int count)
    {
        ZKApp.Audio = new ZKAudio();
        GameServices.RegisterService<IAds>(new NoAds());
        Have(count);
        var popup = Template.At("Screens/GetMoreLives")!.Copy();
        player.World.Frame(.02f);
        return popup;
    }
}
