/*
 * Turns the remote list of decorations and their visibility into a dictionary, which
 * DecorationCatalog reads through the interface. It is filled once, in the constructor; missing
 * values or a missing list leave it empty.
 */
namespace Lunvik.House;

public interface IDecorationRemoteConfig
{
    /// <summary>Whether a decoration is listed, for those that are named.</summary>
    IReadOnlyDictionary<string, bool> GetDecorationsCatalog();
}

public sealed class DecorationRemoteConfigValues
{
    public List<DecorationVisibilityRemoteConfigEntry> catalogVisibility = [];
}

public sealed class DecorationVisibilityRemoteConfigEntry
{
    public string decorationId = "";
    public bool showInCatalog;
}

/// <summary>Hides nothing when one decoration is named twice.</summary>
public sealed class DecorationRemoteConfig : RemoteConfigBase<DecorationRemoteConfigValues>, IDecorationRemoteConfig
{
    readonly Dictionary<string, bool> decorationCatalogEntries = [];

    public DecorationRemoteConfig(string remoteConfigKey) : base(remoteConfigKey)
    {
        foreach (var entry in remoteValues?.catalogVisibility ?? [])
        {
            // TryAdd fails on the second entry of an id. The break then matters as much as the
            // Clear: without it, later entries would fill the dictionary again, with only part of
            // the list.
            if (decorationCatalogEntries.TryAdd(entry.decorationId, entry.showInCatalog)) continue;
            this.LogError("Failed to create decoration catalog dictionary. Duplicated value {0}", entry.decorationId);
            decorationCatalogEntries.Clear();
            break;
        }
    }

    public IReadOnlyDictionary<string, bool> GetDecorationsCatalog() => decorationCatalogEntries;
}
