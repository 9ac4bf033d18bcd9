using System.Diagnostics;

namespace Ondrel;

/// <summary>
/// Writes lines under the name of the class that owns it. A line can be about a scene object or an asset. Only debug lines are in
/// a player's build.
/// </summary>
public sealed class ZRLog<T>
{
    private static readonly string ClassName = typeof(T).Name;

    /// <summary>A thread without a world has no log either.</summary>
    private static bool IsOn => World.CurrentOrNull?.Log.Sink is not null && World.Current.Get<LogSwitch>().IsOn;

    public static string PlainLine(string? text) => $"{DateTime.Now} {ClassName} - [DEBUG] - {text}";

    public void Debug(string? text, IMortal? context = null)
    {
        if (IsOn)
            World.Current.Log.Write(PlainLine(text), context);
    }

    [Conditional("DEBUG")]
    public void Info(string? text, IMortal? context = null) => Write("INFO", text, context);

    [Conditional("DEBUG")]
    public void Warning(object? what, IMortal? context = null) => Write("WARNING", what, context);

    [Conditional("DEBUG")]
    public void Error(object? what, IMortal? context = null) => Write("ERROR", what, context);

    [Conditional("DEBUG")]
    public void Exception(Exception exception, IMortal? context = null) =>
        Write("ERROR", $"Exception msg:{exception.Message}. Exception:{exception}", context);

    private static void Write(string level, object? what, IMortal? context)
    {
        if (IsOn)
            World.Current.Log.Write($"{ClassName} - [{level}] - {what}", context);
    }
}
