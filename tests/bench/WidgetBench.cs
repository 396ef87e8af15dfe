/*
 * Times frames of a canvas with 300 buttons in 20 columns. In both cases the mouse moves 7 units a
 * frame; they differ in the change that Screen applies before each frame.
 */
using System.Numerics;

namespace Bench;

static class WidgetBench
{
    const int Columns = 20;

    /// <summary>
    /// With 300 texts, frames 1 to 299 write "on" to one text each, and frames 300 to 599 write
    /// "off" again.
    /// </summary>
    public static IEnumerable<Work> All =>
    [
        new("300 buttons under a moving mouse", () => Screen((_, _) => { })),
        new("300 buttons, the word on one changes", () => Screen((texts, frame) => texts[frame % texts.Count].Value = frame / texts.Count % 2 == 0 ? "on" : "off")),
    ];

    static Action Screen(Action<List<Text>, int> change)
    {
        var world = new World();
        var grid = Kit.Grid(Columns, new(90, 60), 4);
        for (int i = 0; i < 300; i++) grid.Add(Kit.Button("off", Look.Blue, 90, 60));
        new SceneObject("Canvas") { new Canvas(), grid.Hold(Anchor.Middle) }.Live();
        var texts = grid.AllInChildren<Text>();
        var events = new InputEvent[1];
        int frame = 0;
        return () =>
        {
            change(texts, ++frame);
            events[0] = new(InputKind.Move, new Vector2(frame * 7 % 1920, 540));
            world.Frame(1 / 60f, events);
        };
    }
}
