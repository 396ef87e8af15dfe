using Desktop;

namespace PricklePear;

/// <summary>The whole game on one machine.</summary>
public static class Game
{
    public const string Title = "PricklePear Cottage";

    /// <summary>Where in the game the player is.</summary>
    public static string State => Scenes.Active.Name;

    /// <summary>Nothing moves, opens or loads.</summary>
    public static bool IsIdle => World.Current.IsIdle;

    public static Machine Start(Options options)
    {
        var machine = new Machine(Title, options.DataFolder, options.Unseen);
        string scene = options.Settings.GetValueOrDefault("scene") ?? options.Scene ?? "Start";
        if (Scenes.Exists(scene)) Scenes.Load(scene);
        else Log.Error($"There is no scene \"{scene}\" to begin with");
        return machine;
    }
}
