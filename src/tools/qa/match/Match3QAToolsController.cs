using Match3Base.Events;

namespace Lunvik.QA;

/// <summary>Reaches the match on the screen for the testers' tools.</summary>
public sealed class Match3QAToolsController : SceneController
{
    // By now the match has gathered its own controllers, and this one joins them.
    protected override void OnStarted() => Setup(MVCRoot.instance!);

    public override void RegisterController() => mvcRoot!.RegisterController(this);

    /// <summary>The player could move now.</summary>
    public static bool IsBoardAtRest =>
        Scenes.Find<Match3BoardView>() is { } board && !board.IsTouchLocked() && board.Get<BoardAnimationController>() is { IsAnyAnimationRunning: false };

    public Match3Controller? GetMatch3Controller() => mvcRoot?.GetController<Match3Controller>();

    public void ForceWinningCondition(bool winningCondition, bool winInstantly)
    {
        if (GetMatch3Controller() is not { } match) return;
        if (IsBoardAtRest) End();
        // A move that is under way would end the match a second time. It goes before all other listeners, so that none begins another move.
        else match.OnStabilize = End + match.OnStabilize;

        void End()
        {
            match.OnStabilize -= End;
            match.Match3GoalsController.SetAllGoalsStatusForWinOrLose(winningCondition);
            if (!winningCondition || winInstantly) match.MoveCounter = 0;
            // A real end comes with a move, which closes what the level teaches.
            Match3Services.Instance.GetService<IEventManager>()!.DispatchEvent<Match3SwapEvent>();
            match.RecheckBoardStabilization();
        }
    }
}
