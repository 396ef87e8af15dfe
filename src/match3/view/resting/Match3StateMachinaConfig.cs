namespace Match3Base;

/// <summary>How boards behave that rest, that move by themselves, and that are won.</summary>
public sealed class Match3StateMachinaConfig : Asset
{
    public EndGameStateBehaviour EndGameBehaviour = new DefaultEndGameStateBehaviour();
    public IdleStateBehaviour IdleStateBehaviour = new DefaultIdleStateBehaviour();
    public ReplacePiecePreIdleStateBehavior ReplaceStateBehaviour = new();
    public PreIdleStateBehaviour SwappingPreIdleStateBehaviour = new SwappingPreIdleStateBehaviour();
    public PreIdleStateBehaviour MovingPreIdleStateBehaviour = new MovingPreIdleStateBehaviour();

    /// <summary>A private copy: what one match notes in it must not reach the next.</summary>
    public static Match3StateMachinaConfig GetInstance() =>
        (Resources.Load<Match3StateMachinaConfig>("Match3/Configs/General/StateMachine/Match3States") ?? new()).Copy();
}
