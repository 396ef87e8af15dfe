using System.Numerics;

namespace Engine;

/// <summary>Stars that were won fly to their places one after another, each lands with a squash.</summary>
public sealed class StarFall : Component
{
    const float FlySeconds = .45f, Apart = .22f, Larger = 1.6f;

    static readonly Vector2 from = new(760, 420);

    public required SceneObject[] Stars { get; init; }

    /// <param name="landed">Called for each one.</param>
    public Sequence Bring(int number, Action<SceneObject> landed)
    {
        var fall = Sequence.Of();
        for (int i = 0; i < Math.Min(number, Stars.Length); i++)
        {
            var star = Stars[i].Below("Won");
            fall.Insert(i * Apart, () => star.Active = true);
            fall.Insert(i * Apart, Sequence.Together(
                star.Rect.SlideTo(default, FlySeconds).From(from).Ease(Ease.OutQuad),
                star.TurnTo(default, FlySeconds).From(new(0, 0, -200)).Ease(Ease.OutQuad),
                star.ScaleTo(1, FlySeconds).From(Larger).Ease(Ease.InQuad)));
            fall.Insert(i * Apart + FlySeconds, Sequence.Of(
                star.ScaleTo(new Vector3(1.16f, .82f, 1), .07f).OnStart(() => landed(star)),
                star.ScaleTo(1, .2f).Ease(Ease.OutBack)));
        }
        return fall.For(Object).Unscaled();
    }

    /// <summary>They are there at once.</summary>
    public void Show(int number)
    {
        for (int i = 0; i < Stars.Length; i++)
        {
            var star = Stars[i].Below("Won");
            star.Active = i < number;
            (star.Rect.AnchoredPosition, star.LocalAngles, star.LocalScale) = (default, default, Vector3.One);
        }
    }
}
