namespace Lunvik.Start;

/// <summary>The game's name under its gable.</summary>
public static class Logo
{
    /// <summary>1130 wide at its own size.</summary>
    public static SceneObject Make() => Kit.Box("Logo", 1090, 584,
        Kit.Picture("logo/gable", 1090, 360).At(0, 0),
        Kit.Picture("logo/crest", 208).At(441, 62),
        Kit.Picture("pieces/pear", 136).At(477, 90),
        Kit.Picture("logo/word", 1002).At(40, 235),
        Kit.Ribbon("Cottage", 580, 140, 84).At(255, 444));
}
