namespace Lunvik.Shop;

/// <summary>What one visit to the shop came to.</summary>
public interface IShopStatistics
{
    ShopEntryPoint EntryPoint { get; }
    /// <summary>How many items of each category were bought, in the categories' order.</summary>
    List<int> ItemsBoughtTimeValues { get; }
    /// <summary>Seconds in each section, in their order.</summary>
    List<float> SectionTimeValues { get; }
    void RegisterPurchase(ShopItemCategory category);
    void RegisterSectionTime(ShopSectionCategory category, float time);
}

public sealed class ShopStatistics(ShopEntryPoint entryPoint) : IShopStatistics
{
    readonly int[] itemsBoughtTimes = new int[Enum.GetValues<ShopItemCategory>().Length];
    readonly float[] sectionTime = new float[Enum.GetValues<ShopSectionCategory>().Length];

    public ShopEntryPoint EntryPoint { get; set; } = entryPoint;
    public List<int> ItemsBoughtTimeValues => [.. itemsBoughtTimes];
    public List<float> SectionTimeValues => [.. sectionTime];

    public void RegisterPurchase(ShopItemCategory category) => itemsBoughtTimes[(int)category]++;
    public void RegisterSectionTime(ShopSectionCategory category, float time) => sectionTime[(int)category] += time;
}
