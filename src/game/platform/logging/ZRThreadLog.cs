namespace Ondrel;

/// <summary>
/// For work on other threads. Make it on the game's own thread, which prints the lines in its next step. One that is made
/// while the game is being torn down drops them.
/// </summary>
public sealed class ZRThreadLog<T>
{
    private readonly ZRThreadLogManager? manager = ZRThreadLogManager.InstanceOrNull;

    public void Debug(string? text) => manager?.Debug(Tagged(text));

    public void Info(string? text) => manager?.Info(Tagged(text));

    public void Warning(string? text) => manager?.Warning(Tagged(text));

    public void Error(string? text) => manager?.Error(Tagged(text));

    private static string Tagged(string? text) => $"{typeof(T).Name} - {text}";
}
