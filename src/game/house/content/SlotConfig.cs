namespace Lunvik.House;

/// <summary>A place in a room that takes one decoration. Its identifier begins with its room's: 1_kitchen_stove.</summary>
public sealed class SlotConfig : LunvikBaseConfig
{
    public SlotFilter Filter = new();

    /// <summary>All that the catalogue of sets offers for it, in this order. Without names, everything that the filter accepts.</summary>
    public string[] DecorationConfigNames = [];

    /// <summary>Slots of the room, by identifier, that open only when this one is decorated.</summary>
    public List<string> ChildrenSlots = [];

    public string HouseId => Id[..Id.IndexOf('_')];

    /// <summary>What it is called in the room's scene.</summary>
    public string PrefabName => Id[(Id.LastIndexOf('_') + 1)..];

    public CategoryType CategoryType => Filter.Categories is [var first, ..] ? first.CategoryType : CategoryType.NormalCategory;

    /// <summary>Takes what is paid with premium currency. A room is complete without it.</summary>
    public bool IsVip() => Array.Exists(Filter.Currencies, c => c.CurrencyType == ZKCreditType.HC);
}
