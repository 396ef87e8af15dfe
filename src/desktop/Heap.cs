using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Where drivers and painters have their memory. Linux gives it in small pages, and each takes its time when it's new: a large picture would cost half a frame.</summary>
static unsafe partial class Heap
{
    const int GrowsBy = -2, Most = -3, LargePages = 14;
    const nint Room = 48 << 20, Largest = 5 << 20, Page = 2 << 20;

    [LibraryImport("libc")] private static partial int mallopt(int option, int value);
    [LibraryImport("libc")] private static partial nint sbrk(nint by);
    [LibraryImport("libc")] private static partial int madvise(nint start, nint length, int advice);

    /// <summary>For the thread that draws, while its heap is still small.</summary>
    public static void UseLargePages()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out _)) return;
        _ = mallopt(Most, (int)Largest);
        _ = mallopt(GrowsBy, (int)Room);
        nint start = (nint)NativeMemory.Alloc((nuint)Largest / 2), from = (start + Page - 1) / Page * Page;
        _ = madvise(from, sbrk(0) / Page * Page - from, LargePages);
        NativeMemory.Free((void*)start);
    }
}
