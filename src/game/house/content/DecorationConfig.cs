using Lunvik.Economy;
using Lunvik.Persistence;
using ZKQuorl.Services;

namespace Lunvik.House;

/// <summary>Something to put into a slot, or onto a floor or a wall. Its identifier is its asset's name.</summary>
public sealed class DecorationConfig : LunvikBaseConfig
{
    // What its bundle holds for it, by name.
    public string AssetBundle = "";
    public string PrefabName = "";
    public string TextureName = "";
    public string ThumbnailPrefabName = "";
    public string IconName = "";

    public Template? Prefab;
    /// <summary>The picture of a floor or wall.</summary>
    public Sprite? Sprite;
    public Sprite? texture;
    public Template? ThumbnailPrefab;

    public required DecorationCategoryConfig Category;
    public DecorationSize Size;
    public Match3LevelUnlockable UnlockRule = new(0);

    /// <summary>All of them are to be paid.</summary>
    public DecorationPriceInfo[] PriceInfo = [];

    public bool IsVIP;
    public bool IsTopChoice;
    public DecorationThumbnailConfig? thumbnailConfig;

    public string DecorationId => Name;
    public Sprite? Texture => texture ?? Sprite;
    public DecorationThumbnailConfig ThumbnailConfig => thumbnailConfig ?? new();

    public Template? GetThumbnailModel() => ThumbnailPrefab ?? Prefab;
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
public sealed record Match3LevelUnlockable(int Match3LevelToUnlock) : IUnlockable
{
    public bool IsLocked() => GameStatus.Instance.ProgressionSystem.match3System.GetMatch3Level() < Match3LevelToUnlock;
}
