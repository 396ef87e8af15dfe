using System.Globalization;

namespace Levels;

/// <summary>What the command line asks for.</summary>
sealed record Options(StageConfig[] Stages)
{
    public int Attempts { get; init; } = 100;
    public int Seed { get; init; } = 1;
    public float Intelligence { get; init; } = 15;
    public float Wavering { get; init; } = 10;
    public int? Moves { get; init; }
    public string? Table { get; init; }
    public int RandomMoves { get; init; }
    public int WatchedSeconds { get; init; }

    const string Usage = """
        --stages all | Stage1,Stage5   which to play
        --attempts 100                 how often each
        --seed 7                       the same seed gives the same table
        --intelligence 15              0 plays any move, 20 always the best; 15 is as good as most people
        --wavering 10                  how far single moves stray from that: people overlook the best one, and then they see it
        --moves 60                     gives every stage so many moves, to see how many it takes
        --table content/stages.md      writes the results there, too
        --chaos 100000                 instead: so many random moves, boosters and offers over all stages, looking for faults
        --watched 3600                 instead: so many seconds of game time on the board with all its motions, by turns calmly at tenfold speed and in a hurry
        """;

    public static Options? Parse(string[] args)
    {
        var stages = Resources.LoadAll<StageConfig>("Match3/Configs/Stages").OrderBy(s => s.Id).ToArray();
        var options = new Options(stages);
        for (int i = 0; i + 1 < args.Length; i += 2)
        {
            string value = args[i + 1];
            options = args[i] switch
            {
                "--stages" => options with { Stages = value == "all" ? stages : [.. value.Split(',').Select(name => stages.First(s => s.Name == name))] },
                "--attempts" => options with { Attempts = int.Parse(value) },
                "--seed" => options with { Seed = int.Parse(value) },
                "--intelligence" => options with { Intelligence = float.Parse(value, CultureInfo.InvariantCulture) },
                "--wavering" => options with { Wavering = float.Parse(value, CultureInfo.InvariantCulture) },
                "--moves" => options with { Moves = int.Parse(value) },
                "--table" => options with { Table = value },
                "--chaos" => options with { RandomMoves = int.Parse(value) },
                "--watched" => options with { WatchedSeconds = int.Parse(value) },
                _ => null!,
            };
            if (options is null) break;
        }
        if (options is null || args.Length % 2 != 0) Console.Error.WriteLine(Usage);
        return args.Length % 2 == 0 ? options : null;
    }
}
