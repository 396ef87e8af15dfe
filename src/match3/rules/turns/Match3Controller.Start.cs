/*
 * Locks touch, lets the start strategy run, and waits for the callback it gives for the banner's
 * exit. That callback places the stage boosters and passes Begin on, so touch comes back and the
 * board is checked again only after InitStageBoosters calls it, or at once without a booster
 * controller.
 */
namespace Match3Base;

public sealed partial class Match3Controller
{
    /// <summary>The player may begin as soon as the banner has gone and the chosen boosters are on the board.</summary>
    public void StartGame()
    {
        SetTouchInteraction(false);
        var start = Match3Context.StartGameStrategy;
        start.RunAfterMatch3Initialize(StageConfig);
        start.RunAfterStartGameBannerExit(PlaceBoostersAndBegin);
        events.DispatchEvent<OnMatch3GameStarted>();
    }

    void PlaceBoostersAndBegin()
    {
        if (Match3BoosterController is { } boosters) boosters.InitStageBoosters(Begin);
        else Begin();
        // Follows the call above directly and doesn't wait for Begin.
        analytics?.LogGameLevelStartedEvent(StageConfig, Match3Context.BoosterInventoryStrategy, Match3Context.Match3AnalyticsExtension);
    }

    void Begin()
    {
        SetTouchInteraction(true);
        RecheckBoardStabilization();
    }

    void ActivateStageBoosters(ActivateStageBoostersEvent placed)
    {
        Match3Context.BoosterInventoryStrategy?.UpdateBoosterAmount();
        Match3Context.BoosterInventoryStrategy?.UsePreGameBooster(placed.BoosterCredit);
    }
}
