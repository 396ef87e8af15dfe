namespace ZKQuorl.Reviews;

public enum RatingValue { Rate, Later, Never }

public interface IRatingProvider
{
    /// <summary>There is a page to rate the game on.</summary>
    bool HasPage { get; }
    /// <summary>There is no dialog of the system's own.</summary>
    bool ShowNativePopUp();
    /// <summary>Shows the scene that asks, unless the player has answered for good.</summary>
    void ShowRatingPopUp(string screen);
    void RateButton();
    void LaterButton();
    void NeverButton();
    /// <summary>Lets the game ask again.</summary>
    void ClearUserRatingHistory();
}

/// <summary>Asks the player to rate the game, and remembers who doesn't want to be asked again.</summary>
public sealed class Rating(string storeUrl, IAppAnalytics appAnalytics) : IRatingProvider, IZKAppComponent
{
    const string DISABLE_RATING_KEY = "zk_rating_disable";

    public bool HasPage => Uri.IsWellFormedUriString(storeUrl, UriKind.Absolute);

    public bool ShowNativePopUp() => false;

    public void ShowRatingPopUp(string screen)
    {
        if (ZKPlayerPrefs.Get(DISABLE_RATING_KEY, false)) this.Log("User already rated the app or doesn't want to review the app.");
        else Scenes.LoadAdditive(screen);
    }

    public void RateButton()
    {
        appAnalytics.LogRating(RatingValue.Rate);
        Disable(true);
        new WebRequests().OpenURL(storeUrl);
    }

    public void LaterButton() => appAnalytics.LogRating(RatingValue.Later);

    public void NeverButton()
    {
        appAnalytics.LogRating(RatingValue.Never);
        Disable(true);
    }

    public void ClearUserRatingHistory() => Disable(false);

    static void Disable(bool disabled) => ZKPlayerPrefs.Set(DISABLE_RATING_KEY, disabled);
}

/// <summary>Knows the store page of each platform. The stores' addresses are settings.</summary>
public static class RatingFactory
{
    const string PLAY_STORE_URL = "{0}/store/apps/details?id={1}";
    const string APP_STORE_URL = "itms-apps://{0}/app/id{1}";

    public static Rating Create(IAppAnalytics appAnalytics) => new(StoreUrl(), appAnalytics);

    static string StoreUrl() =>
        OperatingSystem.IsAndroid() ? PLAY_STORE_URL.FormatInvariant(Settings.Get("PlayStore"), BuildConfig.Get().BundleId)
        : OperatingSystem.IsIOS() ? APP_STORE_URL.FormatInvariant(Settings.Get("AppStore"), BuildConfig.Get().IosAppId)
        : BuildConfig.Get().StorePage;
}
