using Microsoft.Data.Sqlite;
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class ShopTests : IDisposable
{
    readonly Shoppers player = new();

    public void Dispose()
    {
        OutsideServices.PlayerEvents = null;
        player.Dispose();
    }

    ZKProduct Product(string name) => player.Counter.GetProduct(name)!;

    [Fact]
    public void WhatWasPaidWithCreditsIsThereAfterACrash()
    {
        Assert.True(player.Buy("hammers"));
        player.Start();
        Assert.Equal((10, 4, 1), (player["HC"], player["hammer"], Product("hammers").PurchaseCount));
        Assert.False(player.Buy("hammers"));
        Assert.Equal((10, 4, 1), (player["HC"], player["hammer"], Product("hammers").PurchaseCount));
    }

    [Fact]
    public void WhoLeavesWhileTheGameStartsKeepsWhatWasBought()
    {
        player.Buy("hammers");
        IZKAppComponent starting = ShopManager.Create(ZKApp.IAP, player.Credits);
        starting.NotifyAppPause();
        starting.Shutdown();
        player.Start();
        Assert.Equal(1, Product("hammers").PurchaseCount);
    }

    [Fact]
    public void AStorePurchaseIsDeliveredOnceWheneverTheGameDies()
    {
        var payment = new StorePurchase("t1", "gems.1", IsRestored: false);
        player.Store.Open.Add(payment);     // paid, and the game died before it heard of it
        player.Start();
        Assert.Equal(170, player["HC"]);
        player.Store.Open.Add(payment);     // delivered, and it died before the store heard of that
        player.Start();
        Assert.Equal(170, player["HC"]);
        Assert.Empty(player.Store.Open);
    }

    [Fact]
    public void ThePaymentIsFinishedWhenNoPowerCutCanTakeTheGoods()
    {
        string onDisk = "";
        player.Store.Finishing += () =>
        {
            // The log beside the file may still wait for the disk.
            File.Copy(LibraryDatabase.FilePath, LibraryDatabase.FilePath + ".cut");
            using var disk = new SqliteConnection($"Data Source={LibraryDatabase.FilePath}.cut;Pooling=False");
            disk.Open();
            using var command = disk.CreateCommand();
            command.CommandText = "select data from ZKObjectToDisk where id = '_ZKCreditManager'";
            onDisk = (string)command.ExecuteScalar()!;
        };
        player.Store.Pay(new("t1", "gems.1", IsRestored: false));
        Assert.Contains("\"HC\":170", onDisk);
    }

    /// <summary>Before the game dies, the store tells of it once more, or the purse is saved as always.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(false, 11)]
    public void APaymentThatCouldNotBeSavedIsNeitherLostNorDeliveredTwice(bool isToldAgain, float seconds)
    {
        var payment = new StorePurchase("t1", "gems.1", IsRestored: false);
        var answers = new List<bool>();
        player.Counter.BuyWithIAP(Product("gems"), (succeeded, _) => answers.Add(succeeded));
        Shoppers.WhileTheDiskIsFull(() => player.Store.Pay(payment));
        Assert.Equal([true], answers);
        Assert.Equal((170, 1), (player["HC"], player.Store.Open.Count));
        player.Credits.AddCredits("SC", 1, "gift");
        if (isToldAgain) player.Store.Tell(payment);
        player.Pass(seconds);
        player.Start();
        Assert.Equal((170, 0), (player["HC"], player.Store.Open.Count));
    }

    [Fact]
    public void AFailingReportCostsNoGoodsAndAPaymentIsReportedOnce()
    {
        var reports = new BrokenReport();
        OutsideServices.PlayerEvents = reports;
        var payment = new StorePurchase("t1", "gems.1", IsRestored: false);
        Shoppers.WhileTheDiskIsFull(() => player.Store.Pay(payment));
        Assert.Equal(0, reports.Payments);
        player.Store.Tell(payment);
        player.Store.Tell(payment);
        player.Store.Pay(new("t2", "starter.1", IsRestored: false));
        Assert.Equal((2, 170, 500, 0), (reports.Payments, player["HC"], player["SC"], player.Store.Open.Count));
    }

    sealed class BrokenReport : IPlayerEvents
    {
        public int Payments { get; private set; }

        public bool Collects { set { } }
        public void SetUserProperty(string name, string value) { }
        public void SetScreen(string screen, string screenClass) { }

        public void Log(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
        {
            if (name == "zk_iap_purchase") Payments++;
            throw new IOException("nobody can be reached");
        }
    }

    [Fact]
    public void AStoreThatNeverAnswersHoldsUpTheStartForTenSecondsOnly()
    {
        player.Store.IsSilent = true;
        player.Start();
        player.Pass(9);
        Assert.False(player.Counter.Initialized());
        player.Pass(2);
        Assert.True(player.Counter.Initialized());
    }

    [Fact]
    public void ALatePurchaseOfSomethingElseIsNoAnswer()
    {
        var answers = new List<bool>();
        player.Counter.BuyWithIAP(Product("gems"), (succeeded, _) => answers.Add(succeeded));
        Assert.Throws<InvalidOperationException>(() => player.Counter.BuyWithIAP(Product("gems"), (_, _) => { }));
        player.Store.Pay(new("t1", "starter.1", IsRestored: false));
        Assert.Empty(answers);
        player.Store.Refuse("gems.1", StoreFailure.Cancelled);
        Assert.Equal([false], answers);
        Assert.Equal((50, 500), (player["HC"], player["SC"]));
    }

    [Fact]
    public void WhatCanBeOwnedOnceIsRestoredOnceAndWithoutBonus()
    {
        player.Store.Pay(new("r1", "gems.1", IsRestored: true));
        player.Store.Pay(new("r2", "starter.1", IsRestored: true));
        player.Store.Pay(new("r2", "starter.1", IsRestored: true));
        Assert.Equal((150, 500), (player["HC"], player["SC"]));
        Assert.False(Product("starter").IsPurchasable);
    }
}
