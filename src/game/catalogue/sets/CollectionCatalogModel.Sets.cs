using Lunvik.Economy;
using Lunvik.House;

namespace Lunvik.General.Collection;

public sealed partial class CollectionCatalogModel
{
    readonly PaidOnce<string> paid = new("LastSetRewardPaid", static id => Reward(id) is { WasClaimed: true }, static id => Note(id, true));

    public HouseConfig? GetCurrentHouse() => HouseSceneController.GetInstance()?.GetCurrentHouse();
    public RoomConfig? GetCurrentHouseRoom() => HouseSceneController.GetInstance()?.GetCurrentRoom();

    public SlotController[]? GetSlotControllersByDecorationOfCurrentHouse(DecorationConfig decorationConfig) => GetSlotControllersByDecorationOfRoom(decorationConfig, null);

    public SlotController[]? GetSlotControllersByDecorationOfRoom(DecorationConfig decorationConfig, RoomConfig? roomConfig)
    {
        if (HouseSceneController.GetInstance() is not { } hub)
        {
            ZKDebug.LogError($"[{GetType().FullName}:GetSlotControllersByDecorationOfCurrentHouse()] -> HouseSceneController cannot be found !");
            return null;
        }
        var slots = GetSlotsByDecoration(decorationConfig, null) ?? [];
        return [.. from room in hub.GetCurrentHouseController()?.roomControllers ?? []
                   where roomConfig is null || room.RoomConfig == roomConfig
                   from slot in slots
                   from controller in room.slotControllers
                   where controller.SlotModel.slotConfig == slot
                   select controller];
    }

    public IEnumerable<DecorationSlotPair> GetPairs(DecorationSetConfig set, RoomConfig? room) =>
        (GetDecorationBySet(set, null) ?? []).SelectMany(d => (GetSlotControllersByDecorationOfRoom(d, room) ?? []).Select(s => new DecorationSlotPair(s, d)));

    public DecorationSetProgressStats GetSetProgress(DecorationSetConfig set, RoomConfig? room)
    {
        if (GetDecorationBySet(set, null) is null) return new(0, -1, -1);
        var pairs = GetPairs(set, room).ToList();
        float owned = pairs.Count(p => HasDecorationInInventory(p.DecorationConfig, p.SlotConfig));
        return new(owned / pairs.Count, owned, pairs.Count);
    }

    public DecorationSetConfig? GetSetUnderWay(DecorationConfig decoration, RoomConfig room) =>
        GetDecorationSetByDecoration(decoration)?.FirstOrDefault(s => s.RoomType == room.RoomType && GetSetProgress(s, room).OwnedAmount > 0);

    public int CountSetRewards(RoomConfig room) =>
        GetSetByRoom(room)?.Count(s => HasDecorationSetRewardAvailable(s, room) && DecorationSetRewardConfig.Instance?.PoolOf(s) is [_, ..]) ?? 0;

    public bool HasDecorationSetRewardAvailable(DecorationSetConfig set, RoomConfig? room) =>
        GetSetProgress(set, room).NormalizedProgress >= 1 && !GetDecorationSetRewardWasClaimed(set);

    public bool GetDecorationSetRewardWasClaimed(DecorationSetConfig set) => GetSetRewardBySetId(set) is { WasClaimed: true };
    public SetRewardDAO? GetSetRewardBySetId(DecorationSetConfig set) => Reward(set.Id);
    public void UpdateDecorationSetReward(DecorationSetConfig set, bool wasClaim) => Note(set.Id, wasClaim);

    static SetRewardDAO? Reward(string setId) => Database.GetTable<SetRewardDAO>().With(nameof(SetRewardDAO.SetRewardId), setId).FirstOrDefault();
    static void Note(string setId, bool wasClaimed) => Database.InsertData(new SetRewardDAO { SetRewardId = setId, WasClaimed = wasClaimed });

    public List<RewardBase> GiveDecorationSetRewards(DecorationSetConfig set)
    {
        var pool = DecorationSetRewardConfig.Instance?.PoolOf(set) ?? [];
        return paid.Pay(GameStatus.Instance.CreditsSystem, set.Id, () => pool.ForEach(static r => r.GiveReward())) ? pool : [];
    }
}
