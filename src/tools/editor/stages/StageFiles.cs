using System.Text;

namespace Tools.Editor;

/// <summary>Where stages lie: those of the game, and the files that the editor writes beside the player's other files.</summary>
static class StageFiles
{
    public const string BuiltIn = "Match3/Configs/Stages/";

    public static string Folder => Directory.CreateDirectory(Path.Combine(World.Current.Data, "Stages")).FullName;

    public static string PathOf(string name) => Path.Combine(Folder, name + ".json");

    public static StageConfig? Find(string name) => Resources.Load<StageConfig>(BuiltIn + name);

    public static void Write(StageConfig stage) => Replacement.WriteWhole(PathOf(stage.Name), Encoding.UTF8.GetBytes(StageJson.Write(stage)));
}
