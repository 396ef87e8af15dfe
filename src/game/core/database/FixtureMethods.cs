namespace Lunvik.Persistence;

/// <summary>Brings what older versions of the game have stored up to date, one version at a time.</summary>
public sealed class FixtureMethods : IFixturesProvider
{
    public int TargetVersion => GetFixturesByVersion().Count;

    public Dictionary<int, Action> GetFixturesByVersion() => new()
    {
        [1] = () => Migrate(TakeComicsAsSeen),
        [2] = () => Migrate(FindHousesAndRooms),
        [3] = RenameBoosters,
        [4] = () => Migrate(CountWhatWasOnlyMarked),
        // The other versions only brought tables and columns, and opening the file adds those.
        [5] = Nothing, [6] = Nothing, [7] = Nothing,
        [8] = () => Migrate(StartWithoutStars),
        [9] = Nothing, [10] = Nothing,
    };

    static void Nothing() { }

    static void Migrate(Action<GameDatabase> change)
    {
        if (!File.Exists(GameDatabase.FilePath)) return;
        var home = new SceneObject("Migration").Live();
        try { change(home.Add<GameDatabase>()); }
        finally { home.DestroyNow(); }
    }

    static void Save<T>(GameDatabase database, IEnumerable<T> rows) => Demand(database.InsertData(rows.ToList()), typeof(T).Name);

    /// <summary>A step whose result can't be written has to run again.</summary>
    static void Demand(bool isSaved, string what)
    {
        if (!isSaved) throw new IOException($"{what} can't be brought up to date");
    }

    static void TakeComicsAsSeen(GameDatabase database)
    {
        var houses = database.GetHouseTable().Where(h => h.HasShownIntroComic is null).ToList();
        foreach (var house in houses) house.HasShownIntroComic = true;
        Save(database, houses);
    }

    /// <summary>Identifiers say where things belong: 1_kitchen_sofa.</summary>
    static void FindHousesAndRooms(GameDatabase database)
    {
        List<RoomDAO> rooms = [];
        foreach (var room in database.GetRoomTable())
            if (string.IsNullOrEmpty(room.HouseId) && room.RoomId.Split('_') is [var house, _, ..] && database.GetHouseDao(house) is not null)
            {
                room.HouseId = house;
                rooms.Add(room);
            }
        Save(database, rooms);

        List<SlotDAO> slots = [];
        foreach (var slot in database.GetSlotTable())
            if (string.IsNullOrEmpty(slot.RoomId) && slot.SlotId.Split('_') is [var house, var name, _, ..] && database.GetRoomDao($"{house}_{name}") is { } room)
            {
                slot.RoomId = room.RoomId;
                slots.Add(slot);
            }
        Save(database, slots);
    }

    static void RenameBoosters()
    {
        const string Balances = "_ZKCreditManager";
        var credits = ZKObjectSerializer.Instance.LoadAndDeserialize<Dictionary<string, double>>(Balances)!;
        foreach (var (old, now) in new[]
        {
            ("Popsicle", "in_remove_single"), ("PopsicleStriped", "in_remove_cross"), ("StartWithDoubleArea", "pre_double_area_2"),
            ("StartWithSimilarArea", "pre_area_2_remove_equal"), ("StartWithDoubleLine", "pre_row_column"),
        })
            if (credits.Remove(old, out double amount)) credits[now] = amount;
        credits.Remove("Rainbow");
        Demand(ZKObjectSerializer.Instance.SaveTogether(() => ZKObjectSerializer.Instance.SerializeAndSave(Balances, credits)), Balances);
    }

    static void CountWhatWasOnlyMarked(GameDatabase database)
    {
        var slots = database.GetAllSlotDaos();
        foreach (var slot in slots)
        {
            slot.WasSeenCount = slot.WasSeen ? 1 : 0;
            slot.DecorationCount = string.IsNullOrEmpty(slot.DecorationId) ? 0 : 1;
        }
        Save(database, slots);

        List<RoomDAO> rooms = [];
        foreach (var house in database.GetHouseTable())
            foreach (var (index, room) in database.GetRoomTable().Where(r => r.HouseId == house.HouseId).OrderBy(r => r.GlobalUnlockOrder).Index())
            {
                room.LocalUnlockOrder = index + 1;
                rooms.Add(room);
            }
        Save(database, rooms);
    }

    static void StartWithoutStars(GameDatabase database)
    {
        var stages = database.GetMatch3Table().ToList();
        foreach (var stage in stages) stage.LevelScoreTier = 0;
        Save(database, stages);
    }
}
