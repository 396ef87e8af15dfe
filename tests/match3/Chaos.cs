using ZKMatch3Base;
using ZKQuorl.Flow;
using static Match3Base.Match3Constants;

namespace Match3.Tests;

/// <summary>Plays as no sensible person would, and looks after every move whether the match still makes sense.</summary>
sealed class Chaos(int seed)
{
    const int LongestWait = 5000;

    readonly Generator chance = new(seed);
    readonly List<string> errors = [];
    PlayedMatch match = null!;
    string last = "";

    public int Moves { get; private set; }
    public int Won { get; private set; }
    public int Lost { get; private set; }

    /// <summary>Goes on through all stages until so many moves are made. What went wrong comes back, with its stage.</summary>
    public List<string> Play(StageConfig[] stages, int moves)
    {
        void Hear(LogLine line)
        {
            if (line.Level == LogLevel.Error || line.Error is not null) errors.Add(line.ToString());
        }

        Log.Written += Hear;
        try
        {
            for (int i = 0; Moves < moves && errors.Count == 0; i++) PlayOne(stages[i % stages.Length], moves);
        }
        finally { Log.Written -= Hear; }
        return errors;
    }

    void PlayOne(StageConfig stage, int most)
    {
        List<Match3StageBoosters> chosen = [.. Boosters<Match3StageBoosters>().Where(_ => chance.Range(0, 4) == 0)];
        match = new(stage, chosen, chance.Range(0, int.MaxValue));
        for (bool goesOn = true; goesOn && Moves < most && errors.Count == 0;)
        {
            goesOn = WaitForPlayer();
            if (!goesOn) break;
            CheckBooks(stage);
            Act();
            Moves++;
        }
        match.Leave();
    }

    static T[] Boosters<T>() where T : Match3BoosterBase => [.. BundleResources.LoadAllAssets<T>("boosters")];

    /// <summary>False when the match is over.</summary>
    bool WaitForPlayer()
    {
        for (int i = 0; i < LongestWait; i++)
        {
            if (match.CanTouch) return true;
            if (match.Screens.Triggers is [.., var (trigger, parameters)] && Answer(trigger, parameters) is { } goesOn) return goesOn;
            if (chance.Range(0, 300) == 0) match.Events.DispatchEvent(new SkipBonusEvent());
            match.Settle(1);
        }
        errors.Add($"{match.Turns.StageConfig.GetName()} stands still:\n{match.Board.Picture(BOARD_WIDTH, BOARD_HEIGHT)}");
        return false;
    }

    bool? Answer(ZKMachinaTriggers trigger, Asset? parameters)
    {
        switch (trigger)
        {
            case ZKMachinaTriggers.Match3PostBonus:
                Won++;
                return false;
            case ZKMachinaTriggers.Match3GameOverDefault:
                match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.GAME_OVER_BANNER, StateCallback.OnEnter);
                break;
            case ZKMachinaTriggers.Match3GameOverBubbles:
                match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.GAME_OVER_BUBBLES, StateCallback.OnEnter);
                break;
            case ZKMachinaTriggers.Match3Retry:
                Lost++;
                return false;
            case ZKMachinaTriggers.Match3OutOfMoves:
                var offer = (OutOfMovesScreenParams)parameters!;
                if (chance.Range(0, 2) == 0) offer.Accepted(offer.CurrentBonus);
                else offer.Declined();
                break;
        }
        return null;
    }

    void Act()
    {
        var cell = new GridPosition(chance.Range(0, BOARD_WIDTH), chance.Range(0, BOARD_HEIGHT));
        last = $"a random action at {cell} of\n{match.Board.Picture(BOARD_WIDTH, BOARD_HEIGHT)}";
        switch (chance.Range(0, 10))
        {
            case 0: match.DoubleTap(cell.x, cell.y, 1); break;
            case 1: match.Swap(cell.x, cell.y, DirectionUtils.OrthogonalDirectionsNoCenter[chance.Range(0, 4)], 1); break;
            case 2:
                var boosters = Boosters<Match3DestroyTileBooster>();
                match.Use(boosters[chance.Range(0, boosters.Length)], cell.x, cell.y, 1);
                break;
            default: FollowHint(); break;
        }
    }

    void FollowHint()
    {
        List<MatchHint> hints = [];
        match.Board.GetMatchHintsForAIPlayer(hints, 20, false);
        if (hints.Count == 0) return;
        var hint = hints[chance.Range(0, hints.Count)];
        var (x, y) = (hint.PieceToSwap.x, hint.PieceToSwap.y);
        last = $"{hint.PieceToSwap} {hint.Direction} on\n{match.Board.Picture(BOARD_WIDTH, BOARD_HEIGHT)}";
        if (hint.Direction == Direction.Center) match.DoubleTap(x, y, 1);
        else match.Swap(x, y, hint.Direction, 1);
    }

    /// <summary>Whatever the board keeps beside its cells must say the same as they do, and a move must be possible.</summary>
    void CheckBooks(StageConfig stage)
    {
        var board = (Match3BoardController)match.Board;
        var (specials, colours, counted) = (new HashSet<GridPosition>(), new Dictionary<int, int>(), new Dictionary<int, int>());
        foreach (var tile in board.GetTiles())
        {
            if (board.GetPieceAtTile(tile, MATCHABLE_LAYER) is not { } kind) continue;
            if (kind.PieceType is PieceTypeEnum.Special or PieceTypeEnum.Rainbow) specials.Add(new(tile.X, tile.Y));
            colours[(int)kind.MatchableId] = colours.GetValueOrDefault((int)kind.MatchableId) + 1;
            counted[kind.Id] = counted.GetValueOrDefault(kind.Id) + 1;
        }
        Expect(specials.SetEquals(board.GetSpecialPiecesInBoard()), "special pieces");
        foreach (int colour in stage.PiecesProbability.Select(p => p.PieceId).Intersect(board.GetPiecesConfig().BasicPieces))
            Expect(board.Counts.GetPieceCountByMatchableId(colour) == colours.GetValueOrDefault(colour), $"colour {colour}: counted {board.Counts.GetPieceCountByMatchableId(colour)}, there are {colours.GetValueOrDefault(colour)}");
        foreach (var (id, counter) in board.Counts.Capture().Limited) Expect(counter.ActualCount == counted.GetValueOrDefault(id), $"piece {id}: counted {counter.ActualCount}, there are {counted.GetValueOrDefault(id)}");
        List<MatchHint> hints = [];
        board.GetMatchHints(hints);
        Expect(hints.Count > 0 || board.IsThereAFreePowerUpOnBoard(), "no move is possible");

        void Expect(bool isTrue, string what)
        {
            if (!isTrue) errors.Add($"{stage.Name}, after {Moves} moves: {what}, after {last}");
        }
    }
}
