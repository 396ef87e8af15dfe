namespace Match3Base.Events;

/// <summary>The match is set up and the board can be seen.</summary>
public sealed class Match3StageLoadedEvent(IStageConfig stageConfig, IMatch3BoardView match3BoardView) : ZKEvent
{
    public IStageConfig StageConfig { get; } = stageConfig;
    public IMatch3BoardView Match3BoardView { get; } = match3BoardView;
}

/// <summary>Signal: pieces are about to be destroyed. Sent by every destroy loop of a move.</summary>
public sealed class Match3SwapEvent : ZKEvent;

/// <summary>Signal: the board is still, and a move is possible.</summary>
public sealed class Match3StabilizeEvent : ZKEvent;

/// <summary>Signal: every goal is reached.</summary>
public sealed class OnWinningGameEvent : ZKEvent;

/// <summary>Signal: the match is lost.</summary>
public sealed class OnLosingGameEvent : ZKEvent;
