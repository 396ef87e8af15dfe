namespace Lunvik.Economy;

/// <summary>How a prize of one kind looks on the wheel.</summary>
public sealed class GachaRewardConfig : Asset
{
    public const string REWARD_CONFIG_FOLDER_NAME = "GachaRewardConfigs";

    static readonly PerWorld<GachaRewardConfig[]> allRewardConfigs = new(LoadAll);

    public GachaRewardType Type;
    public RewardIconAmount[] Icons = [];
    public string DisplayName = "";

    public static GachaRewardConfig[] AllRewardConfigs => allRewardConfigs.Value;

    public static GachaRewardConfig? GetConfig(GachaRewardType type) => Array.Find(AllRewardConfigs, c => c.Type == type);

    static GachaRewardConfig[] LoadAll()
    {
        var configs = Resources.LoadAll<GachaRewardConfig>(REWARD_CONFIG_FOLDER_NAME);
        if (configs is [])
            ZKDebug.LogError("[GachaRewardConfig:GetConfig()] -> Could not find any config inside folder Resources/" + REWARD_CONFIG_FOLDER_NAME);
        return configs;
    }
}

/// <summary>The picture for so many of a prize.</summary>
public sealed class RewardIconAmount
{
    public int Amount;
    public Sprite? Icon;
}
