using Match3Base;

namespace Bench;

static class MatchBench
{
    public static IEnumerable<Work> All =>
    [
        new("a move of a player who takes any", () => Play(intelligence: 0), 20_000),
        new("a move of a player who tries them all", () => Play(intelligence: 10), 300),
    ];

    /// <summary>From the swap to the settled board, on the stages in turn.</summary>
    static Action Play(float intelligence)
    {
        _ = new World();
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        Random.Seed(7);
        var stages = Resources.LoadAll<StageConfig>("Match3/Configs/Stages");
        int next = 0;
        AIMatch3Controller? player = null;
        return () =>
        {
            while (player?.PlayMove() != true)
            {
                var stage = stages[next++ % stages.Length];
                player = new(stage, new() { StageToTest = stage, NumberOfMovesToTest = stage.NumberOfMoves, Intelligence = intelligence });
            }
        };
    }
}
