using ZKQuorl.Ads;
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;

namespace Ads.Tests;

/// <summary>Banners, and ads that the game draws.</summary>
public class OtherAdsTests : AdsTest
{
    sealed class Banner(string id, bool works) : IBannerAdNetworkWrapper
    {
        public NetworkId NetworkId => id;
        public bool IsShown { get; private set; }
        public event EventHandler? AdClicked { add { } remove { } }

        public Promise ShowAd(AdLocation adLocation, BannerPosition position)
        {
            IsShown = works;
            return works ? Promise.Resolved() : Promise.Rejected(new IOException(id));
        }

        public void HideAd() => IsShown = false;
    }

    [Theory]
    [InlineData(true, "impression b 2 1 1", "impression b 2 2 2", "impression b 2 1 3")]
    [InlineData(false, "lost_impression", "lost_impression", "lost_impression")]
    public void The_first_network_with_a_banner_shows_it(bool works, params string[] told)
    {
        var config = Config("""{ "networks": [{ "name": "a", "bannerBackfillPriority": 1, "type": ["banner"] }, { "name": "b", "bannerBackfillPriority": 2, "type": ["banner"] }, { "name": "gone", "type": ["banner"] }] }""");
        var banners = Mediate(config).Banner;
        banners.ShowAd(Shop, BannerPosition.TOP);
        var shown = new Banner("b", works);
        banners.Init(config.MediationConfigs[AdType.Banner], [new Banner("a", false), shown]);
        banners.ShowAd(Shop, BannerPosition.TOP);
        banners.ShowAd(Shop, BannerPosition.TOP);
        StartSession();
        banners.ShowAd(Shop, BannerPosition.TOP);
        Assert.Equal(told, Told("tadnetwork", "tadnetwork_order", "tadsession_order", "taduser_order"));
        banners.HideAd();
        Assert.False(shown.IsShown);
    }

    [Fact]
    public void A_view_of_the_game_is_filled_and_emptied()
    {
        var config = Config(DummyFileProvider.DUMMY_CONFIG);
        var ads = Mediate(config).Native;
        ads.Init(config.MediationConfigs[AdType.Native], [new NativeDummyWrapper()]);
        var (title, icon, button) = (new Text(), new Image(), Kit.Button("Go"));
        int destroyed = 0;
        var view = new SceneObject("Ad") { Rect.Filling(), new SceneObject("Title") { new Rect(), title }, new SceneObject("Icon") { new Rect(), icon }, button }.Live()
            .Add<NativeAdObject>(new() { Title = title, IconImage = icon, CallToActionButton = button.Get<Button>()!, AdChoicesImage = icon });

        Assert.True(ads.HasAvailableAd(Shop));
        Assert.Same(view, ads.ShowAd(Shop, view, null));
        Assert.Equal(("Also, Zelkor Rules", "Dummy CTA", true), (title.Value, button.GetInChildren<Text>()!.Value, icon.Sprite is not null));
        Assert.True(ads.HasAvailableAd(Shop));
        ads.ClearAd(AdLocation.Default);
        Assert.Null(icon.Sprite);

        view.Set("", "", "", "", "", "", () => destroyed++);
        view.Dispose();
        view.Object.Destroy();
        Pass(.5);
        Assert.Equal(1, destroyed);
    }
}
