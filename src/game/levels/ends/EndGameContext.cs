using Lunvik.Economy;
using Lunvik.Shop;
using Match3Base;

namespace Lunvik.Levels;

/// <summary>Says what a lost level costs.</summary>
public sealed class EndGameContext(IMatch3System match3System, ILivesSystem livesSystem) : Match3DefaultEndGame
{
    public override void RunAfterMatch3EndGame(Match3Context context, IMatch3Statistics statistics)
    {
        base.RunAfterMatch3EndGame(context, statistics);
        livesSystem.CancelLifeToBeConsumedOnNextSession();
    }

    public override void RunAfterMatch3GameOver(GameOverType gameOverType)
    {
        base.RunAfterMatch3GameOver(gameOverType);
        PlayerSegmentationStatic.ReportMatch3Lose(match3System.GetMatch3Level(), gameOverType);
        match3System.SetStageClearedRewardType(ZKCreditType.SC);
        match3System.SetStageBonusReward(ZKCreditType.SC);
        // A player without moves pays when the offer of more is declined, and nobody pays for a board on which no move is possible.
        if (gameOverType is GameOverType.OutOfMoves or GameOverType.TooManyShuffles) return;
        livesSystem.CancelLifeToBeConsumedOnNextSession();
        livesSystem.RemoveLife(LivesSystem.MATCH3_LOSE_SOURCE);
    }

    /// <summary>Who leaves the offer of more moves pays with a life.</summary>
    protected override OutOfMovesScreenParams GetOutOfMovesParams()
    {
        var offer = base.GetOutOfMovesParams();
        return new()
        {
            Match3Statistics = offer.Match3Statistics,
            CurrentBonus = offer.CurrentBonus,
            Shop = ShopScreenParams.Create(ShopEntryPoint.OutOfMoves),
            Accepted = bonus =>
            {
                PlayerSegmentationStatic.ReportPurchaseOfMoreMoves();
                offer.Accepted(bonus);
            },
            Declined = () =>
            {
                livesSystem.RemoveLife(LivesSystem.MATCH3_LOSE_SOURCE);
                offer.Declined();
            },
        };
    }
}
