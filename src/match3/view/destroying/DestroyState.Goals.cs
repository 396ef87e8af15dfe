namespace Match3Base;

/// <summary>What a level asks for flies to its counter.</summary>
public sealed partial class DestroyState
{
    static readonly Template goalSign = Template.At("Effects/GoalSign")!;

    /// <summary>The goal to which a piece flies, if it does: none that shows a tick already.</summary>
    int? GoalOf(DestroyedPiece destroyed)
    {
        if (destroyed.Goal is not { } id || boardInfoStrategy.IsAllGoalsCompleted() || EffectsOf(destroyed.Piece.id) is not { Collectable: true, ShouldAnimateToHUD: true }) return null;
        return boardInfoStrategy.GetGoalsUI(id) is not null && boardInfoStrategy.ShouldCollectGoal(id) ? id : null;
    }

    /// <summary>Its counter goes down: once for each piece, whether it flew there or not.</summary>
    void Arrive(DestroyedPiece destroyed)
    {
        if (destroyed.Goal is { } goal && EffectsOf(destroyed.Piece.id).ShouldIncrementObjectiveOnAnimation) boardInfoStrategy.OnIncrementGoalUIValue(goal);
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
