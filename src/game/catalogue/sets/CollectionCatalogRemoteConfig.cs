using Lunvik.Economy;

namespace Lunvik.General.Collection;

public sealed class CollectionCatalogRemoteConfigValues : ModularFeatureToggles
{
    public const string SHOW_CATALOG_SET_BUTTON_IN_HUD = "ShowCatalogSetButtonInHUD";

    public bool CatalogToggle;
    public Dictionary<string, RewardPrizesRemoteConfigEntry[]> SetRewards = [];
    public List<RewardPrizesRemoteConfigEntry> DefaultSetRewardPool = [];
    public List<RewardPrizesRemoteConfigEntry> PremiumSetRewardPool = [];
}

public interface ICollectionCatalogRemoteConfig
{
    /// <summary>The catalogue of sets takes the place of the carousel.</summary>
    bool CatalogToggle { get; }
    bool ShowCatalogSetButtonInHUD { get; }
    List<RewardPrizesRemoteConfigEntry> DefaultSetRewardPool { get; }
    List<RewardPrizesRemoteConfigEntry> PremiumSetRewardPool { get; }
}

public sealed class CollectionCatalogRemoteConfig()
    : RemoteConfigBase<CollectionCatalogRemoteConfigValues>(LunvikConstants.COLLECTION_CATALOG_REMOTE_CONFIG), ICollectionCatalogRemoteConfig
{
    public bool CatalogToggle => GetRemoteValues() is { CatalogToggle: true };

    public bool ShowCatalogSetButtonInHUD =>
        GetRemoteValues()?.ModularFeatureToggle.GetValueOrDefault(CollectionCatalogRemoteConfigValues.SHOW_CATALOG_SET_BUTTON_IN_HUD, true) ?? true;

    public List<RewardPrizesRemoteConfigEntry> DefaultSetRewardPool => GetRemoteValues()?.DefaultSetRewardPool ?? [];
    public List<RewardPrizesRemoteConfigEntry> PremiumSetRewardPool => GetRemoteValues()?.PremiumSetRewardPool ?? [];
}
