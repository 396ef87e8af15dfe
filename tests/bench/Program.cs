using System.Reflection;
using Bench;

if (StartBench.IsChild(args))
{
    StartBench.Show(args[0], args[1]);
    return;
}
// What is marked in a project is known once it's loaded.
foreach (string project in (string[])["Match3", "Game"]) Assembly.Load(project);
if (args is not ["game"])
{
    Measure.Run("engine", EngineBench.All);
    Measure.Run("widgets", WidgetBench.All);
    Measure.Run("framework", FrameworkBench.All);
    Measure.Run("match", MatchBench.All);
    Measure.Run("sound: 20 ms of it", SoundBench.All);
    using (var room = new RoomBench())
        Measure.Run("rooms: 1280 x 720", [new("a furnished cottage turns", () => () => room.Step(.5f), 400), new("it rests", () => () => room.Step(0), 200)]);
    StartBench.Print();
}
using var game = new OpenGame();
Measure.Run("home: 1280 x 720", [new("at rest", () => game.Frame, 300)]);
new WaysBench(game).Print();
new BoardBench(game).Print();
