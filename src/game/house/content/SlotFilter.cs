using Lunvik.Economy;

namespace Lunvik.House;

/// <summary>Says which decorations a slot takes.</summary>
public sealed class SlotFilter
{
    /// <summary>None means any.</summary>
    public Currency[] Currencies = [];
    public DecorationCategoryConfig[] Categories = [];
    public DecorationSize MaxSize;
    public IntRange PriceLevelRange;

    /// <summary>The price that has the currency and the one that has the level may be two.</summary>
    public bool Accepts(DecorationConfig decoration) =>
        Array.Exists(Categories, c => c == decoration.Category)
        && (MaxSize.BypassSize() || decoration.Size.Fits(MaxSize))
        && (Currencies.Length == 0 || Array.Exists(decoration.PriceInfo, p => Array.Exists(Currencies, c => c.CurrencyType == p.CurrencyType.CurrencyType)))
        && Array.Exists(decoration.PriceInfo, p => PriceLevelRange.Contains(p.PriceLevel));
}

public readonly record struct DecorationSize(int Width, int Length)
{
    public bool Fits(DecorationSize maxSize) => Width <= maxSize.Width && Length <= maxSize.Length;

    /// <summary>As the largest size of a slot: anything fits.</summary>
    public bool BypassSize() => Width == 0 || Length == 0;
}
