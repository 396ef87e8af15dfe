using ZKQuorl;

namespace Lunvik.Persistence;

/// <summary>All that the player has reached. Rows are written at once; a failed write is logged and answered with false.</summary>
public interface IGameDatabase
{
    Table<SlotDAO> GetSlotTable();
    Table<DecorationDAO> GetDecorationTable();
    Table<NewDecorationDAO> GetNewDecorationTable();
    SlotDAO? GetSlotDao(string slotId);
    List<SlotDAO> GetAllSlotDaos();
    HouseDAO? GetHouseDao(string houseId);
    Table<HouseDAO> GetHouseTable();
    InventoryDAO? GetDecorationInventoryDao(string slotId, string decorationId);
    List<InventoryDAO> GetSlotInventory(string slotId);
    RoomDAO? GetRoomDao(string roomId);
    Table<RoomDAO> GetRoomTable();
    RewardDAO? GetRewardDao(string rewardId);
    Table<RewardDAO> GetRewardTable();
    TimeBasedRewardDAO? GetTimeBasedRewardDao(string rewardId);
    Table<TimeBasedRewardDAO> GetTimeBasedRewardTable();
    List<TimeBasedRewardDAO> GetTimeBasedRewardDaoList();
    List<string> GetRewardedAdGachaIdList();
    List<DailyRewardsDAO> GetDailyRewardsDaoList();
    QuestDAO? GetQuestDao(string questId);
    Table<QuestDAO> GetQuestTable();
    MagazineResearchDAO GetMagazineResearchDao();
    Table<MagazineResearchDAO> GetMagazineResearchTable();
    bool InsertData<T>(T row);
    bool InsertData<T>(List<T> rows);
    Table<Match3DAO> GetMatch3Table();
    bool ClearTable<T>();
    /// <summary>Rows that change meanwhile are kept all or not at all.</summary>
    bool SaveTogether(Action saves);
}
