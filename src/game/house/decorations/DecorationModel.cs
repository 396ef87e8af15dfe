namespace Lunvik.House;

/// <summary>A decoration as the catalogues know it. All who look it up get the same object.</summary>
public sealed class DecorationModel(DecorationConfig config)
{
    public DecorationConfig Config { get; } = config;
    public bool IsNew { get; set; }
    public bool IsVisibleInCatalog { get; set; } = true;
}

/// <summary>A decoration as one slot sees it.</summary>
/// <param name="IsAvailable">It was bought for the slot.</param>
public readonly record struct DecorationStatus(DecorationModel? Model, bool IsAvailable, bool IsLocked, bool IsEquipped)
{
    public bool IsVisibleInCatalog => IsAvailable || Model is { IsVisibleInCatalog: true };
}
