using Lunvik.House;
using ZKQuorl;

namespace Lunvik.Map;

/// <summary>Where a season begins: what it's called, and how many houses it has.</summary>
public sealed class BannerCellView : Component
{
    public required LocalisedText seasonIdText { get; init; }
    public Image? bannerImage { get; init; }
    public Image? backgroundImage { get; init; }
    public SceneObject? episodesContainer { get; init; }
    public Template? episodeIncomplete { get; init; }
    public Template? episodeComplete { get; init; }

    public void ConfigureProgress(SeasonConfig season)
    {
        SetSeasonId(season.Id);
        bannerImage?.Sprite = season.SeasonImage;
        if (Colour.TryParse(season.BannerColor, out var colour)) backgroundImage?.Colour = colour;
        PopulateEpisodeList(season);
    }

    public void SetSeasonId(string id) => seasonIdText["0"] = id;

    void PopulateEpisodeList(SeasonConfig season)
    {
        if (episodesContainer is null) return;
        for (int i = 0; i < season.NumberOfEpisodes; i++)
        {
            bool isDone = season.Episodes.ElementAtOrDefault(i) is { } house && house.IsHouseMastered();
            var mark = ZKApp.InstanceManager.Instantiate((isDone ? episodeComplete : episodeIncomplete)!, episodesContainer);
            mark.GetInChildren<Text>()!.Value = (i + 1).ToString();
        }
    }
}
