using ZKQuorl;

namespace Lunvik.Home;

/// <summary>What lies behind the home screen: the hill with the cottage, and far behind it sky and trees.</summary>
static class HomeScene
{
    const string Name = "Home", Sky = "Sky", Land = "Land";

    /// <summary>It can be seen.</summary>
    public static bool IsLoaded => Scenes.IsLoaded(Name);

    [Scene(Name)]
    static IEnumerable<SceneObject> Build()
    {
        var garden = new SceneObject("Garden")
        {
            new Canvas { InWorld = true }, new Match3Base.Backdrop(), new OneShotSound { AudioKey = "mus_house_layer_base_loop" },
            new SceneObject("Picture") { Rect.Filling(), new Cover(), Kit.Picture("scenes/garden") },
        };
        var sky = new SceneObject("Sky") { new Camera { Order = 0, Layers = [Sky] } };
        return Scenes.All<HomeLand>(inactive: true).Count > 0 ? [Seen(garden, Sky), sky] : [Seen(garden, Sky), sky, BuildLand()];
    }

    static SceneObject BuildLand()
    {
        var eye = new SceneObject("Eye") { new Camera { Order = 1, Layers = [Land] }, new HomeView() };
        (eye.LocalPosition, eye.LocalAngles) = (new(-3.75f, 1.55f, 1.65f), new(14, -30, 0));
        return Seen(new("Land") { new HomeLand(), Template.At("Landscapes/Hill")!.Copy(), eye }, Land);
    }

    static SceneObject Seen(SceneObject o, string layer)
    {
        o.Layer = layer;
        foreach (var child in o.Children) Seen(child, layer);
        return o;
    }
}

/// <summary>The land is built, lit and drawn once. While the player is elsewhere it waits unseen.</summary>
sealed class HomeLand : Component
{
    protected override void OnCreated()
    {
        Object.KeepAcrossLoads();
        Scenes.Loaded += ShowAtHome;
    }

    protected override void OnDestroyed() => Scenes.Loaded -= ShowAtHome;

    void ShowAtHome(Scene loaded) => Object.Active = HomeScene.IsLoaded;
}

/// <summary>Keeps the land in its place behind the widgets, whatever shape the window has.</summary>
sealed class HomeView : Component
{
    // So many of the widgets' units are a metre of the land.
    const float UnitsInMetre = 116;

    protected override void OnEnabled() => Fit();
    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        float scale = MathF.Min(Screen.Width / 1920f, Screen.Height / 1080f);
        if (scale > 0) Get<Camera>()!.HalfHeight = Screen.Height / scale / 2 / UnitsInMetre;
    }
}
