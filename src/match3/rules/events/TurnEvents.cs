namespace Match3Base.Events;

/// <summary>An offer was taken and what it grants is on the board: now its moves come.</summary>
public sealed class ActivateEndGameBoosterEvent : ZKEvent
{
    public required OutOfMovesBonusItem OutOfMovesBonus;
}

/// <summary>A booster chosen before the level has had its turn.</summary>
public sealed class ActivateStageBoostersEvent : ZKEvent
{
    public ZKCreditType BoosterCredit;
}

/// <summary>The moves that are left are being turned into coins, or that is over.</summary>
public sealed class BonusEvent : ZKEvent
{
    public BonusEventType Type;
}

public enum BonusEventType { BEGIN_BONUS, END_BONUS }

/// <summary>The match is lost for good.</summary>
public sealed class GameOverEvent : ZKEvent;

public sealed class OnAcceptOutOfMovesOfferEvent : ZKEvent
{
    public required OutOfMovesBonusItem BonusAccepted { get; set; }
}

/// <summary>A piece that gives moves was destroyed. The counter shows them when its flight ends.</summary>
public sealed class OnDestroyPieceMoreMoves : ZKEvent
{
    public int ModifierAmount;
}

public sealed class OnFinishedPieceMoreMovesAnimation : ZKEvent
{
    public int ModifierAmount;
}

/// <summary>A piece was to scatter others, and the board had no room for these: they come with the next pieces.</summary>
public sealed class OnPiecesWithoutPlaceEvent : ZKEvent
{
    public int PieceId;
    public int Amount;
}

/// <summary>Signal: the player leaves a running match.</summary>
public sealed class OnGiveUpEvent : ZKEvent;

/// <summary>Signal: the player is being asked whether to leave.</summary>
public sealed class OnGiveUpOpened : ZKEvent;

/// <summary>Signal: everything of the level but its results leaves the screen.</summary>
public sealed class OnHidingMatch3SceneElementsEvent : ZKEvent;

/// <summary>Signal: no move was possible, and the pieces have been mixed.</summary>
public sealed class OnShuffleEvent : ZKEvent;

/// <summary>A special piece is seen going off, at this place of the board.</summary>
public sealed class OnSpecialPiecesVisualDestroyFinishedEvent : ZKEvent
{
    public int PieceX;
    public int PieceY;
}

/// <summary>Signal: a booster button was switched.</summary>
public sealed class OnToggleInGameBooster : ZKEvent;

/// <summary>A booster button was selected; none when it was let go.</summary>
public sealed class Match3OnSelectInGameBoosterEvent : ZKEvent
{
    public IInGameBoosterButton? InGameBoosterButton;
}

/// <summary>Signal: the selected booster was used on the board.</summary>
public sealed class Match3OnApplyInGameBooster : ZKEvent;

/// <summary>The player wants the results at once.</summary>
public sealed class SkipBonusEvent : ZKEvent;

/// <summary>Whether the board takes touches.</summary>
public sealed class TouchInteractionEvent : ZKEvent
{
    public bool Enable;
}

public sealed class UpdateMovesCounterEvent : ZKEvent
{
    public int OldValue;
    public int NewValue;
}
