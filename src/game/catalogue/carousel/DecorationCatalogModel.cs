using Lunvik.House;

namespace Lunvik.Catalogue;

/// <summary>One visit to the carousel: what is bought, and what was seen.</summary>
public sealed class DecorationCatalogModel(DecorationCatalogParams catalogParams)
{
    readonly List<DecorationModel> DecorationsToMarkAsSeen = [];

    ProgressionSystem Progression => catalogParams.GameStatusInstance.ProgressionSystem;

    /// <summary>Charges it and gives it to the slot, if the player can pay.</summary>
    public PurchaseAttempt Buy(DecorationConfig decoration) =>
        Progression.DecorationPurchases.TryBuy(decoration, catalogParams.SlotId, isRedecoration: catalogParams.SelectedDecoration is not null);

    public void AddDecorationToMarkAsSeen(DecorationModel decoration) => DecorationsToMarkAsSeen.Add(decoration);
    public void MarkDecorationsAsSeen() => Progression.decorationSystem.MarkDecorationsAsSeen(DecorationsToMarkAsSeen);
}
