using System.Collections;

namespace Bench;

static class EngineBench
{
    const float Frame = 1 / 60f;

    public static IEnumerable<Work> All =>
    [
        new("empty frame, 10,000 sleeping objects", () => World(10_000, () => { })),
        new("1,000 routines", () => World(0, () => { for (int i = 0; i < 1000; i++) Engine.World.Current.Run(Forever()); })),
        new("1,000 tweens", () => World(0, () => { for (int i = 0; i < 1000; i++) new SceneObject("o").Live().MoveTo(new(1, 2, 3), .5f).Forever(backAndForth: true).Play(); })),
    ];

    sealed class Sleeper : Component;

    static Action World(int objects, Action fill)
    {
        var world = new World();
        for (int i = 0; i < objects; i++) new SceneObject("sleeper") { new Sleeper() }.Live();
        fill();
        return () => world.Frame(Frame);
    }

    static IEnumerator Forever()
    {
        while (true) yield return null;
    }
}
