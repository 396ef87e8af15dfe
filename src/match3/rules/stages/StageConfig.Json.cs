namespace Match3Base;

public sealed partial class StageConfig
{
    string stageJson = "", uniqueId = "";

    public string GetStageHash() => GetGameLevelConfigId(false);

    public string GetMinimumJson(bool forceRegenerate)
    {
        if (forceRegenerate || stageJson == "") stageJson = StageJson.WriteMinimum(this);
        return stageJson;
    }

    public string GetGameLevelConfigId(bool forceRegenerate)
    {
        if (forceRegenerate || uniqueId == "") uniqueId = HashUtils.GetSha256Hash(GetMinimumJson(forceRegenerate))[..8];
        return uniqueId;
    }
}
