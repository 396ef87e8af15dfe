using System.Collections;

namespace Lunvik.House;

/// <summary>What covers the room's floor and walls.</summary>
public sealed partial class RoomView
{
    /// <summary>What a floor or a wallpaper goes onto.</summary>
    public List<MeshRenderer> Surfaces(CategoryType covering) => covering switch
    {
        CategoryType.FloorCategory => [FloorRenderer],
        CategoryType.WallCategory => WallsRenderers,
        _ => [],
    };

    /// <summary>What lies about, or is wrong with the walls, until they are done for the first time.</summary>
    public SceneObject? ReformProps(CategoryType covering) => covering switch
    {
        CategoryType.FloorCategory => FloorReformProps,
        CategoryType.WallCategory => WallReformProps,
        _ => null,
    };

    /// <summary>Lays a floor or papers the walls, as soon as the drawing is there.</summary>
    public void Paint(DecorationConfig decoration) => Run(FetchAndPaint(decoration));

    IEnumerator FetchAndPaint(DecorationConfig decoration)
    {
        var texture = decoration.Texture;
        if (decoration.TextureName is not "")
        {
            var load = BundleResources.LoadAssetAsync<Sprite>(decoration.AssetBundle, decoration.TextureName);
            yield return load;
            texture = load.Asset;
        }
        if (texture is null) this.LogWarning($"Could not load texture for DecorationID={decoration.Id}");
        Cover(decoration.Category.CategoryType, texture);
    }

    /// <summary>As it was found. What was there comes back when its decoration is shown.</summary>
    public void Uncover(CategoryType covering) => Cover(covering, covering == CategoryType.FloorCategory ? DefaultFloorTexture : DefaultWallTexture);

    void Cover(CategoryType covering, Sprite? texture) => Surfaces(covering).ForEach(s => s.Pattern = texture);
}
