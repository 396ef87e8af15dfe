/*
 * Lets the parser walk through JSON without checking each step. Member, Items and Members accept a
 * missing node or one of the wrong kind and give null or an empty sequence, so calls can be
 * chained. The readers below them go through Text and don't throw on odd values.
 */
using System.Globalization;
using System.Text.Json;

namespace ZKQuorl.Ads.Mediation;

/// <summary>Reads values by their text, so that "5" is a number, too. What makes no sense is 0 or nothing.</summary>
static class JsonValues
{
    /// <summary>
    /// A property that is null in the JSON comes back as an element, not as null. A caller's "??"
    /// therefore doesn't apply, and Whole makes 0 of it.
    /// </summary>
    public static JsonElement? Member(this JsonElement? node, string name) =>
        node is { ValueKind: JsonValueKind.Object } o && o.TryGetProperty(name, out var value) ? value : null;

    public static JsonElement? Member(this JsonElement node, string name) => ((JsonElement?)node).Member(name);

    public static IEnumerable<JsonElement> Items(this JsonElement? node) =>
        node is { ValueKind: JsonValueKind.Array } list ? list.EnumerateArray() : [];

    public static IEnumerable<JsonProperty> Members(this JsonElement? node) =>
        node is { ValueKind: JsonValueKind.Object } o ? o.EnumerateObject() : [];

    public static string Text(this JsonElement node) => node.ValueKind switch
    {
        JsonValueKind.String => node.GetString()!,
        JsonValueKind.Object or JsonValueKind.Array => "",
        _ => node.GetRawText(),
    };

    /// <summary>
    /// Takes no fractions: "2.5" gives 0, as does a number too large for an int.
    /// </summary>
    public static int Whole(this JsonElement node) =>
        int.TryParse(node.Text(), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>
    /// The check for finite numbers turns "1e400", which parses as infinity, into 0.
    /// </summary>
    public static double Number(this JsonElement node) =>
        double.TryParse(node.Text(), NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number) ? number : 0;

    /// <summary>
    /// False are the word "false" in any casing, an empty text, an object and an array. Other text
    /// is true.
    /// </summary>
    public static bool IsTrue(this JsonElement node) => bool.TryParse(node.Text(), out bool value) ? value : node.Text() != "";
}
