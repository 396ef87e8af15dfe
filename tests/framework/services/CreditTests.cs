namespace Framework.Tests.Services;

public sealed class CreditTests : IDisposable
{
    readonly Shoppers player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ChangesAreSavedTenSecondsAfterTheFirst()
    {
        player.Credits.AddCredits("HC", 5, "gift");
        player.Pass(6);
        player.Credits.AddCredits("HC", 5, "gift");
        player.Start();
        Assert.Equal(50, player["HC"]);
        player.Credits.AddCredits("HC", 5, "gift");
        player.Pass(6);
        player.Credits.AddCredits("HC", 5, "gift");
        player.Pass(5);
        player.Start();
        Assert.Equal(60, player["HC"]);
    }

    [Fact]
    public void ChangesThatFoundTheDiskFullAreSavedWhenThereIsRoom()
    {
        player.Credits.AddCredits("HC", 5, "gift");
        Shoppers.WhileTheDiskIsFull(() => player.Pass(11));
        player.Pass(10);
        player.Start();
        Assert.Equal(55, player["HC"]);
    }

    [Fact]
    public void StoredBalancesBeatRemoteOnesAndThoseTheBuiltIn()
    {
        player.RemoteValues.Values["DefaultCredits"] = """{ "HC": 70, "SC": 30, "unknown": 5 }""";
        player.Credits.SetCredits("HC", 7, "test");
        player.Credits.ForcePersist();
        player.Start();
        // The balances were all stored together, so a changed remote value comes too late for this player.
        Assert.Equal((7, 0, 1), (player["HC"], player["SC"], player["hammer"]));
        player.Credits.LoadDefaultConfigs();
        Assert.Equal((70, 30, 1), (player["HC"], player["SC"], player["hammer"]));
        Assert.DoesNotContain("unknown", player.Credits.CreditKeys);
    }

    [Fact]
    public void ATransactionHappensWholeOrNotAtAll()
    {
        var changed = new List<string>();
        player.Credits.CreditChangedEvent += changed.Add;
        Assert.False(player.Credits.ExchangeCredits(new Dictionary<string, double> { ["HC"] = 51 }, new Dictionary<string, double> { ["SC"] = 1 }, "test"));
        Assert.Throws<KeyNotFoundException>(() => player.Credits.AddCredits(new Dictionary<string, double> { ["SC"] = 1, ["nothing"] = 1 }, "test"));
        Assert.Throws<ArgumentOutOfRangeException>(() => player.Credits.ExchangeCredits(new Dictionary<string, double> { ["HC"] = 10 }, new Dictionary<string, double> { ["SC"] = 0 }, "test"));
        Assert.Throws<InvalidOperationException>(() => player.Credits.SubtractCredits("HC", 50.5, "test"));
        Assert.Empty(changed);
        Assert.True(player.Credits.ExchangeCredits(new Dictionary<string, double> { ["HC"] = 50 }, new Dictionary<string, double> { ["SC"] = 9 }, "test"));
        Assert.Equal(["SC", "HC"], changed);
        Assert.Equal((0, 9), (player["HC"], player["SC"]));
        player.Credits.CreditChangedEvent += _ => throw new InvalidOperationException("a counter that can't count");
        Assert.Throws<InvalidOperationException>(() => player.Credits.ExchangeCredits(new Dictionary<string, double> { ["SC"] = 9 }, new Dictionary<string, double> { ["HC"] = 1 }, "test"));
        Assert.Equal((1, 0), (player["HC"], player["SC"]));
    }

    [Fact]
    public void ResettingOneCreditLeavesTheOthers()
    {
        player.Credits.SetCredits("HC", 1, "test");
        player.Credits.SetCredits("hammer", 9, "test");
        player.Credits.LoadDefaultCreditValue("HC");
        Assert.Equal((50, 9), (player["HC"], player["hammer"]));
    }
}
