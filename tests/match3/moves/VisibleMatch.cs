using ZKQuorl.Flow;
using static Match3Base.Match3Constants;

namespace Match3.Tests;

/// <summary>A match on its board with all its motions, seen by nobody.</summary>
sealed class VisibleMatch
{
    readonly World world = World.Current;

    public readonly ZKMachinaMockImplementation Screens = new();
    public readonly Match3BoardView View;
    public readonly Match3Controller Turns;
    public readonly BoardAnimationController Animations;
    public readonly IEventManager Events;

    public VisibleMatch(StageConfig stage, int seed = 7)
    {
        Random.Seed(seed);
        TestStage.Catalogue();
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
        Events.AddEventListener<TouchInteractionEvent>(touch => CanTouch = touch.Enable);
        initializer.StartGame();
        Screens.TriggerRegisteredStateListeners(ZKMachinaStates.START_BANNER, StateCallback.OnExit);
    }

    public bool CanTouch { get; private set; }
    public IMatch3BoardController Board => Turns.Match3BoardController;
    public bool IsStill => CanTouch && Animations.IsStateMachineInState(Match3AnimationState.Idle);

    public VisibleMatch Frames(int count, float seconds = 1 / 60f)
    {
        for (int i = 0; i < count; i++) world.Frame(seconds);
        return this;
    }

    /// <summary>False when it never comes to rest.</summary>
    public bool Settle(float seconds = 1 / 60f, int most = 4000)
    {
        for (int i = 0; i < most; i++)
        {
            if (IsStill) return true;
            Frames(1, seconds);
        }
        return false;
    }

    public Piece At(int x, int y) => new(x, y, BoardUtils.IsInsideBounds(x, y) ? Board.GetPieceIdAtPosition(x, y, MATCHABLE_LAYER) : -1, false);

    public VisibleMatch Swap(int x, int y, Direction way)
    {
        var to = new GridPosition(x, y) + way;
        Turns.OnSwapPieces(At(x, y), At(to.x, to.y));
        return this;
    }

    /// <summary>What is seen and isn't so, or isn't where it should be.</summary>
    public string Differences()
    {
        List<string> wrong = [];
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
                for (int layer = 0; layer < TREASURE_LAYER; layer++)
                {
                    int id = Board.GetPieceIdAtPosition(x, y, layer);
                    if (id == (int)PiecesConfigEnum.WALL) continue;
                    var piece = View.GetVisualPiece(x, y, layer);
                    if ((piece?.id ?? -1) != id) wrong.Add($"({x},{y}) on {layer} is {id} and looks like {piece?.id}");
                    else if (piece is not null && (piece.Cell != new GridPosition(x, y) || (piece.Object.Position - View.GetPiecePosition(x, y, layer)).Length() > .001f
                        || (piece.Object.LocalScale - System.Numerics.Vector3.One).Length() > .001f || !piece.Object.Active))
                        wrong.Add($"{id} of ({x},{y}) stands at {piece.Object.Position - View.Object.Position}, {piece.Object.LocalScale}");
                }
        return string.Join('\n', wrong);
    }
}
