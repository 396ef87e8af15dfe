using Lunvik.House;
using Lunvik.House.Outdoors;

namespace Lunvik.Map;

public sealed partial class MapScrollController
{
    const string SEASONS_BUNDLE = "seasons";

    static bool ShowsHousesInDevelopment => GameServices.GetService<IFeatureToggleDispatcher>()!.Get("enableDevelopmentHouses");

    public required Template activeHouseCellPrefab { get; init; }
    public required Template completedHouseCellPrefab { get; init; }
    public required Template lockedHouseCellPrefab { get; init; }
    public required Template comingSoonHouseCellPrefab { get; init; }
    public required Template seasonBannerPrefab { get; init; }
    public required Template lockedSeasonBannerPrefab { get; init; }
    public required Template comingSoonSeasonBannerPrefab { get; init; }

    void InstantiateSeasonCells()
    {
        bool showsAll = ShowsHousesInDevelopment;
        int seasons = 0;
        foreach (var season in BundleResources.LoadAllAssets<SeasonList>(SEASONS_BUNDLE)[0].SeasonConfigs.TakeWhile(s => showsAll || s.IsAvailable()))
        {
            seasons++;
            AddBanner(season.IsLocked() ? lockedSeasonBannerPrefab : seasonBannerPrefab).ConfigureProgress(season);
            for (int i = 0; i < season.NumberOfEpisodes; i++)
                if (season.Episodes.ElementAtOrDefault(i) is { } house && (showsAll || house.Enabled)) AddHouse(house, i + 1);
                else AddComingSoon(i + 1);
        }
        AddBanner(comingSoonSeasonBannerPrefab).SetSeasonId((seasons + 1).ToString());
    }

    void InstantiateMapHouses()
    {
        bool showsAll = ShowsHousesInDevelopment;
        foreach (var house in HouseCatalog.Instance.GetHouses())
            if (showsAll || house.Enabled) AddHouse(house, 0);
        AddComingSoon(0);
    }

    void GoOnAtBothEnds()
    {
        const int Pieces = 4;
        for (int i = 1; i <= Pieces; i++)
        {
            var before = MapCells.Orchard(-i * Valley.Width);
            scrollCells[0].Object.Add(before);
            before.ToBack();
            scrollCells[^1].Object.Add(MapCells.Orchard(i * Valley.Width));
        }
    }

    void AddHouse(HouseConfig house, int episode)
    {
        var cell = Add<HouseCellView>(house.IsLocked() ? lockedHouseCellPrefab : house.IsHouseMastered() ? completedHouseCellPrefab : activeHouseCellPrefab);
        cell.SetupProgression(house, episode);
        houseCellViews.Add(cell);
    }

    void AddComingSoon(int episode)
    {
        var cell = Add<HouseCellView>(comingSoonHouseCellPrefab);
        cell.SetEpisodeNumber(episode);
        comingSoonCellViews.Add(cell);
    }

    BannerCellView AddBanner(Template template)
    {
        var banner = Add<BannerCellView>(template);
        bannerCellViews.Add(banner);
        return banner;
    }

    T Add<T>(Template template) where T : Component
    {
        var view = ZKApp.InstanceManager.InstantiateAs<T>(template, scrollRect.Content.Object)!;
        var cell = view.Get<ScrollCell>()!;
        cell.SetupCellParams(scrollCellParams);
        scrollCells.Add(cell);
        return view;
    }
}
