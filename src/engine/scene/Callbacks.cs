using System.Collections.Concurrent;
using System.Reflection;

namespace Ondrel.Engine;

/// <summary>Calls components in the order in which they came into play. One that fails is logged; the others go on.</summary>
public sealed class Callbacks(World world)
{
    /// <summary>Worlds share it, since a class never changes.</summary>
    private static readonly ConcurrentDictionary<Type, Kind> Kinds = [];

    private readonly List<Component> starting = [];
    private readonly List<(Component Component, bool Steps, bool LateSteps)> playing = [];
    private bool hasAnyLeft;

    internal void Add(Component component)
    {
        if (!component.HasStarted)
            starting.Add(component);
        if (component.IsListed)
            return;
        var (steps, lateSteps, isOnlySeen) = Kinds.GetOrAdd(component.GetType(), KindOf);
        if (!steps && !lateSteps || isOnlySeen && !world.Get<View>().IsWatched)
            return;
        component.IsListed = true;
        playing.Add((component, steps, lateSteps));
    }

    /// <summary>The component keeps its place in the order if it is back by the end of the late steps.</summary>
    internal void Remove(Component component) => hasAnyLeft |= component.IsListed;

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
        if (!hasAnyLeft)
            return;
        hasAnyLeft = false;
        foreach (var (component, _, _) in playing)
            component.IsListed = component.IsActive;
        playing.RemoveAll(static entry => !entry.Component.IsListed);
    }

    private static Kind KindOf(Type type)
    {
        return new(Overrides(nameof(Component.Step)), Overrides(nameof(Component.LateStep)), type.IsDefined(typeof(OnlySeenAttribute)));

        bool Overrides(string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
    }

    private readonly record struct Kind(bool Steps, bool LateSteps, bool IsOnlySeen);
}
