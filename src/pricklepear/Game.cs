using Desktop;

namespace PricklePear;

/// <summary>The whole game on one machine.</summary>
public static class Game
{
    public const string Title = "PricklePear Cottage";

    public static Machine Start(Options options)
    {
        var machine = new Machine(Title, options.DataFolder, options.Unseen);
        if (options.Scene is { } scene) Scenes.Load(scene);
        return machine;
    }
}
