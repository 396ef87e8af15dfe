/*
 * Shows a gift box with a separate lid and a beam of light, and builds the animations that open it
 * and take it away. Build puts the parts together with the light hidden, SetGiftType picks the
 * pictures, and Open and Leave return sequences that the caller has to play. Both measure the
 * parent's height when they are called, so the box must be in the scene by then.
 */
using System.Numerics;

namespace Lunvik.Economy;

/// <summary>The box from which rewards jump.</summary>
public enum GiftType { Blue, Red }

/// <summary>A present that drops in, rocks with what is in it, and opens.</summary>
public sealed class GiftBox : Component
{
    const float DropSeconds = .34f, RockSeconds = .11f, Rock = 5, OpenSeconds = .4f, SinkSeconds = .3f, LeaveSeconds = .25f;
    /// <summary>
    /// Low is the scale of the opened box: 480 / 560, about .857.
    /// </summary>
    const float Width = 560, Low = 480f / Width, AboveEdge = 20;

    static readonly Sprite column = Sprite.Draw("light from a gift", """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><defs><linearGradient id="f" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#ffe9a0" stop-opacity=".7"/><stop offset="1" stop-color="#fff6c8" stop-opacity="0"/></linearGradient></defs><path d="M22 100L0 0H100L78 100Z" fill="url(#f)"/></svg>
        """);

    public required Image Box { get; init; }
    public required Image Lid { get; init; }
    public required SceneObject Light { get; init; }

    public void SetGiftType(GiftType type)
    {
        // The enum's name is part of the path: Red gives "rewards/box-red" and "rewards/lid-red".
        // A new GiftType needs both pictures under its name.
        string colour = type.ToString().ToLowerInvariant();
        (Box.Sprite, Lid.Sprite) = (Sprite.At("rewards/box-" + colour), Sprite.At("rewards/lid-" + colour));
    }

    /// <summary>The caller plays it. At its end the box stands open at the lower edge.</summary>
    public Sequence Open()
    {
        var (rect, lid) = (Object.Rect, Lid.Object);
        // This is the middle of the shrunken box when its lower edge is 20 above the parent's.
        // With a parent 1000 high and a box 560 high it is 20 - 500 + 240 = -240, so the edge lies
        // at -480.
        float beyond = Object.Parent!.Rect.Height, floor = AboveEdge - beyond / 2 + rect.Height * Low / 2;
        var opening = Sequence.Of(
            rect.SlideYTo(0, DropSeconds).From(beyond).Ease(Ease.InQuad),
            Object.ScaleTo(new Vector3(1.12f, .88f, 1), .07f),
            Object.ScaleTo(1, .2f).Ease(Ease.OutBack));
        for (int i = 0; i < 4; i++) opening.Append(Object.TurnTo(new(0, 0, i % 2 == 0 ? Rock : -Rock), RockSeconds).Ease(Ease.InOutQuad));
        // The last rocking step ends at -5 degrees, so the way back to upright is half as far and
        // gets half the time.
        opening.Append(Object.TurnTo(default, RockSeconds / 2));
        // Taken before anything is inserted, so that lid, light and sinking start at the same
        // moment.
        float open = opening.Duration;
        return opening
            .Insert(open, lid.Rect.SlideTo(new(-2000, 500), OpenSeconds).Ease(Ease.OutQuad))
            .Insert(open, lid.TurnTo(new(0, 0, 150), OpenSeconds))
            .Insert(open, () => Light.Active = true)
            .Insert(open, Light.ScaleTo(1, OpenSeconds).From(new Vector3(1, 0, 1)).Ease(Ease.OutQuad))
            .Insert(open, rect.SlideYTo(floor, SinkSeconds).Ease(Ease.InOutQuad))
            .Insert(open, Object.ScaleTo(Low, SinkSeconds));
    }

    /// <summary>The caller plays it.</summary>
    public Sequence Leave() => Sequence.Of(Object.Rect.SlideYTo(-Object.Parent!.Rect.Height, LeaveSeconds).Ease(Ease.InQuad)).Append(() => Object.Active = false);

    /// <summary>A small one on a card. What is in it is seen when it's taken.</summary>
    public static SceneObject Surprise() => Kit.Gift("red", 212).With(Kit.Number("?", 96, Paint.Wine, .2f).Hold(Anchor.Middle, 0, -44));

    public static SceneObject Build()
    {
        var light = new SceneObject("Light") { new Rect { Size = new(Width * 1.5f, 760) }, new Image { Sprite = column, TakesTouches = false, Light = .5f } };
        // With its pivot at the bottom, the beam grows upwards out of the box when Open stretches
        // it from zero height.
        light.Hold(Anchor.Bottom, 0, 340).Rect.Pivot = Anchor.Bottom;
        var gift = Kit.Gift("blue", Width).With(light.Shown(false)).Hold(Anchor.Middle);
        light.ToBack();
        return gift.With(g => new GiftBox { Box = g.Image("Box"), Lid = g.Image("Lid"), Light = light });
    }
}
