using System.Collections;

namespace Lunvik.Home;

/// <summary>What lies behind the home screen: the hill with the cottage, and far behind it sky and trees.</summary>
static class HomeScene
{
    [Scene("Home")]
    static IEnumerable<SceneObject> Build() =>
    [
        new("Garden")
        {
            new Canvas { Order = -1 }, new SceneMusic { Key = "mus_house_layer_base_loop" },
            new SceneObject("Sky") { Rect.Filling(), new Cover(), Kit.Picture("scenes/garden") },
            new SceneObject("Land") { Rect.Filling(), new Portrait { Of = Template.At("Landscapes/Hill"), UnitsInMetre = 116 }, new ComingLand() },
        },
    ];
}

/// <summary>Fades the land in when it's ready: the first time that takes longer than the player should wait.</summary>
sealed class ComingLand : Component
{
    const float Seconds = .5f;

    protected override void OnStarted() => Run(Come());

    IEnumerator Come()
    {
        // The land is begun when it's first drawn.
        yield return Wait.EndOfFrame;
        if (World.Current.IsSharp) yield break;
        var land = Get<Portrait>()!;
        land.Colour = Colour.White.WithAlpha(.01f);
        yield return Wait.Until(static () => World.Current.IsSharp);
        yield return land.FadeTo(1, Seconds).Unscaled().Play();
    }
}
