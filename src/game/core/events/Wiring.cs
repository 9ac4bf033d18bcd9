/*
 * Turns each line of the table into a component on the object: a listener for a channel, a Wire
 * for a control. These subscribe when they are activated and unsubscribe when they are
 * deactivated, which ties the line to the object. Each When returns the object, so that the next
 * can be chained to it.
 */
namespace Tallbrook.Events;

/// <summary>
/// The table beside a scene that says what leads to what:
/// <code>panel.When(channels.OnShowMap, map.Show)
///      .When(backButton.OnClick, map.Hide);</code>
/// A line holds exactly while the object it is written on is in the scene.
/// </summary>
public static class Wiring
{
    extension(SceneObject thing)
    {
        // The lambda drops the empty value, which leads to the generic overload with Void as its
        // T.
        public SceneObject When(VoidEvent channel, Action then) => thing.When(channel, _ => then());

        public SceneObject When<T>(GameEvent<T> channel, Action<T> then)
        {
            thing.Add<GameEventListener<T>>(listener =>
            {
                // The listener subscribes to the channel it holds when it is activated; with null
                // it would hear nothing.
                listener.GameEvent = channel;
                listener.Response.Add(then);
            });
            return thing;
        }

        public SceneObject When<T0, T1>(GameEventTwoParams<T0, T1> channel, Action<T0, T1> then)
        {
            thing.Add<GameEventListenerTwoParams<T0, T1>>(listener =>
            {
                listener.GameEvent = channel;
                listener.Response.Add(then);
            });
            return thing;
        }

        // Both lambdas capture the same delegate, so Remove is given exactly what Add was given.
        public SceneObject When(Response control, Action then) => thing.Connect(() => control.Add(then), () => control.Remove(then));

        public SceneObject When<T>(Response<T> control, Action<T> then) =>
            thing.Connect(() => control.Add(then), () => control.Remove(then));

        private SceneObject Connect(Action connect, Action disconnect)
        {
            thing.Add<Wire>(wire =>
            {
                wire.Connect = connect;
                wire.Disconnect = disconnect;
            });
            return thing;
        }
    }

    private sealed class Wire : Component
    {
        public Action Connect { get; set; } = null!;

        public Action Disconnect { get; set; } = null!;

        protected override void OnActivated() => Connect();

        protected override void OnDeactivated() => Disconnect();
    }
}
