using Lunvik.DailyRewards;
using Lunvik.SpecialProductOffer;
using Lunvik.Survey;

namespace Lunvik.House;

/// <summary>What comes to the player by itself: one after the other, when the house has come to rest, and never into a lesson.</summary>
public sealed partial class HouseSceneController
{
    SurveyOfferController? survey;
    SpecialProductOfferController? specialOffers;

    void OfferWhatIsNew()
    {
        survey = new(new SurveyRemoteConfig(), Flow, gameStatus);
        survey.Init();
        specialOffers = new(triggerableActions!, Flow, gameStatus);
        specialOffers.Init();
        if (!Onboarding.IsTeaching) new DailyRewardsController(Flow, gameStatus.CreditsSystem).CheckDailyReward();
    }

    void StopOffering()
    {
        survey?.Dispose();
        specialOffers?.Dispose();
    }
}
