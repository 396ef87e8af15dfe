namespace Match3Base;

/// <summary>What a level asks for flies to its counter.</summary>
public sealed partial class DestroyState
{
    const int AnyBubble = (int)PiecesConfigEnum.GENERAL_RISING_GOAL;

    static readonly Template goalSign = Template.At("Effects/GoalSign")!;

    /// <summary>The goal to which a piece flies, if it does: none that shows a tick already.</summary>
    int? GoalOf(DestroyedPiece destroyed)
    {
        if (!destroyed.IsGoal || boardInfoStrategy.IsAllGoalsCompleted() || EffectsOf(destroyed.Piece.id) is not { Collectable: true, ShouldAnimateToHUD: true }) return null;
        int id = CounterOf(destroyed);
        return boardInfoStrategy.GetGoalsUI(id) is not null && boardInfoStrategy.ShouldCollectGoal(id) ? id : null;
    }

    int CounterOf(DestroyedPiece destroyed) =>
        destroyed.PieceConfig is { SwapOnPreIdle: true } && boardInfoStrategy.GetGoalsUI(destroyed.Piece.id) is null ? AnyBubble : destroyed.Piece.id;

    /// <summary>Its counter goes down: once for each piece, whether it flew there or not.</summary>
    void Arrive(DestroyedPiece destroyed)
    {
        if (destroyed.IsGoal && EffectsOf(destroyed.Piece.id).ShouldIncrementObjectiveOnAnimation) boardInfoStrategy.OnIncrementGoalUIValue(CounterOf(destroyed));
    }

    /// <summary>The piece itself goes as any other. What flies is the goal's sign: it comes out of the burst and hangs there until it is its turn.</summary>
    void CollectPieceAnimation(DestroyedPiece destroyed, int goal, Sequence sequence, int index)
    {
        const float Emerges = .045f;
        float start = StartOf(destroyed) + Emerges;
        if (destroyed.PieceConfig is { Vanish: true })
        {
            sequence.Insert(start, () => boardView.AnimateVisualTileBehaviour(destroyed.Piece.ToGridPosition()));
            start += Config.GoalDroppingDelay;
        }
        sequence.Insert(start, () => FlyToGoal(destroyed, goal, Config.CollectInterval * (index - 1)));
    }

    void FlyToGoal(DestroyedPiece destroyed, int goal, float waits)
    {
        var effects = EffectsOf(destroyed.Piece.id);
        var way = effects.CollectPieceAnimationConfig ?? Config.DefaultCollectAnimation;
        var sign = Launch(destroyed.Piece, effects.PieceSprite ?? piecesConfig.Find(goal)?.HudIcon);
        if (way.Particles is { } particles) Instances.Instantiate(particles, sign);
        var counter = boardInfoStrategy.GetGoalsUI(goal) as CollectGoalUI;
        Fly(way.CreateAnimationSequence(sign, boardInfoStrategy.GetGoalsUIPosition(goal), () => counter?.PlayCollectAnimation()).Delay(waits), () =>
        {
            ZKApp.Audio.PlaySound(effects.CollectSFXTrigger);
            Instances.Destroy(sign);
            Arrive(destroyed);
        });
    }

    /// <summary>Whoever ends the match waits for it, so only the end of the board may end it early.</summary>
    internal void Fly(Sequence flight, Action arrived)
    {
        activeAnimations++;
        flight.For(boardView).OnComplete(() =>
        {
            activeAnimations--;
            arrived();
        }).Play();
    }
}
