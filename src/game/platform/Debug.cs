using System.Diagnostics;

namespace Ondrel;

/// <summary>
/// The game's log. Plain lines are always written; the other forms vanish from a release build, together with whatever
/// their arguments would have cost.
/// </summary>
public static class Debug
{
    private static readonly ZRLog<ZrDebug> Lines = new();

    public static void Log(object? what) => Lines.Debug(what?.ToString());

    public static void LogFormat(string format, params object?[] args) => Lines.Debug(string.Format(format, args));

    public static void DebugLogIfVerbose(this string text, bool verbose)
    {
        if (verbose)
            Log(text);
    }

    [Conditional("DEBUG")]
    public static void LogInfo(object? what) => Lines.Info(what?.ToString());

    [Conditional("DEBUG")]
    public static void LogWarning(object? what) => Lines.Warning(what?.ToString());

    [Conditional("DEBUG")]
    public static void LogError(object? what) => Lines.Error(what?.ToString());

    [Conditional("DEBUG")]
    public static void LogException(Exception exception) => Lines.Exception(exception);

    [Conditional("DEBUG")]
    public static void Assert(bool condition, string message = "")
    {
        if (!condition)
            Lines.Error("Assertion failed: " + message);
    }

    private sealed class ZrDebug;
}
