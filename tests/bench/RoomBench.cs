/*
 * Measures frames of a furnished 3D house, for three houses in turn. The constructor builds a
 * machine at 1280 x 720, hangs the camera under a pivot, copies the house into the world and runs
 * frames until the world is idle. Print then times single calls of Step.
 */
using System.Numerics;
using Desktop;

namespace Bench;

/// <summary>A furnished house with its garden that turns, drawn without a display.</summary>
sealed class RoomBench : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("bench").FullName;
    readonly Machine machine;
    readonly SceneObject pivot;

    RoomBench(int house)
    {
        machine = new("Bench", folder, (1280, 720));
        var camera = new SceneObject("Camera") { new Camera { HalfHeight = 6.75f } };
        camera.LocalAngles = new(41, 0, 0);
        pivot = new SceneObject("Pivot") { camera }.Live();
        pivot.LocalPosition = new(0, 1.45f, 0);
        pivot.LocalAngles = new(0, -45, 0);
        Template.At("Houses/Finished/House" + house)!.Copy();
        // Turning by 0 keeps the pivot at -45 degrees, so loading ends before the measured turn
        // begins.
        do Step(0);
        while (!machine.World.IsIdle);
    }

    public static void Print()
    {
        for (int house = 1; house <= 3; house++)
        {
            using var room = new RoomBench(house);
            Measure.Run($"house {house}: 1280 x 720", [new("it turns", () => () => room.Step(.5f), 300), new("it rests", () => () => room.Step(0), 100)]);
        }
    }

    /// <param name="degrees">How far it turns in this frame.</param>
    void Step(float degrees)
    {
        // The camera hangs under the pivot, so it circles a house that stays put: 720 steps of .5
        // degrees make one round.
        pivot.LocalAngles += new Vector3(0, degrees, 0);
        machine.Frame(1 / 60f, []);
    }

    public void Dispose()
    {
        machine.Dispose();
        Directory.Delete(folder, true);
    }
}
