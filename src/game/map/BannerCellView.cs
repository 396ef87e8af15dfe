/*
 * Builds the cells that announce a season on the map and fills them from a SeasonConfig.
 * ConfigureProgress writes the id, picture and colour, then adds a numbered mark for each episode
 * from one of two templates. The open and the locked banner share Build, while the one for a
 * coming season has nothing but a title. Parts a banner lacks are null and get skipped.
 */
using Lunvik.House;

namespace Lunvik.Map;

/// <summary>Where a season begins: what it's called, and how many houses it has.</summary>
public sealed class BannerCellView : Component
{
    public required LocalisedText seasonIdText { get; init; }
    public Image? bannerImage { get; init; }
    public Image? backgroundImage { get; init; }
    public SceneObject? episodesContainer { get; init; }
    /// <summary>
    /// Both episode templates must be set wherever episodesContainer is, because
    /// PopulateEpisodeList uses them without a check.
    /// </summary>
    public Template? episodeIncomplete { get; init; }
    public Template? episodeComplete { get; init; }

    public void ConfigureProgress(SeasonConfig season)
    {
        SetSeasonId(season.Id);
        bannerImage?.Sprite = season.SeasonImage;
        // A colour that can't be parsed leaves the background as the template made it.
        if (Colour.TryParse(season.BannerColor, out var colour)) backgroundImage?.Colour = colour;
        PopulateEpisodeList(season);
    }

    public void SetSeasonId(string id) => seasonIdText["0"] = id;

    void PopulateEpisodeList(SeasonConfig season)
    {
        if (episodesContainer is null) return;
        for (int i = 0; i < season.NumberOfEpisodes; i++)
        {
            // The season may announce more episodes than it has houses. With NumberOfEpisodes 5
            // and three houses, the fourth and fifth lookups give null, and their marks count as
            // incomplete.
            bool isDone = season.Episodes.ElementAtOrDefault(i) is { } house && house.IsHouseMastered();
            var mark = ZKApp.InstanceManager.Instantiate((isDone ? episodeComplete : episodeIncomplete)!, episodesContainer);
            mark.GetInChildren<Text>()!.Value = (i + 1).ToString();
        }
    }

    [Template("Map/Season")]
    static SceneObject Open() => Build("Season", isLocked: false);

    [Template("Map/SeasonLocked")]
    static SceneObject Locked() => Build("SeasonLocked", isLocked: true);

    /// <summary>
    /// The lock picture is the only part that differs between the two states, so both take the same
    /// configuration.
    /// </summary>
    static SceneObject Build(string name, bool isLocked)
    {
        var title = Title();
        var picture = Kit.Picture("icons/daisy", 150).Named("Picture").Hold(Anchor.Middle);
        var window = Kit.Card(CardLook.Plain, 262, 176, picture).Named("Window").Hold(Anchor.Top, 0, -104);
        if (isLocked) window.Add(Kit.Picture("icons/lock", 96).Hold(Anchor.LowerRight, 20, -20));
        var episodes = Kit.Row(4).Named("Episodes").Hold(Anchor.Bottom, 0, 28);
        return OnLand(name, Kit.Panel(330, 376, title, window, episodes).Hold(Anchor.Top, 0, -296)).With(_ => new BannerCellView
        {
            seasonIdText = title.LocalisedText("Title"),
            bannerImage = picture.Get<Image>(),
            backgroundImage = window.Get<Image>(),
            episodesContainer = episodes,
            episodeComplete = Template.At("Map/EpisodeDone"),
            episodeIncomplete = Template.At("Map/Episode"),
        });
    }

    /// <summary>
    /// With only seasonIdText set, ConfigureProgress changes nothing here but the season's id.
    /// </summary>
    [Template("Map/SeasonComingSoon")]
    static SceneObject ComingSoon()
    {
        var title = Title();
        var panel = Kit.Panel(330, 220, title, Kit.Label("map_coming_soon", 42).Hold(Anchor.Middle, 0, -40)).Hold(Anchor.Top, 0, -400);
        return OnLand("SeasonComingSoon", panel).With(_ => new BannerCellView { seasonIdText = title.LocalisedText("Title") });
    }

    static SceneObject OnLand(string name, SceneObject banner) =>
        MapCells.Cell(name, MapCells.Land(Template.At("Landscapes/Valley/Brook")), banner.Named("Banner"));

    static SceneObject Title() => Kit.Ribbon("map_season", 400, 112, 56).Hold(Anchor.Top, 0, 26);

    /// <summary>
    /// The "1" is replaced by PopulateEpisodeList, which takes the first Text it finds inside, so a
    /// mark must contain one. The same holds for EpisodeDone.
    /// </summary>
    [Template("Map/Episode")]
    static SceneObject Episode() => Kit.Badge("1", 52).Asleep();

    [Template("Map/EpisodeDone")]
    static SceneObject EpisodeDone() => Kit.Badge("1", 52).With(Kit.Picture("icons/check", 32).Hold(Anchor.LowerRight, 8, -12));
}
