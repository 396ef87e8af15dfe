using System.Reflection;
using Bench;

if (StartBench.IsChild(args))
{
    StartBench.Show(args[0], args[1]);
    return;
}
// What is marked in a project is known once it's loaded.
foreach (string project in (string[])["Match3", "Game"]) Assembly.Load(project);
if (args is [] or ["rooms"]) RoomBench.Print();
if (args is [])
{
    Measure.Run("engine", EngineBench.All);
    Measure.Run("widgets", WidgetBench.All);
    Measure.Run("framework", FrameworkBench.All);
    Measure.Run("match", MatchBench.All);
    Measure.Run("sound: 20 ms of it", SoundBench.All);
    StartBench.Print();
}
if (args is ["rooms"]) return;
using var game = new OpenGame();
Measure.Run("home: 1280 x 720", [new("at rest", () => game.Frame, 300)]);
new WaysBench(game).Print();
new BoardBench(game).Print();
