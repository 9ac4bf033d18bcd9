namespace Ondrel;

/// <summary>
/// A service that is there as soon as somebody asks for it and stays when scenes change. One that stands in a scene
/// takes the place when it wakes first.
/// </summary>
public abstract class ZRSingletonComponent<T> : Component
    where T : ZRSingletonComponent<T>, new()
{
    private static readonly ZRLog<ZRSingletonComponent<T>> Log = new();

    public static string SingletonName => $"*{typeof(T).Name} (Singleton)";

    public static T Instance => InstanceOrNull ?? throw new InvalidOperationException($"No {typeof(T).Name} is made while the game ends.");

    /// <summary>Empty only while the game is being torn down, when nothing is made any more.</summary>
    public static T? InstanceOrNull
    {
        get
        {
            var slot = World.Current.Get<Slot>();
            if (!slot.Holder.IsAlive())
                slot.Holder = World.Current.Scenes.FindFirst<T>(withInactive: true) ?? (ZRCore.IsDestroying ? null : Create());
            return slot.Holder;
        }
    }

    /// <summary>The service if there is one already; none is made.</summary>
    public static T? Existing => World.Current.Get<Slot>().Holder.OrNull();

    public static void ForceKeepAcrossScenes(SceneObject thing) => thing.World.Scenes.Keep(thing);

    protected sealed override void Wake()
    {
        var slot = World.Get<Slot>();
        if (slot.Holder.IsAlive() && slot.Holder != this)
            return;
        slot.Holder = (T)this;
        Object.Name = SingletonName;
        ForceKeepAcrossScenes(Object);
        SingletonAwake();
    }

    protected virtual void SingletonAwake() => Tell("SingletonAwake");

    /// <summary>Whichever of several goes, the next one to ask finds one that is left.</summary>
    protected override void OnDestroyed()
    {
        Tell("OnDestroy");
        World.Get<Slot>().Holder = null;
    }

    private static T Create()
    {
        var thing = new SceneObject(SingletonName);
        ForceKeepAcrossScenes(thing);
        return thing.Add<T>();
    }

    private void Tell(string what) => Log.Debug($"iii [ZRSingleton-{typeof(T).Name}]  {what} {World.Get<Slot>().Holder?.GetHashCode()}");

    private sealed class Slot
    {
        public T? Holder { get; set; }
    }
}
