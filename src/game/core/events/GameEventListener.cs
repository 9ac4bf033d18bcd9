namespace Tallbrook.Events;

/// <summary>Hears a channel exactly while its object is in the scene and answers with what is bound to it.</summary>
public sealed class GameEventListener<T> : Component
{
    public GameEvent<T>? GameEvent { get; set; }

    public Response<T> Response { get; } = new();

    public void TriggerResponses(T value) => Response.Invoke(value);

    protected override void OnActivated() => GameEvent?.EventListeners += TriggerResponses;

    protected override void OnDeactivated() => GameEvent?.EventListeners -= TriggerResponses;
}

/// <inheritdoc cref="GameEventListener{T}"/>
public sealed class GameEventListenerTwoParams<T0, T1> : Component
{
    public GameEventTwoParams<T0, T1>? GameEvent { get; set; }

    public Response<T0, T1> Response { get; } = new();

    public void TriggerResponses(T0 value, T1 value2) => Response.Invoke(value, value2);

    protected override void OnActivated() => GameEvent?.EventListeners += TriggerResponses;

    protected override void OnDeactivated() => GameEvent?.EventListeners -= TriggerResponses;
}
