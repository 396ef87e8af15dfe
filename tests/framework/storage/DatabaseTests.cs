using ZKQuorl;

namespace Framework.Tests;

public class DatabaseTests : IDisposable
{
    enum Room { Kitchen, Attic }

    class Chair
    {
        [PrimaryKey] public string Name { get; set; } = "";
        public int Legs { get; set; }
        public long Number { get; set; }
        public double Weight { get; set; }
        public bool? IsOld { get; set; }
        public Room Room { get; set; }
        public DateTime Bought { get; set; }
        public byte[]? Picture { get; set; }
    }

    sealed class Placed
    {
        [PrimaryKey(auto: true)] public Guid Id { get; set; }
        [Indexed("Pair", 0, Unique = true)] public string? Slot { get; set; }
        [Indexed("Pair", 1, Unique = true)] public string? Thing { get; set; }
    }

    sealed class House : ZKDatabase
    {
        public int Made { get; private set; }
        public override string? DBPath { get; set; }
        public override string DatabaseName { get; set; } = "House";
        public override void CreateDB() => Made++;
        public override void CreateDB(string databaseName, string path) => throw new NotImplementedException();
        public object? Ask(string sql) => Value(sql);
        public void Tell(string sql) => Run(sql);
    }

    readonly string folder = Directory.CreateTempSubdirectory("house").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    House Open()
    {
        _ = new World { Data = folder };
        return new SceneObject("house").Live().Add<House>();
    }

    [Fact]
    public void Rows_come_back_as_they_were_after_a_restart()
    {
        var chair = new Chair
        {
            Name = "Rocking chair's \"best\"", Legs = -2, Number = long.MaxValue, Weight = .1, IsOld = true,
            Room = Room.Attic, Bought = new(2024, 2, 29, 23, 59, 58, 500), Picture = [0, 255],
        };
        var database = Open();
        Assert.Equal(1, database.Made);
        Assert.False(database.HasTable<Chair>());
        Assert.True(database.InsertData<Chair>([new() { Name = "stool" }, chair]));
        Assert.True(database.InsertData(chair));
        database.CloseConnection();

        database = Open();
        Assert.Equal((0, 2), (database.Made, database.GetTable<Chair>().Count));
        var read = database.GetTable<Chair>().With("Room", Room.Attic).Single();
        chair.Bought = new(2024, 2, 29, 23, 59, 58);
        Assert.Equivalent(chair, read);
        Assert.Null(database.GetTable<Chair>().First().IsOld);
        Assert.Equal("varchar,integer,bigint,float,integer,integer,datetime,blob",
            database.Ask("select lower(group_concat(type)) from pragma_table_info('Chair')"));
        database.Dispose();
    }

    [Fact]
    public void A_list_is_written_whole_or_not_at_all()
    {
        var database = Open();
        Assert.True(database.InsertData(new Placed { Slot = "wall", Thing = "clock" }));
        Assert.False(database.InsertData<Placed>([new() { Slot = "floor", Thing = "rug" }, new() { Slot = "wall", Thing = "clock" }]));
        Assert.NotEqual(Guid.Empty, database.GetTable<Placed>().Single().Id);
        Assert.True(database.ClearTable<Placed>());
        Assert.Empty(database.GetTable<Placed>());
        database.Dispose();
    }

    [Fact]
    public void A_table_grows_with_its_class()
    {
        var database = Open();
        database.Tell("create table Chair (\"Name\" varchar primary key not null)");
        database.Tell("insert into Chair values ('old')");
        Assert.True(database.InsertData(new Chair { Name = "new", Legs = 4 }));
        Assert.Equal([0, 4], database.GetTable<Chair>().Select(c => c.Legs));
        database.Dispose();
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("foreign")]
    [InlineData("emptied")]
    [InlineData("empty")]
    public void A_damaged_file_is_set_aside_with_its_log_and_the_game_goes_on(string damage)
    {
        var database = Open();
        var file = Path.Combine(folder, "House.db");
        database.InsertData(Enumerable.Range(0, 500).Select(i => new Chair { Name = "chair " + i }).ToList());
        database.Dispose();
        // The game died while this was open.
        File.WriteAllText(file + "-wal", "what wasn't in it yet");
        File.WriteAllBytes(file, damage switch
        {
            "cut" => File.ReadAllBytes(file)[..9000],
            "foreign" => new byte[9000],
            _ => [],
        });
        // Then the game had come further than to make its files.
        if (damage == "emptied") File.WriteAllText(Path.Combine(folder, "Other.db"), "what is left");

        using var log = new Listener();
        database = Open();
        Assert.True(database.InsertData(new Chair { Name = "first" }));
        Assert.Single(database.GetTable<Chair>());
        Assert.Equal(damage != "empty", File.Exists(file + ".damaged") && File.Exists(file + ".damaged-wal"));
        Assert.Equal(damage != "empty", ((NoPlatform)World.Current.Platform).Told is not null);
        Assert.True(log.Heard(file));
        database.Dispose();
    }

    [Fact]
    public void What_is_saved_is_in_the_file_itself_when_the_player_looks_elsewhere_and_after_the_end()
    {
        int Copied()
        {
            string copy = Path.Combine(folder, "Copy.db");
            File.Copy(Path.Combine(folder, "House.db"), copy, overwrite: true);
            var reader = new SceneObject("copy").Live().Add<House>(h => h.DatabaseName = "Copy");
            int count = reader.GetTable<Chair>().Count;
            reader.Dispose();
            return count;
        }

        var database = Open();
        var world = World.Current;
        database.InsertData(new Chair { Name = "one" });
        world.Focus(false);
        world.Frame(.02f);
        Assert.Equal(1, Copied());
        database.InsertData(new Chair { Name = "two" });
        world.Quit();
        Assert.False(File.Exists(Path.Combine(folder, "House.db-wal")));
        Assert.Equal(2, Copied());
    }

    [Fact]
    public void A_file_that_cannot_be_opened_ends_the_game_with_a_word()
    {
        Directory.CreateDirectory(Path.Combine(folder, "House.db"));
        Open();
        Assert.True(World.Current.IsLeaving);
        Assert.Contains(folder, ((NoPlatform)World.Current.Platform).Told);
    }

    [Fact]
    public void A_drive_that_has_gone_is_named_and_not_called_full()
    {
        string gone = Path.Combine(folder, "gone");
        _ = new World { Data = gone };
        Directory.Delete(gone);
        Assert.EndsWith(gone, Disk.Explain(gone));
    }

    [Theory]
    [InlineData("pragma max_page_count = 1", "The disk is full")]
    [InlineData("pragma query_only = 1", "House.db")]
    public void Who_plays_on_a_file_that_takes_nothing_hears_it_once(string refusal, string why)
    {
        var database = Open();
        var machine = (NoPlatform)World.Current.Platform;
        Assert.True(database.InsertData(new Chair { Name = "first" }));
        Assert.Null(machine.Told);
        database.Tell(refusal);
        Assert.False(database.InsertData(new Placed { Slot = new('x', 9000) }));
        Assert.Contains(why, machine.Told);
        machine.Tell("something else");
        Assert.False(database.InsertData(new Placed { Slot = new('x', 9000) }));
        Assert.Equal("something else", machine.Told);
        database.Dispose();
    }

    [Fact]
    public void What_a_save_from_somebody_else_brings_along_never_runs()
    {
        var database = Open();
        database.CreateTable<Chair>();
        database.Tell("create trigger Copies after insert on Chair begin insert into Chair (\"Name\") values ('copy'); end");
        Assert.True(database.InsertData(new Chair { Name = "first" }));
        Assert.Single(database.GetTable<Chair>());
        database.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_damaged_list_of_restored_files_leaves_the_old_ones(bool isRestored)
    {
        var database = Open();
        database.InsertData(new Chair { Name = "old" });
        database.Dispose();
        string file = Path.Combine(folder, "House.db");
        if (isRestored) File.WriteAllText(file + ".new", "restored");
        File.WriteAllText(Path.Combine(folder, "replacement.list"), file + "\n\0\0");
        database = Open();
        Assert.Single(database.GetTable<Chair>());
        database.Dispose();
        Assert.Equal([file], Directory.GetFiles(folder));
    }

    [Fact]
    public void A_list_of_restored_files_that_cannot_be_read_keeps_nobody_from_playing()
    {
        using var held = new FileStream(Path.Combine(folder, "replacement.list"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        using var database = Open();
        database.InsertData(new Chair());
        Assert.Single(database.GetTable<Chair>());
    }

    [Fact]
    public void A_folder_from_somebody_else_moves_nothing_outside_it()
    {
        string letter = Path.Combine(folder, "letter"), cottage = Path.Combine(folder, "cottage");
        File.WriteAllText(letter, "new");
        File.WriteAllText(letter + ".old", "old");
        _ = new World { Data = cottage };
        File.WriteAllText(cottage + ".new", "mine");
        File.WriteAllText(Path.Combine(cottage, "replacement.list"), $"{letter}\n../letter\n\n");
        new SceneObject("house").Live().Add<House>().Dispose();
        Assert.Equal("new", File.ReadAllText(letter));
        Assert.True(File.Exists(letter + ".old") && File.Exists(cottage + ".new"));
    }

    [Fact]
    public void A_locked_file_is_waited_for_a_tenth_of_a_second()
    {
        var (first, second) = (Open(), Open());
        first.InsertData(new Chair { Name = "one" });
        first.Tell("begin immediate");
        var start = TimeProvider.System.GetTimestamp();
        Assert.False(second.InsertData(new Chair { Name = "two" }));
        Assert.InRange(TimeProvider.System.GetElapsedTime(start).TotalMilliseconds, 90, 5000);
        first.Tell("rollback");
        first.Dispose();
        second.Dispose();
    }
}
