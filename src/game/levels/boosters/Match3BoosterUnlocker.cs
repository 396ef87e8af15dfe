using Match3Base;
using Lunvik.Persistence;
using ZKMatch3Base;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Levels;

/// <summary>Unlocks the boosters whose level has come when the player is back in the house, and presents each once.</summary>
public sealed class Match3BoosterUnlocker : Component
{
    protected override void OnCreated()
    {
        var match3System = GameStatus.Instance.ProgressionSystem.match3System;
        var boosters = Match3BoosterData.GetPreGameBoosters().Values;
        match3System.UnlockBooster(boosters);
        foreach (var booster in boosters)
        {
            if (match3System.IsBoosterLocked(booster) || !match3System.ShouldIntroduceBooster(booster)) continue;
            this.Log("{0} is new", booster.Credit);
            ZKMachina.Instance.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.BoosterTutorial, new ScreenBoosterParams { booster = booster });
            match3System.FinishPregameBoosterIntroduction(booster);
        }
    }
}
