/*
 * Starts a complete match in the current World and gives tests a way to play and inspect it. The
 * constructor brings up services, scene and controllers, closes the start banner and waits until
 * the board rests. Swap goes straight to the rules, while Pull sends touch input through the
 * camera's pixels. Time passes only through frames that these methods run, so Frames, Until and
 * Settle decide how far the match gets. Differences then compares rules and view.
 */
using System.Numerics;
using ZKQuorl.Flow;
using static Match3Base.Match3Constants;

namespace Match3.Tests;

/// <summary>A match on its board with all its motions, seen by nobody.</summary>
sealed class VisibleMatch
{
    /// <summary>
    /// The test must have created its World before it creates a match.
    /// </summary>
    readonly World world = World.Current;

    public readonly ZKMachinaMockImplementation Screens = new();
    public readonly Match3BoardView View;
    public readonly Match3Controller Turns;
    public readonly BoardAnimationController Animations;
    public readonly IEventManager Events;

    public VisibleMatch(StageConfig stage, int seed = 7)
    {
        // Two generators are seeded, so that neither the board nor its looks vary between runs
        // with the same seed.
        Random.Seed(seed);
        Random.Looks.Seed(seed);
        TestStage.Catalogue();
        // The mock has to be registered before the scene loads and its objects start looking for
        // services.
        Match3Services.Instance.RegisterService<IZKMachina>(Screens);
        Scenes.Load("Match3");
        Frames(2);
        var root = Scenes.Find<MVCRoot>()!;
        root.MVCInit();
        (View, Animations) = (Scenes.Find<Match3BoardView>()!, Scenes.Find<BoardAnimationController>()!);
        var initializer = root.GetController<Match3Initializer>()!;
        world.Run(initializer.Init(new() { Stage = stage, StageIndex = 1 }, Animations));
        Frames(3);
        Turns = root.GetController<Match3Controller>()!;
        Events = Match3Services.Instance.GetService<IEventManager>()!;
        // Listening begins before StartGame, or the first release of touch would be missed and
        // CanTouch would stay false.
        Events.AddEventListener<TouchInteractionEvent>(touch => CanTouch = touch.Enable);
        initializer.StartGame();
        // Nobody closes the banner here, so its end is reported by hand.
        Screens.TriggerRegisteredStateListeners(ZKMachinaStates.START_BANNER, StateCallback.OnExit);
        Frames(3).Settle();
    }

    public bool CanTouch { get; private set; }
    public IMatch3BoardController Board => Turns.Match3BoardController;
    public string? State => Animations.Get<StateMachine>()!.Current;

    public VisibleMatch Frames(int count)
    {
        for (int i = 0; i < count; i++) world.Frame(1 / 60f);
        return this;
    }

    /// <summary>
    /// The condition is tested before the first frame, so nothing advances if it already holds.
    /// After 60,000 frames, about 1,000 seconds of play, the wait is given up with the state of the
    /// board in the message.
    /// </summary>
    public VisibleMatch Until(Func<bool> happened, string what)
    {
        for (int i = 0; !happened(); i++)
        {
            if (i == 60_000) throw new TimeoutException($"It never comes that {what}. It is in {State}, {Turns.MoveCounter} moves left, spotlight {Board.GetCanSwapExtension()}, hints {string.Join(' ', Board.GetMatchHints().Select(h => h.PieceToSwap + "" + h.Direction))}:\n{Board.Picture(BOARD_WIDTH, BOARD_HEIGHT)}");
            Frames(1);
        }
        return this;
    }

    /// <summary>
    /// The word "or" joins the two patterns, so touch is required in both states.
    /// </summary>
    public bool IsResting => CanTouch && State is "Idle" or "Hint";

    public VisibleMatch Settle() => Until(() => IsResting, "the board rests");

    /// <summary>
    /// A cell beyond the edge gives a piece with id -1 instead of a lookup, which lets a test swap
    /// across the border.
    /// </summary>
    public Piece At(GridPosition cell) => new(cell, BoardUtils.IsInsideBounds(cell) ? Board.GetPieceIdAtPosition(cell, MATCHABLE_LAYER) : -1, false);

    public VisibleMatch Swap(int x, int y, Direction way)
    {
        Turns.OnSwapPieces(At(new(x, y)), At(new GridPosition(x, y) + way));
        return this;
    }

    /// <summary>With a finger, in so many steps. The board may not be ready for it.</summary>
    public VisibleMatch Pull(GridPosition cell, Direction way, int steps)
    {
        var (from, to) = (Pixel(cell), Pixel(cell + way));
        world.Frame(1 / 60f, [new(InputKind.Down, from)]);
        // With 4 steps the finger is at .25, .5, .75 and 1 of the way. The cast keeps the division
        // from being done in whole numbers. Press and release take one more frame each.
        for (int i = 1; i <= steps; i++) world.Frame(1 / 60f, [new(InputKind.Move, Vector2.Lerp(from, to, i / (float)steps))]);
        world.Frame(1 / 60f, [new(InputKind.Up, to)]);
        return this;
    }

    public Vector2 Pixel(GridPosition cell) => Camera.Main!.ToScreen(View.GetPiecePosition(cell, MATCHABLE_LAYER));

    /// <summary>What the pieces on these cells are doing.</summary>
    public string Doing(params IEnumerable<GridPosition> cells) => string.Join(' ', cells.Select(cell => View.GetVisualPiece(cell.x, cell.y, MATCHABLE_LAYER)?.pieceFx?.PieceAnimationController?.Current));

    /// <summary>What isn't seen as it is, or not where it is.</summary>
    public string Differences()
    {
        // A bubble that popped at thorns stays where it was for the rules, and the match is lost.
        if (Turns.Match3GoalsController.HasLostWhatItNeeds()) return "";
        List<string> wrong = [];
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
                for (int layer = 0; layer < TREASURE_LAYER; layer++)
                {
                    int id = Board.GetPieceIdAtPosition(x, y, layer);
                    // Walls are left out of the comparison.
                    if (id == (int)PiecesConfigEnum.WALL) continue;
                    var piece = View.GetVisualPiece(x, y, layer);
                    // No piece and a piece with id -1 both count as an empty cell. Place and size
                    // are looked at only once the ids agree.
                    if ((piece?.id ?? -1) != id) wrong.Add($"({x},{y}) holds {id} on layer {layer} and shows {piece?.id}");
                    else if (piece is not null && !Stands(piece, View.GetPiecePosition(x, y, layer)))
                        wrong.Add($"{id} of ({x},{y}) is off by {piece.Object.Position - View.GetPiecePosition(x, y, layer)}, its size {piece.Object.LocalScale}");
                }
        // What flies is counted when it arrives.
        if (!Animations.IsAnyAnimationRunning)
            foreach (var (id, goal) in Turns.Match3GoalsController.GetPieceCollectGoalsDictionary())
                if (Turns.Match3GoalsController.GoalsView!.GetGoalsUI(id) is CollectGoalUI { completed: false } shown && shown.text.Value != $"{goal.Goal - goal.Collected}")
                    wrong.Add($"{goal.Goal - goal.Collected} of {id} are left, and {shown.text.Value} are shown");
        return string.Join('\n', wrong);
    }

    /// <summary>What is seen and belongs to no cell any more. Some pieces vanish a moment after the board rests.</summary>
    public IEnumerable<VisualPieceBehaviour> Strays => Scenes.All<VisualPieceBehaviour>().Where(piece => piece.id != -1 && piece != View.GetVisualPiece(piece.x, piece.y, piece.layer));

    /// <summary>
    /// A piece stands only if it is active, at its place and at full size, with a small tolerance
    /// for rounding.
    /// </summary>
    static bool Stands(VisualPieceBehaviour piece, Vector3 place) =>
        piece.Object.Active && Vector3.Distance(piece.Object.Position, place) < .001f && Vector3.Distance(piece.Object.LocalScale, Vector3.One) < .001f;
}
