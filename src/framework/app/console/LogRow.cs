using System.Text.RegularExpressions;

namespace ZKQuorl;

/// <summary>One line of the log: when, who, what.</summary>
sealed partial class LogRow : Component
{
    /// <param name="line">As the log gives it, in its colour.</param>
    public void Show(string line)
    {
        var parts = Line().Match(line);
        var (colour, critical) = parts.Success ? ConsoleLook.Of(parts.Groups["colour"].Value) : (Colour.White, false);
        string[] columns = parts.Success ? [parts.Groups["time"].Value, parts.Groups["source"].Value, parts.Groups["text"].Value] : ["", "", line];
        Object.Get<Image>()!.Colour = critical ? colour : Colour.Clear;
        for (int i = 0; i < columns.Length; i++)
        {
            var words = Object.Children[i].Get<Text>()!;
            // One line each, however long the story.
            words.Value = columns[i].ReplaceLineEndings(" ").Trim();
            if (i > 0) words.Colour = critical ? Colour.White : colour;
        }
    }

    [GeneratedRegex(@"^<color=(?<colour>[^>]*)>\[(?<time>[^]]*)\] \[(?<source>[^]]*)\]: (?<text>.*)</color>\s*$", RegexOptions.Singleline)]
    private static partial Regex Line();
}

/// <summary>Tells when a finger goes down on its object and when it is lifted.</summary>
sealed class PressAndRelease : Component, IPointerDown, IPointerUp
{
    public required Action Pressed { get; init; }
    public required Action Released { get; init; }

    public void OnPointerDown(Pointer pointer) => Pressed();
    public void OnPointerUp(Pointer pointer) => Released();
}
