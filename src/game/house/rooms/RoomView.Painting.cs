using System.Collections;
using ZKQuorl;

namespace Lunvik.House;

/// <summary>What covers the room's floor and walls.</summary>
public sealed partial class RoomView
{
    const float PreviewHighlight = .06f;

    /// <summary>Lays a floor or papers the walls, as soon as the drawing is there.</summary>
    public void Paint(DecorationConfig decoration) => Run(PaintAsync(decoration));

    public IEnumerator PaintAsync(DecorationConfig decoration)
    {
        var texture = decoration.Texture;
        if (decoration.TextureName is not "")
        {
            var load = BundleResources.LoadAssetAsync<Sprite>(decoration.AssetBundle, decoration.TextureName);
            yield return load;
            texture = load.Asset;
        }
        if (texture is null)
        {
            this.LogWarning($"Could not load texture for DecorationID={decoration.Id}");
            yield return null;
        }
        if (decoration.Category.CategoryType == CategoryType.WallCategory) PaintWall(texture);
        if (decoration.Category.CategoryType == CategoryType.FloorCategory) PaintFloor(texture);
    }

    public void PaintWall(Sprite? texture) => WallsRenderers.ForEach(wall => wall.Pattern = texture);
    public void PaintFloor(Sprite? texture) => FloorRenderer.Pattern = texture;

    public void TurnOnFloorPreview() => FloorRenderer.Highlight = PreviewHighlight;
    public void TurnOffFloorPreview() => FloorRenderer.Highlight = 0;
    public void TurnOnWallPreview() => WallsRenderers.ForEach(static wall => wall.Highlight = PreviewHighlight);
    public void TurnOffWallPreview() => WallsRenderers.ForEach(static wall => wall.Highlight = 0);

    /// <summary>Only takes the covering away: it comes back when its decoration is shown.</summary>
    public void SetEquippedFloorTextureVisibility(bool visible)
    {
        if (!visible) PaintFloor(DefaultFloorTexture);
    }

    public void SetEquippedWallTextureVisibility(bool visible)
    {
        if (!visible) PaintWall(DefaultWallTexture);
    }
}
