namespace Lunvik.House;

/// <summary>What hangs on the board of a room: photographs, colours, and who lives there.</summary>
static class Keepsakes
{
    static readonly Sprite paper = Sprite.Draw("photograph", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 160" data-edges="60"><rect x="16" y="26" width="134" height="132" rx="22" fill="#2b1246" opacity=".12"/><rect x="21" y="30" width="124" height="122" rx="17" fill="#2b1246" opacity=".16"/>
        <rect x="17" y="17" width="126" height="126" rx="17" fill="#d8b98a"/><rect x="20" y="20" width="120" height="120" rx="14" fill="#fffdf8"/></svg>
        """);

    static readonly Sprite rim = Sprite.Draw("photograph's rim", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60" data-edges="20"><rect x="4" y="4" width="52" height="52" rx="10" fill="none" stroke="#fffdf8" stroke-width="8"/></svg>
        """);

    static readonly Sprite tape = Sprite.Draw("tape", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="-2 -2 152 52"><rect width="148" height="48" rx="6" fill="#fff"/><rect y="8" width="148" height="8" fill="#fff8f0"/></svg>""");

    /// <summary>A picture on white paper, a little askew.</summary>
    public static SceneObject Photograph(string name, float width, float height, float turn, SceneObject picture, float edge = 22, Colour? taped = null)
    {
        var photograph = Kit.Box(name, width + 2 * edge, height + 2 * edge, picture.Sized(width, height).Hold(Anchor.Middle));
        photograph.Add(new Image { Sprite = paper, Beyond = 20, TakesTouches = false });
        photograph.Add(new SceneObject("Rim") { new Rect { Size = new(width + 10, height + 10) }, new Image { Sprite = rim, TakesTouches = false } }.Hold(Anchor.Middle));
        if (taped is { } colour) photograph.Add(new SceneObject("Tape") { new Rect { Size = new(148, 48) }, new Image { Sprite = tape, Colour = colour, TakesTouches = false } }.Hold(Anchor.Top, 0, 24).Turned(4));
        return photograph.Turned(turn);
    }

    /// <summary>Cards as one takes them home from the paint shop, held together at their lower ends.</summary>
    public static SceneObject Colours(IEnumerable<Colour> paints)
    {
        var fan = new SceneObject("Colours") { new Rect { Size = default } };
        foreach (var paint in paints) fan.Add(new SceneObject("Card") { new Rect { Size = new(76, 256), Pivot = new(.5f, .03f) }, new Image { Sprite = Card(paint), Beyond = 5, TakesTouches = false } });
        return fan;
    }

    static Sprite Card(Colour paint) => Sprite.Draw($"paint card {paint}", $"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 86 266"><rect x="8" y="14" width="76" height="252" rx="18" fill="#2b1246" opacity=".2"/><rect x="5" y="5" width="76" height="256" rx="18" fill="{Paint.Violet}"/>
        <rect x="10" y="10" width="66" height="246" rx="14" fill="#fffdf8"/><path d="M10 24a14 14 0 0 1 14-14h38a14 14 0 0 1 14 14v162H10Z" fill="{paint}"/><rect x="20" y="21" width="12" height="84" rx="6" fill="#fff" opacity=".44"/></svg>
        """);

    /// <summary>Looks out of a window over a ribbon with the name.</summary>
    /// <param name="photo">One of the friends, as the game draws them.</param>
    public static SceneObject Client(Sprite? photo, string name, float size, bool isProud = false)
    {
        string who = Path.GetFileName(photo?.Name ?? "hazel");
        string face = (who, isProud) switch { ("hazel", true) => "proud", ("hazel", _) => "happy", ("basil", true) => "basil-proud", _ => who + "-happy" };
        return Kit.Box("Client", size, size, Kit.Lookout(who, face, size, size).Hold(Anchor.Middle), Kit.Ribbon(name, size * 1.16f, size * .3f, size * .145f).Hold(Anchor.Bottom, 0, size * -.14f));
    }
}
