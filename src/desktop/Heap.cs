using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where the driver keeps its pictures. Linux gives memory in small pages, and each takes its time when it's new: a large picture would cost half a frame.</summary>
static unsafe partial class Heap
{
    const int ReturnedFromSize = -3, LargePages = 14;
    const int Room = 44 << 20, Page = 2 << 20;

    [LibraryImport("libc")] private static partial int mallopt(int option, int value);
    [LibraryImport("libc")] private static partial int madvise(nint start, nint length, int advice);

    /// <summary>Keeps room with large pages for the thread that calls. It takes no memory before it's used.</summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out _)) return;
        _ = mallopt(ReturnedFromSize, Room * 2);
        nint room = (nint)NativeMemory.Alloc(Room), start = (room + Page - 1) / Page * Page;
        // While something lies behind it, it isn't given back.
        NativeMemory.Alloc(Page);
        _ = madvise(start, (room + Room - start) / Page * Page, LargePages);
        NativeMemory.Free((void*)room);
        // What painters need for a moment, and what doesn't fit, goes back as soon as it's free.
        _ = mallopt(ReturnedFromSize, 256 << 10);
    }
}
