namespace Ondrel;

/// <summary>
/// A hub between the battle and the blessings: held blessings fill its lists and slots, and the battle calls them at fixed
/// points. An empty slot means that no such blessing is held.
/// </summary>
public abstract class OmensHandler
{
    /// <summary>By index, since an entry may change the list that it stands in.</summary>
    protected static void Call(List<Action> actions)
    {
        for (var i = 0; i < actions.Count; i++)
            actions[i]();
    }

    /// <inheritdoc cref="Call(List{Action})"/>
    protected static void Call<T>(List<Action<T>> actions, T value)
    {
        for (var i = 0; i < actions.Count; i++)
            actions[i](value);
    }

    /// <inheritdoc cref="Call(List{Action})"/>
    protected static void Call(List<Action<SceneObject, int>> actions, SceneObject unit, int amount)
    {
        for (var i = 0; i < actions.Count; i++)
            actions[i](unit, amount);
    }

    /// <summary>Each modifier gets the result of the one before it.</summary>
    protected static int Chain(List<Func<int, int>> modifiers, int amount)
    {
        for (var i = 0; i < modifiers.Count; i++)
            amount = modifiers[i](amount);
        return amount;
    }

    /// <summary>Tells whether the blessing is held.</summary>
    protected static bool TryCall(Action? slot)
    {
        slot?.Invoke();
        return slot is not null;
    }
}
