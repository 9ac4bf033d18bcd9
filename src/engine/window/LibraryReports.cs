using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>
/// What the window library warns of goes into the log of the thread's world. Without the graphics that it needs the
/// library goes on and crashes, so its warning of that is the last moment in which a player can be told.
/// </summary>
internal static unsafe class LibraryReports
{
    /// <summary>There is no OpenGL, none of the version that is needed, or no way to draw with it in a window.</summary>
    private static readonly string[] refusals = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    public static void Read()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* text, sbyte* values)
    {
        var line = Logging.GetLogMessage((nint)text, (nint)values);
        if (World.CurrentOrNull is not { } world)
            return;
        world.Log.Write(line);
        var cannotDraw = refusals.Any(refusal => line.StartsWith(refusal, StringComparison.Ordinal));
        if (cannotDraw)
            world.Get<WindowSettings>().CannotDraw?.Invoke();
    }
}
