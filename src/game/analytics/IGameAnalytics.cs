/*
 * States what the rest of the game can report, without tying callers to the classes that do it. A
 * caller runs Initialize once, asks for the reporter of an event and calls its Log method with the
 * values that only the caller knows; shared values come from the hub.
 */
using ZKQuorl;
using ZKQuorl.Services;
using IShopAnalytics = Lunvik.Shop.IShopAnalytics;

namespace Lunvik.Analytics;

/// <summary>Everything that the game reports about its players. Each answer sends one kind of event.</summary>
public interface IGameAnalytics
{
    /// <summary>
    /// Providers of shared values may register with the hub after this call, because the hub asks
    /// them only when an event is sent.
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
    /// Answers with the manager of player properties, which also works by itself by listening to
    /// the event manager given to Initialize.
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

    IRewardedVideoAnalytics RewardedVideoAnalytics { get; }
    IVirtualOfferAnalytics VirtualOfferAnalytics { get; }
    IShopAnalytics ShopAnalytics { get; }
}
