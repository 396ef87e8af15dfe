using Match3Base;
using ZKMatch3Base;

namespace Lunvik.Levels;

/// <summary>Unlocks the boosters whose level has come when the player is back in the house, and presents each once.</summary>
public sealed class Match3BoosterUnlocker : Component
{
    public required IMatch3System Levels { get; init; }

    protected override void OnCreated()
    {
        var boosters = Match3BoosterData.GetPreGameBoosters().Values;
        Levels.UnlockBooster(boosters);
        foreach (var booster in boosters)
        {
            if (Levels.IsBoosterLocked(booster) || !Levels.ShouldIntroduceBooster(booster)) continue;
            this.Log("{0} is new", booster.Credit);
            ZKMachina.Instance.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.BoosterTutorial, new ScreenBoosterParams { booster = booster });
            Levels.FinishPregameBoosterIntroduction(booster);
        }
    }
}
