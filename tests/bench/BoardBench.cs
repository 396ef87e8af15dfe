using Desktop;
using Match3Base;
using ZKQuorl;

namespace Bench;

/// <summary>The board of a level as it's played, drawn without a display: at rest, and when two rainbows clear all of it again and again.</summary>
sealed class BoardBench : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("bench").FullName;
    readonly Machine machine;
    readonly Match3BoardView view;
    readonly IMatch3BoardController board;
    readonly Match3Controller turns;
    readonly BoardAnimationController animations;

    BoardBench()
    {
        machine = new("Bench", folder, (1280, 720));
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        Scenes.Load("Match3");
        Step(2);
        var root = Scenes.Find<MVCRoot>()!;
        root.MVCInit();
        var initializer = root.GetController<Match3Initializer>()!;
        animations = Scenes.Find<BoardAnimationController>()!;
        World.Current.Run(initializer.Init(new() { Stage = Stage(), StageIndex = 1 }, animations));
        Step(5);
        initializer.StartGame();
        Step(30);
        (view, board, turns) = (Scenes.Find<Match3BoardView>()!, root.GetController<IMatch3BoardController>()!, root.GetController<Match3Controller>()!);
    }

    static StageConfig Stage()
    {
        var stage = new StageConfig { Name = "full", NumberOfMoves = 1000, CollectGoals = [new() { PieceId = 3, Amount = 100000 }] };
        for (int x = 0; x < Match3Constants.BOARD_WIDTH; x++) stage.GridTiles.Add(new(x, 0) { IsSpawner = true });
        foreach (int fruit in new[] { 2, 3, 4, 5, 6, 7 }) stage.PiecesProbability.Add(new() { PieceId = fruit, Probability = 20 });
        return stage;
    }

    public static void Print()
    {
        using var bench = new BoardBench();
        Measure.Run("the board: 1280 x 720", [new("at rest", () => () => bench.Step(1), 300), new("all of it bursts and comes again", () => bench.Play, 1500)]);
    }

    void Step(int frames)
    {
        for (int i = 0; i < frames; i++) machine.Frame(1 / 60f, []);
    }

    void Play()
    {
        if ((animations.IsStateMachineInState(Match3AnimationState.Idle) || animations.IsStateMachineInState(Match3AnimationState.Hint)) && !animations.IsAnimating && !view.IsTouchLocked())
        {
            foreach (int x in new[] { 5, 6 })
            {
                board.SetPiece(x, 4, Match3Constants.MATCHABLE_LAYER, 30);
                view.RemoveVisualPiece(x, 4, Match3Constants.MATCHABLE_LAYER, true);
                view.InstantiatePiece(x, 4, 30, Match3Constants.MATCHABLE_LAYER);
            }
            turns.OnSwapPieces(new(5, 4, 30, false), new(6, 4, 30, false));
        }
        Step(1);
    }

    public void Dispose()
    {
        machine.Dispose();
        Directory.Delete(folder, true);
    }
}
