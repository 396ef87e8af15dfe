namespace Lunvik.Core;

public sealed class CatalogOpenRequestEvent : ZKEvent
{
    public string? SlotId { get; init; }
}

/// <summary>A catalogue closes without a choice.</summary>
public sealed class CatalogCancelEvent : ZKEvent
{
    public string? SlotId { get; init; }
}

/// <summary>A decoration is picked to try it.</summary>
public sealed class CatalogDragEvent : ZKEvent;

public sealed class CatalogSelectSetEvent : ZKEvent
{
    /// <summary>The cell that was tapped.</summary>
    public Component? DecorationSet { get; init; }
}

public sealed class CollectionCatalogCloseEvent : ZKEvent;
