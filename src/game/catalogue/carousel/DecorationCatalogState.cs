namespace Lunvik.Catalogue;

/// <summary>How a cell of the carousel looks, by the names of skins.</summary>
public sealed class DecorationCatalogState : Asset
{
    public string CellBgId = "", DescriptionHolderId = "", TextId = "";
}

/// <summary>Restyles a cell.</summary>
public sealed class DecorationCellSkin : Component
{
    public required SkinnableImage CellBg { get; init; }
    public required SkinnableImage DescriptionHolder { get; init; }

    public void ApplySkin(DecorationCatalogState state)
    {
        CellBg.ChangeSkinId(state.CellBgId);
        DescriptionHolder.ChangeSkinId(state.DescriptionHolderId);
        foreach (var text in Object.AllInChildren<SkinnableText>(inactive: true)) text.ChangeSkinId(state.TextId);
    }
}
