/*
 * Builds the scene of the unfinished house: striped grass, four trees, a copy of the TimberFrame
 * template and a camera that looks at it.
 */
using System.Numerics;

namespace Lunvik.House.Outdoors;

/// <summary>A meadow where the next house is being built, as on a photograph.</summary>
static class BuildingSite
{
    [Template("Landscapes/BuildingSite")]
    static SceneObject Template() => new("BuildingSite")
    {
        Setting("Meadow", Meadow, .1f), Setting("Trees", Trees, .06f), Engine.Template.At("Houses/Outside/TimberFrame")!.Copy().Named("Frame"), Eye(),
    };

    static SceneObject Setting(string name, Action<Solid> build, float texel) => new(name) { new MeshRenderer { Model = Model.Of(build, texel, .006f), IsSetting = true } };

    static SceneObject Eye()
    {
        const float Away = 20;
        var eye = new SceneObject("Eye") { new Camera() };
        eye.LocalAngles = new(33, -35, 0);
        // Stepping back along its own line of sight keeps the point 1.5 above the origin in the
        // middle of the picture, whatever the angles are.
        eye.LocalPosition = new Vector3(0, 1.5f, 0) - eye.Forward * Away;
        return eye;
    }

    static void Meadow(Solid s)
    {
        (s.Casts, s.Gloss) = (Casts.Nothing, 0);
        for (int i = -10; i < 10; i++) s.Sheet(new(-10, 0, i), new(20, 0, 0), new(0, 0, -1), null, 1, 1, i % 2 == 0 ? 0x7CC25Cu : 0x72B854u);
        // The test keeps flowers out from under the frame, whose base reaches 1.65 to the sides
        // and 1.45 in depth.
        Plants.Flowers(s, 90, .03f, -6, -6, 12, static (x, z) => MathF.Abs(x) > 2 || MathF.Abs(z) > 1.8f);
    }

    static void Trees(Solid s)
    {
        // The four trees draw from one generator in turn, so changing their order changes their
        // shapes.
        var r = new Generator(5);
        s.Gloss = 0;
        foreach (var (x, z, size) in new[] { (-3.4f, 2.2f, 1f), (-.6f, 3.8f, 1.1f), (3.2f, 2.6f, .95f), (-4.6f, -2.4f, .9f) })
            Plants.Tree(s, r, x, 0, z, size, x < 0 ? 0x62BE50u : 0x55B250u, x < -1 ? 0xFF5A5Fu : 0xFF9A3Au);
    }
}
