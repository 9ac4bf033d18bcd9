namespace Brambleway;

/// <summary>
/// Found or made when somebody asks for it. On any platform but its own console it answers until the end of the frame, and the
/// next one to ask finds a new one that knows nothing.
/// </summary>
public abstract class PS5Component<T> : Component
    where T : PS5Component<T>, new()
{
    public static T Instance => LiveInstance ?? new SceneObject(typeof(T).Name).Add<T>();

    protected static T? LiveInstance => World.Current.Get<Slot>().Live.OrNull();

    protected override void Wake()
    {
        World.Get<Slot>().Live = (T)this;
        if (Platform.Instance.Is(PlatformFlags.PS5))
            World.Scenes.Keep(Object);
        else
            Object.Destroy();
    }

    private sealed class Slot
    {
        public T? Live { get; set; }
    }
}
