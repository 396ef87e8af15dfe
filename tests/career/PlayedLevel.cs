using Match3Base.Mock;
using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Career;

enum LevelEnd { Won, Lost, Left }

/// <summary>One level as the game plays it, with all it asks and tells the game, and nobody watching.</summary>
sealed class PlayedLevel
{
    const float GiveUpChance = .002f, MoreMovesChance = .3f, WinChance = .6f, SeedsChance = .2f, WheelChance = .5f;

    readonly OpenGame session;
    readonly Generator chance;
    readonly Gifts gifts;
    readonly SceneObject scene = new("Match3");
    readonly ZKMachinaMockImplementation screens = new();
    readonly Match3Controller turns;
    readonly Match3ScoreBarController stars = new(GameStatus.Instance.ProgressionSystem.match3System);
    bool canTouch;
    int answered;

    public PlayedLevel(OpenGame session, Generator chance, Gifts gifts, Action won)
    {
        (this.session, this.chance, this.gifts) = (session, chance, gifts);
        var level = new NextLevel(GameStatus.Instance).Prepare();
        Match3Services.Instance.RegisterService<IZKMachina>(screens);
        var (root, initializer) = (scene.Add<MVCRoot>(), scene.Add<Match3Initializer>());
        scene.Add<Match3BoosterController>();
        scene.Add<Match3GoalsController>();
        scene.Add<Match3BoardController>();
        scene.Live();
        root.MVCInit();
        World.Current.Run(initializer.Init(new() { Stage = level.StageConfig, StageIndex = level.StageIndex, Context = level.Match3Context, PreGameBoosters = ChooseSeeds(level.Match3Context) }, new ByPassFlowController()));
        turns = root.GetController<Match3Controller>()!;
        Match3Services.Instance.GetService<IEventManager>()!.AddEventListener<TouchInteractionEvent>(touch => canTouch = touch.Enable);
        Match3Services.Instance.GetService<IEventManager>()!.AddEventListener<OnWinningGameEvent>(_ => won());
        initializer.StartGame();
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.START_BANNER, StateCallback.OnExit);
    }

    List<Match3StageBoosters> ChooseSeeds(Match3Context context) => [.. Match3BoosterData.GetPreGameBoosters().Values
        .Where(b => !context.IsBoosterLocked(b) && Match3BoosterData.GetBoosterAmount(b.StageBooster) > 0 && chance.Value < SeedsChance)];

    /// <param name="leavesAfter">So many moves, and the player closes the game.</param>
    public LevelEnd Play(int leavesAfter = int.MaxValue)
    {
        // Under thorns there is no limit, and yet a level is over after a few moves.
        int most = Math.Max(turns.StageConfig.GetNumberOfMoves(), 8), winsAfter = chance.Value < WinChance ? chance.Range(most / 4, most) : int.MaxValue;
        for (int moves = 0; ; moves++)
        {
            LevelEnd? end = null;
            session.Until(() => canTouch || (end = Answer()) is not null, $"level {turns.StageConfig.GetName()}");
            if (end is null && moves >= leavesAfter) return LevelEnd.Left;
            if (end is null && moves <= winsAfter && chance.Value < GiveUpChance)
            {
                Match3Services.Instance.GetService<IEventManager>()!.DispatchEvent<OnGiveUpEvent>();
                end = LevelEnd.Lost;
            }
            if (end is null && moves == winsAfter) ReachGoals();
            else if (end is null) FollowHint();
            else
            {
                stars.Dispose();
                scene.Destroy();
                session.Pass(.02f);
                return end.Value;
            }
        }
    }

    /// <summary>Any move would do for this player, and most levels want more: so it is as clever as we say.</summary>
    void ReachGoals()
    {
        turns.Match3GoalsController.SetAllGoalsStatusForWinOrLose(true);
        turns.RecheckBoardStabilization();
        session.Pass(.02f);
    }

    /// <summary>What the player does about the screens that have come up.</summary>
    LevelEnd? Answer()
    {
        while (answered < screens.Triggers.Count)
        {
            var (trigger, parameters) = screens.Triggers[answered++];
            switch (trigger)
            {
                case ZKMachinaTriggers.Match3PostBonus: return LevelEnd.Won;
                case ZKMachinaTriggers.Match3Retry: return LevelEnd.Lost;
                case ZKMachinaTriggers.Match3GameOverBubbles: screens.TriggerRegisteredStateListeners(ZKMachinaStates.GAME_OVER_BUBBLES, StateCallback.OnEnter); break;
                case ZKMachinaTriggers.Match3GameOverDefault: screens.TriggerRegisteredStateListeners(ZKMachinaStates.GAME_OVER_BANNER, StateCallback.OnEnter); break;
                case ZKMachinaTriggers.Match3OutOfMoves: Decide((OutOfMovesScreenParams)parameters!); break;
            }
        }
        return null;
    }

    void Decide(OutOfMovesScreenParams offer)
    {
        if (chance.Value < WheelChance && gifts.TurnWheel()) return;
        var currency = offer.CurrentBonus.CostType;
        if (chance.Value < MoreMovesChance && GameStatus.Instance.CreditsSystem.GetCreditAmount(currency) >= offer.OfferFinalCost)
        {
            GameStatus.Instance.CreditsSystem.SubtractCredits(currency, offer.OfferFinalCost, "OutOfMoves");
            offer.Accepted(offer.CurrentBonus);
        }
        else offer.Declined();
    }

    void FollowHint()
    {
        List<MatchHint> hints = [];
        var board = turns.Match3BoardController;
        board.GetMatchHintsForAIPlayer(hints, 20, false);
        if (hints.Count == 0)
        {
            session.Pass(.02f);
            return;
        }
        var hint = hints[chance.Range(0, hints.Count)];
        if (hint.Direction == Direction.Center) turns.OnDestroySpecialWithDoubleTap(hint.PieceToSwap);
        else turns.OnSwapPieces(PieceAt(hint.PieceToSwap), PieceAt(hint.PieceToSwap + hint.Direction));
        session.Pass(.02f);

        Piece PieceAt(GridPosition cell) => new(cell, board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER), false);
    }
}
