using ZKQuorl.Flow;

namespace Lunvik.Economy;

/// <summary>Asks the player now and then to rate the game, until there is an answer for this version.</summary>
public interface IRatingController
{
    /// <summary>True when the question will come with that state.</summary>
    bool ShowRatingPopup(ZKMachinaStates state);
    void ShowRatingPopupByProgression(int match3Level);
    void GoToRating();
    void DismissRating();
    void NeverRate();
}
