using Lunvik.Economy;

namespace Lunvik.Shop;

/// <summary>Which bundles there are, in their order.</summary>
public sealed class ShopBundleSectionConfig : Asset
{
    public List<ShopBundleItemConfig> BundleItemConfigs = [];
}

/// <summary>How a product that brings several things is shown.</summary>
public sealed class ShopBundleItemConfig : Asset
{
    public required Sprite BundleImage;
    /// <summary>The term of its name.</summary>
    public string BundleNameLocaleKey = "";
    public string BundleProductId = "";
    /// <summary>The bundle that we advise: it wears a tag.</summary>
    public bool IsBonusTagActive;
}

public sealed record ShopBundleItemUIParams(ShopBundleItemConfig Config, List<RewardBase> BundleRewardList, string BundleLocalizedPrice);
