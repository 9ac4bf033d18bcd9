/*
 * Carries values from whoever raises a channel to the handlers in EventListeners. Raise first
 * tells Channel.Note whether anybody listens, then calls the handlers with the value or the pair.
 * The sealed classes fix the types and pass on a name, so that a channel can be declared without
 * type arguments.
 */
using System.Runtime.CompilerServices;

namespace Tallbrook.Events;

/// <summary>
/// Calls all who subscribed, in that order and at once. Who comes or goes during a raise changes the next one only.
/// </summary>
public abstract class GameEvent<T>(string name) : Channel(name)
{
    public event Action<T>? EventListeners;

    public void Raise(T item)
    {
        // Comes before the call, so the channel is on record even if a handler throws. The event
        // is null while nobody is subscribed.
        Note(EventListeners is not null);
        // A handler that throws keeps those after it from being called, and its exception reaches
        // the raiser.
        EventListeners?.Invoke(item);
    }
}

/// <inheritdoc cref="GameEvent{T}"/>
public abstract class GameEventTwoParams<T0, T1>(string name) : Channel(name)
{
    public event Action<T0, T1>? EventListeners;

    public void Raise(T0 item, T1 item2)
    {
        Note(EventListeners is not null);
        EventListeners?.Invoke(item, item2);
    }
}

/// <summary>What a channel carries that only says "now".</summary>
public readonly struct Void;

/// <summary>
/// The compiler fills in the member that creates the channel: a property OnShowMap initialised with
/// new() passes "OnShowMap".
/// </summary>
public sealed class VoidEvent([CallerMemberName] string name = "") : GameEvent<Void>(name)
{
    public void Raise() => Raise(default);
}

public sealed class ActionEvent([CallerMemberName] string name = "") : GameEvent<Action>(name);

/// <summary>
/// The action may be null, so a handler has to check it before calling it.
/// </summary>
public sealed class BoolActionEvent([CallerMemberName] string name = "") : GameEventTwoParams<bool, Action?>(name);

public sealed class BoolEvent([CallerMemberName] string name = "") : GameEvent<bool>(name);

public sealed class ColorEvent([CallerMemberName] string name = "") : GameEvent<Color>(name);

public sealed class FloatEvent([CallerMemberName] string name = "") : GameEvent<float>(name);

public sealed class FloatFloatEvent([CallerMemberName] string name = "") : GameEventTwoParams<float, float>(name);

public sealed class IntEvent([CallerMemberName] string name = "") : GameEvent<int>(name);

public sealed class ListActionEvent([CallerMemberName] string name = "") : GameEvent<List<Action>>(name);

public sealed class SceneObjectEvent([CallerMemberName] string name = "") : GameEvent<SceneObject>(name);

public sealed class StringEvent([CallerMemberName] string name = "") : GameEvent<string>(name);

public sealed class StringIntEvent([CallerMemberName] string name = "") : GameEventTwoParams<string, int>(name);

public sealed class TemplateEvent([CallerMemberName] string name = "") : GameEvent<Template>(name);

public sealed class Vector2IntEvent([CallerMemberName] string name = "") : GameEvent<(int X, int Y)>(name);
