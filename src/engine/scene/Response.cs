namespace Ondrel.Engine;

/// <summary>
/// What happens when a control is used or a channel is heard: callbacks in the order they were bound. One that binds
/// or unbinds while it runs changes the next call only.
/// </summary>
public sealed class Response
{
    private Action? calls;

    public void Add(Action call) => calls += call;

    public void Remove(Action call) => calls -= call;

    public void Clear() => calls = null;

    public void Invoke() => calls?.Invoke();
}

/// <inheritdoc cref="Response"/>
public sealed class Response<T>
{
    private Action<T>? calls;

    public void Add(Action<T> call) => calls += call;

    public void Remove(Action<T> call) => calls -= call;

    public void Clear() => calls = null;

    public void Invoke(T value) => calls?.Invoke(value);
}

/// <inheritdoc cref="Response"/>
public sealed class Response<T1, T2>
{
    private Action<T1, T2>? calls;

    public void Add(Action<T1, T2> call) => calls += call;

    public void Remove(Action<T1, T2> call) => calls -= call;

    public void Clear() => calls = null;

    public void Invoke(T1 first, T2 second) => calls?.Invoke(first, second);
}
