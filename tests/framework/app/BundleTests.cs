/*
 * Checks how bundles are loaded, shared and released, against a small content tree on disk. Each
 * test asks BundleResources for something, mostly runs frames so that pending loads can finish,
 * and then compares the names that are loaded or the lines that were logged. The constructor makes
 * the world first and then hooks the log; Dispose takes the hook off and deletes the folders. A
 * nested provider plays the remote side for the download test.
 */
using ZKQuorl;

namespace Framework.Tests;

public sealed class BundleTests : IDisposable
{
    // The house needs the room, and the room its chairs.
    readonly ContentFolders folders = new(
        ("bundles/house/bundle.json", """{ "dependencies": ["room"] }"""),
        ("bundles/house/Plan.json", """{ "$type": "BuildConfig", "buildString": "plan" }"""),
        ("bundles/room/bundle.json", """{ "dependencies": ["chairs"] }"""),
        ("bundles/chairs/bundle.json", "{}"));

    readonly World world;
    readonly List<string> log = [];

    public BundleTests()
    {
        world = folders.World();
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        folders.Dispose();
    }

    /// <summary>
    /// Lines at Info or below are dropped, so a test can compare the whole log with the warnings it
    /// expects.
    /// </summary>
    void Note(LogLine line) { if (line.Level > LogLevel.Info) log.Add(line.Text); }

    /// <summary>
    /// Names come in the order of this array, not in the order of loading, so "room chairs" means
    /// that house alone is missing.
    /// </summary>
    static string Loaded() => string.Join(' ', new[] { "house", "room", "chairs" }.Where(BundleResources.IsBundleLoaded));

    [Fact]
    public void A_bundle_brings_what_it_needs_and_takes_it_along()
    {
        var first = BundleResources.LoadBundleAsync("house");
        var second = BundleResources.LoadBundleAsync("house");
        // No frame has run since the two requests, so the load must still be pending here.
        Assert.False(first.IsLoaded());
        world.Frame(.02f);
        Assert.Same(first.Bundle, second.Bundle);
        Assert.Equal("house room chairs", Loaded());
        Bundle? atOnce = null;
        // The bundle is already there, so the handler is called while it is being added, with no
        // frame in between.
        BundleResources.LoadBundleAsync("house").OnComplete += b => atOnce = b;
        Assert.Same(first.Bundle, atOnce);

        // Callers aren't counted.
        BundleResources.UnloadBundle("house");
        // One unload undoes three requests, and room and chairs go too because nothing else holds
        // them.
        Assert.Equal("", Loaded());
        BundleResources.UnloadBundle("house");
        // Unloading once more does no harm beyond this line. As it is the only entry, the loads
        // and the first unload gave no warning.
        Assert.Equal(["house is already unloaded!"], log);
    }

    [Fact]
    public void What_is_needed_twice_stays_for_the_other()
    {
        // Chairs is loaded for its own sake first and then needed by room, so it is held for two
        // reasons.
        BundleResources.LoadAllAssets<Asset>("chairs");
        BundleResources.LoadAllAssets<Asset>("room");
        // This gives up the direct request only. Room still needs chairs, which goes when room
        // does.
        BundleResources.UnloadBundle("chairs");
        Assert.Equal("room chairs", Loaded());
        BundleResources.UnloadBundle("room");
        Assert.Equal("", Loaded());
    }

    [Fact]
    public void Assets_come_with_their_bundle()
    {
        var plan = BundleResources.LoadAssetAsync<BuildConfig>("house", "Plan");
        // Plan is a BuildConfig, so a request for it as another type finishes with a null asset
        // instead of failing or waiting on.
        var sprite = BundleResources.LoadAssetAsync<ZKInstanceManagerConfig>("house", "Plan");
        world.Frame(.02f);
        Assert.Equal("plan", plan.Asset!.BuildString);
        Assert.True(plan.GetAwaiter().IsCompleted && sprite.IsAssetLoaded);
        Assert.Null(sprite.Asset);
        // The synchronous call gives back the instance that the asynchronous one loaded, not a
        // second copy.
        Assert.Same(plan.Asset, BundleResources.LoadAsset<BuildConfig>("house", "Plan"));
    }

    [Fact]
    public void A_scene_takes_its_bundle_along()
    {
        Scenes.Add("Parlour", () => [new SceneObject("sofa")]);
        var load = BundleResources.LoadScene("house", "Parlour", LoadSceneMode.Additive);
        for (int i = 0; i < 3; i++) world.Frame(.02f);
        Assert.True(load.IsOver && Scenes.IsLoaded("Parlour"));
        // No test code calls UnloadBundle here: unloading the scene must release house, and with
        // it room and chairs.
        BundleResources.UnloadScene("house", "Parlour");
        for (int i = 0; i < 3; i++) world.Frame(.02f);
        Assert.Equal(("", false), (Loaded(), Scenes.IsLoaded("Parlour")));
    }

    [Fact]
    public void A_missing_bundle_keeps_nobody_waiting()
    {
        var scene = BundleResources.LoadScene("nowhere", "Parlour", LoadSceneMode.Additive);
        var asset = BundleResources.LoadAssetAsync<Asset>("nowhere", "Plan");
        world.Frame(.02f);
        // A request that can't be met still counts as finished, so callers who wait for it go on.
        // The synchronous call gives an empty result rather than throwing.
        Assert.True(scene.IsOver && asset.IsAssetLoaded);
        Assert.Empty(BundleResources.LoadAllAssets<Asset>("nowhere"));
        Assert.Contains("There is no bundle \"nowhere\"", log);
    }

    sealed class Damaged : Asset
    {
        /// <summary>
        /// Throws while the asset is being created, so the failure comes from inside the loading of
        /// its bundle.
        /// </summary>
        public Damaged() => throw new InvalidDataException("damaged");
    }

    [Fact]
    public void A_damaged_bundle_holds_nobody_up()
    {
        // The world exists already, but chairs is not read before it is asked for, so the file
        // still counts.
        folders.Write("bundles/chairs/Chair.json", """{ "$type": "Damaged" }""");
        var chairs = BundleResources.LoadBundleAsync("chairs");
        var room = BundleResources.LoadBundleAsync("room");
        world.Frame(.02f);
        // IsLoaded tells that a request is over, not that it worked: chairs is finished here and
        // yet missing from Loaded, while room comes up without it.
        Assert.True(chairs.IsLoaded() && room.IsLoaded());
        Assert.Equal("room", Loaded());
    }

    /// <summary>
    /// Serves as the provider and as its one request, so each caller gets the same object and the
    /// download ends when the test calls Arrive.
    /// </summary>
    sealed class Remote(ContentFolders content) : IRemoteBundleProvider, IBundleDownloadRequest
    {
        public event Action? Completed;
        public Bundle? Bundle { get; private set; }
        public int Downloads { get; private set; }

        public bool IsRemoteBundle(string bundleName) => bundleName == "garden";
        public IBundleDownloadRequest DownloadBundle(string bundleName) { Downloads++; return this; }

        public void Arrive()
        {
            // Bundle is set before Completed is raised, so a handler that reads it at once finds
            // it filled.
            Bundle = Bundle.Load("garden", content.Path("downloads/garden"));
            Completed?.Invoke();
        }
    }

    [Fact]
    public void A_download_is_shared_and_then_there()
    {
        folders.Write("downloads/garden/bundle.json", "{}");
        folders.Write("downloads/garden/Tree.json", """{ "$type": "BuildConfig" }""");
        var remote = new Remote(folders);
        BundleResources.SetRemoteProvider(remote);
        var requests = new[] { BundleResources.LoadBundleAsync("garden"), BundleResources.LoadBundleAsync("garden") };
        remote.Arrive();
        // No frame runs after Arrive, so the Completed event alone must finish both requests. The
        // count below shows that they shared one download.
        Assert.All(requests, r => Assert.True(r.IsLoaded()));
        Assert.Equal(1, remote.Downloads);
        Assert.NotNull(BundleResources.LoadAsset<BuildConfig>("garden", "Tree"));
    }
}
