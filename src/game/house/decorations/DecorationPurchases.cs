namespace Lunvik.House;

/// <summary>Sells decorations. One belongs to the slot that it was bought for.</summary>
public sealed class DecorationPurchases
{
    const string Paid = "LastDecorationPaid", Source = "CATALOG";

    readonly ICreditsSystem credits;
    readonly IHouseSystem houses;

    sealed record Purchase(string SlotId, string DecorationId);

    public DecorationPurchases(ICreditsSystem credits, IHouseSystem houses)
    {
        (this.credits, this.houses) = (credits, houses);
        DeliverLast();
    }

    /// <summary>Money and decorations lie in two files. If only the first could be written, it knows what was paid for. False while that still can't be delivered.</summary>
    bool DeliverLast()
    {
        if (ZKPlayerPrefs.Get<Purchase?>(Paid, null) is not { } last) return true;
        houses.AddDecorationInInventory(last.SlotId, last.DecorationId);
        return houses.HasDecorationInInventory(last.SlotId, last.DecorationId);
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
        var prices = decoration.GetPrice(isRedecoration);
        bool isPaid = DeliverLast() && credits.SaveOrTakeBack(() =>
        {
            Charge(prices);
            ZKPlayerPrefs.Set(Paid, new Purchase(slotId, decoration.DecorationId));
        });
        if (!isPaid) return new();
        DeliverLast();
        return attempt;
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
