using ZKQuorl;

namespace Lunvik.Home;

/// <summary>What lies behind the home screen: the hill with the cottage, and far behind it sky and trees.</summary>
static class HomeScene
{
    [Scene("Home")]
    static IEnumerable<SceneObject> Build() =>
    [
        new("Garden")
        {
            new Canvas { Order = -1 }, new OneShotSound { AudioKey = "mus_house_layer_base_loop" },
            new SceneObject("Sky") { Rect.Filling(), new Cover(), Kit.Picture("scenes/garden") },
            new SceneObject("Land") { Rect.Filling(), new Portrait { Of = Template.At("Landscapes/Hill"), UnitsInMetre = 116 } },
        },
    ];
}
