using Match3Base;
using ZKMatch3Base;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Lunvik.Home;

/// <summary>Leads from the home screen into the next level.</summary>
static class NextLevel
{
    static readonly PerWorld<ILevelProgress> remembered = new(static () => new RememberedProgress());

    static ILevelProgress Progress => GameServices.GetService<ILevelProgress>() ?? remembered.Value;

    /// <summary>Opens the popup before the level, now or as soon as the home screen is there.</summary>
    public static void Open()
    {
        Match3LoadScreen.OfferServices();
        if (!Match3Services.Instance.HasService<IMatch3PiecesConfigProvider>()) Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        if (Progress.Stage is not { } stage) Log.Error($"There is no stage for level {Progress.Level}");
        else ZKMachina.Instance.ScheduleTrigger(ZKMachinaStates.HOME, ZKMachinaTriggers.Match3, new PreGamePopupParams { StageConfig = stage, StageIndex = Progress.Level, Match3Context = Context() });
    }

    static Match3Context Context() => new()
    {
        BonusStrategy = new HomeBonus(Progress),
        IsBoosterLocked = static booster => booster.UnlockLevel > Progress.Level,
        OnNotEnoughBooster = Offer,
        ExternalEventManager = GameServices.GetService<IEventManager>() ?? new ZKEventManager(),
    };

    static void Offer(Match3BoosterBase booster) => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3NotEnoughBooster,
        new NotEnoughBoosterScreenParams { Booster = booster, OfferAmount = booster.PackAmount, OfferCost = booster.PackPrice });
}

/// <summary>Pays what a level has brought, and opens the next one.</summary>
sealed class HomeBonus(ILevelProgress progress) : Match3DefaultBonus
{
    public override void OnAfterBonus(IMatch3Statistics statistics)
    {
        progress.Win(statistics.GetStageIndex());
        GameServices.GetService<ICredits>()?.AddCredits(ZKCreditType.SC.ToString(), GetCurrentBonusValue(), "Match3");
        base.OnAfterBonus(statistics);
    }
}
