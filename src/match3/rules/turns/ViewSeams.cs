namespace Match3Base;

/// <summary>The motions of the board, as far as the turn loop speaks of them.</summary>
public interface IBoardAnimations : IMatch3FlowController
{
    bool IsAnyAnimationRunning { get; }

    event Action OnFinishBoardAnimations;

    void Init(IMatch3BoardController board, IMatch3BoardView view, IMatch3BoardInfoStrategy boardInfo);

    void TriggerForceCheck();
    void ConfigureStabilize();

    /// <summary>An empty list takes the last hint away.</summary>
    void ConfigureHint(List<MatchHint> hints);

    /// <summary>The player touches the board: a hint on it ends.</summary>
    void TriggerIdleFromHint();
}

/// <summary>Everything of the match's screen around the board.</summary>
public interface IMatch3SceneView
{
    void Init(int numberOfMoves, IMatch3Statistics match3Statistics);
    void EnableSkipBonus();
    void SkipBonus();
}

/// <summary>The tutorial that lights a part of the board and says what to do.</summary>
public interface IMatch3Spotlight : ICanSelectBooster
{
    /// <summary>It has shown its last step.</summary>
    event Action? OnDestroyAction;

    void Init(IEventManager gameEvents, IMatch3BoardController board);

    /// <summary>It shows a step of its own: nothing else is to be hinted at.</summary>
    bool TryGetSpotlightHint();
}

public interface IMatch3AudioController
{
    void Init();
}
