using System.Collections;

namespace Ondrel;

/// <summary>What all that has joined does, or has to say, at one point of the game, in the order in which it came.</summary>
public sealed class Hook<T> : IEnumerable<T>
{
    private readonly List<T> entries = [];

    /// <summary>Something has joined.</summary>
    public bool IsHeld => entries.Count > 0;

    public void Add(T entry) => entries.Add(entry);

    public void Remove(T entry) => entries.Remove(entry);

    public void Clear() => entries.Clear();

    /// <summary>By index, since an entry may change the hook that it stands in.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < entries.Count; i++)
            yield return entries[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>How the game speaks to them: it calls them, or lets them change an amount one after another.</summary>
public static class HookCalls
{
    public static void Call(this Hook<Action> hook)
    {
        foreach (var act in hook)
            act();
    }

    public static void Call<T>(this Hook<Action<T>> hook, T about)
    {
        foreach (var act in hook)
            act(about);
    }

    public static void Call<T1, T2>(this Hook<Action<T1, T2>> hook, T1 first, T2 second)
    {
        foreach (var act in hook)
            act(first, second);
    }

    public static void Call<T1, T2, T3, T4>(this Hook<Action<T1, T2, T3, T4>> hook, T1 first, T2 second, T3 third, T4 fourth)
    {
        foreach (var act in hook)
            act(first, second, third, fourth);
    }

    public static int Change(this Hook<Func<int, int>> hook, int amount)
    {
        foreach (var change in hook)
            amount = change(amount);
        return amount;
    }

    public static int Change<T>(this Hook<Func<int, T, int>> hook, int amount, T about)
    {
        foreach (var change in hook)
            amount = change(amount, about);
        return amount;
    }

    public static int Change<T1, T2>(this Hook<Func<int, T1, T2, int>> hook, int amount, T1 first, T2 second)
    {
        foreach (var change in hook)
            amount = change(amount, first, second);
        return amount;
    }
}
