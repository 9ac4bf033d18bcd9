using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>Whether a window can be opened at all. Asked first, since the window library doesn't survive a no.</summary>
public static partial class Displays
{
    public static bool Any()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        try
        {
            // Left open: a server that loses its last client may begin anew just when the window comes.
            return XOpenDisplay(0) != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);
}
