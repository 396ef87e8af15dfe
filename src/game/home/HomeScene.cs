using ZKQuorl;

namespace Lunvik.Home;

/// <summary>What lies behind the home screen: the hill with the cottage, and far behind it sky and trees.</summary>
static class HomeScene
{
    const string Sky = "Sky", Land = "Land";

    [Scene("Home")]
    static IEnumerable<SceneObject> Build()
    {
        var garden = new SceneObject("Garden")
        {
            new Canvas { InWorld = true }, new Match3Base.Backdrop(), new OneShotSound { AudioKey = "mus_house_layer_base_loop" },
            new SceneObject("Picture") { Rect.Filling(), new Cover(), Kit.Picture("scenes/garden") },
        };
        var sky = new SceneObject("Sky") { new Camera { Order = 0, Layers = [Sky] } };
        var land = new SceneObject("Land") { new Camera { Order = 1, Layers = [Land] }, new HomeView() };
        (land.LocalPosition, land.LocalAngles) = (new(-3.75f, 1.55f, 1.65f), new(14, -30, 0));
        var hill = Template.At("Landscapes/Hill")!.Copy();
        return [Seen(garden, Sky), sky, Seen(hill, Land), land];
    }

    static SceneObject Seen(SceneObject o, string layer)
    {
        o.Layer = layer;
        foreach (var child in o.Children) Seen(child, layer);
        return o;
    }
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
