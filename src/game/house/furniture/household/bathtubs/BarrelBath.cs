/*
 * Models a half-barrel bathtub with grooves, hoops and a towel over the rim. Template passes Build
 * to Piece.Of. Build shifts the Solid's transform At for the whole piece and puts it back at the
 * end.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class BarrelBath
{
    [Template("Furniture/Bathtub/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Half a barrel with a step, a towel and a duck.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        // The shift is on the left, so it applies in the piece's own space before the existing
        // transform.
        s.At = Matrix4x4.CreateTranslation(0, 0, -.1f) * at;
        s.Gloss = .12f;
        s.Tub(.02f, 1.66f, .92f, .62f, 0, 0, Wood, Honey);
        for (int i = 0; i < 18; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 18);
            // Pushes a circle out to a rounded rectangle: q is 1 on the axes and about 1.08 at 45
            // degrees, so the grooves follow the tub's fuller corners.
            float q = MathF.Pow(MathF.Pow(MathF.Abs(co), 2.6f) + MathF.Pow(MathF.Abs(si), 2.6f), -1 / 2.6f);
            s.Rod(0xC98E52, (co * q * .63f, .12f, si * q * .35f, .008f), (co * q * .755f, .4f, si * q * .418f, .008f), (co * q * .822f, .6f, si * q * .455f, .008f));
        }
        s.Gloss = .4f;
        s.Hoop(.2f, .682f, .379f, .026f, Teal);
        s.Hoop(.5f, .795f, .442f, .026f, Teal);
        s.Water(.54f, 1.46f, .76f);
        s.Foam(.55f, .7f, .5f, 11);
        s.Duck(.42f, .53f, .08f, 1.25f);
        s.Gloss = .15f;
        s.Box(.2f, .1f, .54f, .6f, .2f, .24f, .04f, Honey);
        s.Gloss = .03f;
        s.Box(-.52f, .5f, .455f, .3f, .36f, .05f, .02f, Sun);
        // This piece bridges the rim, joining the towel's hanging front to the tub.
        s.Box(-.52f, .66f, .41f, .3f, .06f, .14f, .025f, Sun);
        s.Box(-.52f, .38f, .465f, .305f, .05f, .05f, .02f, Cream);
        s.In(.1f, .62f, -.4f, () => s.Tap(0, 0, 0, 1.2f, Sun));
        s.At = at;
    }
}
