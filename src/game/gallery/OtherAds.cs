/*
 * Offers a button and two toggles that call up a full-screen ad, a banner and a native ad. The
 * full-screen mediator comes from the caller of Build, while banner and native run through
 * mediators made here from a small config that names a dummy network. OnCreated gives these their
 * wrappers before it wires the controls, and OnUpdate keeps the full-screen button in step with
 * what its mediator allows. Strip draws the banner; Drawn lays out the view for the native ad.
 */
using ZKQuorl.Ads;
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;

namespace Lunvik.Gallery;

/// <summary>The kinds of ads that no place of the game shows: over the whole screen, along an edge, and in a view of the game's own.</summary>
sealed class OtherAds : Component
{
    // No real network has either of them.
    static readonly AdsConfig config = new AdsConfigParser(new JsonValidator())
        .Parse("""{ "ads_json": { "networks": [{ "name": "dummy", "type": ["native", "banner"] }] } }""")!;

    readonly AdMediators own = new MediatorFactory(new(), new AdsAnalytics(ZKAnalytics.Instance)).Create(ZKApp.Session, config);

    public required IInterstitialDevMediator FullScreen { get; init; }
    public required Button Watch { get; init; }
    public required Toggle Banner { get; init; }
    public required Toggle Native { get; init; }
    public required NativeAdObject View { get; init; }

    protected override void OnCreated()
    {
        // These two lookups by type rely on the JSON above naming both "banner" and "native".
        own.Banner.Init(config.MediationConfigs[AdType.Banner], [new Strip()]);
        own.Native.Init(config.MediationConfigs[AdType.Native], [new NativeDummyWrapper()]);
        Watch.Clicked += () => FullScreen.ShowAd(AdLocation.Default, null);
        Banner.Changed += on =>
        {
            if (on) own.Banner.ShowAd(AdLocation.Default, BannerPosition.BOTTOM);
            else own.Banner.HideAd();
        };
        Native.Changed += on =>
        {
            // The view is switched on before the mediator is asked to fill it, and off before the
            // ad is cleared.
            View.Object.Active = on;
            if (on) own.Native.ShowAd(AdLocation.Default, View, null);
            else own.Native.ClearAd(AdLocation.Default);
        };
        // Turning the toggle off, instead of hiding the view here, leaves hiding and clearing to
        // the handler above and keeps the toggle true to what is shown.
        View.CallToActionButton.Clicked += () => Native.IsOn = false;
    }

    /// <summary>The first may come after half a minute, and each further one as long after the last.</summary>
    protected override void OnUpdate() =>
        Watch.Interactable = FullScreen.HasAvailableAd(AdLocation.Default) && FullScreen.IsCriteriaSatisfied(AdLocation.Default, AdLocation.Default, out _);

    /// <summary>
    /// The strip hangs on a canvas of its own, outside this page, and would otherwise stay on the
    /// screen when the page goes.
    /// </summary>
    protected override void OnDisabled() => own.Banner.HideAd();

    public static SceneObject Build(IInterstitialDevMediator fullScreen)
    {
        // The parts are held in locals because they are needed twice: as children of the page and
        // as sources of the components that OtherAds requires.
        var (watch, banner, native, view) = (Kit.Button("Full screen", Look.Green, 400, 84, letters: 44).Named("FullScreen"),
            Kit.Option("Banner", 400, 84).Named("Banner"), Kit.Option("Drawn by the game", 500, 84).Named("Native"), Drawn());
        return new SceneObject("OtherAds") { Rect.Filling(), Kit.Row(30, watch, banner, native).Hold(Anchor.Bottom, 0, 36), view.Hold(Anchor.Middle, 0, 50) }.With(_ => new OtherAds
        {
            FullScreen = fullScreen, Watch = watch.Get<Button>()!, Banner = banner.Get<Toggle>()!, Native = native.Get<Toggle>()!, View = view.Get<NativeAdObject>()!,
        });
    }

    /// <summary>The game's own view. Whatever the network writes has its place in it.</summary>
    static SceneObject Drawn()
    {
        SceneObject Words(float size, float width) => Kit.Sentence("", size, width).Aligned(Anchor.Left);
        var (title, social, body, sponsored, choices) = (Kit.Label("", 60), Words(34, 520), Words(46, 520), Words(30, 400), Words(30, 240));
        var (icon, media, sign) = (Kit.Picture("pieces/pear", 130), Kit.Picture("scenes/garden", 560, 360), Kit.Picture("icons/burr", 48));
        var answer = Kit.Button("", Look.Green, 420, 116, letters: 48).Named("Answer");
        // The card starts hidden, and the handler of the Native toggle switches it on. Its texts
        // begin empty, while its pictures have something to show from the start.
        return Kit.Card(CardLook.Gold, 1260, 620,
            icon.At(40, 36), title.At(200, 40), sponsored.At(200, 116), media.At(40, 196), body.At(650, 210), social.At(650, 290), answer.At(650, 430), sign.At(920, 52), choices.At(980, 58))
            .Shown(false).With(_ => new NativeAdObject
            {
                Title = title.Get<Text>()!, SocialContext = social.Get<Text>()!, Body = body.Get<Text>()!, Sponsored = sponsored.Get<Text>()!,
                IconImage = icon.Get<Image>()!, MediaView = media.Get<Image>()!, CallToActionButton = answer.Get<Button>()!,
                AdChoicesImage = sign.Get<Image>()!, AdChoicesText = choices.Get<Text>()!,
            });
    }

    sealed class Strip : IBannerAdNetworkWrapper
    {
        const int OverPages = 700;

        SceneObject? shown;

        public NetworkId NetworkId => DummyNetworkInitializer.NETWORK_ID;
        public event EventHandler? AdClicked;

        /// <summary>
        /// Nothing has to load, so the promise comes back resolved. A position other than TOP ends
        /// at the bottom edge, and adLocation makes no difference.
        /// </summary>
        public Promise ShowAd(AdLocation adLocation, BannerPosition position)
        {
            var words = Kit.Row(20, Kit.Picture("goals/lemonade", 80), Kit.Title("ad_lemonade", 44));
            var strip = Kit.Card(CardLook.Green, 1000, 96, words.Hold(Anchor.Middle)).With(_ => new Button()).Hold(position == BannerPosition.TOP ? Anchor.Top : Anchor.Bottom);
            strip.Get<Button>()!.Clicked += () => AdClicked?.Invoke(this, EventArgs.Empty);
            shown = new SceneObject("Banner") { new Canvas { Order = OverPages }, strip }.Live();
            return Promise.Resolved();
        }

        /// <summary>
        /// Before the first ShowAd there is no strip, and the call does nothing.
        /// </summary>
        public void HideAd() => shown?.Destroy();
    }
}
