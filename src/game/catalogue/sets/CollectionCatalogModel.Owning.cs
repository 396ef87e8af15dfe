using Lunvik.House;

namespace Lunvik.General.Collection;

public sealed partial class CollectionCatalogModel
{
    static IHouseSystem Houses => GameStatus.Instance.ProgressionSystem.houseSystem;
    static DecorationPurchases Purchases => GameStatus.Instance.ProgressionSystem.DecorationPurchases;
    static GameDatabase Database => GameDatabase.GetInstance();

    public bool IsSlotVisible(SlotConfig slot) => Database.GetSlotDao(slot.Id) is not null;
    public bool HasDecorationInInventory(DecorationConfig decoration, SlotConfig slot) => Houses.HasDecorationInInventory(slot.Id, decoration.Id);
    public void AddDecorationToInventory(DecorationConfig decorationConfig, SlotConfig slotConfig) => Houses.AddDecorationInInventory(slotConfig.Id, decorationConfig.Id);
    public bool HasAnyDecorationPurchased(SlotConfig slotConfig) => Houses.GetSlotInventory(slotConfig.Id).Count > 0;

    public void EquipDecoration(DecorationConfig decorationConfig, SlotConfig slotConfig, RoomConfig roomConfig) =>
        Houses.SetDecorationInSlot(slotConfig.Id, decorationConfig.Id, roomConfig.Id);

    public bool IsDecorationEquipped(DecorationConfig decoration) => Database.GetSlotTable().With(nameof(SlotDAO.DecorationId), decoration.Id).Count > 0;
    public bool IsDecorationEquippedInSlot(DecorationConfig decoration, SlotConfig slotConfig) => Houses.GetDecorationInSlot(slotConfig.Id) == decoration.Id;

    public DecorationConfig? GetDecorationEquippedInSlot(SlotConfig slotConfig) =>
        Houses.GetDecorationInSlot(slotConfig.Id) is { } id ? GetDecorationBySlot(slotConfig)?.FirstOrDefault(d => d.Id == id) : null;

    public DecorationState GetDecorationState(DecorationConfig decorationConfig, SlotConfig slotConfig)
    {
        if (IsDecorationEquippedInSlot(decorationConfig, slotConfig)) return DecorationState.Equipped;
        if (HasDecorationInInventory(decorationConfig, slotConfig)) return DecorationState.Bought;
        if (GetSlotsByDecoration(decorationConfig, null) is null or [])
            throw new InvalidOperationException("The decoration is not assigned to any slot, so it is not possible to know if it is locked or available.");
        return IsSlotVisible(slotConfig) ? DecorationState.Available : DecorationState.Locked;
    }

    public DecorationPrice[] GetDecorationPrices(DecorationConfig decoration, SlotConfig slot) => decoration.GetPrice(HasAnyDecorationPurchased(slot));
    public PurchaseAttempt CanAffordDecoration(DecorationConfig decoration, SlotConfig slot) => Purchases.CanAfford(decoration, HasAnyDecorationPurchased(slot));
    public void ChargeForDecoration(DecorationPrice[] decorationPrice) => Purchases.Charge(decorationPrice);
    public bool BuyDecoration(DecorationConfig decoration, SlotConfig slotConfig) => TryBuyDecoration(decoration, slotConfig).Succeeded;

    public PurchaseAttempt TryBuyDecoration(DecorationConfig decoration, SlotConfig slotConfig) =>
        Purchases.TryBuy(decoration, slotConfig.Id, HasAnyDecorationPurchased(slotConfig));
}
