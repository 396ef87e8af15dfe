using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;

namespace Tools.Editor;

/// <summary>Where stages lie: those of the game, and the files that the editor writes beside the player's other files.</summary>
public static class StageFiles
{
    public const string BuiltIn = "Match3/Configs/Stages/";

    static readonly StringComparer byNumber = StringComparer.Create(CultureInfo.InvariantCulture, CompareOptions.NumericOrdering);

    public static string Folder => Directory.CreateDirectory(Path.Combine(World.Current.Data, "Stages")).FullName;

    public static string PathOf(string name) => Path.Combine(Folder, name + ".json");

    public static StageConfig? Find(string name) => Resources.Load<StageConfig>(BuiltIn + name);

    /// <summary>As the editor opens them: a file hides the game's own stage of its name.</summary>
    public static List<StageConfig> All(SearchOption folders)
    {
        var files = StageLoadPanel.LoadJsonSerializedStages(folders);
        return [.. files.Concat(Resources.LoadAll<StageConfig>(BuiltIn).ExceptBy(files.Select(NameOf), NameOf)).OrderBy(NameOf, byNumber)];

        static string NameOf(StageConfig stage) => stage.Name;
    }

    /// <summary>Makes it a stage of the game, in this working copy. Its number is that in its name.</summary>
    public static void Publish(StageConfig stage)
    {
        var members = JsonNode.Parse(StageJson.Write(stage))!.AsObject();
        members.Insert(0, "$type", nameof(StageConfig));
        members[nameof(StageConfig.Id)] = TryParseWithDefault.ToInt32(stage.Name.Replace("Stage", ""), 0);
        members[nameof(StageConfig.HardLevel)] = stage.HardLevel;
        members.Remove(StageJson.HardLevel);
        Replacement.WriteWhole(Path.Combine(World.Current.Content.Root, "resources", BuiltIn, stage.Name + ".json"), Encoding.UTF8.GetBytes(members.ToJsonString()));
    }

    public static void Write(StageConfig stage) => Replacement.WriteWhole(PathOf(stage.Name), Encoding.UTF8.GetBytes(StageJson.Write(stage)));
}
