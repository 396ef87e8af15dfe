using System.Collections;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3Controller
{
    const int MostPiecesByRound = 99, ManyMoves = 200;

    bool hasBonusBegun, skippedBonus, isBonusStuck;

    void SkipBonus(SkipBonusEvent _)
    {
        skippedBonus = true;
        Match3Statistics.RegisterSkipBonus();
    }

    /// <summary>Turns the moves that are left into special pieces and sets them off, until neither is left.</summary>
    IEnumerator RunBonus()
    {
        BeginBonus();
        yield return RunRounds();
        FinishBonus();
        World.Current.Run(LogEndGameEvents());
    }

    /// <summary>The player closes the game while the coins are still counted, or before: the level is won all the same.</summary>
    void KeepWin()
    {
        if (winning is { IsRunning: false } || !Match3GoalsController.HasCompletedAllGoals()) return;
        winning?.Stop();
        destroyController.ResetToLists();
        skippedBonus = true;
        if (!IsAllGoalsCompleted) OnCompletedAllGoals();
        if (!hasBonusBegun) BeginBonus();
        AtOnce.Run(RunRounds());
        FinishBonus();
        AtOnce.Run(LogEndGameEvents());
    }

    void BeginBonus()
    {
        hasBonusBegun = true;
        var bonus = Match3Context.BonusStrategy;
        if (bonus.ShouldAllowSkipBonus()) sceneView?.EnableSkipBonus();
        bonus.OnStartBonus();
        gravity.SetBonusProbabilities();
        Match3Statistics.SetMovesLeft(moveCounter);
        events.DispatchEvent(new BonusEvent { Type = BonusEventType.BEGIN_BONUS });
    }

    IEnumerator RunRounds()
    {
        int piecesByRound = moveCounter < ManyMoves ? MostPiecesByRound : moveCounter / 2;
        // The first round only sets off what the last move left behind.
        isBonusStuck = false;
        for (bool isFirst = true; !isBonusStuck && (moveCounter > 0 || Specials.Count > 0); isFirst = false)
        {
            yield return flowController.HoldEndGameSemaphore();
            yield return StartBonus(isFirst, piecesByRound);
        }
    }

    OrderedPositions Specials => Match3BoardController.GetSpecialPiecesInBoard();

    IEnumerator StartBonus(bool isFirst, int piecesByRound)
    {
        Match3Statistics.StartEndGameBonus();
        List<Piece> pieces = [];
        foreach (var cell in Specials)
            if (pieces.Count < MostPiecesByRound) pieces.Add(new(cell, Match3BoardController.GetPieceIdAtPosition(cell, MATCHABLE_LAYER), false));
        if (!isFirst) TurnMovesIntoPieces(pieces, piecesByRound);

        Match3BoardController.DestroyPositions(pieces, new());
        // A special piece that nothing can remove must not keep the player from the results.
        isBonusStuck = moveCounter <= 0 && !destroyController.destroyList.Exists(entry => entry.piecesToDestroy.Count > 0);
        Match3Context.BonusStrategy.IncreaseBonusValue(pieces.Count);
        if (!skippedBonus)
        {
            yield return RunEnumeratorUntilBonusSkip(flowController.HoldBonusSemaphore(pieces));
            yield return RunEnumeratorUntilBonusSkip(DestroyLoop(isPieceDestroy: false));
        }
        destroyController.ResetToLists();
    }

    void TurnMovesIntoPieces(List<Piece> pieces, int piecesByRound)
    {
        Match3BoardController.UpdateShuffablePieces(true);
        var cells = Match3BoardController.GetShuffablePieces();
        ArrayUtils.ShuffleArray(cells);
        int turned = 0;
        while (pieces.Count < piecesByRound && turned < moveCounter && turned < cells.Count)
        {
            var cell = cells[turned++];
            var piece = new Piece(cell, GetRandomSpecialId(Match3BoardController.GetMatchableIdAtPosition(cell.x, cell.y)), false);
            pieces.Add(piece);
            Match3BoardController.Replace(piece, MATCHABLE_LAYER);
        }
        moveCounter -= turned;
        if (pieces.Count > 0) return;
        // No cell can take a power: the moves that are left are lost, for the bonus has to end.
        moveCounter = 0;
        UpdateMovesUI(0, 0);
    }

    int GetRandomSpecialId(int matchableId)
    {
        var mode = Match3BoardController.GetPowerUpModeLoader();
        if (mode.CurrentPowerUpMode == PowerUpMode.ColorlessSpecials) matchableId = (int)PiecesConfigEnum.PIECE_CROSS_SMALL;
        return Match3BoardController.GetPiecesConfig().GetRandomSpecialId(matchableId, mode.DestroyMethods);
    }

    /// <summary>Goes on frame by frame until the steps end or the player wants the results.</summary>
    IEnumerator RunEnumeratorUntilBonusSkip(IEnumerator steps)
    {
        while (steps.MoveNext() && !skippedBonus)
            yield return steps.Current is IEnumerator nested ? RunEnumeratorUntilBonusSkip(nested) : null;
    }

    void FinishBonus()
    {
        events.DispatchEvent(new BonusEvent { Type = BonusEventType.END_BONUS });
        Match3Context.BonusStrategy.OnAfterBonus(Match3Statistics);
        ProcessEndGame();
        events.DispatchEvent<OnHidingMatch3SceneElementsEvent>();
    }
}
