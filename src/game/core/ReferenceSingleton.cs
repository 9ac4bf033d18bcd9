namespace Ondrel;

/// <summary>A manager of which the scene in play holds one, found by its type. The first to wake is it.</summary>
public abstract class ReferenceSingleton<T> : Component where T : ReferenceSingleton<T>
{
    /// <summary>Empty before the scene's managers have woken and once they are gone: ask with "?." after a wait.</summary>
    public static T Instance => World.Current.Get<Slot>().Holder.OrNull()!;

    /// <summary>The name of its object, or of the class while there is none.</summary>
    public static string Name => Instance?.Object.Name ?? typeof(T).FullName!;

    protected override void Wake()
    {
        if (Instance is { } first) Debug.LogFormat("Instance value overwritten at {0}. {1} -> {2}", typeof(T).FullName, first.Object.Name, Object.Name);
        else World.Get<Slot>().Holder = (T)this;
    }

    private sealed class Slot
    {
        public T? Holder { get; set; }
    }
}
