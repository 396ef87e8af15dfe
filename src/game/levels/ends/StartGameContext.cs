using Match3Base;
using ZKMatch3Base;

namespace Lunvik.Levels;

/// <summary>Before the board is built: a life is held, the attempt is counted, and nobody meets a new booster with empty hands.</summary>
public sealed class StartGameContext(IMatch3System match3System, ILivesSystem livesSystem) : Match3DefaultStart
{
    const string PROGRESSION_STAGE_TYPE = "Progression";

    public override void RunBeforeMatch3Initialize(IStageConfig stage)
    {
        base.RunBeforeMatch3Initialize(stage);
        livesSystem.RegisterLifeToBeConsumedOnNextSession();
        if (stage.DefinesSpotlightBoosterInfo()) GiveForTutorial(stage.GetSpotlightBoosterType());
        CountAttempt();
    }

    static void GiveForTutorial(DestructionBoosterType booster)
    {
        if (Match3BoosterData.GetBoosterAmount(booster) <= 0) ZKApp.Credits.AddCredits(Match3BoosterData.GetBooster(booster).Credit.ToString(), 1, "Tutorial");
    }

    void CountAttempt()
    {
        int position = match3System.GetMatch3Level() + 1;
        var row = match3System.GetMatch3Dao(position) ?? new() { StagePosition = position, StageType = PROGRESSION_STAGE_TYPE };
        row.NumberOfAttempts++;
        match3System.InsertMatch3Dao(row);
    }
}
