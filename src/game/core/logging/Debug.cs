using System.Diagnostics;

namespace Ondrel;

/// <summary>
/// The developers' log, of which a player's start writes the mistakes alone. They and the plain lines are in every build; the other
/// forms vanish from a release build, together with whatever their arguments would have cost.
/// </summary>
public static class Debug
{
    private static readonly ZRLog<ZrDebug> Lines = new();

    /// <summary>The program was built for those who work on it.</summary>
    public static bool IsDebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    public static void Log(object? what, IMortal? context = null) => Lines.Debug(what?.ToString(), context);

    public static void LogFormat(string format, params object?[] args) => Lines.Debug(string.Format(format, args));

    /// <summary>For what must never happen. It looks like a plain line, and names the cause when a player's battle stands still.</summary>
    public static void LogMistake(string what, IMortal? context = null) =>
        World.CurrentOrNull?.Log.Mistake(ZRLog<ZrDebug>.PlainLine(what), context);

    public static void DebugLogIfVerbose(this string text, bool verbose)
    {
        if (verbose)
            Log(text);
    }

    [Conditional("DEBUG")]
    public static void LogInfo(object? what, IMortal? context = null) => Lines.Info(what?.ToString(), context);

    [Conditional("DEBUG")]
    public static void LogWarning(object? what, IMortal? context = null) => Lines.Warning(what, context);

    [Conditional("DEBUG")]
    public static void LogError(object? what, IMortal? context = null) => Lines.Error(what, context);

    [Conditional("DEBUG")]
    public static void LogErrorFormat(string format, params object?[] args) => Lines.Error(string.Format(format, args));

    [Conditional("DEBUG")]
    public static void LogException(Exception exception, IMortal? context = null) => Lines.Exception(exception, context);

    [Conditional("DEBUG")]
    public static void LogAssertion(object? message) => Lines.Error($"Assertion failed: {message}");

    [Conditional("DEBUG")]
    public static void Assert(bool condition, string message = "")
    {
        if (!condition)
            LogAssertion(message);
    }

    [Conditional("DEBUG")]
    public static void DrawRay(Vector3 start, Vector3 direction, Color? color = null, float duration = 0) =>
        DebugLines.Add(start, start + direction, color, duration);

    [Conditional("DEBUG")]
    public static void DrawLine(Vector3 start, Vector3 end, Color? color = null, float duration = 0) =>
        DebugLines.Add(start, end, color, duration);
}
