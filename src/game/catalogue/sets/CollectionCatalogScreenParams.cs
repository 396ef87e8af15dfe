using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>Where the catalogue begins: with the sets, or with what one place takes.</summary>
public enum DecorationCatalogScreenEntryPoint { Set, Slot }

public sealed class CollectionCatalogScreenParams : Asset
{
    public DecorationCatalogScreenEntryPoint EntryPoint { get; private init; }

    /// <summary>The place that was tapped.</summary>
    public SlotController? SlotController { get; private init; }

    public static CollectionCatalogScreenParams Create(DecorationCatalogScreenEntryPoint entryPoint, SlotController? slotController) =>
        new() { EntryPoint = entryPoint, SlotController = slotController };
}
