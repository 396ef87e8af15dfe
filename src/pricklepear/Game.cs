using System.Runtime.CompilerServices;
using Desktop;
using Local;
using ZKQuorl;
using ZKQuorl.Flow;

namespace PricklePear;

/// <summary>The whole game on one machine.</summary>
public static class Game
{
    public const string Title = "PricklePear Cottage";

    // What is marked in a project, and its kinds of assets, are known once it's loaded.
    static readonly Type[] projects = [typeof(World), typeof(ZKApp), typeof(ZKQuorl.Ads.IAds), typeof(Match3Base.StageConfig), typeof(Lunvik.Start.GameInitialization), typeof(Lunvik.QA.QAToolsController)];

    /// <summary>Where in the game the player is.</summary>
    public static string State => Scenes.Find<ZKMachina>()?.GetCurrentState().ToString() ?? Scenes.Active.Name;

    /// <summary>Nothing moves, opens or loads.</summary>
    public static bool IsIdle => World.Current.IsIdle && Scenes.Find<ZKMachina>() is null or { IsIdle: true };

    public static Machine Start(Options options)
    {
        foreach (var project in projects) RuntimeHelpers.RunModuleConstructor(project.Module.ModuleHandle);
        // Collecting all templates takes as long as opening the window, so both go on at once.
        Task.Run(() => Template.At(""));
        var machine = new Machine(Title, options.DataFolder, options.Unseen);
        Scenes.Loaded += PrepareAtHome;
        Lunvik.QA.QAToolsController.Begin();
        Settings.Read(Path.Combine(options.DataFolder, "settings.json"));
        foreach (var (name, value) in options.Settings) Settings.Set(name, value);
        LocalServices.Provide(Settings.Get("outside", Path.Combine(options.DataFolder, "local")));
        if (options.Settings.GetValueOrDefault("insets")?.Split(' ') is [var left, var top, var right, var bottom])
            Screen.FakeInsets = new(float.Parse(left), float.Parse(top), float.Parse(right), float.Parse(bottom));
        machine.Icon = Sprite.At("logo/icon");
        string scene = options.Settings.GetValueOrDefault("scene") ?? options.Scene ?? "Start";
        if (Scenes.Exists(scene)) Scenes.Load(scene);
        else Log.Error($"There is no scene \"{scene}\" to begin with");
        return machine;
    }

    /// <summary>What would otherwise be done when something opens for the first time. Not before: the start would take longer.</summary>
    static void PrepareAtHome(Scene scene)
    {
        if (scene.Name != "Home") return;
        Scenes.Loaded -= PrepareAtHome;
        Task.Run(Prepare);
    }

    static void Prepare()
    {
        // A letter's outline is drawn when somebody first asks how wide it is.
        foreach (char letter in "0123456789+".Concat(Localisation.Letters))
            foreach (var weight in Enum.GetValues<Weight>()) World.Current.Painter.Set(letter.ToString(), weight);
    }
}
