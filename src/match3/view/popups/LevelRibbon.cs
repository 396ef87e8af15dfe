namespace Match3Base;

/// <summary>The level's number on the ribbon of a popup. A hard level's is purple, and burrs roll in from its ends.</summary>
public sealed class LevelRibbon : Component
{
    const float RollSeconds = .4f, Way = 360, Aside = 400, Size = 116;

    public required string Term { get; init; }
    public required string HardTerm { get; init; }
    public required LocalisedText Title { get; init; }
    public required SceneObject[] Burrs { get; init; }

    public void Show(int level, bool isHard)
    {
        Title.Term = isHard ? HardTerm : Term;
        Title["0"] = level;
        foreach (var burr in Burrs) burr.Active = isHard;
        if (!isHard) return;
        Object.Harden();
        MakeRoom();
        var rolling = Sequence.Of();
        foreach (var burr in Burrs)
        {
            float x = burr.Rect.AnchoredPosition.X, side = MathF.Sign(x);
            rolling.Insert(0, burr.Rect.SlideXTo(x, RollSeconds).From(x + side * Way)).Insert(0, burr.TurnTo(new(0, 0, -12 * side), RollSeconds).From(new(0, 0, -200 * side)));
        }
        rolling.Unscaled().Play();
    }

    /// <summary>The words stand between the burrs.</summary>
    void MakeRoom()
    {
        var words = Title.Object.Rect;
        float margin = Object.Rect.Width / 2 - Aside + Size / 2 + 10;
        (words.OffsetMin, words.OffsetMax) = (words.OffsetMin with { X = margin }, words.OffsetMax with { X = -margin });
    }

    /// <summary>Puts the number on a popup's ribbon, or another title that knows a hard level.</summary>
    public static LevelRibbon On(SceneObject popup, string term, string hardTerm)
    {
        var ribbon = popup.Below("Ribbon");
        SceneObject Burr(float x) => Kit.Picture("icons/burr", Size).Named("Burr").Hold(Anchor.Middle, x, 20);
        SceneObject[] burrs = [Burr(-Aside), Burr(Aside)];
        ribbon.With(burrs);
        var shown = new LevelRibbon { Term = term, HardTerm = hardTerm, Title = ribbon.LocalisedText("Title"), Burrs = burrs };
        ribbon.Add(shown);
        return shown;
    }
}

static class HardRibbon
{
    extension(SceneObject ribbon)
    {
        /// <summary>The colours of a hard level.</summary>
        public void Harden()
        {
            ribbon.Get<Image>()!.Sprite = Sprite.At("ui/ribbon-hard");
            ribbon.Text("Title").Edge = Paint.Plum;
        }
    }
}
