namespace Lunvik.Shop;

public sealed class ShopRemoteConfigValues
{
    public List<string>? BundleItemConfigIdList;
}

public interface IShopRemoteConfig
{
    /// <summary>The bundles in the order in which they are shown; none leaves the built-in list.</summary>
    List<string> GetBundleItemConfigIdList();
}

public sealed class ShopRemoteConfig() : RemoteConfigBase<ShopRemoteConfigValues>(LunvikConstants.SHOP_REMOTE_CONFIG), IShopRemoteConfig
{
    public List<string> GetBundleItemConfigIdList() => GetRemoteValues()?.BundleItemConfigIdList ?? [];
}
