namespace Engine;

/// <summary>Writes to the console from another thread, in order: a terminal can take longer than a frame.</summary>
static class ConsoleLines
{
    static readonly Lock entry = new();
    static List<(TextWriter To, string Text)> waiting = [];
    static Task writing = Task.CompletedTask;

    static ConsoleLines()
    {
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();
        AppDomain.CurrentDomain.UnhandledException += (_, _) => Finish();
    }

    public static void Add(TextWriter to, string text)
    {
        lock (entry)
        {
            waiting.Add((to, text));
            if (waiting.Count == 1) writing = writing.ContinueWith(_ => Write(), TaskScheduler.Default);
        }
    }

    static void Write()
    {
        List<(TextWriter To, string Text)> lines;
        lock (entry) (lines, waiting) = (waiting, []);
        foreach (var (to, text) in lines) to.WriteLine(text);
    }

    static void Finish()
    {
        Task last;
        lock (entry) last = writing;
        last.Wait(TimeSpan.FromSeconds(2));
    }
}
