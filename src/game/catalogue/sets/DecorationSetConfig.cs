using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>Decorations that go together. Owning them all brings a reward.</summary>
public sealed class DecorationSetConfig : LunvikBaseConfig
{
    public string DisplayNameLocaleKey = "";
    public AssetBundleWeakReference Icon = new();

    /// <summary>The sign that all its things wear as soon as the player has one of them.</summary>
    public Sprite? Mark;

    public RoomTypes RoomType;
    public bool IsPremium;

    /// <summary>In the order in which they are shown.</summary>
    public List<string> DecorationIds = [];
}

/// <summary>Names an asset of a bundle without loading it.</summary>
public sealed class AssetBundleWeakReference
{
    public string AssetBundleName = "";
    public string AssetName = "";
}
