namespace Match3Base;

/// <summary>After a move, some pieces move by themselves: all at the same time, each kind in its way.</summary>
public sealed class PreIdleStateBase : StateBehaviour
{
    IReadOnlyList<PreIdleStateBehaviour> behaviours = [];
    Match3BoardView boardView = null!;

    public void Init(IReadOnlyList<PreIdleStateBehaviour> behaviours, Match3BoardView boardView)
    {
        (this.behaviours, this.boardView) = (behaviours, boardView);
        foreach (var behaviour in behaviours) behaviour.Init(boardView);
    }

    public void ConfigurePreIdleState(PreIdleData data, Action callback) => Promise.All([.. behaviours.Select(behaviour =>
    {
        var shown = new Promise();
        behaviour.SetupPreIdle(data, shown);
        return shown;
    })]).Then(() =>
    {
        // One that had to make way for long may have been on its way still when its belt moved.
        foreach (var (_, cell) in data.MovedPiecesOnPreIdleTiles)
            if (boardView.PieceAt(cell) is { } piece) piece.Object.Position = boardView.GetPiecePosition(cell, Match3Constants.MATCHABLE_LAYER);
        callback();
    });

    protected override void OnEntered(StateMachine machine)
    {
        foreach (var behaviour in behaviours) behaviour.OnEnterState();
    }

    protected override void OnLeft(StateMachine machine)
    {
        foreach (var behaviour in behaviours) behaviour.OnExitState();
    }
}

/// <summary>Shows one of the ways in which pieces move by themselves.</summary>
public abstract class PreIdleStateBehaviour : Asset
{
    protected Match3BoardView Match3BoardView { get; private set; } = null!;
    protected PreIdleData AnimationData { get; private set; }

    /// <summary>To be resolved when everything was seen.</summary>
    protected Promise AnimationCallback { get; private set; } = new();

    public void Init(Match3BoardView boardView) => Match3BoardView = boardView;

    public void SetupPreIdle(PreIdleData data, Promise callback) => (AnimationData, AnimationCallback) = (data, callback);

    public abstract void OnEnterState();
    public virtual void OnExitState() { }

    protected void PlayOut(Sequence animation)
    {
        if (animation.Duration > 0) animation.For(Match3BoardView).OnComplete(AnimationCallback.Resolve).Play();
        else AnimationCallback.Resolve();
    }
}
