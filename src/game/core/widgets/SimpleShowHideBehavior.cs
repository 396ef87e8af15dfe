using System.Numerics;

namespace Lunvik.Core;

/// <summary>Builds the coming and going of a small panel, for others to put into their own sequences.</summary>
public sealed class SimpleShowHideBehavior : Component
{
    public required TweenPopupConfig config { get; init; }

    SpriteRenderer? Picture => Get<SpriteRenderer>();

    public Sequence BuildFadeInTween()
    {
        var sequence = Sequence.Of();
        if (config.UseTranslation)
        {
            Object.Rect.AnchoredPosition = Flat(config.BeforeShowPosition);
            sequence.Insert(0, Object.Rect.SlideTo(Flat(config.AfterShowPosition), config.InDuration));
        }
        Add(sequence, config.EndAlpha, config.EndScale);
        return sequence;
    }

    public Sequence BuildFadeOutTween()
    {
        var sequence = Sequence.Of();
        if (config.UseTranslation) sequence.Insert(0, Object.Rect.SlideTo(Flat(config.BeforeShowPosition), config.InDuration));
        Add(sequence, 0, 0);
        return sequence;
    }

    void Add(Sequence sequence, float alpha, float scale)
    {
        if (config.UseAlpha && Picture is { } picture)
            sequence.Insert(0, Tween.To(() => picture.Tint, c => picture.Tint = c, ((Colour)"#000000").WithAlpha(alpha), config.InDuration, picture));
        if (config.UseAlpha && Get<CanvasGroup>() is { } group) sequence.Insert(0, group.FadeTo(alpha, config.InDuration));
        if (config.UseScale) sequence.Insert(0, Object.ScaleTo(scale, config.InDuration));
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
