using Lunvik.Levels;
using Lunvik.Persistence;

namespace Tools.Tests.QA;

public sealed class PlayerToolsTests : IDisposable
{
    readonly TestedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Levels_go_where_a_tester_sends_them_and_a_locked_booster_is_taken_away()
    {
        var levels = GameStatus.Instance.ProgressionSystem.match3System;
        var tool = game.OpenTools("Level");
        game.Press(tool.Below("-"));
        Assert.Equal(0, levels.GetMatch3Level());
        foreach (string typed in new[] { "1", "12", "12x", "0" }) tool.GetInChildren<TextField>()!.Value = typed;
        Assert.Equal(11, levels.GetMatch3Level());
        game.Press(tool.Below("+"));
        Assert.Equal(12, levels.GetMatch3Level());
        game.Press(tool.Below("-"));
        // The stage editor opens also for who has won them all.
        levels.SetMatch3Level(levels.GetMatch3Level() + 1000);
        Assert.NotNull(new NextLevel(GameStatus.Instance).Prepare().StageConfig);
        levels.SetMatch3Level(0);

        var mallet = game.OpenTools("Boosters").Below("Mallet");
        Assert.True(Shows("locked"));
        game.Press(mallet.Below("unlocked"));
        Assert.True(Shows("unlocked"));
        game.Press(mallet.Below("+"));
        Assert.True(Shows("3"));
        game.Press(mallet.Below("unlocked"));
        Assert.True(Shows("locked") && Shows("0"));

        bool Shows(string text) => mallet.AllInChildren<Text>().Exists(t => t.Value == text);
    }

    [Fact]
    public void After_a_fast_forward_the_key_for_normal_speed_brings_it_back()
    {
        var tool = game.OpenTools("Speed");
        Time.Scale = 100;
        game.Press(tool.Below("1"));
        Assert.Equal(1, Time.Scale);
    }
}
