using Lunvik.House;
using Lunvik.Persistence;
using Match3Base;
using Match3Base.Events;
using ZKMatch3Base;
using ZKQuorl;
using ZKQuorl.Services;

namespace Drive;

/// <summary>Saves the time to play: brings the level that runs to an end, or the player to a later one.</summary>
static class Ending
{
    public static void Force(Step step)
    {
        if (MVCRoot.instance?.GetController<Match3Controller>() is not { } match) throw step.Fail("no level runs");
        switch (step.Rest)
        {
            case "win": match.Match3GoalsController.SetAllGoalsStatusForWinOrLose(true); break;
            case "lose": match.MoveCounter = 0; break;
            case "stuck" or "bubble":
                match.Match3Context.EndGameStrategy.RunAfterMatch3EndGame(match.Match3Context, match.Match3Statistics);
                match.Match3Context.EndGameStrategy.RunAfterMatch3GameOver(step.Rest == "stuck" ? GameOverType.TooManyShuffles : GameOverType.BubbleScape);
                return;
            default: throw step.Fail("a level ends with win, lose, stuck or bubble");
        }
        // A real end comes with a move, which closes what the level teaches.
        Match3Services.Instance.GetService<IEventManager>()!.DispatchEvent<Match3SwapEvent>();
        match.RecheckBoardStabilization();
    }

    /// <summary>All levels before this one are won, what came with them is known, and the introduction is over. Or all houses before this one are finished.</summary>
    public static void Reach(Step step)
    {
        if (step.Words is ["house", var house])
        {
            ReachHouse(house);
            return;
        }
        if (!int.TryParse(step.Rest, out int level)) throw step.Fail("a level is a number");
        var levels = GameStatus.Instance.ProgressionSystem.match3System;
        levels.SetMatch3Level(level - 1);
        foreach (var booster in Match3BoosterData.GetPreGameBoosters().Values.Where(b => b.UnlockLevel < level))
        {
            levels.UnlockBooster(booster);
            levels.FinishPregameBoosterIntroduction(booster);
            levels.FinishShowTutorial(booster);
        }
        EndIntroduction();
    }

    static void ReachHouse(string wanted)
    {
        EndIntroduction();
        var progress = GameStatus.Instance.ProgressionSystem;
        for (string? house = "1"; house is not null && house != wanted; house = progress.GameProgression.GetNextHouseId(house))
        {
            progress.houseSystem.SetHouseIntroComicSeen(house);
            progress.houseSystem.SetHouseMastered(house);
            progress.houseSystem.SetMasteredCinematicAsSeen(house);
            progress.GameProgression.UnlockNextHouse(house);
        }
    }

    /// <summary>The player has been in the first house.</summary>
    static void EndIntroduction()
    {
        GameStatus.Instance.OnboardingSystem.SkipIntroTutorial();
        GameStatus.Instance.ProgressionSystem.houseSystem.SetHouseIntroComicSeen("1");
        GameStatus.Instance.PlayerSystem.SetLastHouseVisited("1");
    }

    /// <summary>Coins to decorate with.</summary>
    public static void Earn(Step step) =>
        GameStatus.Instance.CreditsSystem.AddCredits(ZKCreditType.SC, int.TryParse(step.Rest, out int coins) ? coins : throw step.Fail("coins are a number"), "drive");

    /// <summary>Takes the first thing that the open catalogue has for its place.</summary>
    public static void Decorate(Step step)
    {
        if (SlotController.SelectedSlot is not { } place) throw step.Fail("no place is chosen");
        place.ApplyDecoration(place.GetDecorationStatus()[0].Model!.Config, isNewDecoration: true, null, null);
    }
}
