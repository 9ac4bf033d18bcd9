namespace Ondrel;

/// <summary>A manager of which the scene in play holds one, found by its type. The first to wake is it.</summary>
public abstract class ReferenceSingleton<T> : Component
    where T : ReferenceSingleton<T>
{
    public static T Instance => InstanceOrNull ?? throw new InvalidOperationException($"There is no {typeof(T).Name} in this scene.");

    /// <summary>Empty before the scene's managers have woken and once they are gone, as they may be after a wait.</summary>
    public static T? InstanceOrNull => World.Current.Get<Slot>().Holder is { IsDestroyed: false } holder ? holder : null;

    /// <summary>The name of its object, or of the class while there is none.</summary>
    public static string Name => InstanceOrNull?.Object.Name ?? typeof(T).FullName!;

    protected override void Wake()
    {
        if (InstanceOrNull is { } first)
            Debug.LogFormat("Instance value overwritten at {0}. {1} -> {2}", typeof(T).FullName, first.Object.Name, Object.Name);
        else
            World.Get<Slot>().Holder = (T)this;
    }

    private sealed class Slot
    {
        public T? Holder { get; set; }
    }
}
