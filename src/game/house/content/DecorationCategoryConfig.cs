namespace Lunvik.House;

public enum CategoryType { NormalCategory, FloorCategory, WallCategory }

/// <summary>A kind of decoration: sofas, lamps, floors.</summary>
public sealed class DecorationCategoryConfig : LunvikBaseConfig
{
    /// <summary>Which column of the price tables counts.</summary>
    public int PriceTier;

    public CategoryType CategoryType;
    public DecorationThumbnailConfig? thumbnailConfig;

    public DecorationThumbnailConfig ThumbnailConfig => thumbnailConfig ?? new();
}
