using System.Numerics;

namespace Engine;

/// <summary>Words in our typeface. They break between words, shrink when they must, and stay sharp at every size.</summary>
/// <remarks><c>&lt;color=#ffd032&gt;</c> and <c>&lt;b&gt;</c> change a part of it.</remarks>
public sealed partial class Text : Graphic, IMeasured
{
    // Capitals are that high, and lines stand that far apart, in parts of the letters' size.
    const float Capitals = .7f;

    readonly SetText set = new();
    string value;
    float size = 44, lineHeight = 1.3f, smallest = 1, edgeWidth, shown;
    Weight weight;
    Vector2 align = Anchor.Middle;
    bool wraps = true, readsMarks = true, evenDigits, hugs, isSet, isLaid;
    Area laidIn;

    public Text(string value = "") => this.value = value;

    public string Value { get => value; set => Change(ref this.value, value ?? "", sets: true); }

    /// <summary>In units of the canvas.</summary>
    public float Size { get => size; set => Change(ref size, value); }
    public Weight Weight { get => weight; set => Change(ref weight, value, sets: true); }

    /// <summary>Off for what a player wrote: it shows as it is.</summary>
    public bool ReadsMarks { get => readsMarks; set => Change(ref readsMarks, value, sets: true); }

    /// <summary>Digits keep their places while a number changes.</summary>
    public bool EvenDigits { get => evenDigits; set => Change(ref evenDigits, value, sets: true); }

    /// <summary>Where the text stands in its rectangle: (0, 1) is the upper left.</summary>
    public Vector2 Align { get => align; set => Change(ref align, value); }
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }

    /// <summary>How small the letters may become to find room, as a part of their size.</summary>
    public float Smallest { get => smallest; set => Change(ref smallest, value); }

    /// <summary>Its rectangle is as large as the text, unless a layout or two anchors say otherwise.</summary>
    public bool Hugs
    {
        get => hugs;
        set { hugs = value; Hug(); }
    }

    void Hug()
    {
        if (hugs && HasObject) Rect.Hug(Measure(Rect.IsHeldWide ? Rect.Width : float.PositiveInfinity));
    }

    /// <summary>From line to line, in parts of the letters' size.</summary>
    public float LineHeight { get => lineHeight; set => Change(ref lineHeight, value); }

    /// <summary>The dark shape behind the letters, and how far it reaches round them, in parts of their size.</summary>
    public Colour Edge { get; set; } = "#34207c";
    public float EdgeWidth { get => edgeWidth; set => Change(ref edgeWidth, value); }

    /// <summary>So many letters can be seen already; the others keep their places.</summary>
    public float Written { get; set; } = float.PositiveInfinity;

    /// <summary>Without marks.</summary>
    public string Plain { get { Set(); return set.Plain; } }

    public Vector2 Measure(float room)
    {
        Set();
        isLaid = false;
        set.Break(wraps ? room / size : float.PositiveInfinity);
        return new(MathF.Ceiling(set.Width * size), Height(set.Lines.Count, size));
    }

    float Height(int lines, float size) => lines * lineHeight * size;

    void Change<T>(ref T field, T value, bool sets = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        (isLaid, isPrinted) = (false, false);
        if (sets) isSet = false;
        Hug();
        if (HasObject) Object.Get<Rect>()?.Changed();
    }

    void Set()
    {
        if (isSet) return;
        isSet = true;
        set.Set(value, readsMarks, weight, evenDigits);
    }

    void Lay()
    {
        Set();
        var area = Rect.Area;
        if (isLaid && area == laidIn) return;
        (isLaid, isPrinted, laidIn) = (true, false, area);
        // In steps of 4 %: nobody sees smaller ones.
        for (shown = size; ; shown *= .96f)
        {
            shown = MathF.Max(shown, size * smallest);
            set.Break(wraps ? area.Width / shown : float.PositiveInfinity);
            if (shown <= size * smallest || set.Width * shown <= area.Width && Height(set.Lines.Count, shown) <= area.Height) return;
        }
    }

    /// <summary>Where a line begins on its baseline.</summary>
    Vector2 Start(int line)
    {
        var area = Rect.Area;
        float top = area.Y + area.Height * align.Y + Height(set.Lines.Count, shown) * (1 - align.Y);
        return new(
            area.X + (area.Width - set.Lines[line].Width * shown) * align.X,
            top - ((lineHeight - Capitals) / 2 + Capitals + line * lineHeight) * shown);
    }
}
