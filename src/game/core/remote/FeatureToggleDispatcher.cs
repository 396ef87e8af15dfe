/*
 * Holds a list of named switches that the rest of the game can ask, change and save. The
 * constructor takes the JSON from the saved file, or else from the content, and turns it into
 * config, which Get and Set work on. The text itself stays as it was read, so GetFeatureFlagsJson
 * doesn't show later changes. SaveFeatureToggles writes config to the file that the next start
 * reads first.
 */
namespace Lunvik.Core;

/// <summary>Features that are on or off on this machine.</summary>
public interface IFeatureToggleDispatcher
{
    /// <summary>Changes a feature that the list has. Unless saved, the change ends with the program.</summary>
    void Set(string key, bool value);
    /// <summary>What was read at the start.</summary>
    string GetFeatureFlagsJson();
    bool Get(string key);
    void SaveFeatureToggles();
    FeatureFlagsConfig GetConfig();
    void SetFeatureFlagConfig(FeatureFlagsConfig config);
    void InitFeatureFlagsConfigWithJson(string json);
}

/// <summary>Reads them from the player's folder, or else from the content.</summary>
public sealed class FeatureToggleDispatcher : IFeatureToggleDispatcher
{
    public const string FILE_NAME = "FeatureToggles", FILE_FOLDER = "FeatureToggles";

    readonly string filePath;
    readonly string featureFlagsJson;
    FeatureFlagsConfig config = new([]);

    public FeatureToggleDispatcher(string fileName = FILE_NAME)
    {
        filePath = Path.Combine(World.Current.Data, FILE_FOLDER, fileName + ".json");
        // A file that could be read replaces the content's list as a whole; the two aren't merged.
        featureFlagsJson = ReadFile() ?? Resources.Load<string>(fileName) ?? "";
        InitFeatureFlagsConfigWithJson(featureFlagsJson);
    }

    string? ReadFile()
    {
        try { return File.Exists(filePath) ? File.ReadAllText(filePath) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            this.LogError("{0} can't be read: {1}", filePath, e.Message);
            return null;
        }
    }

    public string GetFeatureFlagsJson() => featureFlagsJson;
    public FeatureFlagsConfig GetConfig() => config;
    public void SetFeatureFlagConfig(FeatureFlagsConfig config) => this.config = config;
    /// <summary>
    /// JSON that yields no list leaves an empty one. Null entries are dropped because Get and Set
    /// read the Flag of the entries.
    /// </summary>
    public void InitFeatureFlagsConfigWithJson(string json) =>
        config = new([.. JsonUtils.DeserializeObject<FeatureFlagsConfig>(json)?.FeatureFlags?.Where(static flag => flag is not null) ?? []]);

    public bool Get(string key) => config.FeatureFlags.Find(f => f.Flag == key)?.Value ?? false;

    public void Set(string key, bool value)
    {
        int place = config.FeatureFlags.FindIndex(f => f.Flag == key);
        // Replaces the first entry with this key, the same one that Get finds. For an unknown key
        // place is -1 and nothing is added, so Get still answers false.
        if (place >= 0) config.FeatureFlags[place] = new(key, value);
    }

    public void SaveFeatureToggles()
    {
        // WriteAllText doesn't make folders. Unlike in ReadFile, errors here reach the caller.
        Directory.CreateDirectory(Path.GetDirectoryName(filePath)!);
        File.WriteAllText(filePath, ZKObjectSerializer.Instance.SerializeToJson(config));
    }
}
