using Framework.Tests.Services;
using Lunvik.DLC;
using Lunvik.HUD;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.Downloads;

public sealed class HouseContentTests : IDisposable
{
    // The second house has a newer scene somewhere, and the third has none.
    static readonly (string Path, string Text)[] content =
    [
        ("resources/DLCConfig.json", """
            { "$type": "DLCConfig", "dlcNames": [ { "baseName": "house1-decoration" }, { "baseName": "house1-scene" }, { "baseName": "house2-scene", "version": 2 }, { "baseName": "house3-scene" } ] }
            """),
        ("bundles/house1-scene/bundle.json", "{}"), ("bundles/house1-scene/Plan.json", """{ "$type": "BuildConfig" }"""),
        ("bundles/house1-decoration/bundle.json", "{}"),
        ("bundles/house2-scene/bundle.json", "{}"),
    ];

    readonly OnlinePlayer player = new();
    readonly ZKEventManager events = new();
    readonly DLCController controller;

    static IDLCDependency Houses => GameServices.GetService<IDLCDependency>()!;

    public HouseContentTests()
    {
        foreach (var (path, text) in content) player.Write("content/" + path, text);
        GameServices.RegisterService<IEventManager>(events);
        ZKApp.DLC = new DLCManager(ZKObjectSerializer.Instance, new DLCAnalytics(new Reports()));
        controller = new();
    }

    public void Dispose() => player.Dispose();

    void Download(params string[] names)
    {
        var bar = Kit.Progress(700, 60, 0);
        controller.Init(ProgressBarView.On(bar));
        var download = player.World.Run(controller.StartDownloads(names));
        player.Until(() => !download.IsRunning, .1f);
        Assert.Equal(controller.SucceedDownloading(), bar.Get<ProgressBar>()!.Part > .99f);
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
        player.Until(() => plan.Asset is not null);
        Download("house3-scene");
        Assert.True(Houses.AreHouseDLCDependenciesResolved(1));

        events.DispatchEvent(new Lunvik.Core.PersistedUnlockRoomEvent { RoomId = "1_kitchen" });
        Assert.Equal(4, Houses.GetRequestsList().Count);
        player.Until(() => Houses.GetRequestsList().All(r => r.Progress == 1 || !r.DlcName.StartsWith("house1")));
        player.World.Frame(.1f);
        Assert.Same(plan.Asset, BundleResources.LoadAsset<BuildConfig>("house1-scene", "Plan"));
        Assert.Same(plan.Asset, Resources.Load<BuildConfig>("house1-scene/Plan"));
    }
}
