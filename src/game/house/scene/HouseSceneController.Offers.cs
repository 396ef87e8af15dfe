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
        survey = new();
        survey.Init();
        specialOffers = new(triggerableActions!, Flow, GameStatus.Instance);
        specialOffers.Init();
        if (!Onboarding.IsTeaching) new DailyRewardsController(Flow, GameStatus.Instance.CreditsSystem).CheckDailyReward();
    }

    void StopOffering()
    {
        survey?.Dispose();
        specialOffers?.Dispose();
    }
}
