using System.Numerics;

namespace Engine;

/// <summary>Tweens of widgets. Nothing moves before it is told to play.</summary>
public static class WidgetMoves
{
    extension(Rect rect)
    {
        public Tween<Vector2> SlideTo(Vector2 to, float seconds) => Tween.To(() => rect.AnchoredPosition, v => rect.AnchoredPosition = v, to, seconds, rect);
        public Tween<float> SlideXTo(float x, float seconds) => Tween.To(() => rect.AnchoredPosition.X, v => rect.AnchoredPosition = rect.AnchoredPosition with { X = v }, x, seconds, rect);
        public Tween<float> SlideYTo(float y, float seconds) => Tween.To(() => rect.AnchoredPosition.Y, v => rect.AnchoredPosition = rect.AnchoredPosition with { Y = v }, y, seconds, rect);
    }

    extension(Graphic graphic)
    {
        public Tween<Colour> ColourTo(Colour to, float seconds) => Tween.To(() => graphic.Colour, v => graphic.Colour = v, to, seconds, graphic);
        public Tween<float> FadeTo(float alpha, float seconds) => Tween.To(() => graphic.Colour.A, v => graphic.Colour = graphic.Colour.WithAlpha(v), alpha, seconds, graphic);
    }

    public static Tween<float> FadeTo(this CanvasGroup group, float alpha, float seconds) => Tween.To(() => group.Alpha, v => group.Alpha = v, alpha, seconds, group);
    public static Tween<Vector2> ScrollTo(this ScrollView view, Vector2 to, float seconds) => Tween.To(() => view.NormalisedPosition, v => view.NormalisedPosition = v, to, seconds, view);
}
