using System.Diagnostics;

namespace Ondrel;

/// <summary>Writes lines under the name of the class that owns it.</summary>
public sealed class ZRLog<T>
{
    private static readonly string ClassName = typeof(T).Name;

    public void Debug(string? text)
    {
        if (IsOn)
            World.Current.Log.Write($"{DateTime.Now} {ClassName} - [DEBUG] - {text}");
    }

    [Conditional("DEBUG")]
    public void Info(string? text) => Write("INFO", text);

    [Conditional("DEBUG")]
    public void Warning(string? text) => Write("WARNING", text);

    [Conditional("DEBUG")]
    public void Error(string? text) => Write("ERROR", text);

    [Conditional("DEBUG")]
    public void Exception(Exception exception) => Write("ERROR", $"Exception msg:{exception.Message}. Exception:{exception}");

    /// <summary>A thread without a world has no log either: work there uses a <see cref="ZRThreadLog{T}"/>.</summary>
    private static bool IsOn => World.CurrentOrNull?.Log.Sink is not null && ZRCore.LogDebug;

    private static void Write(string level, string? text)
    {
        if (IsOn)
            World.Current.Log.Write($"{ClassName} - [{level}] - {text}");
    }
}
