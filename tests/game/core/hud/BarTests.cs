using Lunvik.HUD;
using Lunvik.Persistence;
using ZKQuorl.Services;

namespace Game.Tests.Core;

public sealed class BarTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += .02f) player.World.Frame(.02f);
    }

    [Theory]
    [InlineData(40, true, "start finish", 40)]
    [InlineData(30, true, "start finish", 30)]
    [InlineData(130, true, "start complete finish", 100)]
    [InlineData(40, false, "", 40)]
    public void A_bar_tells_what_it_does_only_while_it_moves(float value, bool animated, string told, float shown)
    {
        List<string> heard = [];
        var bar = new ProgressBarView { slider = new() };
        new SceneObject("bar") { bar, bar.slider, new ProgressBarController() }.Live();
        bar.Object.Get<ProgressBarController>()!.Init(0, 100, 30);
        bar.StartChangeEvent += () => heard.Add("start");
        bar.CompleteBarEvent += () => heard.Add("complete");
        bar.FinishUpdatingEvent += () => heard.Add("finish");
        bar.SetValue(value, animated);
        Wait(1.1f);
        Assert.Equal((told, shown), (string.Join(' ', heard), bar.CurrentValue()));
    }

    [Fact]
    public void A_counter_follows_its_balance_and_tells_for_a_moment_what_was_spent()
    {
        var coins = Template.At("HUD/Coins")!.Copy();
        player.World.Frame(.02f);
        Assert.Equal("300", coins.Text("Amount").Value);
        GameStatus.Instance.CreditsSystem.AddCredits(ZKCreditType.SC, 20, "test");
        Assert.Equal(("320", false), (coins.Text("Amount").Value, coins.Below("Drop").Active));
        GameStatus.Instance.CreditsSystem.SubtractCredits(ZKCreditType.SC, 50, "test");
        Assert.Equal(("270", "-50", true), (coins.Text("Amount").Value, coins.Text("Drop").Value, coins.Below("Drop").Active));
        Wait(2);
        Assert.False(coins.Below("Drop").Active);
    }
}
