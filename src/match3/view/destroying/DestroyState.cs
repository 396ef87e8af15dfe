using System.Collections;

namespace Match3Base;

/// <summary>Shows what one step of the rules destroys: action after action, and in each of them every piece at its time.</summary>
public sealed partial class DestroyState : DestroyLoopBaseState
{
    Match3BoardView boardView = null!;
    PieceConfig piecesConfig = null!;
    IMatch3BoardInfoStrategy boardInfoStrategy = null!;
    IReadOnlyList<DestroyEntry> toDestroy = [];
    BoardChanges changes = null!;
    int sequenceCounter, activeAnimations;

    static DestroyAnimationConfig Config => DestroyAnimationConfig.Shared;

    /// <summary>Something still flies to its counter.</summary>
    public bool IsAnyAnimationRunning => activeAnimations > 0;

    public void Init(Match3BoardView boardView, PieceConfig pieceConfig, IMatch3BoardInfoStrategy boardInfoStrategy) =>
        (this.boardView, piecesConfig, this.boardInfoStrategy) = (boardView, pieceConfig, boardInfoStrategy);

    public BoardChanges SetupDestroy(List<DestroyEntry> destroyList, int comboSequenceCounter)
    {
        // A list of its own: the rules may clear theirs before everything was seen.
        toDestroy = destroyList.FindAll(static entry => entry.HasPiecesOnLists());
        sequenceCounter = comboSequenceCounter;
        StateAnimationPromise = new();
        return changes = new(toDestroy, piecesConfig);
    }

    public override void StartAnimation()
    {
        // What was selected may be somewhere else soon.
        boardView.ResetTappedPiece();
        // With the board, the motions on it end.
        boardView.Run(StartDestroy());
    }

    IEnumerator StartDestroy()
    {
        int playing = toDestroy.Count;
        foreach (var entry in toDestroy)
        {
            yield return Wait.Seconds(Config.ChainReactionDelay);
            var sequence = new Sequence();
            ProcessDestroy(entry, sequence);
            sequence.For(boardView).OnComplete(() => playing--).Play();
        }
        yield return Wait.While(() => playing > 0);
        foreach (var (place, id) in changes.TakeRest()) Show(place.Cell, place.Layer, id);
        StateAnimationPromise.Resolve();
    }

    void ProcessDestroy(DestroyEntry entry, Sequence sequence)
    {
        int gathered = 0, taken = 0;
        foreach (var destroyed in entry.piecesToDestroy)
        {
            if (VisualOf(destroyed) is not { } piece || piece.id != destroyed.Piece.id && piece.pieceFx is { ForbidDestroyWithoutIdChecking: true })
            {
                changes.Leave(destroyed);
                Arrive(destroyed);
                continue;
            }
            if (IsRainbow(destroyed)) Spin(destroyed, piece);
            if (WasDestroyedByRainbow(destroyed)) RemoveEqualDestroyAnimation(destroyed, sequence, taken++);
            foreach (var strategy in destroyed.PieceConfig?.DestroyStrategies ?? []) strategy.ApplyAdditionalAnimations(new(this, sequence, destroyed));
            if (GoalOf(destroyed) is { } goal) CollectPieceAnimation(destroyed, goal, sequence, ++gathered);
            else Arrive(destroyed);
            DefaultDestroyAnimation(destroyed, sequence);
        }
        foreach (int treasure in entry.discoveredTreasures) DestroyTreasure(treasure);
    }

    VisualPieceBehaviour? VisualOf(DestroyedPiece destroyed) => boardView.PieceAt(destroyed.Piece.ToGridPosition(), destroyed.Layer);

    /// <summary>Seconds from the start of its action.</summary>
    internal static float StartOf(DestroyedPiece destroyed) => Config.AnimationDestroyDelay * Math.Max(destroyed.Delay, destroyed.RemoveEqualDelay)
        + (destroyed.TriggerType == DestroyTriggerType.GoalHidden ? Config.DestroyedBySeahorseDelay : 0);

    static bool IsRainbow(DestroyedPiece piece) => piece.PieceConfig is { PieceType: PieceTypeEnum.Rainbow };
}
