using Lunvik.Levels;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Home;

/// <summary>Where the game begins: its name, its friends, and Play.</summary>
sealed class HomeScreen : ZKMachinaLoadScene
{
    const float ComeSeconds = .36f, Apart = .08f;

    public required SceneObject[] Friends { get; init; }
    public required Button Play { get; init; }

    public override void Initialize()
    {
        base.Initialize();
        // Its land isn't there yet.
        Object.Active = false;
        Play.Clicked += NextLevel.Open;
        OnShow += Greet;
    }

    void Greet()
    {
        var greeting = Sequence.Of();
        for (int i = 0; i < Friends.Length; i++)
            greeting.Insert(i * Apart, Friends[i].Rect.SlideYTo(Friends[i].Rect.AnchoredPosition.Y, ComeSeconds).From(-520).Ease(Ease.OutBack));
        greeting.Unscaled().Play();
    }

    [Template("Screens/Home")]
    static SceneObject Build()
    {
        var basil = Kit.Somebody("basil", "basil-happy", 464).Hold(Anchor.LowerRight, -10, -2);
        var hazel = Kit.Somebody("hazel", "happy", 512).Hold(Anchor.LowerRight, -352, -2);
        var logo = Start.Logo.Make().Hold(Anchor.UpperLeft, 33, -63);
        logo.LocalScale = new(.93f);
        var play = Kit.Button("home_play", width: 420, height: 196, letters: 110).Named("Play").Hold(Anchor.LowerLeft, 330, 124);
        var settings = Kit.IconButton("icons/gear").Named("Settings").Hold(Anchor.UpperRight, -30, -14).With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.Settings));
        return new SceneObject("Home") { Rect.Filling(), new SceneObject("Edges") { Rect.Filling(), new SafeArea(), basil, hazel, logo, play, settings } }
            .With(_ => new HomeScreen { Friends = [hazel, basil], Play = play.Get<Button>()!, UsesDefaultModal = false });
    }
}
