using System.Text;
using ZKQuorl;

namespace Framework.Tests;

public class SaveTests : IDisposable
{
    /// <summary>Writes when its scene ends, as a hurried feature might.</summary>
    sealed class Late : Component
    {
        protected override void OnDestroyed() => ZKPlayerPrefs.Set("coins", -1);
    }

    [Scene("Start", 0)]
    static IEnumerable<SceneObject> Start() => [new("start")];

    readonly World world;
    readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;
    readonly Game game;
    readonly ZKSaveArchive archive;
    readonly ZKLocalSave slots;

    public SaveTests()
    {
        world = new() { Data = folder };
        game = new(InData("Notes.txt"), InData("ZKDatabase.db"));
        archive = ZKSaveArchiveFactory.Create(game, game, [LibraryDatabase.FilePath]);
        archive.SaveRestoring += ZKApp.Shutdown;
        archive.SaveRestored += ZKApp.LaunchApp;
        slots = new(archive, new SaveFileEncoder(), ZKApp.LOCAL_SAVE_FILE_PATH);
    }

    public void Dispose()
    {
        world.Quit();
        Directory.Delete(folder, true);
    }

    string InData(string file) => Path.Combine(folder, file);

    [Fact]
    public void A_slot_brings_back_what_it_was_made_of()
    {
        ZKPlayerPrefs.Set("coins", 12);
        File.WriteAllBytes(InData("Notes.txt"), [1, 0, 255]);
        var id = archive.GetCurrentSaveId();
        var slot = slots.Save();
        slots.Save();
        Assert.Equal([slot], slots.GetSaveFiles());

        ZKPlayerPrefs.Set("coins", 99);
        ZKPlayerPrefs.DeleteValue("zk_currentSaveId");
        File.Delete(InData("Notes.txt"));
        new SceneObject("late") { new Late() }.Live();
        slots.Load(slot);
        // Whatever still runs in this frame finds the files closed.
        ZKPlayerPrefs.Set("coins", -2);
        Assert.Equal(0, ZKPlayerPrefs.Get("coins", 0));
        world.Frame(.1f);

        Assert.Equal("Start", Scenes.Active.Name);
        Assert.Equal(12, ZKPlayerPrefs.Get("coins", 0));
        Assert.Equal(id, archive.GetCurrentSaveId());
        Assert.Equal([1, 0, 255], File.ReadAllBytes(InData("Notes.txt")));
        ZKPlayerPrefs.Set("coins", 13);
        Assert.Equal(13, ZKPlayerPrefs.Get("coins", 0));
    }

    [Fact]
    public void A_newer_save_is_refused_before_anything_happens()
    {
        File.WriteAllText(InData("Notes.txt"), "");
        game.GameFixtureVersion++;
        var slot = slots.Save();
        game.GameFixtureVersion--;
        archive.SaveRestoring += () => Assert.Fail("It must not begin.");

        Assert.Throws<InvalidOperationException>(() => slots.Load(slot));
        Assert.Throws<ArgumentException>(() => slots.Load(new("", InData("other.zksavearchive"))));
    }

    [Fact]
    public void When_one_file_cannot_be_replaced_all_old_ones_are_back()
    {
        ZKPlayerPrefs.Set("coins", 12);
        Directory.CreateDirectory(InData("Taken"));
        File.WriteAllText(InData("Notes.txt"), "old");
        var own = ZKSaveArchiveFactory.Create(new Game(InData("Notes.txt"), InData("Fresh"), InData("Taken")), game, []);
        own.SaveRestoring += ZKApp.Shutdown;
        own.SaveRestored += ZKApp.LaunchApp;
        var save = new SaveFile
        {
            Header = { GameFixtureVersion = 1 },
            FilesInSave = { [InData("Notes.txt")] = [1], [InData("Fresh")] = [3], [InData("Taken")] = [4] },
        };

        Assert.ThrowsAny<Exception>(() => own.RestoreSave(save));
        Assert.Contains(folder, ((NoPlatform)world.Platform).Told);
        world.Frame(.1f);
        Assert.Equal("Start", Scenes.Active.Name);
        Assert.Equal(("old", 12), (File.ReadAllText(InData("Notes.txt")), ZKPlayerPrefs.Get("coins", 0)));
        LibraryDatabase.Instance.Dispose();
        Assert.Equal(["Notes.txt", "ZKDatabase.db"], Directory.GetFiles(folder).Select(Path.GetFileName).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void A_damaged_save_costs_nothing_and_a_strange_file_has_no_place()
    {
        ZKPlayerPrefs.Set("coins", 12);
        File.WriteAllText(InData("Notes.txt"), "old");
        archive.SaveRestoring += () => Assert.Fail("It must not begin.");
        foreach (var files in new Dictionary<string, byte[]>[] { new() { ["Notes.txt"] = [1], ["ZKDatabase.db"] = new byte[5000] }, new() { ["settings.json"] = [1] } })
            Assert.Throws<InvalidDataException>(() => archive.RestoreSave(new() { FilesInSave = files.ToDictionary(f => InData(f.Key), f => f.Value) }));
        Assert.Equal((12, "old"), (ZKPlayerPrefs.Get("coins", 0), File.ReadAllText(InData("Notes.txt"))));
        Assert.False(File.Exists(InData("settings.json")));
    }

    [Fact]
    public void An_archive_is_its_header_and_the_files_behind_it()
    {
        File.WriteAllText(InData("Notes.txt"), "notes");
        File.WriteAllText(InData("empty"), "");
        var save = SaveFileBuilder.CreateSaveFile([InData("empty"), InData("Notes.txt")], 10, 1, "é", "id");
        save.Header.UtcTimestamp = new(2025, 5, 1, 12, 0, 0, 120, DateTimeKind.Utc);
        var bytes = new SaveFileEncoder().Encode(save);

        Assert.Equal("""
            {"engine":"quorl","order":["empty","Notes.txt"],"sizes":{"empty":0,"Notes.txt":5},"metadataVersion":2,"contentsVersion":10,"zkVersion":1,"gameInformationText":"é","cloudSaveID":"id","timestamp":"2025-05-01T12:00:00.12Z"}notes
            """, Encoding.UTF8.GetString(bytes));
        Assert.Equal("notes"u8, new SaveFileEncoder().Decode(bytes).FilesInSave[InData("Notes.txt")]);
    }

    const string Valid = """{"engine":"quorl","order":["a","b"],"sizes":{"a":3,"b":1},"cloudSaveID":"id","gameInformationText":""}aaab""";

    [Theory]
    [InlineData("}aaab", "} \n aaab", true)]
    [InlineData("aaab", "aaa")]
    [InlineData("aaab", "aaabb")]
    [InlineData("aaab", "")]
    [InlineData("\"a\":3,\"b\":1", "\"a\":2147483647,\"b\":2147483647")]
    [InlineData("\"a\":3,\"b\":1", "\"a\":5,\"b\":-1")]
    [InlineData("\"a\":3,\"b\":1", "\"a\":9999999999,\"b\":1")]
    [InlineData("\"a\":3,\"b\":1", "\"a\":4")]
    [InlineData("\"a\":3", "\"c\":3")]
    [InlineData("\"a\"", "\"../a\"")]
    [InlineData("\"a\"", "\"/a\"")]
    [InlineData("{\"engine\"", "PK")]
    public void Damaged_slots_are_passed_over_by_name(string text, string damage, bool sound = false)
    {
        Directory.CreateDirectory(ZKApp.LOCAL_SAVE_FILE_PATH);
        File.WriteAllText(Path.Combine(ZKApp.LOCAL_SAVE_FILE_PATH, "good.zksavearchive"), Valid);
        File.WriteAllText(Path.Combine(ZKApp.LOCAL_SAVE_FILE_PATH, "odd.zksavearchive"), Valid.Replace(text, damage));

        using var log = new Listener();
        slots.Initialize();
        Assert.Equal(sound ? 2 : 1, slots.GetSaveFiles().Count);
        Assert.Equal(!sound, log.Heard("odd.zksavearchive"));
    }

    [Theory]
    [InlineData("data/x", true)]
    [InlineData("data/../data/..x", true)]
    [InlineData("database/x", false)]
    [InlineData("data/../x", false)]
    [InlineData("data", false)]
    public void Only_what_lies_in_a_folder_is_under_it(string path, bool expected) =>
        Assert.Equal(expected, InData(path).IsUnderDirectory(InData("data")));
}
