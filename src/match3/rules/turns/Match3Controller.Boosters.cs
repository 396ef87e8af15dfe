using System.Collections;
using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3Controller
{
    /// <summary>A tap on the board. It means something only while a booster is selected.</summary>
    public void OnTapPiece(Piece piece)
    {
        if (Match3BoosterController?.BoosterInHand is not { } booster) return;
        StartInput(ActivateInGameBooster(booster, piece.ToGridPosition()));
        BoardView?.ResetTappedPiece();
    }

    IEnumerator ActivateInGameBooster(Match3DestroyTileBooster booster, GridPosition position)
    {
        if (Match3BoardController.GetCanSwapExtension()?.CanSelect(position) == false || !CanReplaceOrDestroy(position, booster))
        {
            ZKApp.Audio.PlaySound("sfx_ingame_invalid_swap");
            yield break;
        }
        // The fruit itself turns and strikes for this one.
        if (booster.BoosterDestructionBoosterType == DestructionBoosterType.SIMILAR) ZKApp.Audio.PlaySound("sfx_ingame_booster_pinwheel");
        else BoardView?.OnApplyInGameBooster(booster, position);
        Match3BoosterController!.ActivateInGameBooster(booster);
        yield return ActivateDestructionBooster(position, booster);
        Match3Context.BoosterInventoryStrategy?.UpdateBoosterAmount();
        Match3Context.BoosterInventoryStrategy?.UseInGameBooster(booster.Credit);
        events.DispatchEvent<Match3OnApplyInGameBooster>();
    }

    /// <summary>A single piece can't be picked from an empty cell, nor grass from under one that stays.</summary>
    bool CanReplaceOrDestroy(GridPosition position, Match3DestroyTileBooster booster)
    {
        if (!Match3BoardController.CanReplaceOrDestroy(position, booster)) return false;
        if (booster.BoosterDestructionBoosterType != DestructionBoosterType.SINGLE) return true;
        int id = Match3BoardController.GetPieceIdAtPosition(position, MATCHABLE_LAYER);
        return id != -1 && (destroyController.HasPieceAbove(position.x, position.y) || destroyController.CanDestroy(id));
    }

    /// <summary>A tool costs no move, and nothing moves by itself afterwards.</summary>
    public IEnumerator ActivateDestructionBooster(GridPosition position, Match3DestroyTileBooster booster)
    {
        Match3BoardController.DestroyPositionWithBooster(position, new(), booster);
        yield return DestroyLoop(isPieceDestroy: true);
        OnStabilizeBoard();
    }
}
