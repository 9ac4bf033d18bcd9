using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>The connection to the X server through which the window library draws.</summary>
internal static partial class XDisplay
{
    /// <summary>None before the window is open, and on other systems.</summary>
    public static nint? Current => OperatingSystem.IsLinux() && glXGetCurrentDisplay() is not 0 and var display ? display : null;

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();
}
