using System.IO.Compression;
using System.Net;
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class DownloadTests : IDisposable
{
    /// <summary>Says where bundles are, and sends them.</summary>
    sealed class Server : HttpMessageHandler
    {
        public string Metadata { get; set; } = "";
        public byte[]? Bundle { get; set; }
        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            lock (Asked) Asked.Add(request.RequestUri!.AbsolutePath);
            bool isBundle = request.RequestUri.AbsolutePath == "/garden.zip";
            return Task.FromResult(new HttpResponseMessage(Metadata == "" ? HttpStatusCode.ServiceUnavailable : HttpStatusCode.OK)
            {
                Content = !isBundle ? new StringContent(Metadata) : Bundle is null ? new StreamContent(new Silence()) : new ByteArrayContent(Bundle),
            });
        }
    }

    /// <summary>A connection on which nothing comes any more.</summary>
    sealed class Silence : MemoryStream
    {
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop)
        {
            await Task.Delay(Timeout.Infinite, stop);
            return 0;
        }
    }

    /// <summary>A player whom the game knows only after a login.</summary>
    sealed class Stranger : IAuthProvider, IZKLogin
    {
        IZKLoginResult? waiting;
        string user = "";
        public int Logins { get; private set; }

        public event EventHandler? LoggedIntoGameAuth { add { } remove { } }
        public event EventHandler? LoggedOffFromGameAuth { add { } remove { } }
        public event IZKLoginResult? OnLogin { add { } remove { } }
        public void Login(IZKLoginResult? callback, Providers provider) => (waiting, Logins) = (callback, Logins + 1);
        public void LetIn() { user = "hazel"; waiting?.Invoke(true, "", Providers.Firebase); waiting = null; }
        public string GetGameUserId() => user;
        public void GetGameIdToken(IZKAuthResult callback, Providers providerId) => callback(new(true, "", "token", user, providerId));
        public string? GetServerUserId() => null;
        public bool IsAnonymous() => true;
        public void LogoutGameUser() { }
        public void LogoutCrossUser() { }
        public Promise LoginWithInstallation() => new();
        public Promise LoginWithFacebook(string facebookToken, string facebookUserId) => new();
        public void GetCrossAppIdToken(IZKAuthResult? callback, Providers providerId) { }
    }

    sealed class Reports : IAnalytics
    {
        public void SetScreen(string screenName) { }
        public void SetUserProperty(string propertyName, string propertyValue) { }
        public void IncrementUserProperty(string propertyName, int increment) { }
        public void LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid) { }
        public void SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters) { }
    }

    readonly ContentFolders folder = new(("content/resources/BuildConfig/Test.json", """{ "$type": "BuildConfig" }"""), ("data/mine", ""));
    readonly Listener log = new();
    readonly Server server = new();
    readonly Stranger player = new();
    readonly World world;
    readonly DLCManager manager;

    public DownloadTests()
    {
        world = new() { Content = new(folder.Path("content")), Data = folder.Path("data"), Network = server };
        Settings.Set("BackEnd", "http://maker");
        ZKApp.Auth = player;
        ZKApp.Login = player;
        player.LetIn();
        manager = new(ZKObjectSerializer.Instance, new DLCAnalytics(new Reports()));
    }

    public void Dispose()
    {
        log.Dispose();
        folder.Dispose();
    }

    /// <summary>Frames until the one answer, and a few more in which there might be a second.</summary>
    Bundle? Fetch(string name = "garden", float frame = .01f)
    {
        List<Bundle?> answers = [];
        ((IDLCManager)manager).Fetch(name, answers.Add);
        for (int left = 2000; left > 0; left--)
        {
            if (answers.Count > 0) left = Math.Min(left, 5);
            Thread.Sleep(1);
            world.Frame(frame);
        }
        return Assert.Single(answers);
    }

    byte[] Pack(string tree)
    {
        folder.Write("sent/bundle.json", "{}");
        folder.Write("sent/Tree.json", $$"""{ "$type": "BuildConfig", "buildString": "{{tree}}" }""");
        return BundleArchive.Pack(folder.Path("sent"));
    }

    static byte[] Zip(string name, long size)
    {
        var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry(name).Open())
            for (var zeros = new byte[1 << 20]; size > 0; size -= zeros.Length) entry.Write(zeros);
        return packed.ToArray();
    }

    void Send(byte[] bundle, string name = "garden", string? id = null, string? sum = null) => (server.Bundle, server.Metadata) = (bundle, $$"""
        { "dlc_name": "{{name}}", "url": "http://maker/garden.zip", "content_type": "zip", "content_id": "{{id ?? BundleArchive.ContentId(bundle)}}",
          "dlc_size": {{bundle.Length}}, "raw_size": 5000, "integrity": "{{sum ?? BundleArchive.Checksum(bundle).ToString()}}", "integrity_algorithm": "sha" }
        """);

    string? Tree(Bundle? bundle) => bundle?.Load<BuildConfig>("Tree")?.BuildString;

    [Fact]
    public void Content_arrives_is_replaced_by_newer_and_stays_when_the_network_is_gone()
    {
        Send(Pack("apple"));
        var first = Fetch();
        Assert.Equal("apple", Tree(first));
        first!.Unload();
        Send(Pack("pear"));
        var second = Fetch();
        Assert.Equal(("pear", 1), (Tree(second), Directory.GetDirectories(folder.Path("data/bundles")).Length));
        second!.Unload();
        server.Metadata = "";
        server.Asked.Clear();
        Assert.Equal("pear", Tree(Fetch()));
        Assert.Equal(["/dlc/v1/dlcs/garden/download"], server.Asked);
    }

    [Fact]
    public void What_comes_with_the_game_is_never_asked_for()
    {
        folder.Write("content/bundles/garden/bundle.json", "{}");
        folder.Write("content/bundles/garden/Tree.json", """{ "$type": "BuildConfig", "buildString": "oak" }""");
        Assert.Equal("oak", Tree(Fetch()));

        var packed = Pack("apple");
        Send(packed, "orchard");
        folder.Write("content/google/orchard.json", server.Metadata.Replace("http://maker/garden.zip", "orchard.zip"));
        File.WriteAllBytes(folder.Path("content/orchard.zip"), packed);
        Assert.Equal("apple", Tree(Fetch("orchard")));
        Assert.Empty(server.Asked);
    }

    [Theory]
    [InlineData("damaged", "the checksum is wrong")]
    [InlineData("huge", "the bundle is too large")]
    [InlineData("leaving the folder", "outside")]
    [InlineData("under another name", "no valid metadata of dlc [garden]")]
    [InlineData("with a path for an id", "make no sense")]
    [InlineData("with a word for a checksum", "make no sense")]
    [InlineData("in pieces", "no valid metadata of dlc [garden]")]
    public void What_could_do_harm_is_refused(string what, string complaint)
    {
        var bundle = Pack("apple");
        switch (what)
        {
            case "damaged": Send(bundle, sum: "1"); break;
            case "huge": Send(Zip("bundle.json", 300 << 20)); break;
            case "leaving the folder": Send(Zip("../../../mine", 1)); break;
            case "under another name": Send(bundle, "../mine"); break;
            case "with a path for an id": Send(bundle, id: "../../mine"); break;
            case "with a word for a checksum": Send(bundle, sum: "many"); break;
            default: server.Metadata = """{ "dlc_name": "garden" """; break;
        }
        Assert.Null(Fetch());
        Assert.True(log.Heard(complaint));
        Assert.Equal("", File.ReadAllText(folder.Path("data/mine")));
        Assert.False(Directory.Exists(folder.Path("data/google")) && Directory.EnumerateFiles(folder.Path("data/google")).Any());
        // The next try begins anew.
        Send(bundle);
        Assert.Equal("apple", Tree(Fetch()));
    }

    [Fact]
    public void A_download_on_which_nothing_moves_is_given_up()
    {
        Send(Pack("apple"));
        server.Bundle = null;
        Assert.Null(Fetch(frame: .1f));
        Assert.InRange(Time.UnscaledTotal, 10, 30);
    }

    [Fact]
    public void Three_who_ask_for_an_unknown_player_make_one_login()
    {
        var stranger = new Stranger();
        ZKApp.Auth = stranger;
        ZKApp.Login = stranger;
        List<string> arrived = [];
        foreach (var name in (string[])["a", "b", "c"]) manager.Fetch(name, _ => arrived.Add(name));
        world.Frame(.01f);
        Assert.Equal((1, 0), (stranger.Logins, server.Asked.Count));
        stranger.LetIn();
        for (int i = 0; i < 2000 && arrived.Count < 3; i++) { Thread.Sleep(1); world.Frame(.01f); }
        Assert.Equal(["a", "b", "c"], arrived.Order());
    }
}
