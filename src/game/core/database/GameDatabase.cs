namespace Lunvik.Persistence;

/// <summary>All that the player has reached. Rows are written at once; a failed write is logged and answered with false.</summary>
public interface IGameDatabase
{
    Table<HouseDAO> GetHouseTable();
    HouseDAO? GetHouseDao(string houseId);
    Table<RoomDAO> GetRoomTable();
    RoomDAO? GetRoomDao(string roomId);
    Table<SlotDAO> GetSlotTable();
    List<SlotDAO> GetAllSlotDaos();
    SlotDAO? GetSlotDao(string slotId);
    List<InventoryDAO> GetSlotInventory(string slotId);
    InventoryDAO? GetDecorationInventoryDao(string slotId, string decorationId);
    Table<DecorationDAO> GetDecorationTable();
    Table<NewDecorationDAO> GetNewDecorationTable();

    Table<Match3DAO> GetMatch3Table();
    Table<QuestDAO> GetQuestTable();
    QuestDAO? GetQuestDao(string questId);
    Table<MagazineResearchDAO> GetMagazineResearchTable();
    MagazineResearchDAO GetMagazineResearchDao();

    Table<RewardDAO> GetRewardTable();
    RewardDAO? GetRewardDao(string rewardId);
    Table<TimeBasedRewardDAO> GetTimeBasedRewardTable();
    List<TimeBasedRewardDAO> GetTimeBasedRewardDaoList();
    TimeBasedRewardDAO? GetTimeBasedRewardDao(string rewardId);
    List<DailyRewardsDAO> GetDailyRewardsDaoList();
    List<string> GetRewardedAdGachaIdList();

    bool InsertData<T>(T row);
    bool InsertData<T>(List<T> rows);
    bool ClearTable<T>();
    /// <summary>Rows that change meanwhile are kept all or not at all.</summary>
    bool SaveTogether(Action saves);
}

/// <summary>The file of the player's progress.</summary>
public sealed class GameDatabase : ZKDatabase, IGameDatabase
{
    public const string DATABASE_NAME = "GameDB";

    public static string FilePath => Path.Combine(World.Current.Data, DATABASE_NAME + ".db");

    public override string? DBPath { get; set; }
    public override string DatabaseName { get => DATABASE_NAME; set { } }

    /// <summary>Finds the database also before it has started and is registered as a service.</summary>
    public static GameDatabase GetInstance() => Scenes.Find<GameDatabase>() ?? new SceneObject(DATABASE_NAME).Live().Add<GameDatabase>();

    /// <summary>A file from an older version gets the tables and columns that it lacks.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        CreateDB();
    }

    protected override void OnStarted()
    {
        ZKApp.InstanceManager.KeepAcrossLoads(Object);
        Object.Name = DATABASE_NAME;
        GameServices.RegisterService<IGameDatabase>(this);
    }

    protected override void OnDestroyed()
    {
        GameServices.UnregisterService<IGameDatabase>(this);
        base.OnDestroyed();
    }

    public override void CreateDB()
    {
        CreateTable<SlotDAO>();
        CreateTable<DecorationDAO>();
        CreateTable<NewDecorationDAO>();
        CreateTable<InventoryDAO>();
        CreateTable<RoomDAO>();
        CreateTable<HouseDAO>();
        CreateTable<NarrativeTriggerDAO>();
        CreateTable<NarrativeDAO>();
        CreateTable<RewardDAO>();
        CreateTable<Match3DAO>();
        CreateTable<SetRewardDAO>();
        CreateTable<TimeBasedRewardDAO>();
        CreateTable<DailyRewardsDAO>();
        CreateTable<QuestDAO>();
        CreateTable<ShopRewardedAdGachaDAO>();
    }

    public override void CreateDB(string databaseName, string path) => throw new NotImplementedException();

    public Table<SlotDAO> GetSlotTable() => GetTable<SlotDAO>();
    public Table<DecorationDAO> GetDecorationTable() => GetTable<DecorationDAO>();
    public Table<NewDecorationDAO> GetNewDecorationTable() => GetTable<NewDecorationDAO>();
    public Table<HouseDAO> GetHouseTable() => GetTable<HouseDAO>();
    public Table<RoomDAO> GetRoomTable() => GetTable<RoomDAO>();
    public Table<RewardDAO> GetRewardTable() => GetTable<RewardDAO>();
    public Table<TimeBasedRewardDAO> GetTimeBasedRewardTable() => GetTable<TimeBasedRewardDAO>();
    public Table<QuestDAO> GetQuestTable() => GetTable<QuestDAO>();
    public Table<MagazineResearchDAO> GetMagazineResearchTable() => GetTable<MagazineResearchDAO>();
    public Table<Match3DAO> GetMatch3Table() => GetTable<Match3DAO>();
    public Table<InventoryDAO> GetInventoryTable() => GetTable<InventoryDAO>();
    public Table<NarrativeTriggerDAO> GetNarrativeTriggerTable() => GetTable<NarrativeTriggerDAO>();
    public Table<NarrativeDAO> GetNarrativeTable() => GetTable<NarrativeDAO>();

    public SlotDAO? GetSlotDao(string slotId) => First<SlotDAO>(nameof(SlotDAO.SlotId), slotId);
    public HouseDAO? GetHouseDao(string houseId) => First<HouseDAO>(nameof(HouseDAO.HouseId), houseId);
    public RoomDAO? GetRoomDao(string roomId) => First<RoomDAO>(nameof(RoomDAO.RoomId), roomId);
    public RewardDAO? GetRewardDao(string rewardId) => First<RewardDAO>(nameof(RewardDAO.RewardId), rewardId);
    public TimeBasedRewardDAO? GetTimeBasedRewardDao(string rewardId) => First<TimeBasedRewardDAO>(nameof(TimeBasedRewardDAO.RewardId), rewardId);
    public QuestDAO? GetQuestDao(string questId) => First<QuestDAO>(nameof(QuestDAO.QuestId), questId);
    public MagazineResearchDAO GetMagazineResearchDao() => GetMagazineResearchTable().First();

    public InventoryDAO? GetDecorationInventoryDao(string slotId, string decorationId) =>
        GetInventoryTable().With(nameof(InventoryDAO.SlotId), slotId).With(nameof(InventoryDAO.DecorationId), decorationId).FirstOrDefault();

    public List<SlotDAO> GetAllSlotDaos() => [.. GetSlotTable()];
    public List<InventoryDAO> GetSlotInventory(string slotId) => [.. GetInventoryTable().With(nameof(InventoryDAO.SlotId), slotId)];
    public List<TimeBasedRewardDAO> GetTimeBasedRewardDaoList() => [.. GetTimeBasedRewardTable()];
    public List<string> GetRewardedAdGachaIdList() => [.. GetTable<ShopRewardedAdGachaDAO>().Select(d => d.Id)];
    public List<DailyRewardsDAO> GetDailyRewardsDaoList() => [.. GetTable<DailyRewardsDAO>()];

    public List<T> Query<T>(string sql, params string?[] arguments) where T : class, new() => base.Query<T>(sql, [.. arguments]);

    T? First<T>(string column, string value) where T : class, new() => GetTable<T>().With(column, value).FirstOrDefault();
}
