/*
 * Keeps the looks of each named group and merges those of the active groups into one Skin, from
 * which the static getters answer by kind and id. The constructor loads the configs under "Skins"
 * and builds the first merge. Switching a group on or off changes the set of names, rebuilds the
 * merge and then calls the listeners, in that order, so that they read the new looks.
 */
namespace ZKQuorl;

/// <summary>Knows how everything looks under the groups of skins that are on.</summary>
public sealed class SkinManager
{
    static readonly PerWorld<SkinManager> manager = new(static () => new());
    /// <summary>
    /// Kept apart from the manager, so that subscribing doesn't itself ask for an instance and load
    /// the configs.
    /// </summary>
    static readonly PerWorld<Action?> groupsChanged = new(static () => null);

    readonly Dictionary<string, Skin> skinGroups = [];
    readonly HashSet<string> activeSkinGroups = ["Default"];
    readonly Skin activeSkin = new();

    SkinManager()
    {
        foreach (var config in Resources.LoadAll<SkinConfig>("Skins")) LoadSkinConfig(config);
        // Loading fills only the groups, so the merge must wait until the loop is done.
        BuildActiveSkin(discard: true);
    }

    public static SkinManager instance => manager.Value;

    public static event Action? OnActiveSkinGroupsChanged
    {
        add => groupsChanged.Value += value;
        remove => groupsChanged.Value -= value;
    }

    public static ImageSkin? GetImageSkin(string skinnableId) => instance.activeSkin.Get<ImageSkin>(skinnableId);
    public static MaterialSkin? GetMaterialSkin(string skinnableId) => instance.activeSkin.Get<MaterialSkin>(skinnableId);
    public static TextSkin? GetTextSkin(string skinnableId) => instance.activeSkin.Get<TextSkin>(skinnableId);
    public static PrefabSkin? GetPrefabSkin(string skinnableId) => instance.activeSkin.Get<PrefabSkin>(skinnableId);
    public static LayoutSkin? GetLayoutSkin(string skinnableId) => instance.activeSkin.Get<LayoutSkin>(skinnableId);
    public static RawImageSkin? GetRawImageSkin(string skinnableId) => instance.activeSkin.Get<RawImageSkin>(skinnableId);
    public static AudioSkin? GetAudioSkin(string skinnableId) => instance.activeSkin.Get<AudioSkin>(skinnableId);
    public static AnimatorSkin? GetAnimatorSkin(string skinnableId) => instance.activeSkin.Get<AnimatorSkin>(skinnableId);

    public bool IsSkinGroupActive(string skinGroup) => activeSkinGroups.Contains(skinGroup);

    public void ActivateSkinGroup(string skinGroup)
    {
        if (!skinGroups.ContainsKey(skinGroup))
        {
            ZKDebug.LogError("[SkinManager]: Trying to activate invalid skinGroup");
            return;
        }
        activeSkinGroups.Add(skinGroup);
        // One more group can only add entries or replace some by priority, so the merge goes on
        // top of what is there.
        BuildActiveSkin(discard: false);
        groupsChanged.Value?.Invoke();
    }

    public void DeactivateSkinGroup(string skinGroup)
    {
        if (!skinGroups.ContainsKey(skinGroup))
        {
            ZKDebug.LogError("SkinManager: Trying to deactivate invalid skinGroup");
            return;
        }
        activeSkinGroups.Remove(skinGroup);
        // The merge doesn't remember which group an entry came from, so it is cleared and made
        // again from the groups still on. A look that the removed group had covered comes back
        // this way.
        BuildActiveSkin(discard: true);
        groupsChanged.Value?.Invoke();
    }

    public void LoadSkinConfig(SkinConfig? skinConfig)
    {
        if (skinConfig is null)
        {
            ZKDebug.LogError("SkinManager: skinConfig null");
            return;
        }
        if (!skinConfig.Validate(out var errorMessage))
        {
            ZKDebug.LogError("SkinManager: SkinConfig validation error {0}: {1}".FormatInvariant(skinConfig.Name, errorMessage));
            return;
        }
        skinConfig.InitPriorities();
        // Several configs may name the same group; their entries then share one Skin and compete
        // by priority.
        if (!skinGroups.TryGetValue(skinConfig.skinGroup, out var group)) skinGroups[skinConfig.skinGroup] = group = new();
        foreach (var skin in skinConfig.All)
            if (!group.Put(skin))
                ZKDebug.LogWarning("SkinManager: two or more entries have the same id: {0}, selecting the one with higher priority".FormatInvariant(skin.skinnableId));
    }

    /// <summary>
    /// Drops the whole group, including entries that other configs put into it, and only while it
    /// is off. An unknown group is passed over silently.
    /// </summary>
    public void UnloadSkinConfig(SkinConfig skinConfig)
    {
        if (!skinGroups.ContainsKey(skinConfig.skinGroup)) return;
        if (IsSkinGroupActive(skinConfig.skinGroup)) ZKDebug.LogWarning("Cant unload active skin config!");
        else skinGroups.Remove(skinConfig.skinGroup);
    }

    void BuildActiveSkin(bool discard)
    {
        if (discard) activeSkin.Clear();
        foreach (var name in activeSkinGroups)
            if (skinGroups.TryGetValue(name, out var group)) activeSkin.PutAll(group);
            else ZKDebug.LogError("SkinManager: Trying to activate an invalid skingroup: {0}".FormatInvariant(name));
    }
}

/// <summary>The looks of a group, or of all groups that are on: one of each kind for a thing.</summary>
sealed class Skin
{
    readonly Dictionary<(Type Kind, string Id), BaseSkin> entries = [];

    public T? Get<T>(string id) where T : BaseSkin => entries.GetValueOrDefault((typeof(T), id)) as T;

    /// <summary>False when the thing had such a look already. Then the one with the higher priority stays; of equals, the new one.</summary>
    public bool Put(BaseSkin skin)
    {
        // The concrete class is part of the key, matching typeof(T) in Get, so an ImageSkin and a
        // TextSkin with the same id live side by side.
        var key = (skin.GetType(), skin.skinnableId);
        if (entries.TryAdd(key, skin)) return true;
        if (skin.priority >= entries[key].priority) entries[key] = skin;
        return false;
    }

    public void PutAll(Skin other)
    {
        // The result of Put is dropped: overlaps between groups are settled by priority without a
        // warning, unlike those within a group.
        foreach (var skin in other.entries.Values) Put(skin);
    }

    public void Clear() => entries.Clear();
}
