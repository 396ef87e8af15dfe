using System.Net;

namespace Engine.Tests;

/// <summary>A content folder and a player's folder for one test.</summary>
sealed class Folders : IDisposable
{
    readonly DirectoryInfo root = Directory.CreateTempSubdirectory();

    public World World(HttpMessageHandler? network = null) =>
        new() { Content = new(Path.Combine(root.FullName, "content")), Data = Path.Combine(root.FullName, "data"), Network = network };

    public string Write(string path, string text)
    {
        var file = Path.Combine(root.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    public void Dispose() => root.Delete(true);
}

public sealed class ContentTests : IDisposable
{
    readonly Folders folders = new();

    public void Dispose() => folders.Dispose();

    static void FramesUntil(World world, Func<bool> done)
    {
        for (int i = 0; i < 200 && !done(); i++) { Background.Finish(); world.Frame(.01f); }
        Assert.True(done());
    }

    [Fact]
    public void ABundleHoldsItsAssetsInItsOwnOrder()
    {
        folders.Write("content/bundles/fruits/bundle.json", """{ "assets": ["Red", "Green"], "dependencies": ["trees"] }""");
        folders.Write("content/bundles/fruits/Red.json", """{ "$type": "Apple", "taste": "Sweet", "friend": "trees/Oak" }""");
        folders.Write("content/bundles/fruits/Green.json", """{ "$type": "Apple", "taste": "Sour" }""");
        folders.Write("content/bundles/trees/bundle.json", """{ "dependencies": ["soil"] }""");
        folders.Write("content/bundles/trees/Oak.json", """{ "$type": "Apple", "taste": "Sour" }""");
        folders.Write("content/bundles/soil/bundle.json", "{}");
        var world = folders.World();
        Bundle? fruits = null;
        Bundle.LoadAsync("fruits").Then(b => { fruits = b; });
        FramesUntil(world, () => fruits is not null);
        Assert.Equal(["Red", "Green"], fruits!.LoadAll<Fruit>().Select(f => f.Name));
        Assert.Equal(["trees", "soil"], Bundle.DependenciesOf("fruits"));
        Assert.Same(Bundle.Load("trees")!.Load<Fruit>("Oak"), fruits.Load<Fruit>("Red")!.Friend);
        Assert.Null(fruits.Load<Fruit>("Blue"));
        var red = fruits.Load<Fruit>("Red");
        fruits.Unload();
        Assert.NotSame(red, Bundle.Load("fruits")!.Load<Fruit>("Red"));
    }

    [Fact]
    public void ABundleArrivesAsItWasPacked()
    {
        var red = folders.Write("sent/fruits/Red.json", "red");
        var packed = BundleArchive.Pack(Path.GetDirectoryName(red)!);
        var folder = Path.Combine(Path.GetDirectoryName(red)!, "..", "..", "arrived");
        folders.Write("arrived/Old.json", "old");
        BundleArchive.Unpack(packed, folder);
        Assert.Equal(("Red.json", "red"), (Path.GetFileName(Assert.Single(Directory.GetFiles(folder))), File.ReadAllText(Path.Combine(folder, "Red.json"))));
        File.SetLastWriteTimeUtc(red, DateTime.UtcNow.AddDays(1));
        Assert.Equal(BundleArchive.ContentId(packed), BundleArchive.ContentId(BundleArchive.Pack(Path.GetDirectoryName(red)!)));
        File.WriteAllText(red, "blue");
        Assert.NotEqual(BundleArchive.Checksum(packed), BundleArchive.Checksum(BundleArchive.Pack(Path.GetDirectoryName(red)!)));
    }

    [Fact]
    public void PreferencesAreThereAgainAfterQuitting()
    {
        var world = folders.World();
        Preferences.Set("coins", 12);
        Preferences.Set("volume", .5f);
        world.Frame(.02f);
        Preferences.Set("name", "Hazel");
        world.Quit();
        folders.World();
        Assert.Equal((12, .5f, "Hazel"), (Preferences.Get("coins", 0), Preferences.Get("volume", 1f), Preferences.Get("name", "")));
        Assert.Equal(7, Preferences.Get("name", 7));
    }

    [Fact]
    public void BrokenPreferencesStartAnewAndAreKept()
    {
        var file = folders.Write("data/preferences.json", "{ \"coins\": ");
        folders.World();
        Assert.Equal(3, Preferences.Get("coins", 3));
        Assert.True(File.Exists(file + ".broken"));
    }

    [Fact]
    public void TextsFollowTheLanguage()
    {
        folders.Write("content/text/terms.csv", "term,English (en),Deutsch (de)\nlevel,\"Level {stage}, \"\"go\"\"\",Stufe {stage}\nnone,,\nlate,Later\n");
        folders.World();
        string Level() => Localisation.Text("level", ("stage", 1.5));
        int changes = 0;
        Localisation.LanguageChanged += () => changes++;
        Assert.Equal("Level 1.5, \"go\"", Level());
        Localisation.Language = Localisation.Languages[1];
        Localisation.Language = Localisation.Languages[1];
        Assert.Equal(("Stufe 1,5", "Later", 1), (Level(), Localisation.Text("late"), changes));
        Assert.Equal(("", null, "nobody"), (Localisation.Find("none"), Localisation.Find("nobody"), Localisation.Text("nobody")));
    }

    sealed class Answering(Func<HttpRequestMessage, Task<HttpResponseMessage>> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) => answer(request).WaitAsync(stop);
    }

    sealed class Endless : MemoryStream
    {
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop) => ValueTask.FromResult(buffer.Length);
    }

    [Theory]
    [InlineData("found", 200, true)]
    [InlineData("missing", 404, false)]
    [InlineData("offline", 0, false)]
    [InlineData("slow", 0, false)]
    [InlineData("endless", 0, false)]
    [InlineData("http://", 0, false)]
    public void EveryRequestIsAnsweredOnceOnTheMainThread(string path, int status, bool good)
    {
        var world = folders.World(new Answering(async request => request.RequestUri!.AbsolutePath switch
        {
            "/found" => new(HttpStatusCode.OK) { Content = new StringContent(request.Headers.GetValues("X-Key").Single() + await request.Content!.ReadAsStringAsync()) },
            "/missing" => new(HttpStatusCode.NotFound),
            "/endless" => new(HttpStatusCode.OK) { Content = new StreamContent(new Endless()) { Headers = { ContentLength = 9 } } },
            "/offline" => throw new HttpRequestException("no network"),
            _ => await new TaskCompletionSource<HttpResponseMessage>().Task,
        }));
        List<(WebAnswer Answer, int Thread)> answers = [];
        var call = Web.Post(path.Contains(':') ? path : "http://server/" + path, " body", new Dictionary<string, string> { ["X-Key"] = "key" }, seconds: path == "slow" ? .05f : 30);
        call.Answer.Then(a => answers.Add((a, Environment.CurrentManagedThreadId)));
        SpinWait.SpinUntil(() => { world.Frame(.01f); return call.IsOver; }, 20_000);
        var (answer, thread) = Assert.Single(answers);
        Assert.Equal((status, good, Environment.CurrentManagedThreadId), (answer.Status, answer.IsGood, thread));
        if (good) Assert.Equal("key body", answer.Text);
    }
}
