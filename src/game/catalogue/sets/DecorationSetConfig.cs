using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>Decorations that go together. Owning them all brings a reward.</summary>
public sealed class DecorationSetConfig : LunvikBaseConfig
{
    public string DisplayNameLocaleKey = "";
    public AssetBundleWeakReference Icon = new();

    /// <summary>Its things wear it as soon as the player has one of them.</summary>
    public Sprite? Mark;

    public RoomTypes RoomType;
    public bool IsPremium;

    /// <summary>In the order in which they are shown.</summary>
    public List<string> DecorationIds = [];
}

/// <summary>Something in a bundle that isn't loaded with what names it.</summary>
public sealed class AssetBundleWeakReference
{
    public string AssetBundleName = "";
    public string AssetName = "";
}
