using System.Numerics;
using Match3.Tests;
using ZKQuorl.Flow;
using static Match3Base.Match3Constants;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace Levels;

/// <summary>Plays a level as people in a hurry do: they touch while things still fall, change their mind, and leave in the middle.</summary>
sealed class HurriedPlay(VisibleMatch match, int seed, Action<string> complain)
{
    // Between two steps of a move the board is free for a moment.
    const int FramesOfRest = 20;
    // So long they are kept, and seen much shorter.
    const int FramesOfBolts = 125;

    readonly Generator chance = new(seed);
    readonly AIMatch3Controller eyes = AIMatch3Controller.ForVisualBoard(match.Turns, 0);
    readonly Match3SceneView surroundings = Scenes.Find<Match3SceneView>()!;
    int answered;
    bool isTouching;

    bool HasNews => answered < match.Screens.Triggers.Count;

    public void Play()
    {
        match.View.OnSwapPieces += (piece, _) =>
        {
            if (!isTouching) complain($"{piece.id} of ({piece.x},{piece.y}) moves by itself");
        };
        match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.MATCH3, StateCallback.OnReturnToFront);
        // Most goes wrong at the end, so that comes soon.
        if (match.Turns.MoveCounter > 0) match.Turns.MoveCounter = chance.Range(1, match.Turns.MoveCounter);
        while (GoesOn())
        {
            isTouching = true;
            for (int i = chance.Range(1, 5); i > 0; i--) Touch();
            isTouching = false;
            if (chance.Range(0, 3) == 0) Compare();
            else Wait(30);
        }
        // Whatever it still has to say now would meet the next level.
        Wait(90);
        foreach (var root in Scenes.Active.Roots) root.Destroy();
        match.Frames(FramesOfBolts);
        if (Scenes.All<PoolableObject>() is [var left, ..]) complain($"the level was left, and {left.Object} is still seen");
        if (HasNews) complain($"the level was left, and then came {match.Screens.Triggers[answered].Trigger}");
    }

    void Wait(int most) => match.Frames(chance.Range(0, most));

    void Compare()
    {
        int rested = 0;
        match.Until(() => HasNews || (rested = match.IsResting ? rested + 1 : 0) == FramesOfRest, "the board rests");
        if (HasNews) return;
        if (match.Differences() is { Length: > 0 } differences) complain(differences);
        if (match.Strays.FirstOrDefault() is { } stray) complain($"{stray.id} still lies over ({stray.x},{stray.y})");
    }

    /// <summary>Answers whatever has opened over the level.</summary>
    bool GoesOn()
    {
        while (HasNews)
        {
            var (trigger, parameters) = match.Screens.Triggers[answered++];
            switch (trigger)
            {
                case Match3GiveUp when GivesUp():
                    match.Events.DispatchEvent<OnGiveUpEvent>();
                    if (match.Turns.Match3Statistics.IsGiveUp()) return false;
                    break;
                case Match3OutOfMoves:
                    var offer = (OutOfMovesScreenParams)parameters!;
                    Wait(60);
                    if (chance.Range(0, 4) == 0) offer.Declined();
                    else offer.Accepted(offer.CurrentBonus);
                    break;
                case Match3AllGoalsCompleted:
                    Wait(60);
                    match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit);
                    break;
                case Match3GameOverDefault:
                    match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.GAME_OVER_BANNER, StateCallback.OnEnter);
                    break;
                case Match3GameOverBubbles:
                    match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.GAME_OVER_BUBBLES, StateCallback.OnEnter);
                    break;
                case Match3PostBonus or Match3Retry: return false;
            }
        }
        return true;
    }

    /// <summary>The fewer moves are left, the sooner. What was lost while the question stood there comes first.</summary>
    bool GivesUp()
    {
        Time.Scale = 0;
        Wait(60);
        Time.Scale = 1;
        return !HasNews && chance.Range(0, match.Turns.MoveCounter + 1) == 0;
    }

    void Touch()
    {
        var (cell, way) = chance.Range(0, 4) > 0 && eyes.FindMove() is { } move ? move : (AnyCell(), DirectionUtils.OrthogonalDirectionsNoCenter[chance.Range(0, 4)]);
        switch (chance.Range(0, 24))
        {
            case 0 or 1: Press(Key.Escape); break;
            case 2: Tap(surroundings.SkipBonusButton.Object); break;
            case 3 or 4 or 5: UseTool(); break;
            case < 12:
                Tap(match.Pixel(cell));
                Wait(12);
                Tap(match.Pixel(cell + way));
                break;
            default: match.Pull(cell, way, chance.Range(1, 4) * chance.Range(1, 12)); break;
        }
    }

    /// <summary>Or takes it and puts it back.</summary>
    void UseTool()
    {
        var tools = Scenes.All<InGameBoosterButton>();
        var tool = tools[chance.Range(0, tools.Count)].Object;
        Tap(tool);
        Wait(12);
        // In a lesson only one cell will do.
        var lesson = ((StageInfo)match.Turns.StageConfig.GetStageInfo()).SpotlightUnlockedPieces;
        if (chance.Range(0, 4) == 0) Tap(tool);
        else Tap(match.Pixel(chance.Range(0, 2) == 0 && lesson.TryGetValue(0, out var lit) ? new(lit.X, lit.Y) : AnyCell()));
    }

    GridPosition AnyCell() => new(chance.Range(0, BOARD_WIDTH), chance.Range(0, BOARD_HEIGHT));

    void Tap(SceneObject thing) => Tap(thing.GetInParents<Canvas>()!.ToScreen(thing.ToWorld(Vector3.Zero)));

    void Tap(Vector2 pixel)
    {
        Do(new(InputKind.Down, pixel));
        Wait(4);
        Do(new(InputKind.Up, pixel));
    }

    void Press(Key key)
    {
        Do(new(InputKind.KeyDown, Key: key));
        Do(new(InputKind.KeyUp, Key: key));
    }

    static void Do(InputEvent what) => World.Current.Frame(1 / 60f, [what]);
}
