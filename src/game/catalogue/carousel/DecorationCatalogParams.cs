using Lunvik.House;

namespace Lunvik.Catalogue;

public delegate void OnDecorationSelected(DecorationConfig decoration, bool isNewDecoration);

public delegate void OnDecorationCanceled();

/// <summary>What the carousel offers for one slot, and who hears of the choice.</summary>
public sealed class DecorationCatalogParams : Asset
{
    /// <summary>Everything that the slot takes.</summary>
    public required List<DecorationStatus> Decorations { get; init; }

    public required IEventManager eventManager { get; init; }
    public required OnDecorationSelected OnDecorationConfirmed { get; init; }

    /// <summary>The slot shows the decoration on trial.</summary>
    public required OnDecorationSelected OnDecorationSelected { get; init; }

    /// <summary>The slot shows again what it had.</summary>
    public required OnDecorationCanceled OnDecorationCanceled { get; init; }

    /// <summary>What stands in the slot; null in an empty one.</summary>
    public DecorationConfig? SelectedDecoration { get; init; }

    public required GameStatus GameStatusInstance { get; init; }
    public required string SlotId { get; init; }
}
