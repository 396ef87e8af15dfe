/*
 * Holds a list of looks for each kind, and the group they belong to. SkinManager calls Validate,
 * then InitPriorities, and then puts the entries of All into the group, where priorities are
 * compared and so must be final.
 */
namespace ZKQuorl;

/// <summary>Looks that are switched on and off together, as a part of their group.</summary>
public sealed class SkinConfig : Asset
{
    public required string skinGroup;
    /// <summary>For entries that have none of their own.</summary>
    public int priority = 1;

    public List<ImageSkin> imageSkins = [];
    public List<MaterialSkin> materialSkins = [];
    public List<TextSkin> textSkins = [];
    public List<PrefabSkin> prefabSkins = [];
    public List<LayoutSkin> layoutSkins = [];
    public List<RawImageSkin> rawImageSkins = [];
    public List<AudioSkin> AudioSkins = [];
    public List<AnimatorSkin> animatorSkins = [];

    internal IEnumerable<BaseSkin> All =>
        [.. imageSkins, .. materialSkins, .. textSkins, .. prefabSkins, .. layoutSkins, .. rawImageSkins, .. AudioSkins, .. animatorSkins];

    public bool Validate(out string errorMessage)
    {
        errorMessage = "";
        foreach (var skin in imageSkins.Concat<BaseSkin>(textSkins))
            if (!skin.Validate(out errorMessage)) return false;
        return true;
    }

    public void InitPriorities()
    {
        // With a config priority of 5, an entry at 0 or -2 becomes 5, while one at the default of
        // 1 stays 1.
        foreach (var skin in All)
            if (skin.priority <= 0) skin.priority = priority;
    }
}
