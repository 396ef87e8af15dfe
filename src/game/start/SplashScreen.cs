using System.Collections;
using System.Numerics;
using Lunvik.Home;

namespace Lunvik.Start;

/// <summary>Welcomes the player while the game starts, and gives way to it without a gap.</summary>
public sealed class SplashScreen : LoadingScreenBase
{
    const float HopSeconds = .3f, Later = .12f, SinkSeconds = .2f, FadeSeconds = .3f, MoveSeconds = .45f, Below = -900;
    // The start goes in leaps; the bar glides. Its second half is the game's own content, and the first screen, which is drawn behind the splash.
    const float BarSpeed = 3, StartShare = .5f, LongestSeconds = 4;

    float progress, speed = BarSpeed;

    public required CanvasGroup Garden { get; init; }
    public required SceneObject Logo { get; init; }
    public required SceneObject[] Friends { get; init; }
    public required ProgressBar Bar { get; init; }
    public required Text Amount { get; init; }
    /// <summary>Says why the bar stands still.</summary>
    public required SceneObject Trouble { get; init; }

    protected override void OnEnabled()
    {
        ZKApp.InitializationProgressEvent += Follow;
        ZKFirebase.CheckFailed += Explain;
    }

    protected override void OnDisabled()
    {
        ZKApp.InitializationProgressEvent -= Follow;
        ZKFirebase.CheckFailed -= Explain;
    }

    void Explain(string problem) => Trouble.Active = true;

    void Follow(float part)
    {
        progress = part * StartShare;
        Trouble.Active = false;
    }

    /// <summary>All of it is there from the first picture on: the window opens with it.</summary>
    public override void Show()
    {
        var hello = Sequence.Of();
        foreach (var part in (ReadOnlySpan<SceneObject>)[Logo, .. Friends])
        {
            var size = part.LocalScale;
            hello.Insert(Later, Sequence.Of(
                part.ScaleTo(size * new Vector3(1.03f, 1.05f, 1), HopSeconds / 3),
                part.ScaleTo(size, HopSeconds).Ease(Ease.OutBack)));
        }
        hello.Unscaled().Play();
    }

    protected override void OnUpdate()
    {
        Bar.Part = MathF.Min(progress, Bar.Part + speed * Time.UnscaledDelta);
        Amount.Value = $"{Bar.Part * 100:0}%";
    }

    public override void Hide()
    {
        // A restart may begin before it's gone, and has a splash of its own.
        ZKApp.InitializationProgressEvent -= Follow;
        progress = 1;
        // From here on the bar is the clock: when it's full, the splash waits no longer for what is drawn behind it.
        speed = (1 - Bar.Part) / LongestSeconds;
        Run(GiveWay());
    }

    /// <summary>Stays until all that lies behind it can be seen. Where that takes too long, the rest of it comes softly.</summary>
    IEnumerator GiveWay()
    {
        yield return Wait.Until(static () => ZKMachina.Instance.GetCurrentState() is not (ZKMachinaStates.INIT or ZKMachinaStates.DLC_LOADER));
        yield return Wait.Until(() => World.Current.IsSharp || Bar.Part == 1);
        speed = BarSpeed;
        yield return Wait.Until(() => Bar.Part == 1);
        var leaving = Sequence.Together(Garden.FadeTo(0, FadeSeconds));
        foreach (var friend in Friends) leaving.Insert(0, friend.Rect.SlideYTo(Below, SinkSeconds).Ease(Ease.InQuad));
        if (Scenes.Find<HomeScreen>() is { } home) TurnInto(home, leaving);
        yield return leaving.Unscaled().Play();
        base.Hide();
    }

    /// <summary>The name goes to its place at home, and the full bar becomes Play.</summary>
    void TurnInto(HomeScreen home, Sequence leaving)
    {
        var (name, play, bar) = (home.Logo, home.Play.Object, Bar.Object);
        name.Active = false;
        leaving.Insert(0, Logo.MoveTo(PlaceOf(name, Logo.Rect.Pivot), MoveSeconds).Ease(Ease.InOutQuad))
            .Insert(0, Logo.ScaleTo(name.LocalScale, MoveSeconds).Ease(Ease.InOutQuad))
            .Insert(0, bar.MoveTo(PlaceOf(play, bar.Rect.Pivot), FadeSeconds).Ease(Ease.InOutQuad))
            .Insert(0, bar.ScaleTo(0, FadeSeconds).Ease(Ease.InQuad))
            .Insert(Later, play.ScaleTo(play.LocalScale, MoveSeconds - Later).From(Vector3.Zero).Ease(Ease.OutBack))
            .OnComplete(() => name.Active = true);
    }

    /// <summary>Where a point of something at home is seen, as a place on this canvas.</summary>
    Vector3 PlaceOf(SceneObject part, Vector2 point)
    {
        var place = Vector3.Transform(new((point - part.Rect.Pivot) * part.Rect.Size, 0), part.Matrix);
        return Get<Canvas>()!.ToWorld(part.Rect.Canvas!.ToScreen(place));
    }

    [Template("Splash")]
    static SceneObject Build()
    {
        bool isUpright = Screen.Width < Screen.Height;
        var logo = Start.Logo.Make().Hold(Anchor.Top, 0, -36);
        var hazel = Kit.Somebody("hazel", "happy", 580).Hold(Anchor.LowerLeft, 0, -20);
        var basil = Kit.Box("Basil", 540, 540, Kit.Somebody("basil", "basil-happy", 540).Hold(Anchor.Middle).Mirrored()).Hold(Anchor.LowerRight, -10, -20);
        var bar = Kit.Progress(680, 64, 0, "0%").Hold(Anchor.Bottom, 0, isUpright ? 1100 : 104);
        var trouble = Kit.Title("start_trouble", 44).Hold(Anchor.Bottom, 0, isUpright ? 1186 : 190).Shown(false);
        logo.LocalScale = new(isUpright ? 1.6f : 1.12f);
        hazel.LocalScale = basil.LocalScale = new(isUpright ? 1.6f : 1);
        var garden = new CanvasGroup();
        return new SceneObject("Splash")
        {
            new Canvas { Order = 500 },
            // Nobody sees yet which buttons lie behind it.
            new SceneObject("Garden") { Rect.Filling(), new Cover(), new TouchArea(), garden, Kit.Picture(isUpright ? "scenes/garden-tall" : "scenes/garden") },
            hazel, basil, logo, bar, trouble,
            new SplashScreen
            {
                Garden = garden,
                Logo = logo,
                Friends = [hazel, basil],
                Bar = bar.Get<ProgressBar>()!,
                Amount = bar.Text("Amount"),
                Trouble = trouble,
            },
        };
    }
}
