namespace Lunvik.Levels;

/// <summary>A heart for each life. The next one fills from below as it comes back.</summary>
public sealed class Hearts : Component
{
    const float Apart = .09f, Bump = .18f, BumpSeconds = .3f;

    int shown = -1;

    public required Image[] Full { get; init; }

    /// <summary>Those that are new jump, from the left.</summary>
    public void Show(int lives, float next)
    {
        for (int i = 0; i < Full.Length; i++)
        {
            var heart = Full[i];
            if (i < lives && shown >= 0 && i >= shown) Jump(heart, (i - shown) * Apart);
            else if (i >= lives || shown < 0) heart.Fill = i < lives ? 1 : i == lives ? next : 0;
        }
        shown = lives;
    }

    static void Jump(Image heart, float delay) => Sequence.Of()
        .Insert(delay, () => heart.Fill = 1)
        .Insert(delay, heart.Object.Parent!.PunchScale(new(Bump), BumpSeconds, 3)).For(heart).Unscaled().Play();

    public static SceneObject Row(int count, float size, float apart)
    {
        Image[] full = [.. Enumerable.Range(0, count).Select(static _ =>
            new Image("icons/heart") { TakesTouches = false, KeepsShape = true, Filling = Filling.FromBelow, Fill = 0 })];
        return Kit.Row(apart - size, [.. full.Select(f => Kit.Box("Heart", size, size, Empty(size), new SceneObject("Full") { Rect.Filling(), f }))])
            .Named("Hearts").With(_ => new Hearts { Full = full });
    }

    static SceneObject Empty(float size)
    {
        var heart = Kit.Picture("icons/heart", size).Asleep().Hold(Anchor.Middle);
        heart.Get<Image>()!.Colour = Colour.White.WithAlpha(.5f);
        return heart;
    }
}
