using System.IO.Compression;
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

public sealed class DownloadTests : IDisposable
{
    /// <summary>A connection on which nothing comes any more.</summary>
    sealed class Silence : MemoryStream
    {
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop)
        {
            await Task.Delay(Timeout.Infinite, stop);
            return 0;
        }
    }

    readonly OnlinePlayer player = new();
    readonly DLCManager manager = new(ZKObjectSerializer.Instance, new DLCAnalytics(ZKAnalytics.Instance));
    string metadata = "";
    byte[]? bundle;

    public DownloadTests()
    {
        player.Player.User = new("hazel", true);
        player.Answer = request => metadata == "" ? null : request.RequestUri!.AbsolutePath != "/garden.zip" ? new StringContent(metadata)
            : bundle is null ? new StreamContent(new Silence()) : new ByteArrayContent(bundle);
    }

    public void Dispose() => player.Dispose();

    /// <summary>Frames until the one answer, and a few more in which there might be a second.</summary>
    Bundle? Fetch(string name = "garden", float frame = .01f)
    {
        List<Bundle?> answers = [];
        ((IDLCManager)manager).Fetch(name, answers.Add);
        player.Until(() => answers.Count > 0, frame);
        for (int i = 0; i < 5; i++) player.World.Frame(frame);
        return Assert.Single(answers);
    }

    byte[] Pack(string tree)
    {
        player.Write("sent/bundle.json", "{}");
        player.Write("sent/Tree.json", $$"""{ "$type": "BuildConfig", "buildString": "{{tree}}" }""");
        return BundleArchive.Pack(player.Path("sent"));
    }

    static byte[] Zip(string name, long size)
    {
        var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry(name).Open())
            for (var zeros = new byte[1 << 20]; size > 0; size -= zeros.Length) entry.Write(zeros);
        return packed.ToArray();
    }

    void Send(byte[] packed, string name = "garden", string? id = null, string? sum = null) => (bundle, metadata) = (packed, $$"""
        { "dlc_name": "{{name}}", "url": "http://maker/garden.zip", "content_type": "zip", "content_id": "{{id ?? BundleArchive.ContentId(packed)}}",
          "dlc_size": {{packed.Length}}, "raw_size": 5000, "integrity": "{{sum ?? BundleArchive.Checksum(packed).ToString()}}", "integrity_algorithm": "sha" }
        """);

    static string? Tree(Bundle? bundle) => bundle?.Load<BuildConfig>("Tree")?.BuildString;

    [Fact]
    public void Content_arrives_is_replaced_by_newer_and_stays_when_the_network_is_gone()
    {
        Send(Pack("apple"));
        var first = Fetch();
        Assert.Equal("apple", Tree(first));
        first!.Unload();
        Send(Pack("pear"));
        var second = Fetch();
        Assert.Equal(("pear", 1), (Tree(second), Directory.GetDirectories(player.Path("data/bundles/garden")).Length));
        second!.Unload();
        metadata = "";
        player.Asked.Clear();
        Assert.Equal("pear", Tree(Fetch()));
        Assert.Equal(["/dlc/v1/dlcs/garden/download?store=google&scale-suffix=default"], player.Asked);
    }

    [Fact]
    public void What_was_damaged_on_this_machine_is_brought_anew()
    {
        Send(Pack("apple"));
        Fetch()!.Unload();
        File.WriteAllText(Assert.Single(Directory.GetFiles(player.Path("data/bundles/garden"), "bundle.json", SearchOption.AllDirectories)), "");
        Assert.Null(Fetch());
        Assert.Equal("apple", Tree(Fetch()));
    }

    [Fact]
    public void What_comes_with_the_game_is_never_asked_for()
    {
        player.Write("content/bundles/garden/bundle.json", "{}");
        player.Write("content/bundles/garden/Tree.json", """{ "$type": "BuildConfig", "buildString": "oak" }""");
        Assert.Equal("oak", Tree(Fetch()));

        var packed = Pack("apple");
        Send(packed, "orchard");
        player.Write("content/google/orchard.json", metadata.Replace("http://maker/garden.zip", "orchard.zip"));
        File.WriteAllBytes(player.Path("content/orchard.zip"), packed);
        Assert.Equal("apple", Tree(Fetch("orchard")));
        Assert.Empty(player.Asked);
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
        var packed = Pack("apple");
        switch (what)
        {
            case "damaged": Send(packed, sum: "1"); break;
            case "huge": Send(Zip("bundle.json", 300 << 20)); break;
            case "leaving the folder": Send(Zip("../../../mine", 1)); break;
            case "under another name": Send(packed, "../mine"); break;
            case "with a path for an id": Send(packed, id: "../../mine"); break;
            case "with a word for a checksum": Send(packed, sum: "many"); break;
            default: metadata = """{ "dlc_name": "garden" """; break;
        }
        Assert.Null(Fetch());
        Assert.True(player.Log.Heard(complaint));
        Assert.Equal("", File.ReadAllText(player.Path("data/mine")));
        // On a full disk half a bundle would take the room for the next save.
        Assert.Empty(Directory.EnumerateDirectories(player.Path("data"), "*.new", SearchOption.AllDirectories));
        Assert.False(Directory.Exists(player.Path("data/google")) && Directory.EnumerateFiles(player.Path("data/google")).Any());
        // The next try begins anew.
        Send(packed);
        Assert.Equal("apple", Tree(Fetch()));
    }

    [Fact]
    public void A_download_on_which_nothing_moves_is_given_up()
    {
        Send(Pack("apple"));
        bundle = null;
        Assert.Null(Fetch(frame: .1f));
        Assert.True(Time.UnscaledTotal > 10);
    }

    [Fact]
    public void A_login_that_never_ends_holds_no_download_up()
    {
        (player.Player.User, player.Player.Door, player.World.Calendar) = (null, new(), new OnlinePlayer.Impatience());
        Send(Pack("apple"));
        Assert.Equal("apple", Tree(Fetch()));
    }

    [Fact]
    public void Three_who_ask_for_an_unknown_player_make_one_login()
    {
        (player.Player.User, player.Player.Door) = (null, new());
        List<string> arrived = [];
        foreach (var name in (string[])["a", "b", "c"]) manager.Fetch(name, _ => arrived.Add(name));
        for (int i = 0; i < 5; i++) player.World.Frame(.01f);
        Assert.Equal((1, 0), (player.Player.Entered, player.Asked.Count));
        player.Player.Door.SetResult();
        player.Until(() => arrived.Count == 3);
        Assert.Equal(1, player.Player.Entered);
    }
}
