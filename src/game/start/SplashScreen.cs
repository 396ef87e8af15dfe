using System.Collections;
using System.Numerics;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Lunvik.Start;

/// <summary>Welcomes the player while the game starts, and gives way to it without a gap.</summary>
public sealed class SplashScreen : LoadingScreenBase
{
    const float DropSeconds = .4f, RiseSeconds = .3f, Later = .12f, FadeSeconds = .3f, LogoSize = 1.12f;
    // The start goes in leaps; the bar glides.
    const float BarSpeed = 3;

    float progress;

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
        progress = part;
        Trouble.Active = false;
    }

    public override void Show()
    {
        var arrival = Sequence.Of(
            Logo.Rect.SlideYTo(Logo.Rect.AnchoredPosition.Y, DropSeconds * .6f).From(700).Ease(Ease.InQuad),
            Logo.ScaleTo(new Vector3(1.06f, .92f, 1) * LogoSize, DropSeconds * .15f),
            Logo.ScaleTo(LogoSize, DropSeconds * .25f).Ease(Ease.OutBack));
        foreach (var friend in Friends)
            arrival.Insert(Later, friend.Rect.SlideYTo(friend.Rect.AnchoredPosition.Y, RiseSeconds).From(-600).Ease(Ease.OutBack));
        arrival.Unscaled().Play();
    }

    protected override void OnUpdate()
    {
        Bar.Part = MathF.Min(progress, Bar.Part + BarSpeed * Time.UnscaledDelta);
        // Letters are there sooner than drawings, and would stand alone in the dark.
        Amount.Object.Active = Bar.Get<Image>()?.Sprite?.IsPainted != false;
        Amount.Value = $"{Bar.Part * 100:0}%";
    }

    public override void Hide()
    {
        Bar.Part = progress = 1;
        Run(GiveWay());
    }

    /// <summary>Stays until there is something behind it.</summary>
    IEnumerator GiveWay()
    {
        yield return Wait.Until(static () => ZKMachina.Instance.GetCurrentState() is not (ZKMachinaStates.INIT or ZKMachinaStates.DLC_LOADER));
        yield return Object.Get<CanvasGroup>()!.FadeTo(0, FadeSeconds).Unscaled().Play();
        base.Hide();
    }

    /// <summary>Behind the splash the game looks whether all its content is there.</summary>
    [Template("Screens/Loader")]
    static SceneObject Loader() => new("Loader") { Rect.Filling(), new ZKMachinaScreenBase { UsesDefaultModal = false } };

    [Template("Splash")]
    static SceneObject Build()
    {
        var logo = Start.Logo.Make().Hold(Anchor.Top, 0, -36);
        logo.LocalScale = new(LogoSize);
        var hazel = Kit.Somebody("hazel", "happy", 580).Hold(Anchor.LowerLeft, 0, -20);
        var basil = Kit.Box("Basil", 540, 540, Kit.Somebody("basil", "basil-happy", 540).Hold(Anchor.Middle).Mirrored()).Hold(Anchor.LowerRight, -10, -20);
        var bar = Kit.Progress(680, 64, 0, "0%").Hold(Anchor.Bottom, 0, 104);
        var trouble = Kit.Title("start_trouble", 44).Hold(Anchor.Bottom, 0, 190);
        trouble.Active = false;
        return new SceneObject("Splash")
        {
            new Canvas { Order = 500 }, new CanvasGroup(),
            new SceneObject("Garden") { Rect.Filling(), new Cover(), Kit.Picture(Screen.Width < Screen.Height ? "scenes/garden-tall" : "scenes/garden") },
            hazel, basil, logo, bar, trouble,
            new SplashScreen { Logo = logo, Friends = [hazel, basil], Bar = bar.Get<ProgressBar>()!, Amount = bar.Text("Amount"), Trouble = trouble },
        };
    }
}
