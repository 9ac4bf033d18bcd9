using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>The memory of the libraries below: painted pictures and, without a graphics card, all textures.</summary>
internal static partial class NativeHeap
{
    private const int MmapThreshold = -3,
        LargeBlock = 1 << 20;

    /// <summary>
    /// Has large blocks go back to the system as soon as they are free. Left to itself, Linux's C library soon keeps up to
    /// 64 MB for each thread that has painted.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux())
            mallopt(MmapThreshold, LargeBlock);
    }

    /// <summary>Gives back the free room between smaller blocks too. It takes tens of milliseconds: not on the game's thread.</summary>
    public static void ReturnFreeRoom()
    {
        if (OperatingSystem.IsLinux())
            malloc_trim(0);
    }

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nuint kept);

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int parameter, int value);
}
