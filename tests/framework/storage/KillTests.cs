using System.Diagnostics;
using Framework.Tests.Services;
using ZKQuorl;

namespace Framework.Tests;

/// <summary>Ends the program at any moment, as a player's power cut would, and looks at what is left.</summary>
public class KillTests : IDisposable
{
    const int Kills = 50;

    readonly string folder = Directory.CreateTempSubdirectory("killed").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void What_was_reported_as_saved_is_there_and_whole() => Kill("save", reported =>
    {
        var shelf = new SceneObject("shelf").Live().Add<Victim.Shelf>();
        var slots = Victim.Slots();
        using var log = new Listener();
        slots.Initialize();

        Assert.InRange(ZKPlayerPrefs.Get("turn", 0), reported, reported + 1);
        var turns = shelf.GetTable<Victim.Jar>().Select(jar => jar.Turn).Distinct().ToList();
        Assert.InRange(Assert.Single(turns), reported, reported + 1);
        Assert.Single(slots.GetSaveFiles());
        Assert.False(log.Heard("passed over"));

        shelf.Dispose();
        LibraryDatabase.Instance.Dispose();
    });

    [Fact]
    public void A_restore_has_happened_or_not_but_never_in_part() => Kill("restore", reported =>
    {
        // The first database to be opened ends what was begun.
        LibraryDatabase.Instance.Dispose();
        var contents = Enumerable.Range(0, Victim.Files).SelectMany(file => File.ReadAllBytes(Victim.PathOf(file))).ToArray();
        Assert.Equal(Victim.Files * 50_000, contents.Length);
        Assert.Contains(Assert.Single(contents.Distinct()), new[] { (byte)reported, (byte)(reported + 1) });
    });

    [Fact]
    public void What_was_paid_for_is_there_once() => Kill("buy", reported =>
    {
        using var player = new Shoppers(World.Current.Data);
        int gems = player.Counter.GetProduct("gems")!.PurchaseCount, hammers = player.Counter.GetProduct("hammers")!.PurchaseCount;
        Assert.InRange(gems, reported, reported + 1);
        Assert.Equal((50 + 120 * gems - 40 * hammers, 1 + 3 * hammers), (player["HC"], player["hammer"]));
        Assert.Empty(player.Store.Open);
        LibraryDatabase.Instance.Dispose();
    });

    void Kill(string work, Action<int> check)
    {
        var reported = new int[Kills];
        Parallel.For(0, Kills, new() { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 + 1 }, i => reported[i] = RunAndKill(work, FolderOf(i), i));
        for (int i = 0; i < Kills; i++)
        {
            _ = new World { Data = FolderOf(i) };
            check(reported[i]);
        }
    }

    string FolderOf(int run) => Path.Combine(folder, run.ToString());

    /// <summary>The last turn that it called saved.</summary>
    static int RunAndKill(string work, string data, int run)
    {
        var start = new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet")
        {
            ArgumentList = { typeof(Victim).Assembly.Location, work, data },
            RedirectStandardOutput = true,
        };
        using var victim = Process.Start(start)!;
        var first = victim.StandardOutput.ReadLine();
        // Each a little later than the last, over several turns.
        Thread.Sleep(TimeSpan.FromMilliseconds(run * .7));
        victim.Kill();
        var lines = victim.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return int.Parse(lines.LastOrDefault() ?? first!);
    }
}
