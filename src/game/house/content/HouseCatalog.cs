namespace Lunvik.House;

public interface IHouseCatalog
{
    /// <summary>None for an unknown identifier; that is a mistake and logged.</summary>
    HouseConfig? GetHouse(string id);
    HouseConfig[] GetHouses();
}

/// <summary>All houses there are, in their own order.</summary>
public sealed class HouseCatalog : POCOSingleton<HouseCatalog>, IHouseCatalog
{
    readonly HouseConfig[] houses = BundleResources.LoadAllAssets<HouseConfig>(LunvikConstants.HOUSES_BUNDLE_NAME);

    public HouseConfig? GetHouse(string id)
    {
        var house = Array.Find(houses, h => h.Id == id);
        ZKDebug.Assert(house is not null, "Assertion Failed!");
        return house;
    }

    public HouseConfig[] GetHouses() => houses;
}

public interface IDecorationCategorySource
{
    DecorationCategoryConfig[] GetDecorationCategories();
}

public sealed class BundleDecorationCategorySource : POCOSingleton<BundleDecorationCategorySource>, IDecorationCategorySource
{
    DecorationCategoryConfig[]? categories;

    public DecorationCategoryConfig[] GetDecorationCategories() => categories ??= BundleResources.LoadAllAssets<DecorationCategoryConfig>("categoriesbundle");
}
