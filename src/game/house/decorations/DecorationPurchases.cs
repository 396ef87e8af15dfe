namespace Lunvik.House;

/// <summary>Sells decorations. One belongs to the slot that it was bought for.</summary>
public sealed class DecorationPurchases
{
    const string Source = "CATALOG";

    readonly ICreditsSystem credits;
    readonly IHouseSystem houses;
    readonly PaidOnce<Purchase> paid;

    sealed record Purchase(string SlotId, string DecorationId);

    public DecorationPurchases(ICreditsSystem credits, IHouseSystem houses)
    {
        (this.credits, this.houses) = (credits, houses);
        paid = new("LastDecorationPaid", p => houses.HasDecorationInInventory(p.SlotId, p.DecorationId), p => houses.AddDecorationInInventory(p.SlotId, p.DecorationId));
        paid.Finish();
    }

    /// <param name="isRedecoration">Whatever follows the first decoration of a slot is cheaper.</param>
    public PurchaseAttempt CanAfford(DecorationConfig decoration, bool isRedecoration)
    {
        var missing = decoration.GetPrice(isRedecoration)
            .Select(p => (Credit: p.CurrencyType.CurrencyType, Amount: p.Value - credits.GetCreditAmount(p.CurrencyType.CurrencyType)))
            .Where(p => p.Amount > 0).ToDictionary(p => p.Credit, p => p.Amount);
        return new() { Succeeded = missing.Count == 0, MissingCredits = missing };
    }

    /// <summary>What the slot has already isn't paid again. On a full disk nothing is sold, and nothing is missing.</summary>
    public PurchaseAttempt TryBuy(DecorationConfig decoration, string slotId, bool isRedecoration)
    {
        if (houses.HasDecorationInInventory(slotId, decoration.DecorationId)) return new() { Succeeded = true };
        var attempt = CanAfford(decoration, isRedecoration);
        if (!attempt.Succeeded) return attempt;
        return paid.Pay(credits, new(slotId, decoration.DecorationId), () => Charge(decoration.GetPrice(isRedecoration))) ? attempt : new();
    }

    public void Charge(DecorationPrice[] prices)
    {
        foreach (var price in prices)
            if (price.Value > 0) credits.SubtractCredits(price.CurrencyType.CurrencyType, price.Value, Source);
    }
}

/// <summary>Whether the player can pay, and what is lacking.</summary>
public sealed class PurchaseAttempt
{
    public bool Succeeded;
    public Dictionary<ZKCreditType, int> MissingCredits = [];
}
