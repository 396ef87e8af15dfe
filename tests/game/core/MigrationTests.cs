using Lunvik.Persistence;
using Microsoft.Data.Sqlite;
using ZKQuorl;

namespace Game.Tests.Core;

/// <summary>Saved games of older versions of the game.</summary>
public sealed class MigrationTests : IDisposable
{
    // Each version's tables, as far as they differ from today's.
    const string First = """
        create table HouseDAO (HouseId varchar primary key not null, IsMastered integer, HasShownMasteredCinematic integer, GlobalUnlockOrder integer);
        create table RoomDAO (Id varchar(36) primary key not null, RoomId varchar, PresentationStarted integer, IsMastered integer, PresentationShown integer, ConclusionShown integer, GlobalUnlockOrder integer);
        create table SlotDAO (SlotId varchar primary key not null, WasSeen integer, DecorationId varchar, GlobalUnlockOrder integer, GlobalDecoratedOrder integer);
        create table Match3DAO (StagePosition integer primary key not null, NumberOfAttempts integer, StageType varchar);
        insert into HouseDAO values ('1', 1, 0, 1);
        insert into RoomDAO values ('7e57d004-2b97-4e7a-b45f-5387367791cd', '1_kitchen', 1, 1, 1, 1, 7), ('7e57d004-2b97-4e7a-b45f-5387367791ce', '1_bath', 1, 0, 1, 0, 3), ('7e57d004-2b97-4e7a-b45f-5387367791cf', 'attic', 1, 0, 1, 0, 8);
        insert into SlotDAO values ('1_kitchen_stove', 1, 'CrownStove', 1, 1), ('1_cellar_barrel', 0, null, 2, 0);
        insert into Match3DAO values (1, 4, 'Progression');
        """;

    readonly Player player = new();
    readonly List<string> errors = [];

    public MigrationTests() => Log.Written += Note;

    public void Dispose()
    {
        Log.Written -= Note;
        player.Dispose();
    }

    void Note(LogLine line) { if (line.Level == LogLevel.Error) errors.Add(line.ToString()); }

    void Write(string sql)
    {
        using var file = new SqliteConnection($"Data Source={GameDatabase.FilePath};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    static bool Migrate(int from)
    {
        ZKPlayerPrefs.Set("GameFixVersion", from);
        return new FixtureRunner(ZKPlayerPrefs.Instance).Run(new FixtureMethods(), "Game");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(10)]
    public void An_old_game_goes_on(int version)
    {
        Write(First);
        Assert.True(Migrate(version));
        Assert.Equal(10, ZKPlayerPrefs.Get("GameFixVersion", 0));

        var house = player.Database.GetHouseDao("1")!;
        Assert.Equal((true, version < 1 ? true : null), (house.IsMastered, house.HasShownIntroComic));
        Assert.Equal(version < 2 ? ["1", "1", null] : [null, null, null], new[] { "1_kitchen", "1_bath", "attic" }.Select(r => player.Database.GetRoomDao(r)!.HouseId));
        Assert.Equal(version < 2 ? (2, 1) : (0, 0), (player.Database.GetRoomDao("1_kitchen")!.LocalUnlockOrder, player.Database.GetRoomDao("1_bath")!.LocalUnlockOrder));
        var stove = player.Database.GetSlotDao("1_kitchen_stove")!;
        Assert.Equal((version < 2 ? "1_kitchen" : null, version < 4 ? 1 : 0, version < 4 ? 1 : 0), (stove.RoomId, stove.WasSeenCount, stove.DecorationCount));
        Assert.Null(player.Database.GetSlotDao("1_cellar_barrel")!.RoomId);
        Assert.Equal((4, 0), (player.Database.GetMatch3Table().Single().NumberOfAttempts, player.Database.GetMatch3Table().Single().LevelScoreTier));

        // Whatever came since can be written.
        Assert.True(player.Database.InsertData(new QuestDAO { QuestId = "chest" }) && player.Database.InsertData(stove));
        Assert.Empty(errors);
    }

    [Fact]
    public void Boosters_get_their_new_names()
    {
        ZKObjectSerializer.Instance.SerializeAndSave("_ZKCreditManager", new Dictionary<string, double> { ["SC"] = 5, ["Popsicle"] = 3, ["in_remove_single"] = 1, ["in_remove_cross"] = 2, ["Rainbow"] = 9 });
        Assert.True(Migrate(2));
        Assert.Equal(new() { ["SC"] = 5, ["in_remove_single"] = 3, ["in_remove_cross"] = 2 }, ZKObjectSerializer.Instance.LoadAndDeserialize<Dictionary<string, double>>("_ZKCreditManager"));
    }

    [Fact]
    public void A_step_that_could_not_be_written_runs_again()
    {
        Write(First);
        using (Player.Fill(GameDatabase.FilePath)) Assert.False(Migrate(0));
        Assert.Equal(0, ZKPlayerPrefs.Get("GameFixVersion", -1));
        Assert.True(Migrate(0));
        Assert.True(player.Database.GetHouseDao("1")!.HasShownIntroComic);
    }

    [Fact]
    public void A_damaged_game_is_set_aside_and_a_new_one_begins()
    {
        File.WriteAllText(GameDatabase.FilePath, "Nothing that a game could read, however long it looks at it.");
        Assert.True(Migrate(3));
        Assert.Contains("damaged", Assert.Single(errors));
        Assert.True(File.Exists(GameDatabase.FilePath + ".damaged"));
        Assert.Equal(0, player.Database.GetHouseTable().Count);
    }
}
