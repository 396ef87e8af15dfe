using System.Text.RegularExpressions;
using ZKQuorl.Flow;

namespace Content.Tests;

/// <summary>What the game's files say about themselves and each other.</summary>
public sealed partial class ContentTests : IDisposable
{
    readonly World world = new();
    readonly List<string> problems = [];

    public ContentTests()
    {
        Log.Written += Note;
        // Kinds of assets are known by the projects that are loaded.
        foreach (var dll in Directory.EnumerateFiles(AppContext.BaseDirectory, "*.dll"))
            if (Path.GetFileNameWithoutExtension(dll) is "Framework" or "Ads" or "Match3" or "Game" or "Tools" or "Local")
                System.Reflection.Assembly.LoadFrom(dll);
    }

    public void Dispose() => Log.Written -= Note;

    void Note(LogLine line) { if (line.Level > LogLevel.Info) problems.Add(line.ToString()); }

    [Fact]
    public void EveryAssetCanBeReadAndFindsWhatItPointsTo()
    {
        Resources.LoadAll<Asset>("");
        foreach (var folder in Directory.Exists(Bundles) ? Directory.EnumerateDirectories(Bundles) : [])
        {
            var bundle = Bundle.Load(Path.GetFileName(folder))!;
            foreach (var asset in bundle.Assets)
                if (bundle.Load<Asset>(asset) is null && bundle.Load<Template>(asset) is null && bundle.Load<Sprite>(asset) is null)
                    problems.Add($"{bundle.Name}: there is nothing called {asset}");
            foreach (var needed in Bundle.DependenciesOf(bundle.Name)) Bundle.Load(needed);
        }
        Assert.Empty(problems);
    }

    [Fact]
    public void EveryStateOfTheFlowHasItsScreen()
    {
        foreach (var state in Resources.Load<FlowGraph>("ZKMachina/Flow")!.States.Skip(1))
            if (Template.At(state.Screen) is null) problems.Add($"{state.Name}: there is no screen called {state.Screen}");
        Assert.Empty(problems);
    }

    string Bundles => Path.Combine(world.Content.Root, "bundles");

    [Fact]
    public void EveryTextNamesTheSameValuesInAllLanguages()
    {
        var table = Csv.Read(File.ReadAllText(world.Content.File("text", "terms.csv")!));
        foreach (var row in table.Skip(1))
        {
            if (row.Length > table[0].Length) problems.Add($"{row[0]}: there are more texts than languages; does one with a comma lack its quotes?");
            if (row.Skip(1).Select(Values).Distinct().Count() > 1) problems.Add($"{row[0]}: not every language names the same values");
        }
        foreach (var language in Localisation.Languages)
            if (Localisation.Find($"language_{language.Code}_bt") is null) problems.Add($"{language.Name} has no name on its button");
        foreach (var twice in table.GroupBy(r => r[0]).Where(g => g.Count() > 1)) problems.Add($"{twice.Key}: there are two such terms");
        Assert.Empty(problems);
    }

    static string Values(string text) => string.Join(' ', InBraces().Matches(text).Select(m => m.Value).Distinct().Order());

    [GeneratedRegex(@"\{\w+\}")] private static partial Regex InBraces();
}
