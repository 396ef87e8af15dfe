using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>The SVG drawings in content/art, each complete with the paints that all share.</summary>
sealed partial class Drawings(ContentFolder content)
{
    /// <summary>Shown in place of a drawing that is missing or broken.</summary>
    public const string Missing = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128"><rect x="8" y="8" width="112" height="112" rx="20" fill="#ff5ad2" stroke="#34207c" stroke-width="8"/><path d="M44 44L84 84M84 44L44 84" stroke="#fff" stroke-width="14" stroke-linecap="round"/></svg>
        """;

    readonly ConcurrentDictionary<string, string> files = new();
    readonly ConcurrentDictionary<string, Sprite> sprites = new();

    public Sprite At(string path) => sprites.GetOrAdd(path, static (path, drawings) => new(path, () => drawings.Read(path)), this);

    public bool Exists(string path) => path.Split('@', '#')[0].Split('+').All(part => content.File("art", part + ".svg") is not null);

    /// <summary>
    /// "pieces/pear+special/row-skin" is the pear with the stripes put into its group "skin";
    /// "tiles/lawn@64 0 64 64" is that part of the drawing: left, top, width and height;
    /// "blockers/lantern-2#flame" is the layer of that id, "#..flame" all below it, "#flame.." it and all above, "#flame..bars" what lies between.
    /// </summary>
    string Read(string name)
    {
        if (name.Split('@') is [var whole, var area]) return ViewBox().Replace(Read(whole), $"viewBox=\"{area}\"", 1);
        var layers = name.Split('#');
        var parts = layers[0].Split('+');
        string text = File(parts[0]);
        foreach (string part in parts[1..]) text = Insert(text, File(part), name);
        return WithPaints(layers.Length > 1 ? Keep(text, layers[1], name) : text);
    }

    static string Keep(string text, string range, string name)
    {
        var drawing = XElement.Parse(text);
        List<XElement> layers = [.. drawing.Elements().Where(static e => e.Name.LocalName != "defs")];
        var ends = range.Split("..");
        int first = Find(ends[0], 0), end = ends.Length == 1 ? first + 1 : Find(ends[1], layers.Count);
        for (int i = 0; i < layers.Count; i++)
            if (i < first || i >= end) layers[i].Remove();
        return drawing.ToString(SaveOptions.DisableFormatting);

        int Find(string id, int otherwise)
        {
            int layer = id == "" ? otherwise : layers.FindIndex(e => e.Attribute("id")?.Value == id);
            return layer >= 0 ? layer : throw new InvalidDataException($"{name}: the drawing has no layer \"{id}\"");
        }
    }

    public string WithPaints(string svg) => svg.Replace("</svg>", $"<defs>{Between(File("shared"), "<defs>", "</defs>")}</defs></svg>");

    static string Insert(string text, string skin, string name)
    {
        int group = text.IndexOf("id=\"skin\"", StringComparison.Ordinal);
        int hook = group < 0 ? -1 : text.IndexOf("/>", group, StringComparison.Ordinal);
        if (hook < 0) throw new InvalidDataException($"{name}: the drawing has no empty group \"skin\"");
        return $"{text[..hook]}>{Between(skin, ">", "</svg>")}</g>{text[(hook + 2)..]}";
    }

    string File(string path) => files.GetOrAdd(path, p =>
        System.IO.File.ReadAllText(content.File("art", p + ".svg") ?? throw new FileNotFoundException($"there is no content/art/{p}.svg")));

    static string Between(string text, string start, string end)
    {
        int from = text.IndexOf(start, StringComparison.Ordinal), to = text.LastIndexOf(end, StringComparison.Ordinal);
        return from >= 0 && to > from ? text[(from + start.Length)..to] : throw new InvalidDataException($"{start} or {end} is missing");
    }

    /// <summary>The size it was drawn at, and how wide its edges are that keep their shape (data-edges="left top right bottom", or one number for all).</summary>
    public static (Vector2 Size, Insets Edges) Measure(string svg)
    {
        var box = Numbers(ViewBox().Match(svg).Groups[1].Value);
        if (box is not [_, _, > 0, > 0]) throw new InvalidDataException("the drawing has no viewBox");
        var edges = Numbers(DataEdges().Match(svg).Groups[1].Value);
        return (new(box[2], box[3]), edges.Length switch
        {
            0 => default,
            1 => new(edges[0], edges[0], edges[0], edges[0]),
            4 => new(edges[0], edges[1], edges[2], edges[3]),
            _ => throw new InvalidDataException("data-edges wants one number or four"),
        });
    }

    static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture))];

    [GeneratedRegex("viewBox=\"([^\"]*)\"")] private static partial Regex ViewBox();
    [GeneratedRegex("data-edges=\"([^\"]*)\"")] private static partial Regex DataEdges();
}
