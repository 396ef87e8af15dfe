using ZKQuorl.Services;

namespace Lunvik.House;

/// <summary>A place in a room that takes one decoration.</summary>
public sealed class SlotConfig : LunvikBaseConfig
{
    public CategoryType CategoryType;

    /// <summary>What it is called in the room's scene. Without a name the slot is left out.</summary>
    public string PrefabName = "";

    public SlotFilter Filter = new();

    /// <summary>Slots of the room that open only when this one is decorated.</summary>
    public List<SlotConfig> ChildrenSlots = [];

    public string HouseId = "";

    /// <summary>What the catalogue of sets offers for it.</summary>
    public string[] DecorationConfigNames = [];

    /// <summary>Takes what is paid with premium currency. A room is complete without it.</summary>
    public bool IsVip() => Array.Exists(Filter.Currencies, c => c.CurrencyType == ZKCreditType.HC);
}
