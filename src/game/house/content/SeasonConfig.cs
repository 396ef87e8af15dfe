namespace Lunvik.House;

/// <summary>Houses that belong together on the map.</summary>
public sealed class SeasonConfig : LunvikBaseConfig
{
    /// <summary>How many there will be; some may not be made yet.</summary>
    public int NumberOfEpisodes;

    public List<HouseConfig> Episodes = [];
    public Sprite? SeasonImage;
    public string BannerColor = "";

    public bool IsLocked() => Episodes[0].IsLocked();
    public bool IsAvailable() => Episodes[0].Enabled;
    public bool IsMastered() => Episodes.Count > 0 && Episodes.Count == NumberOfEpisodes && Episodes[^1].IsHouseMastered();
}

public sealed class SeasonList : Asset
{
    public List<SeasonConfig> SeasonConfigs = [];
}
