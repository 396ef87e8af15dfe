using Lunvik.Levels;
using Match3Base;
using ZKQuorl;

namespace Bench;

/// <summary>A level as it's played in the game, with all that surrounds the board: at rest, and when two rainbows clear all of it again and again.</summary>
sealed class BoardBench
{
    readonly OpenGame game;
    readonly Match3BoardView view;
    readonly Match3Controller turns;

    /// <summary>From the home screen into the level.</summary>
    public BoardBench(OpenGame game)
    {
        this.game = game;
        GameServices.RegisterService<IMatch3ProgressionService>(new OneStage());
        game.Play();
        view = Scenes.Find<Match3BoardView>()!;
        turns = MVCRoot.instance!.GetController<Match3Controller>()!;
    }

    sealed class OneStage : IMatch3ProgressionService
    {
        public int GetNumberOfStages() => int.MaxValue;

        public IStageConfig GetStage(int stageIndex)
        {
            var stage = new StageConfig { Name = "full", NumberOfMoves = 1000, CollectGoals = [new() { PieceId = 3, Amount = 100000 }] };
            for (int x = 0; x < Match3Constants.BOARD_WIDTH; x++) stage.GridTiles.Add(new(x, 0) { IsSpawner = true });
            foreach (int fruit in new[] { 2, 3, 4, 5, 6, 7 }) stage.PiecesProbability.Add(new() { PieceId = fruit, Probability = 20 });
            return stage;
        }
    }

    public void Print() => Measure.Run("a level: 1280 x 720", [new("at rest", () => game.Frame, 300), new("all of it bursts and comes again", () => Play, 600)]);

    void Play()
    {
        if (Drive.Moves.CanMove)
        {
            foreach (int x in new[] { 5, 6 })
            {
                turns.Match3BoardController.SetPiece(x, 4, Match3Constants.MATCHABLE_LAYER, 30);
                view.RemoveVisualPiece(x, 4, Match3Constants.MATCHABLE_LAYER, true);
                view.InstantiatePiece(x, 4, 30, Match3Constants.MATCHABLE_LAYER);
            }
            turns.OnSwapPieces(new(5, 4, 30, false), new(6, 4, 30, false));
        }
        game.Frame();
    }
}
