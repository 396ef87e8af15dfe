/*
 * Picks a size from the screen height and loads sprites from the folder of that size. Until
 * SetResolutionVariant has run the size is general, and LoadSprite then adds no folder. CleanPath
 * and GetLocation work on the text of a path alone.
 */
namespace ZKQuorl;

public enum ApplicationResolution { hd, sd, ld, general }

/// <summary>Chooses between drawings that were made in several sizes, each size in a folder of its own.</summary>
public sealed class SpriteManager : Component
{
    static readonly PerWorld<ApplicationResolution> resolution = new(static () => ApplicationResolution.general);

    public static ApplicationResolution currentResolution { get => resolution.Value; private set => resolution.Value = value; }

    public static float scaleFactor => currentResolution switch
    {
        ApplicationResolution.hd => 1,
        ApplicationResolution.sd => .5f,
        ApplicationResolution.ld => .25f,
        _ => 0,
    };

    /// <summary>
    /// Gives .25 for hd, .5 for sd and 1 for ld; the test keeps general, whose factor is 0, from a
    /// division by zero.
    /// </summary>
    public static float inverseScaleFactor => scaleFactor == 0 ? 0 : .25f / scaleFactor;

    protected override void OnStarted() => SetResolutionVariant();

    /// <summary>
    /// Both comparisons are strict, so heights of 569 and 1136 are still sd.
    /// </summary>
    public static void SetResolutionVariant() => currentResolution = Screen.Height switch
    {
        > 1136 => ApplicationResolution.hd,
        < 569 => ApplicationResolution.ld,
        _ => ApplicationResolution.sd,
    };

    /// <param name="dirtyPath">It may name a size already.</param>
    public static Sprite? LoadSprite(string path, bool dirtyPath)
    {
        // Cleaning comes first, or a path that names a size would end up with two size folders.
        if (dirtyPath) path = CleanPath(path);
        return Resources.Load<Sprite>(currentResolution == ApplicationResolution.general ? path : GetLocation(path, currentResolution));
    }

    public static string GetLocation(string path, ApplicationResolution variant)
    {
        var parts = path.Split('/');
        // The size goes just before the last part: "ui/star" becomes "ui/HD/star" for hd, and
        // "star" becomes "HD/star".
        return string.Join('/', [.. parts[..^1], variant.ToString().ToUpperInvariant(), parts[^1]]);
    }

    public static bool IsVariantFolder(string folderName) => folderName.ToLowerInvariant() is "hd" or "sd" or "ld";

    public static string CleanPath(string path)
    {
        var parts = path.Split('/');
        var rest = string.Join('/', parts.Where(p => !IsVariantFolder(p)));
        // "ui/hd/star" becomes "ui/star". When the last part is itself a size, as in "ui/hd", the
        // result is "ui/", still marked as a folder.
        return IsVariantFolder(parts[^1]) ? rest + '/' : rest;
    }
}
