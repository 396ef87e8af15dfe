using System.Numerics;

namespace Engine;

public static partial class Kit
{
    /// <summary>Somebody of the cottage, who breathes and blinks.</summary>
    public static SceneObject Somebody(string who, string face, float size)
    {
        SceneObject Part(string drawing, string name) => Picture("hero/" + drawing, size).Named(name).Hold(Anchor.Middle);
        var body = Box("Body", size, size, Part(who, "Coat"), Part(face, "Face"), Part(who + "-lids", "Lids").Shown(false)).Hold(Anchor.Middle);
        return Box(who, size, size, body).With(_ => new Figure { Body = body.Rect, Face = body.Image("Face"), Lids = body.Below("Lids") });
    }

    /// <summary>Someone looks out of a window and shows how it goes. Quills and ears stand out above it.</summary>
    public static SceneObject Hero(string who, string face, float size = 280)
    {
        const float Above = 30;
        var window = new SceneObject("Window") { Rect.Filling(0, -Above, 0, 0), new Mask { Shape = Shapes.Box("#fff", "#fff", "#fff", 0, 48) } };
        // It breathes, so there is a little more of it than is seen.
        window.With(Somebody(who, face, size * 1.033f).Hold(Anchor.Bottom, 0, -.02f * size));
        return Shape("Hero", Shapes.Stage(new(size), "#e4fff4", "#9fe8dc", null, 48, rays: 0), size, size, touches: false).With(window);
    }

    /// <summary>A framed window of any shape, out of which someone looks on.</summary>
    public static SceneObject Lookout(string who, string face, float width, float height)
    {
        const float Frame = 5;
        var view = Shape("View", Shapes.Stage(new(width, height), "#e4fff4", "#7fdcd2", null, 40, rays: 0), width, height, touches: false).At(Frame, Frame);
        var window = new SceneObject("Window") { Rect.Filling(), new Mask { Shape = Shapes.Box("#fff", "#fff", "#fff", 0, 40) }, Somebody(who, face, width * .954f).Hold(Anchor.Top, -2, -8) };
        return Shape("Lookout", Shapes.Box(Paint.Violet, Paint.Violet, Paint.Violet, 0, 45), width + 2 * Frame, height + 2 * Frame, touches: false).With(view.With(window));
    }

    /// <summary>A present with its lid on. The lid is a part of its own.</summary>
    public static SceneObject Gift(string colour, float width) => Box("Gift", width, width * 262 / 256,
        Picture("rewards/box-" + colour, width).Named("Box").Hold(Anchor.Bottom),
        Picture("rewards/lid-" + colour, width).Named("Lid").Hold(Anchor.Top));

    /// <summary>The chest that the stars of all levels fill. When its box grows, the bar grows with it.</summary>
    public static SceneObject Chest(string amount, float part, float width) => Box("Chest", width, 104,
        Across(Progress(width - 60, 50, part, amount), 60, 44).Named("Progress"),
        Label("star_chest", 36).Aligned(Anchor.Left).Named("Name").Hold(Anchor.UpperLeft, 124, 4),
        Picture("icons/chest", 112).Named("Box").Round(56, 48));

    /// <summary>So far from the left and the upper edge of its parent, it reaches to the right one.</summary>
    public static SceneObject Across(SceneObject o, float left, float top)
    {
        var rect = o.Rect;
        float height = rect.Height;
        rect.AnchorMin = Anchor.UpperLeft;
        rect.AnchorMax = Anchor.UpperRight;
        rect.Pivot = Anchor.Middle;
        rect.IsFree = true;
        (rect.OffsetMin, rect.OffsetMax) = (new(left, -top - height), new(0, -top));
        return o;
    }

    /// <summary>The stars of a level look out behind the ribbon, asleep until they are won. <see cref="StarFall"/> brings those.</summary>
    public static SceneObject WithStars(this SceneObject popup)
    {
        var panel = popup.Below("Panel").Rect;
        SceneObject Star(float x, float y, float size, float turn) =>
            Picture("icons/star", size).Asleep().With(Picture("icons/star", size).Named("Won").Hold(Anchor.Middle).Shown(false))
                .Named("Star").Hold(Anchor.Middle, x, panel.Height / 2 + y).Turned(turn);
        SceneObject left = Star(-230, 79, 150, 14), middle = Star(0, 125, 190, 0), right = Star(230, 79, 150, -14);
        popup.With(left, right, middle).Add(new StarFall { Stars = [left, middle, right] });
        panel.Object.ToFront();
        // The stars need room, too.
        foreach (var part in popup.Children)
            if (part.Name != "Dark") part.Rect.AnchoredPosition += new Vector2(0, part.Name == "Panel" ? -41 : -96);
        return popup;
    }
}
