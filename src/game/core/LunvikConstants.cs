namespace Lunvik.Core;

/// <summary>Names that reach outside the program: remote values and content.</summary>
public static class LunvikConstants
{
    public const string
        SC_ECONOMY_REMOTE_CONFIG_KEY = "DecorationPriceMatrixSC",
        HC_ECONOMY_REMOTE_CONFIG_KEY = "DecorationPriceMatrixHC",
        INSPIRATION_ECONOMY_REMOTE_CONFIG_KEY = "DecorationPriceMatrixInspiration",
        ECONOMY_REMOTE_CONFIG_KEY = "Economy",
        DECORATION_REMOTE_CONFIG_KEY = "Decoration",
        DECORATION_REWARDS_REMOTE_CONFIG_KEY = "DecorationRewards",
        REWARDED_VIDEO_MATCH3_WIN_REMOTE_CONFIG = "AdsRewardedVideoMatch3Win",
        REWARDED_VIDEO_MATCH3_LOSE_REMOTE_CONFIG = "AdsRewardedVideoMatch3Lose",
        REWARDED_VIDEO_LIVES_REMOTE_CONFIG = "AdsRewardedVideoLives",
        SURVEY_REMOTE_CONFIG = "SurveyConfiguration",
        HARD_LEVEL_REMOTE_CONFIG = "HardLevelConfiguration",
        SPECIAL_PRODUCT_OFFER_REMOTE_CONFIG = "SpecialProductOfferConfiguration",
        SHOP_REMOTE_CONFIG = "ShopConfiguration",
        COLLECTION_CATALOG_REMOTE_CONFIG = "CollectionCatalogRemoteConfig",
        DAILY_REWARDS_REMOTE_CONFIG = "DailyRewardsRemoteConfig",
        MAGAZINE_RESEARCH_REMOTE_CONFIG = "MagazineResearchRemoteConfig",
        MATCH3_LEVEL_SCORE_REMOTE_CONFIG = "Match3LevelScoreRemoteConfig";

    public const string
        DLC_CONFIG = "DLCConfig",
        DLC_NARRATIVE_SUFFIX = "-narrative",
        DLC_CINEMATIC_SUFFIX = "-cinematic",
        DLC_SCENE_SUFFIX = "-scene",
        DLC_DECORATION_SUFFIX = "-decoration";

    public const string
        DECORATIONS_BUNDLE = "decorationsbundle",
        HOUSES_BUNDLE_NAME = "housesbundle",
        DECORATION_SETS_BUNDLE = "decorationsetsbundle";
}
