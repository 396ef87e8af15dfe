/*
 * Hands out the objects through which the game reports events, all built on one analytics service
 * and one parameter hub. Initialize must come first, since it stores both and creates the manager
 * of player properties. After that a caller asks for a reporter, calls its Log method and may drop
 * it, because a new one is made at each request. Only the property manager is kept, as it listens
 * to game events for as long as it is registered.
 */
using IShopAnalytics = Lunvik.Shop.IShopAnalytics;
using ShopVisits = Lunvik.Shop.ShopAnalytics;

namespace Lunvik.Analytics;

/// <summary>Everything that the game reports about its players. Each answer sends one kind of event.</summary>
public interface IGameAnalytics
{
    /// <summary>
    /// Must run before anything else here is used, as the reporters are built from the first two
    /// arguments.
    /// </summary>
    void Initialize(IAnalytics analytics, IGameAnalyticsParameterHub gameAnalyticsParameterHub, IEventManager eventManager);

    IDecorationStartedAnalytics DecorationStarted();
    IDecorationFinishedAnalytics DecorationFinished();
    INarrativeStartedAnalytics NarrativeStarted();
    INarrativeFinishedAnalytics NarrativeFinished();
    IOnboardingStartedAnalytics OnboardingStarted();
    IOnboardingFinishedAnalytics OnboardingFinished();
    IRewardAnalytics Reward();
    IStageProgressionAnalytics StageProgression();
    IEndGameWinFullBarAnalytics EndGameWinFullBar();
    IEndGameWinClaimedPrizeAnalytics EndGameWinClaimedPrize();
    /// <summary>
    /// Unlike its neighbours, this one sets lasting properties of the player instead of sending an
    /// event.
    /// </summary>
    IUserPropertyManager UserPropertyManager();
    ISurveyPopupOpenedAnalytics SurveyPopupOpened();
    ISurveyStartedAnalytics SurveyStarted();
    ISurveyRejectedAnalytics SurveyRejected();
    ISurveyFinishedAnalytics SurveyFinished();
    IHouseUnlockedAnalytics HouseUnlocked();
    IHouseFinishedAnalytics HouseFinished();
    IRoomUnlockedAnalytics RoomUnlocked();
    IRoomFinishedAnalytics RoomFinished();
    ISlotUnlockedAnalytics SlotUnlocked();

    /// <summary>
    /// These three are properties, not methods, but reading one still makes a new object each time.
    /// </summary>
    IRewardedVideoAnalytics RewardedVideoAnalytics { get; }
    IVirtualOfferAnalytics VirtualOfferAnalytics { get; }
    IShopAnalytics ShopAnalytics { get; }
}

/// <summary>Those who send events remember nothing, so each is made when it is asked for.</summary>
public sealed class GameAnalytics : IGameAnalytics
{
    /// <summary>
    /// These stay null until Initialize has run; the null! only quiets the compiler. A reporter
    /// asked for too early fails in the null checks of its base constructor, while
    /// UserPropertyManager() would simply answer null.
    /// </summary>
    IAnalytics analytics = null!;
    IGameAnalyticsParameterHub hub = null!;
    UserPropertyManager userPropertyManager = null!;

    /// <summary>
    /// The parameter has the same name as the field, so "this" is needed to reach the field.
    /// </summary>
    public void Initialize(IAnalytics analytics, IGameAnalyticsParameterHub gameAnalyticsParameterHub, IEventManager eventManager)
    {
        (this.analytics, hub) = (analytics, gameAnalyticsParameterHub);
        // Creating the manager also subscribes it to the event manager, so player properties
        // follow the game from here on without further calls. Call Initialize once: each call
        // makes another manager with listeners of its own.
        userPropertyManager = new(analytics, eventManager);
    }

    /// <summary>
    /// Gives the same object at each call, since a second manager would listen to the same events
    /// and set each property twice.
    /// </summary>
    public IUserPropertyManager UserPropertyManager() => userPropertyManager;

    /// <summary>
    /// A new event needs three things: its interface and class, a method in the interface above,
    /// and a line like these. The class chooses its event name and shared keys itself, so only the
    /// service and the hub are passed on.
    /// </summary>
    public IDecorationStartedAnalytics DecorationStarted() => new DecorationStartedAnalytics(analytics, hub);
    public IDecorationFinishedAnalytics DecorationFinished() => new DecorationFinishedAnalytics(analytics, hub);
    public INarrativeStartedAnalytics NarrativeStarted() => new NarrativeStartedAnalytics(analytics, hub);
    public INarrativeFinishedAnalytics NarrativeFinished() => new NarrativeFinishedAnalytics(analytics, hub);
    public IOnboardingStartedAnalytics OnboardingStarted() => new OnboardingStartedAnalytics(analytics, hub);
    public IOnboardingFinishedAnalytics OnboardingFinished() => new OnboardingFinishedAnalytics(analytics, hub);
    public IRewardAnalytics Reward() => new RewardAnalytics(analytics, hub);
    public IStageProgressionAnalytics StageProgression() => new StageProgressionAnalytics(analytics, hub);
    public IEndGameWinFullBarAnalytics EndGameWinFullBar() => new EndGameWinFullBarAnalytics(analytics, hub);
    public IEndGameWinClaimedPrizeAnalytics EndGameWinClaimedPrize() => new EndGameWinClaimedPrizeAnalytics(analytics, hub);
    public ISurveyPopupOpenedAnalytics SurveyPopupOpened() => new SurveyPopupOpenedAnalytics(analytics, hub);
    public ISurveyStartedAnalytics SurveyStarted() => new SurveyStartedAnalytics(analytics, hub);
    public ISurveyRejectedAnalytics SurveyRejected() => new SurveyRejectedAnalytics(analytics, hub);
    public ISurveyFinishedAnalytics SurveyFinished() => new SurveyFinishedAnalytics(analytics, hub);
    public IHouseUnlockedAnalytics HouseUnlocked() => new HouseUnlockedAnalytics(analytics, hub);
    public IHouseFinishedAnalytics HouseFinished() => new HouseFinishedAnalytics(analytics, hub);
    public IRoomUnlockedAnalytics RoomUnlocked() => new RoomUnlockedAnalytics(analytics, hub);
    public IRoomFinishedAnalytics RoomFinished() => new RoomFinishedAnalytics(analytics, hub);
    public ISlotUnlockedAnalytics SlotUnlocked() => new SlotUnlockedAnalytics(analytics, hub);

    public IRewardedVideoAnalytics RewardedVideoAnalytics => new RewardedVideoAnalytics(analytics, hub);
    public IVirtualOfferAnalytics VirtualOfferAnalytics => new VirtualOfferAnalytics(analytics, hub);
    /// <summary>
    /// The shop's types live in another namespace and are reached through the two aliases at the
    /// top, which spares importing all of it.
    /// </summary>
    public IShopAnalytics ShopAnalytics => new ShopVisits(analytics, hub);
}
