namespace Lunvik.Persistence;

/// <summary>A house the player has reached.</summary>
public sealed class HouseDAO
{
    [PrimaryKey] public string HouseId { get; set; } = "";
    public bool IsMastered { get; set; }
    public bool HasShownMasteredCinematic { get; set; }
    /// <summary>Unknown for houses from before there were comics.</summary>
    public bool? HasShownIntroComic { get; set; }
    public int GlobalUnlockOrder { get; set; }
    public int NarrativeCounter { get; set; }
}

/// <summary>A room the player has reached.</summary>
public sealed class RoomDAO
{
    [PrimaryKey(auto: true)] public Guid Id { get; set; }
    [Indexed(Unique = true)] public string RoomId { get; set; } = "";
    public string? HouseId { get; set; }
    public bool PresentationStarted { get; set; }
    public bool IsMastered { get; set; }
    public bool PresentationShown { get; set; }
    public bool ConclusionShown { get; set; }
    public int GlobalUnlockOrder { get; set; }
    public int LocalUnlockOrder { get; set; }
}

/// <summary>A slot that has shown itself, and what stands in it.</summary>
public sealed class SlotDAO
{
    [PrimaryKey] public string SlotId { get; set; } = "";
    public string? RoomId { get; set; }
    /// <summary>Only for older versions of the game; they know no count.</summary>
    public bool WasSeen { get; set; }
    public int WasSeenCount { get; set; }
    public string? DecorationId { get; set; }
    public int GlobalUnlockOrder { get; set; }
    public int GlobalDecoratedOrder { get; set; }
    public int DecorationCount { get; set; }
}

/// <summary>A decoration bought for a slot.</summary>
public sealed class InventoryDAO
{
    [PrimaryKey(auto: true)] public Guid Id { get; set; }
    [Indexed("InventoryPair", 0, Unique = true)] public string SlotId { get; set; } = "";
    [Indexed("InventoryPair", 1, Unique = true)] public string DecorationId { get; set; } = "";
}

/// <summary>An unlocked decoration.</summary>
public sealed class DecorationDAO
{
    [PrimaryKey] public string Id { get; set; } = "";
}

/// <summary>Whether the player has yet to see an unlocked decoration.</summary>
public sealed class NewDecorationDAO
{
    [PrimaryKey] public string Id { get; set; } = "";
    public bool IsNew { get; set; }
}
