namespace Ondrel.Engine;

/// <summary>
/// What happens when a control is used or a channel is heard: callbacks in the order they were bound. One that binds
/// or unbinds while it runs changes the next call only.
/// </summary>
public sealed class Response
{
    private Action[] calls = [];

    public int Count => calls.Length;

    public void Add(Action call) => calls = [.. calls, call];

    public void Remove(Action call) => calls = Array.IndexOf(calls, call) is >= 0 and var at ? [.. calls[..at], .. calls[(at + 1)..]] : calls;

    public void Clear() => calls = [];

    public void Invoke()
    {
        foreach (var call in calls) call();
    }
}

/// <inheritdoc cref="Response"/>
public sealed class Response<T>
{
    private Action<T>[] calls = [];

    public int Count => calls.Length;

    public void Add(Action<T> call) => calls = [.. calls, call];

    public void Remove(Action<T> call) => calls = Array.IndexOf(calls, call) is >= 0 and var at ? [.. calls[..at], .. calls[(at + 1)..]] : calls;

    public void Clear() => calls = [];

    public void Invoke(T value)
    {
        foreach (var call in calls) call(value);
    }
}

/// <inheritdoc cref="Response"/>
public sealed class Response<T1, T2>
{
    private Action<T1, T2>[] calls = [];

    public int Count => calls.Length;

    public void Add(Action<T1, T2> call) => calls = [.. calls, call];

    public void Remove(Action<T1, T2> call) => calls = Array.IndexOf(calls, call) is >= 0 and var at ? [.. calls[..at], .. calls[(at + 1)..]] : calls;

    public void Clear() => calls = [];

    public void Invoke(T1 first, T2 second)
    {
        foreach (var call in calls) call(first, second);
    }
}
