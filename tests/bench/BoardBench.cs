using Desktop;
using Match3Base;
using ZKQuorl;

namespace Bench;

/// <summary>The board of a level as it's played, drawn without a display: at rest, and with every piece in motion and a burst in every cell.</summary>
sealed class BoardBench : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("bench").FullName;
    readonly Machine machine;
    readonly Match3BoardView board;
    int frame;

    public BoardBench()
    {
        machine = new("Bench", folder, (1280, 720));
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        Scenes.Load("Match3");
        Rest(2);
        var root = Scenes.Find<MVCRoot>()!;
        root.MVCInit();
        var stage = new StageConfig { Name = "full", NumberOfMoves = 10, CollectGoals = [new() { PieceId = 3, Amount = 9 }] };
        foreach (int fruit in new[] { 2, 3, 4, 5, 6, 7 }) stage.PiecesProbability.Add(new() { PieceId = fruit, Probability = 20 });
        World.Current.Run(root.GetController<Match3Initializer>()!.Init(new() { Stage = stage, StageIndex = 1 }, new Match3Base.Mock.ByPassFlowController()));
        Rest(30);
        board = Scenes.Find<Match3BoardView>()!;
    }

    public static void Print()
    {
        using var board = new BoardBench();
        Measure.Run("the board: 1280 x 720", [new("at rest", () => () => board.Rest(1), 300), new("everything bursts and lands", () => board.Cascade, 600)]);
    }

    void Rest(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            machine.Frame(1 / 60f, []);
            machine.Finish();
        }
    }

    /// <summary>All pieces land, and column after column bursts and comes again.</summary>
    void Cascade()
    {
        frame++;
        for (int y = 0; y < Match3Constants.BOARD_HEIGHT; y++)
        {
            int x = frame / 2 % Match3Constants.BOARD_WIDTH;
            board.GetVisualPiece(x, y, Match3Constants.MATCHABLE_LAYER)?.PlayPieceAnimation(frame % 2 == 0 ? PieceFX.MATCH_TRIGGER : PieceFX.GRAVITY_BOUNCE_TRIGGER);
        }
        Rest(1);
    }

    public void Dispose()
    {
        machine.Dispose();
        Directory.Delete(folder, true);
    }
}
