using ZKQuorl;

namespace Bench;

static class FrameworkBench
{
    public static IEnumerable<Work> All =>
    [
        new("1,000 log records", Logs, 300),
        new("one preference written", Preference, 300),
        new("100 rows written together", Rows, 300),
        new("1,000 timers", Timers),
        new("an event for 100 listeners", Events),
    ];

    // Into a file, as a player's console may be: the table stays readable.
    static Action Logs()
    {
        var screen = Console.Out;
        var file = new FileStream(Path.GetTempFileName(), FileMode.Open, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        var lines = TextWriter.Synchronized(new StreamWriter(file) { AutoFlush = true });
        return () =>
        {
            Console.SetOut(lines);
            for (int i = 0; i < 1000; i++) ZKDebug.Log("A message of the usual length", "Bench");
            Console.SetOut(screen);
        };
    }

    static Action Preference()
    {
        _ = new World();
        int value = 0;
        return () => ZKPlayerPrefs.Set("bench", value++);
    }

    static Action Rows()
    {
        _ = new World();
        var rows = Enumerable.Range(0, 100).Select(i => new ZKObjectToDisk { id = $"{i}", data = "{}" }).ToList();
        return () => LibraryDatabase.Instance.InsertData(rows);
    }

    static Action Timers()
    {
        var world = new World();
        for (int i = 0; i < 1000; i++) ZKTimer.RunWithDelay(1, () => { }, -1);
        return () => world.Frame(1 / 60f);
    }

    sealed class Happened : ZKEvent;

    static Action Events()
    {
        var bus = new ZKEventManager();
        for (int i = 0; i < 100; i++)
        {
            int own = i;
            bus.AddEventListener<Happened>(_ => own++);
        }
        var happened = new Happened();
        return () => bus.DispatchEvent(happened);
    }
}
