using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where the processor draws, each frame needs all of it. Who paints for later frames takes what is left.</summary>
static partial class Patience
{
    const int Idle = 5;

    [ThreadStatic] static bool learnt;

    // .NET sets no priorities on Linux. Only a thread of this kind makes room at once, others first use up their slice.
    [LibraryImport("libc")] private static partial int sched_setscheduler(int thread, int kind, in int priority);

    /// <summary>For the calling thread, if it does nothing else.</summary>
    public static void Learn()
    {
        if (learnt || !OperatingSystem.IsLinux() || Thread.CurrentThread.Name != IPainter.Helper) return;
        learnt = true;
        _ = sched_setscheduler(0, Idle, 0);
    }
}
