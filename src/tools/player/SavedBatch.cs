using System.Globalization;
using static System.FormattableString;

namespace Tools.Player;

/// <summary>A batch as a file: a line for each stage.</summary>
static class SavedBatch
{
    const string Header = "Stage name, Number of attempts, Original number of moves, Number of moves to test, Player inteligence, Player profile, "
        + "Double fruit, Missing fruit, 10 more moves, Moves threshold, Delayed moves, Min spawn prob, \n";
    const int Fields = 12;

    public static string Write(IEnumerable<BatchSelectedStage> stages) => Header + string.Concat(stages.Select(Line));

    static string Line(BatchSelectedStage s) =>
        Invariant($"{s.StageConfig.Name}, {s.NumberofAttempts}, {s.StageConfig.NumberOfMoves}, {s.NumberOfMoves}, {s.IntelligenceSliderValue:G7}, {s.PlayerProfile}, ")
        + Invariant($"{s.DoubleFruit}, {s.MissingFruit}, {s.TenMoreMoves}, {s.ThresholdMoves}, {s.DelayMoves}, {s.MinimumProbability}\n");

    /// <summary>A line that can't be read is logged and left out.</summary>
    public static void Read(string line, List<StageConfig> known, Func<StageConfig, BatchSelectedStage> add)
    {
        string[] fields = line.Split(',');
        string name = fields[0];
        if (fields.Length != Fields || !int.TryParse(fields[1], out int attempts) || !int.TryParse(fields[3], out int moves)
            || !float.TryParse(fields[4], CultureInfo.InvariantCulture, out float intelligence)
            || !bool.TryParse(fields[6], out bool pairs) || !bool.TryParse(fields[7], out bool missing) || !bool.TryParse(fields[8], out bool more)
            || !int.TryParse(fields[9], out int threshold) || !int.TryParse(fields[10], out int delayed) || !int.TryParse(fields[11], out int least))
            ZKDebug.LogError($"Error parsing stage test in batch! Stage {name} contains error in batch config!");
        else if (known.Find(stage => stage.Name == name) is not { } stage) ZKDebug.LogError($"Error loading stage config in batch! Stage: {name}");
        else
        {
            var tile = add(stage);
            tile.NumberofAttempts = attempts;
            tile.NumberOfMoves = moves;
            tile.IntelligenceSliderValue = intelligence;
            tile.PlayerProfile = fields[5].Trim();
            tile.DoubleFruit = pairs;
            tile.MissingFruit = missing;
            tile.TenMoreMoves = more;
            tile.ThresholdMoves = threshold;
            tile.DelayMoves = delayed;
            tile.MinimumProbability = least;
        }
    }
}
