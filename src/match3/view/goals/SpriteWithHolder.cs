namespace Match3Base;

/// <summary>A thing and the place of honour it lies in.</summary>
public sealed class SpriteWithHolder : Component
{
    public required Image SpriteImage { get; init; }
    public Image? HolderImage { get; init; }

    [Template("Match3/OfferBooster")]
    static SceneObject Plain() => Kit.Box("Booster", 100, 128, Kit.Picture("boosters/mallet", 128).Named("Picture").Hold(Anchor.Middle))
        .With(b => new SpriteWithHolder { SpriteImage = b.Image("Picture") });
}
