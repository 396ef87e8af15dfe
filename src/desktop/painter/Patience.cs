using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where the processor draws, each frame needs all of it. Who paints for later frames takes what is left.</summary>
static partial class Patience
{
    const int Step = 10;

    [ThreadStatic] static bool learnt;

    // On Linux it's the thread that becomes nicer, not the program, and .NET sets no priorities there.
    [LibraryImport("libc")] private static partial int nice(int step);

    /// <summary>For the calling thread, if it's one of the pool.</summary>
    public static void Learn()
    {
        if (learnt || !OperatingSystem.IsLinux() || !Thread.CurrentThread.IsThreadPoolThread) return;
        learnt = true;
        _ = nice(Step);
    }
}
