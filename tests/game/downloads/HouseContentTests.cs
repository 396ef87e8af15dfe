using System.Net;
using Framework.Tests;
using Lunvik.DLC;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.Downloads;

public sealed class HouseContentTests : IDisposable
{
    sealed class NoServer : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) => Task.FromResult(new HttpResponseMessage(HttpStatusCode.NotFound));
    }

    // The second house has a newer scene somewhere, and the third has none.
    readonly ContentFolders folder = new(
        ("resources/BuildConfig/Test.json", """{ "$type": "BuildConfig" }"""),
        ("resources/DLCConfig.json", """
            { "$type": "DLCConfig", "dlcNames": [ { "baseName": "house1-decoration" }, { "baseName": "house1-scene" }, { "baseName": "house2-scene", "version": 2 }, { "baseName": "house3-scene" } ] }
            """),
        ("bundles/house1-scene/bundle.json", "{}"), ("bundles/house1-scene/Plan.json", """{ "$type": "BuildConfig" }"""),
        ("bundles/house1-decoration/bundle.json", "{}"),
        ("bundles/house2-scene/bundle.json", "{}"));

    readonly World world;
    readonly ZKEventManager events = new();
    readonly DLCController controller;

    static IDLCDependency Houses => GameServices.GetService<IDLCDependency>()!;

    public HouseContentTests()
    {
        world = new() { Content = new(folder.Path("")), Data = folder.Path("data"), Network = new NoServer(), WaitsForLoads = true };
        GameServices.RegisterService<IEventManager>(events);
        var auth = new ZKAuth();
        (ZKApp.Auth, ZKApp.Login, ZKApp.DLC) = (auth, new ZKLogin(auth), new DLCManager(ZKObjectSerializer.Instance, new DLCAnalytics(new Reports())));
        controller = new();
    }

    public void Dispose() => folder.Dispose();

    void Download(params string[] names)
    {
        controller.Init(new ProgressBar { Bar = new Rect() });
        var download = world.Run(controller.StartDownloads(names));
        for (int i = 0; i < 2000 && download.IsRunning; i++) { Thread.Sleep(1); world.Frame(.1f); }
        Assert.False(download.IsRunning);
    }

    [Fact]
    public void A_house_opens_when_all_of_it_has_come()
    {
        Download();
        Assert.False(controller.SucceedDownloading());
        Assert.Equal(["house1-scene", "house1-decoration"], Houses.GetHouseDLCNamesForNextHouse(1));
        Assert.Equal(["house2-scene-v2"], Houses.GetHouseDLCNamesForNextHouse(2));
        Assert.Equal([true, true, false, true, false], new[] { "1", "2", "3", "4", "A" }.Select(Houses.AreHouseDLCDependenciesResolved));
    }

    [Fact]
    public void Another_download_forgets_nothing_and_takes_nothing_away()
    {
        Download();
        var plan = BundleResources.LoadAssetAsync<BuildConfig>("house1-scene", "Plan");
        for (int i = 0; i < 10; i++) world.Frame(.1f);
        Assert.NotNull(plan.Asset);
        Download("house3-scene");
        Assert.True(Houses.AreHouseDLCDependenciesResolved(1));

        events.DispatchEvent(new Lunvik.Core.PersistedUnlockRoomEvent { RoomId = "1_kitchen" });
        Assert.Equal(4, Houses.GetRequestsList().Count);
        for (int i = 0; i < 10; i++) world.Frame(.1f);
        Assert.Same(plan.Asset, BundleResources.LoadAsset<BuildConfig>("house1-scene", "Plan"));
        Assert.Same(plan.Asset, Resources.Load<BuildConfig>("house1-scene/Plan"));
    }
}
