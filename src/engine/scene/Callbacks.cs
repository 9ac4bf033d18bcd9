using System.Reflection;

namespace Ondrel.Engine;

/// <summary>Calls components in the order in which they came into play. One that fails is logged; the others go on.</summary>
public sealed class Callbacks(World world)
{
    private readonly Dictionary<Type, (bool Steps, bool LateSteps)> kinds = [];
    private readonly List<Component> starting = [];
    private readonly List<(Component Component, bool Steps, bool LateSteps)> playing = [];

    internal void Add(Component component)
    {
        if (!component.HasStarted)
            starting.Add(component);
        var (steps, lateSteps) = Kind(component.GetType());
        if (component.IsListed || !steps && !lateSteps)
            return;
        component.IsListed = true;
        playing.Add((component, steps, lateSteps));
    }

    internal void Call(Component component, Action<Component> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception exception)
        {
            world.Log.Failure($"{component.GetType().Name} of {component.Object.Name}", exception);
        }
    }

    internal void RunStarts()
    {
        for (var i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            if (!component.IsActive || component.HasStarted)
                continue;
            component.HasStarted = true;
            Call(component, static c => c.Start());
        }
        starting.Clear();
    }

    /// <summary>Whoever joins during the round waits for the next one, and gets its start first.</summary>
    internal void RunSteps()
    {
        for (int i = 0, count = playing.Count; i < count; i++)
            if (playing[i] is { Steps: true, Component: { IsActive: true, HasStarted: true } component })
                Call(component, static c => c.Step());
    }

    internal void RunLateSteps()
    {
        for (int i = 0, count = playing.Count; i < count; i++)
            if (playing[i] is { LateSteps: true, Component: { IsActive: true, HasStarted: true } component })
                Call(component, static c => c.LateStep());
        foreach (var (component, _, _) in playing)
            component.IsListed = component.IsActive;
        playing.RemoveAll(static entry => !entry.Component.IsListed);
    }

    private (bool Steps, bool LateSteps) Kind(Type type)
    {
        if (kinds.TryGetValue(type, out var kind))
            return kind;
        if (!world.Get<View>().IsWatched && type.IsDefined(typeof(OnlySeenAttribute)))
            return kinds[type] = default;
        return kinds[type] = (Overrides(nameof(Component.Step)), Overrides(nameof(Component.LateStep)));

        bool Overrides(string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
    }
}
