namespace Ondrel;

/// <summary>
/// A service that is there as soon as somebody asks for it and stays when scenes change. One that stands in a scene
/// takes the place when it wakes first.
/// </summary>
public abstract class ZRSingletonComponent<T> : Component
    where T : ZRSingletonComponent<T>, new()
{
    public static string SingletonName => $"*{typeof(T).Name} (Singleton)";

    public static T Instance => InstanceOrNull ?? throw new InvalidOperationException($"No {typeof(T).Name} is made while the game ends.");

    /// <summary>Empty only while the game is being torn down, when nothing is made any more.</summary>
    public static T? InstanceOrNull => World.Current.Get<Slot>().Holder.OrNull() ?? (ZRCore.IsDestroying ? null : Create());

    protected sealed override void Wake()
    {
        var slot = World.Get<Slot>();
        if (slot.Holder.IsAlive())
            return;
        slot.Holder = (T)this;
        Object.Name = SingletonName;
        World.Scenes.Keep(Object);
        SingletonAwake();
    }

    protected virtual void SingletonAwake() { }

    private static T Create()
    {
        var thing = new SceneObject(SingletonName);
        World.Current.Scenes.Keep(thing);
        return thing.Add<T>();
    }

    private sealed class Slot
    {
        public T? Holder { get; set; }
    }
}
