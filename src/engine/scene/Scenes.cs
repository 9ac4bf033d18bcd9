namespace Ondrel.Engine;

/// <summary>The top objects that come and go together.</summary>
public sealed class Scene(string name)
{
    public string Name => name;

    /// <summary>False while the scene is being built: nothing in it wakes before everything is there.</summary>
    public bool IsOpen { get; internal set; }

    public IReadOnlyList<SceneObject> Objects => TopObjects;

    internal List<SceneObject> TopObjects { get; } = [];
}

/// <summary>The running scene, what is kept across scenes, and what is about to be destroyed.</summary>
public sealed class Scenes : IDisposable
{
    private readonly World world;
    private readonly Dictionary<string, Action> builders = [];
    private readonly List<IMortal> doomed = [];
    private Scene? building;
    private string? next;

    internal Scenes(World world)
    {
        this.world = world;
        Callbacks = new(world);
        Building = new(world.Clock);
        Activating = new(world.Clock);
        Instantiating = new(world.Clock);
        Waking = new(world.Clock);
    }

    /// <summary>The scene in play; before the first is loaded, an empty one without a name.</summary>
    public Scene Active { get; private set; } = new("") { IsOpen = true };

    public Scene Kept { get; } = new("Kept") { IsOpen = true };

    /// <summary>Where the player is taken from a scene that has failed to come up. None leaves the wreck to be looked at.</summary>
    public string? Refuge { get; set; }

    /// <summary>Even the refuge has failed to come up.</summary>
    public bool IsStranded { get; private set; }

    public event Action<Scene>? Loaded;

    /// <summary>Where an object without a parent goes: the scene being built, else the one in play.</summary>
    internal Scene Home => building ?? Active;

    internal Callbacks Callbacks { get; }

    internal WorkTime Building { get; }

    internal WorkTime Activating { get; }

    internal WorkTime Instantiating { get; }

    /// <summary>The part of <see cref="Instantiating"/> in which copies wake.</summary>
    internal WorkTime Waking { get; }

    /// <summary>Objects whose activity is changing right now; one change can lead to another, which then stands behind it.</summary>
    internal List<SceneObject> Changed { get; } = [];

    public IEnumerable<string> Names => builders.Keys;

    public void Register(string name, Action build) => builders[name] = build;

    /// <summary>Replaces the scene at the end of this step.</summary>
    public void Load(string name)
    {
        if (builders.ContainsKey(name))
            next = name;
        else
            world.Log.Write($"There is no scene {name}");
    }

    /// <summary>Leaves a scene that can't be played for the <see cref="Refuge"/>. If that is the scene, the world ends.</summary>
    public void Abandon()
    {
        IsStranded = Refuge == Active.Name;
        if (IsStranded)
            world.End();
        else if (Refuge is not null)
            Load(Refuge);
    }

    /// <summary>Takes an object out of its scene, to live on when that is gone.</summary>
    public void Keep(SceneObject thing) => thing.MoveTo(Kept);

    public SceneObject? Find(string name)
    {
        foreach (var top in Active.TopObjects.Concat(Kept.TopObjects))
            if ((top.Name == name ? top : top.Find(name)) is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of a kind in play.</summary>
    public T? FindFirst<T>(bool withInactive = false)
        where T : class
    {
        foreach (var top in Active.TopObjects.Concat(Kept.TopObjects))
            if (top.GetBelow<T>(withInactive) is { } found)
                return found;
        return null;
    }

    public void Dispose()
    {
        Close(Active);
        Close(Kept);
    }

    internal void DestroyLater(IMortal thing)
    {
        if (!thing.IsDestroyed && !doomed.Contains(thing))
            doomed.Add(thing);
    }

    internal void DestroyPending()
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is SceneObject thing)
                thing.DestroyNow();
            else if (doomed[i] is Component component)
                component.Object.Remove(component);
        }
        doomed.Clear();
        if (next is not { } name)
            return;
        next = null;
        Replace(name);
    }

    private void Replace(string name)
    {
        using var _ = Building.Measure();
        Close(Active);
        world.Log.BeginScene();
        var scene = new Scene(name);
        Active = scene;
        building = scene;
        try
        {
            builders[name]();
        }
        catch (Exception exception)
        {
            world.Log.Failure($"Scene {name}", exception);
            Abandon();
        }
        building = null;
        scene.IsOpen = true;
        SceneObject.RefreshActive([.. scene.TopObjects]);
        Loaded?.Invoke(scene);
    }

    /// <summary>Everything leaves before anything is destroyed, so nobody's farewell finds a neighbour gone.</summary>
    private static void Close(Scene scene)
    {
        scene.IsOpen = false;
        SceneObject.RefreshActive([.. scene.TopObjects]);
        foreach (var top in scene.TopObjects.ToArray())
            top.DestroyNow();
    }
}
