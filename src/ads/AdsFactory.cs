/*
 * Puts the ad system together: one analytics object serves both the configuration provider and the
 * mediators, and since the Ads constructor itself subscribes to the shutdown event and asks for
 * the configuration, Create already sets that work going.
 */
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace ZKQuorl.Ads;

public static class AdsFactory
{
    /// <summary>Once for the whole run of the program: the networks can't be started twice.</summary>
    public static IAds Create(ISession session, GameCriteria gameCriteria, IPrivacyPolicy privacyPolicy, IQuorlEventProxy eventProxy, BuildConfig buildConfig)
    {
        var analytics = new AdsAnalytics(ZKAnalytics.Instance);
        return new Ads(
            new AdsConfigProvider(JsonFileProviderFactory.Create(buildConfig), new AdsConfigParser(new JsonValidator()), analytics, buildConfig),
            new NetworkFactory(privacyPolicy, buildConfig, eventProxy), new MediatorFactory(gameCriteria, analytics), session, eventProxy);
    }
}
