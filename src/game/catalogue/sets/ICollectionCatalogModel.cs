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
    /// <param name="room">If there is one, decorations that none of its slots takes are left out.</param>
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
    /// <summary>How many complete sets of the room have their reward waiting.</summary>
    int CountSetRewards(RoomConfig room);

    bool GetDecorationSetRewardWasClaimed(DecorationSetConfig set);
    void UpdateDecorationSetReward(DecorationSetConfig set, bool wasClaim);
    SetRewardDAO? GetSetRewardBySetId(DecorationSetConfig set);
    /// <summary>Returns what was given.</summary>
    List<RewardBase> GiveDecorationSetRewards(DecorationSetConfig set);

    /// <summary>Forgets the house when it closes.</summary>
    void Dispose();
}

/// <summary>What a decoration is to a slot.</summary>
public enum DecorationState
{
    /// <summary>The decoration stands in the slot.</summary>
    Equipped,
    /// <summary>The decoration was bought for the slot.</summary>
    Bought,
    Available,
    /// <summary>The slot can't be decorated yet.</summary>
    Locked,
}

/// <summary>How much of a set the player has: as a part of 1, which is no number when the house has no place for the set, and in numbers.</summary>
public readonly record struct DecorationSetProgressStats(float NormalizedProgress, float OwnedAmount, float TotalAmount);

/// <summary>A decoration at one place of the open house.</summary>
public readonly record struct DecorationSlotPair(SlotController SlotController, DecorationConfig DecorationConfig)
{
    public SlotConfig SlotConfig => SlotController.SlotModel.slotConfig;
}
