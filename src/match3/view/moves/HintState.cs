/*
 * Picks one of the largest possible matches and lets its pieces move as a clue. SetupHintState
 * stores the hints beforehand; OnEntered chooses among them, and Show asks the rules which cells
 * would match. Each piece set in motion is remembered in a list, so that OnLeft can bring it back
 * to rest.
 */
namespace Match3Base;

/// <summary>Shows a good move until the player does something.</summary>
public sealed class HintState : StateBehaviour
{
    readonly List<MatchHint> matchHints = [];
    readonly List<VisualPieceBehaviour> pieces = new(3);

    Match3BoardView boardView = null!;
    IMatch3BoardInfoStrategy boardInfoStrategy = null!;

    public void Init(Match3BoardView boardView, IMatch3BoardInfoStrategy boardInfoStrategy) =>
        (this.boardView, this.boardInfoStrategy) = (boardView, boardInfoStrategy);

    public void SetupHintState(List<MatchHint> hints)
    {
        // A copy is kept, so the caller may change its own list afterwards.
        matchHints.Clear();
        matchHints.AddRange(hints);
    }

    protected override void OnEntered(StateMachine machine)
    {
        // Max throws on an empty list, so this must come first.
        if (matchHints.Count == 0) return;
        // Hints of 3, 5 and 5 cells leave the two with 5 to choose from.
        int most = matchHints.Max(hint => hint.Positions.Count);
        var best = matchHints.FindAll(hint => hint.Positions.Count == most);
        Show(best[Random.Looks.Range(0, best.Count - 1)]);
    }

    void Show(MatchHint hint)
    {
        var (from, target) = (hint.PieceToSwap, hint.PieceToSwap + hint.Direction);
        if (Clue(hint.Direction) is { } clue) Play(from, clue, hint.Direction == Direction.Center ? 2 : 1);
        List<Match> matches = [];
        // The cells found are those after the swap. The target still holds the piece that would
        // have to leave, so it is passed over below; the one that would come there has already had
        // its own clue.
        boardInfoStrategy.CheckMatchOnSwapNotDestroying(from, target, matches);
        if (matches.Count == 0) return;
        foreach (var cell in matches[0].positions)
            if (cell != target) Play(cell, PieceFX.CLUE_TRIGGER, 1);
    }

    void Play(GridPosition cell, string clue, float speed)
    {
        if (boardView.PieceAt(cell) is not { } piece) return;
        piece.PlayPieceAnimation(clue, speed);
        pieces.Add(piece);
    }

    static string? Clue(Direction direction) => direction switch
    {
        Direction.Left => PieceFX.CLUE_LEFT_TRIGGER,
        Direction.Right => PieceFX.CLUE_RIGHT_TRIGGER,
        Direction.Up => PieceFX.CLUE_UP_TRIGGER,
        Direction.Down => PieceFX.CLUE_DOWN_TRIGGER,
        Direction.Center => PieceFX.CLUE_TRIGGER,
        _ => null,
    };

    protected override void OnLeft(StateMachine machine)
    {
        // A piece may be gone by the time the hint ends, hence the test.
        foreach (var piece in pieces)
            if (piece.Exists()) piece.PlayPieceAnimation(PieceFX.RESET_TRIGGER);
        pieces.Clear();
    }
}
