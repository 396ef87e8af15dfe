namespace Drive;

/// <summary>One line of a file of steps.</summary>
sealed record Step(string File, int Number, string Verb, string Rest)
{
    /// <summary>What follows the verb, word by word.</summary>
    public string[] Words => Rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public StepFailedException Fail(string why) => new($"{File}:{Number}: {Verb} {Rest}: {why}");
}

sealed class StepFailedException(string message) : Exception(message);

static class Script
{
    public static List<Step> Read(string file)
    {
        var steps = new List<Step>();
        int number = 0;
        foreach (string line in File.ReadLines(file))
        {
            number++;
            string text = line.Trim();
            if (text == "" || text[0] == '#') continue;
            int space = text.IndexOf(' ');
            steps.Add(space < 0 ? new(file, number, text, "") : new(file, number, text[..space], text[space..].Trim()));
        }
        return steps;
    }
}
