using System.Numerics;

namespace Match3Base;

/// <summary>What flies from the board to the counters passes over them, and under every popup.</summary>
public sealed class Flights : Component
{
    const int OverCounters = 1;

    SceneObject? sky;

    public static Flights Of(Match3BoardView board) => board.Get<Flights>() ?? board.Object.Add<Flights>();

    public SceneObject Launch(Template template, Vector3 from)
    {
        if (!sky.Exists()) sky = new SceneObject("Flights") { new Canvas { Camera = Camera.Main, Order = OverCounters } }.Live();
        var flying = ZKApp.InstanceManager.Instantiate(template, from, Quaternion.Identity);
        flying.SetParent(sky, keepWorldPose: true);
        return flying;
    }
}
