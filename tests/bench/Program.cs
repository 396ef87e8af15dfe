using System.Reflection;
using Bench;

if (StartBench.IsChild(args))
{
    StartBench.Show(args[0], args[1]);
    return;
}
// The game says much that would bury the figures.
Log.Written += static line =>
{
    if (line.Level == LogLevel.Error) Console.Error.WriteLine(line);
};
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
Measure.Run("at rest: 1280 x 720", [game.Rest("home"), game.Rest("settings", "Settings", "SETTINGS"), game.Rest("home again", "Settings/Close", "HOME")]);
var ways = new WaysBench(game);
ways.Print();
Measure.Run("at rest: 1280 x 720", [game.Rest("house"), game.Rest("shop", "Shop", "IAP_STORE"), game.Rest("house again", "Close", "HOUSE"), game.Rest("map", "Map", "MAP"), game.Rest("house from the map", "Enter", "HOUSE")]);
ways.PrintNextHouse();
new BoardBench(game).Print();
