/*
 * Shows a full-screen advert of the game's own goods and reports whether it was watched to the
 * end. Show opens the poster and starts Play, which counts adTime down, waits for a request to
 * close, slides the poster away and calls back. The cross, the Done button and the back key meet
 * in CloseVideo, which just raises buttonClicked; Play reads the flag and decides what it means.
 * Build makes the hidden template that Instance copies when it finds no ad.
 */
using System.Collections;

namespace ZKQuorl.Ads.Networks;

/// <summary>An ad of our own, for what the neighbours make. Who watches it to the end has earned the reward; the cross is there all the time.</summary>
public sealed class RewardedDummyAd : Component
{
    const int OverAll = 800;
    const float SlideSeconds = .3f, HopSeconds = .5f, Low = -50, High = -24;

    /// <summary>
    /// It doesn't pop by itself, so Close has to remove what Open pushed.
    /// </summary>
    readonly ZKBackKeyAction backKey;
    bool buttonClicked;
    int next;

    public RewardedDummyAd() => backKey = new(CloseVideo, shouldPopAutomatically: false);

    public required Text timeRemaining { get; init; }
    public required ProgressBar progressBar { get; init; }
    public required Button Done { get; init; }
    public float adTime { get; set; } = 5;
    /// <summary>One is shown each time, in turn.</summary>
    public required SceneObject[] Wares { get; init; }

    /// <summary>There is one for all networks. It stays when scenes change.</summary>
    public static RewardedDummyAd Instance
    {
        get
        {
            // The search takes in inactive objects because the ad is hidden between shows;
            // otherwise a second copy would be made.
            if (Scenes.Find<RewardedDummyAd>(inactive: true) is { } ad) return ad;
            var made = Template.At("RewardedDummyAd")!.Copy();
            made.KeepAcrossLoads();
            return made.Get<RewardedDummyAd>()!;
        }
    }

    /// <param name="callback">Told when it's closed, and whether the reward is earned.</param>
    public void Show(AdLocation location, Action<AdLocation, bool> callback)
    {
        Open();
        Run(Play(location, callback));
    }

    public void CloseVideo() => buttonClicked = true;

    IEnumerator Play(AdLocation location, Action<AdLocation, bool> callback)
    {
        float remaining = adTime;
        // Clears a click left from the last show and locks Done, so during the countdown it takes
        // the cross or the back key to interrupt.
        buttonClicked = Done.Interactable = false;
        bool interrupted = false;
        while (remaining >= 0)
        {
            remaining -= Time.UnscaledDelta;
            progressBar.Part = remaining / adTime;
            // The last pass takes remaining below zero, so it is held at 0: -0.01 still reads 00.
            timeRemaining.Value = MathF.Max(remaining, 0).ToString("00");
            // This is an assignment, not a comparison. The flag as it stood at the last pass
            // decides the reward; a click after the countdown only closes the ad.
            if (interrupted = buttonClicked) break;
            yield return Wait.EndOfFrame;
        }
        timeRemaining.Value = "OK!";
        // Now it looks like a button.
        Done.Interactable = true;
        // After an interruption the flag is already up, so no second click is needed.
        yield return Wait.Until(() => buttonClicked);
        Close();
        callback(location, !interrupted);
    }

    void Open()
    {
        // Close's slide may still be running, and its end would hide the ad that is being opened.
        Tween.KillOf(this);
        Object.Active = true;
        for (int i = 0; i < Wares.Length; i++) Wares[i].Active = i == next;
        Slide(0).From(-Object.Rect.Height).Ease(Ease.OutCubic).Play();
        Wares[next].Below("Thing").Rect.SlideYTo(High, HopSeconds).From(Low).Ease(Ease.OutQuad).Forever(backAndForth: true).For(this).Unscaled().Play();
        // Moves on only after the hop above has used the index: three wares give 0, 1, 2, then 0
        // again. Wares needs at least one entry.
        next = (next + 1) % Wares.Length;
        ZKBackKeyManager.Instance.PushAction(backKey);
        ZKApp.Audio.PlaySound("sfx_interface_popup_in");
    }

    void Close()
    {
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        // Ends the endless hop. It must come before the slide is made, since that is tied to this
        // ad too and would be killed with it.
        Tween.KillOf(this);
        ZKApp.Audio.PlaySound("sfx_interface_popup_out");
        Slide(-Object.Rect.Height).Ease(Ease.InCubic).OnComplete(() => Object.Active = false).Play();
    }

    Tween<float> Slide(float to) => Object.Below("Poster").Rect.SlideYTo(to, SlideSeconds).For(this).Unscaled();

    /// <summary>
    /// Open finds the picture by the name Thing. The term names the object and the ribbon and, with
    /// _says added, the bubble's sentence: ad_pie gives ad_pie_says.
    /// </summary>
    static SceneObject Ware(string who, string face, string thing, string term) => new(term)
    {
        Rect.Filling(),
        Kit.Picture(thing, 480, 620).Named("Thing").Hold(Anchor.Middle, 420, Low),
        Kit.Somebody(who, face, 780).Hold(Anchor.LowerLeft, 30, -80),
        Kit.Ribbon(term, 960).Hold(Anchor.Top, -110, -50),
        Kit.Bubble(620, 170, new(60, 230), Kit.Sentence(term + "_says", 46, 540).Hold(Anchor.Middle)).Hold(Anchor.LowerLeft, 550, 675),
    };

    [Template("RewardedDummyAd")]
    static SceneObject Build()
    {
        SceneObject[] wares =
        [
            Ware("basil", "basil-happy", "goals/lemonade", "ad_lemonade"),
            Ware("hazel", "proud", "goals/pie", "ad_pie"),
            Ware("basil", "basil-happy", "treasures/gnome", "ad_gnome"),
        ];
        var time = Kit.Clock("05", 230, 48).Hold(Anchor.UpperRight, -170, -44).With(_ => new TouchArea())
            .With(_ => new Button { Colours = ControlColours.None }).With(_ => new PressMotion()).With(_ => new DefaultSFXButton());
        var progress = Kit.Progress(1000, 44, 1).Hold(Anchor.Bottom, 400, 40);
        var cross = Kit.Cross().Hold(Anchor.UpperRight, -36, -30);
        var rays = Kit.Rays("#ffffff66", 2800).Hold(Anchor.Middle, 420, Low);
        var sky = new SceneObject("Sky") { Rect.Filling(-2), new Image { Colour = "#8fe3d6" }, new Mask(), rays };
        var edges = new SceneObject("Edges") { Rect.Filling(), new SafeArea(), time, progress, cross };
        var poster = new SceneObject("Poster") { Rect.Filling(), sky };
        // Nobody taps what lies behind while the poster is still on its way.
        var area = new SceneObject("Area") { Rect.Filling(), new TouchArea() };
        return new SceneObject("RewardedDummyAd") { new Canvas { Order = OverAll }, area, poster.With(wares).With(edges) }.With(_ =>
        {
            var ad = new RewardedDummyAd { timeRemaining = time.Text("Time"), progressBar = progress.Get<ProgressBar>()!, Done = time.Get<Button>()!, Wares = wares };
            cross.Get<Button>()!.Clicked += ad.CloseVideo;
            ad.Done.Clicked += ad.CloseVideo;
            return ad;
        }).Shown(false);
    }
}
