using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Lunvik.House;

namespace Lunvik.QA;

/// <summary>Keeps how decorations lie on their cards in the content of this working copy.</summary>
public static partial class ThumbnailSerializerUtil
{
    /// <summary>The decoration's own placement, or that of its kind.</summary>
    public static DecorationThumbnailConfig GetThumbnailConfig(DecorationConfig decorationConfig, bool savingForDecoration) =>
        savingForDecoration && decorationConfig.thumbnailConfig is { } own ? own : decorationConfig.Category.ThumbnailConfig;

    public static void SerializeThumbnailConfig(DecorationThumbnailConfig placed, DecorationConfig decorationConfig, bool saveForDecoration)
    {
        if (saveForDecoration) decorationConfig.thumbnailConfig = placed;
        else decorationConfig.Category.thumbnailConfig = placed;
        Rewrite(saveForDecoration ? decorationConfig : decorationConfig.Category, placed);
    }

    /// <summary>It lies again as all of its kind do.</summary>
    public static void DeleteThumbnailConfig(DecorationConfig decorationConfig)
    {
        decorationConfig.thumbnailConfig = null;
        Rewrite(decorationConfig, null);
    }

    static void Rewrite(LunvikBaseConfig asset, DecorationThumbnailConfig? placed)
    {
        string path = Path.Combine(World.Current.Content.Root, "bundles", asset.Path + ".json");
        Replacement.WriteWhole(path, Encoding.UTF8.GetBytes(With(File.ReadAllText(path), placed)));
    }

    /// <summary>All other lines stay as somebody wrote them.</summary>
    public static string With(string json, DecorationThumbnailConfig? placed)
    {
        json = Member.Replace(json, "");
        if (placed is null) return json;
        string member = FormattableString.Invariant($$""", "thumbnailConfig": { "position": {{Numbers(placed.Position)}}, "rotation": {{Numbers(placed.Rotation)}}, "scale": {{placed.Scale:0.##}} }""");
        return json.Insert(json[..json.LastIndexOf('}')].TrimEnd().Length, member);
    }

    static string Numbers(Vector3 v) => FormattableString.Invariant($"[{v.X:0.##}, {v.Y:0.##}, {v.Z:0.##}]");

    [GeneratedRegex("""\s*,\s*"thumbnailConfig"\s*:\s*\{[^}]*\}""")]
    static partial Regex Member { get; }
}
