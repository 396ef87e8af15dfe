/*
 * Splits a marked text into plain letters and the stretches that are coloured or bold. Read walks
 * through the text, Tag recognises a mark and changes the style, and End closes the stretch before
 * it. Spans count in the plain text, in order and without overlap, and the next Read clears them.
 */
using System.Text;

namespace Engine;

/// <summary>A stretch of text that looks different from the rest.</summary>
readonly record struct Span(int Start, int End, Colour? Colour, bool Bold);

/// <summary>Reads <c>&lt;color=#ff0000&gt;</c> and <c>&lt;b&gt;</c> out of a text. Other angle brackets are text.</summary>
sealed class Markup
{
    readonly StringBuilder plain = new();
    readonly Stack<Colour> colours = new();
    /// <summary>
    /// Bold is the depth of nested tags; start is where the current stretch begins in the plain
    /// text.
    /// </summary>
    int bold, start;

    public List<Span> Spans { get; } = [];

    public string Read(string marked)
    {
        Spans.Clear();
        if (!marked.Contains('<')) return marked;
        plain.Clear();
        colours.Clear();
        (bold, start) = (0, 0);
        for (int i = 0; i < marked.Length;)
        {
            int tag = marked[i] == '<' ? Tag(marked.AsSpan(i)) : 0;
            if (tag == 0) plain.Append(marked[i++]);
            i += tag;
        }
        End();
        return plain.ToString();
    }

    /// <summary>How long the tag is that stands here, 0 for none.</summary>
    int Tag(ReadOnlySpan<char> text)
    {
        const string Colour = "<color=", EndColour = "</color>", Bold = "<b>", EndBold = "</b>";
        if (text.StartsWith(Bold)) { End(); bold++; return Bold.Length; }
        // A closing tag with nothing open stays in the text.
        if (text.StartsWith(EndBold) && bold > 0) { End(); bold--; return EndBold.Length; }
        if (text.StartsWith(EndColour) && colours.Count > 0) { End(); colours.Pop(); return EndColour.Length; }
        int close = text.IndexOf('>');
        if (close < 0 || !text.StartsWith(Colour) || !Engine.Colour.TryParse(text[Colour.Length..close].Trim('"'), out var colour)) return 0;
        End();
        colours.Push(colour);
        return close + 1;
    }

    /// <summary>
    /// Must run before the style changes, as it reads the old one: "a&lt;b&gt;b&lt;/b&gt;c" gives
    /// one span, 1 to 2.
    /// </summary>
    void End()
    {
        if (plain.Length > start && (bold > 0 || colours.Count > 0))
            Spans.Add(new(start, plain.Length, colours.Count > 0 ? colours.Peek() : (Colour?)null, bold > 0));
        start = plain.Length;
    }
}
