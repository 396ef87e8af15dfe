using ZKQuorl.Services;

namespace Match3.Tests;

/// <summary>The tools beside the board.</summary>
public sealed class BoosterButtonTests
{
    readonly World world = new();
    readonly TestCredits credits = new(3);
    readonly ShownMatch match;
    readonly List<InGameBoosterButton> tools;

    public BoosterButtonTests()
    {
        GameServices.RegisterService<ICredits>(credits);
        match = new("""
            ABCD
            BCDA
            """);
        // Until then nobody may take one.
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        tools = Scenes.All<InGameBoosterButton>();
    }

    Match3BoosterController Controller => MVCRoot.instance!.GetController<Match3BoosterController>()!;

    static string Look(BoosterButton tool) => string.Join(' ', new[]
    {
        tool.AmountBadge.ActiveInTree ? tool.BoosterAmount.Value : "", tool.CheckIcon.ActiveInTree ? "chosen" : "", tool.LayoutMoreIcon.ActiveInTree ? "more" : "", tool.LockedButton.ActiveInTree ? "locked" : "",
    }.Where(word => word != ""));

    [Fact]
    public void AToolShowsHowManyThereAreOrThatItIsChosen()
    {
        var mallet = tools[0];
        Assert.Equal("3", Look(mallet));
        mallet.Toggle.IsOn = true;
        Assert.Equal(("chosen", mallet), (Look(mallet), Controller.InGameSelectedBooster));
        mallet.Toggle.IsOn = false;
        Assert.Equal(("3", null), (Look(mallet), Controller.InGameSelectedBooster));

        credits.SetCredits(mallet.Booster.Credit.ToString(), 0, "");
        Assert.Equal("more", Look(mallet));
        mallet.UpdateAmount(isLocked: true);
        Assert.Equal(("locked", false), (Look(mallet), mallet.Toggle.Interactable));
    }

    [Fact]
    public void WhoHasNoneIsToldOnceAndHoldsNothing()
    {
        var mallet = tools[0];
        credits.SetCredits(mallet.Booster.Credit.ToString(), 0, "");
        int asked = 0;
        mallet.NotEnoughBoosterEvent += _ => asked++;
        mallet.Toggle.IsOn = true;
        Assert.Equal((1, false, null), (asked, mallet.Toggle.IsOn, Controller.InGameSelectedBooster));
    }

    [Fact]
    public void ASecondToolTakesThePlaceOfTheFirst()
    {
        tools[0].Toggle.IsOn = true;
        tools[1].Toggle.IsOn = true;
        Assert.Equal((false, tools[1]), (tools[0].Toggle.IsOn, Controller.InGameSelectedBooster));
    }

    [Fact]
    public void AToolIsPutAwayWhenThePlayerLeavesOrWins()
    {
        foreach (Action end in new[] { match.Events.DispatchEvent<OnGiveUpOpened>, match.Events.DispatchEvent<OnWinningGameEvent> })
        {
            tools[0].Toggle.IsOn = true;
            end();
            Assert.Equal((false, null), (tools[0].Toggle.IsOn, Controller.InGameSelectedBooster));
        }
    }
}
