using Lunvik.Economy;
using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>What the catalogue of sets knows: which decorations belong where, and what the player has of them. Null where there is nothing to tell.</summary>
public interface ICollectionCatalogModel
{
    /// <param name="houseId">Empty for all houses.</param>
    void Rebuild(string? houseId);

    HouseConfig[] GetAllHouses();
    RoomConfig[]? GetRoomByHouse(HouseConfig house);
    SlotConfig[]? GetSlotByRoom(RoomConfig room);
    DecorationConfig[]? GetDecorationBySlot(SlotConfig slot);
    /// <param name="room">Leaves out what no slot of it takes.</param>
    DecorationConfig[]? GetDecorationBySet(DecorationSetConfig set, RoomConfig? room);
    DecorationSetConfig[]? GetDecorationSetByDecoration(DecorationConfig decorationConfig);
    DecorationConfig[]? GetDecorationByCategory(DecorationCategoryConfig category);
    DecorationSetConfig[]? GetSetByRoom(RoomConfig room);
    RoomConfig[]? GetRoomBySet(DecorationSetConfig set);
    RoomConfig[]? GetRoomByDecoration(DecorationConfig decoration);
    SlotConfig[]? GetSlotsByDecoration(DecorationConfig decorationConfig, HouseConfig? houseConfig);

    /// <summary>The places of the open house that take it.</summary>
    SlotController[]? GetSlotControllersByDecorationOfCurrentHouse(DecorationConfig decorationConfig);
    SlotController[]? GetSlotControllersByDecorationOfRoom(DecorationConfig decorationConfig, RoomConfig? roomConfig);

    /// <summary>Each decoration of the set, once for every place of the room that takes it.</summary>
    IEnumerable<DecorationSlotPair> GetPairs(DecorationSetConfig set, RoomConfig? room);

    /// <summary>Counts each decoration once for every place that takes it.</summary>
    DecorationSetProgressStats GetSetProgress(DecorationSetConfig set, RoomConfig? room);

    /// <summary>The set that the decoration belongs to in this room, if the player has something of it there.</summary>
    DecorationSetConfig? GetSetUnderWay(DecorationConfig decoration, RoomConfig room);

    bool IsSlotVisible(SlotConfig slot);
    bool HasDecorationInInventory(DecorationConfig decoration, SlotConfig slot);
    void AddDecorationToInventory(DecorationConfig decorationConfig, SlotConfig slotConfig);
    bool HasAnyDecorationPurchased(SlotConfig slotConfig);
    void EquipDecoration(DecorationConfig decorationConfig, SlotConfig slotConfig, RoomConfig roomConfig);
    bool IsDecorationEquipped(DecorationConfig decoration);
    bool IsDecorationEquippedInSlot(DecorationConfig decoration, SlotConfig slotConfig);
    DecorationConfig? GetDecorationEquippedInSlot(SlotConfig slotConfig);
    DecorationState GetDecorationState(DecorationConfig decorationConfig, SlotConfig slotConfig);

    HouseConfig? GetCurrentHouse();
    RoomConfig? GetCurrentHouseRoom();

    DecorationPrice[] GetDecorationPrices(DecorationConfig decoration, SlotConfig slot);
    PurchaseAttempt CanAffordDecoration(DecorationConfig decoration, SlotConfig slot);
    void ChargeForDecoration(DecorationPrice[] decorationPrice);
    bool BuyDecoration(DecorationConfig decoration, SlotConfig slotConfig);
    PurchaseAttempt TryBuyDecoration(DecorationConfig decoration, SlotConfig slotConfig);

    bool HasDecorationSetRewardAvailable(DecorationSetConfig set, RoomConfig? room);
    /// <summary>So many complete sets of the room have something to claim.</summary>
    int CountSetRewards(RoomConfig room);

    bool GetDecorationSetRewardWasClaimed(DecorationSetConfig set);
    void UpdateDecorationSetReward(DecorationSetConfig set, bool wasClaim);
    SetRewardDAO? GetSetRewardBySetId(DecorationSetConfig set);
    /// <summary>Answers what was given.</summary>
    List<RewardBase> GiveDecorationSetRewards(DecorationSetConfig set);

    /// <summary>The house closes.</summary>
    void Dispose();
}

/// <summary>What a decoration is to a slot.</summary>
public enum DecorationState
{
    /// <summary>It stands there.</summary>
    Equipped,
    /// <summary>It was bought for the slot.</summary>
    Bought,
    Available,
    /// <summary>The slot hasn't shown itself yet.</summary>
    Locked,
}

/// <summary>All of it, as parts of 1 and in numbers. Without any place for it, the part is no number.</summary>
public readonly record struct DecorationSetProgressStats(float NormalizedProgress, float OwnedAmount, float TotalAmount);

/// <summary>A decoration at one place of the open house.</summary>
public readonly record struct DecorationSlotPair(SlotController SlotController, DecorationConfig DecorationConfig)
{
    public SlotConfig SlotConfig => SlotController.SlotModel.slotConfig;
}
