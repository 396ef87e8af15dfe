using Lunvik.Economy;

namespace Lunvik.House;

/// <summary>Something to put into a slot, or onto a floor or a wall. Its identifier is its asset's name.</summary>
public sealed class DecorationConfig : LunvikBaseConfig
{
    /// <summary>What comes from a bundle of its own, by name, and not with this file.</summary>
    public string AssetBundle = "", PrefabName = "", TextureName = "", ThumbnailPrefabName = "";

    /// <summary>A drawing from that bundle for the catalogue of sets, in place of the thing itself.</summary>
    public string IconName = "";

    /// <summary>The model of a piece of furniture.</summary>
    public Template? Prefab;
    /// <summary>Another model for its small picture.</summary>
    public Template? ThumbnailPrefab;
    /// <summary>The pattern of a floor or wall.</summary>
    public Sprite? Texture;

    public required DecorationCategoryConfig Category;
    public DecorationSize Size;
    public Match3LevelUnlockable UnlockRule = new(0);

    /// <summary>All of them are to be paid.</summary>
    public DecorationPriceInfo[] PriceInfo = [];

    public bool IsTopChoice;
    public DecorationThumbnailConfig? thumbnailConfig;

    public string DecorationId => Name;
    public bool IsVIP => Array.Exists(PriceInfo, p => p.CurrencyType.CurrencyType == ZKCreditType.HC);
    public DecorationThumbnailConfig ThumbnailConfig => thumbnailConfig ?? new();

    public int GetLevelToUnlock() => UnlockRule.Match3LevelToUnlock;

    public DecorationPrice[] GetPrice(bool applyRedecorationDiscount)
    {
        var economy = GameStatus.Instance.ProgressionSystem.GameBalanceEconomy;
        Func<int, int, ZKCreditType, int> price = applyRedecorationDiscount ? economy.GetDecorationPriceWithDiscount : economy.GetDecorationPrice;
        return Array.ConvertAll(PriceInfo, p => new DecorationPrice(price(p.PriceLevel, Category.PriceTier, p.CurrencyType.CurrencyType), p.CurrencyType));
    }
}

/// <summary>Where in the price tables a price stands.</summary>
public sealed class DecorationPriceInfo
{
    public DecorationPriceInfo() { }
    public DecorationPriceInfo(int priceLevel, ZKCreditType creditType) => (PriceLevel, CurrencyType) = (priceLevel, new(creditType));

    public int PriceLevel;
    public Currency CurrencyType = new();
}

public sealed record DecorationPrice(int Value, Currency CurrencyType);

/// <summary>Comes with a level of the board.</summary>
public sealed record Match3LevelUnlockable(int Match3LevelToUnlock);
