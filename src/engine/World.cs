using System.Collections.Concurrent;

namespace Ondrel.Engine;

/// <summary>
/// Everything that runs and changes hangs on a world, so two games can be played on two threads without noticing
/// each other. The thread's world is <see cref="Current"/>; no other static field changes after start-up.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic]
    private static World? current;

    /// <summary>Each class has the same place in every world: its instance is asked for hundreds of times in a step.</summary>
    private static readonly ConcurrentDictionary<Type, int> Places = new();

    private object?[] slots = [];
    private bool isDisposed,
        wasAskedToClose;

    public World(int seed = 1)
    {
        Random = new RandomStreams(seed);
        Routines = new Routines(this);
        Tweens = new Tweens(this);
        Scenes = new Scenes(this);
        Layout = new Layout(this);
        Pointer = new Pointer(this);
        Focus = new Focus(this);
        Storage = new Storage(Log);
        Assets = new Assets(this);
        Sounds = new Sounds(this);
        if (current is null or { isDisposed: true })
            current = this;
    }

    public static World Current => current ?? throw new InvalidOperationException("No world runs on this thread.");

    /// <summary>For what may be called on any thread.</summary>
    public static World? CurrentOrNull => current;

    public Clock Clock { get; } = new();

    public Log Log { get; } = new();

    public RandomStreams Random { get; }

    public Routines Routines { get; }

    public Tweens Tweens { get; }

    public Scenes Scenes { get; }

    public Devices Devices { get; } = new();

    public Pointer Pointer { get; }

    public Focus Focus { get; }

    public Layout Layout { get; }

    public Physics Physics { get; } = new();

    public Assets Assets { get; }

    public Storage Storage { get; }

    public Sounds Sounds { get; }

    /// <summary>The player wants to leave: whoever listens says goodbye and calls <see cref="End"/>.</summary>
    public event Action? CloseAsked;

    /// <summary>The window is about to close, and nothing keeps it open any more.</summary>
    public event Action? Ending;

    /// <summary>From the moment at which its scenes begin to be torn down.</summary>
    public bool IsDisposing { get; private set; }

    /// <summary>The window of the world closes.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>The world's one instance of a class: what would be a static field elsewhere.</summary>
    public T Get<T>()
        where T : class, new()
    {
        var place = Slot<T>.Place;
        if (place < slots.Length && slots[place] is { } found)
            return (T)found;
        var made = new T();
        Set(made);
        return made;
    }

    /// <summary>Puts a ready-made instance where <see cref="Get{T}"/> will find it.</summary>
    public void Set<T>(T service)
        where T : class, new()
    {
        var place = Slot<T>.Place;
        if (place >= slots.Length)
            Array.Resize(ref slots, 2 * place + 1);
        slots[place] = service;
    }

    /// <summary>Makes this the thread's world until the returned scope is disposed.</summary>
    public Scope Enter() => new(this);

    public void End()
    {
        if (HasEnded)
            return;
        HasEnded = true;
        Ending?.Invoke();
    }

    /// <summary>Who asks twice won't wait.</summary>
    public void AskToClose()
    {
        if (CloseAsked is null || wasAskedToClose)
        {
            End();
            return;
        }
        wasAskedToClose = true;
        CloseAsked();
    }

    /// <summary>One sixtieth of a second up to the picture. <see cref="FinishStep"/> follows once it has been drawn.</summary>
    public void BeginStep()
    {
        Clock.Advance();
        Devices.Step();
        Pointer.Step();
        Focus.Step();
        Scenes.Callbacks.RunStarts();
        Scenes.Callbacks.RunSteps();
        for (var i = Clock.PhysicsSteps; i > 0; i--)
            Physics.Step();
        Routines.Step();
        Tweens.Step();
        Scenes.Callbacks.RunLateSteps();
        Layout.Step();
    }

    public void FinishStep()
    {
        Clock.NextPicture();
        Routines.EndStep();
        Scenes.DestroyPending();
    }

    /// <summary>A whole step without a picture, as tests and simulations take it.</summary>
    public void Step(int count = 1)
    {
        using var _ = Enter();
        for (; count > 0; count--)
        {
            BeginStep();
            FinishStep();
        }
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        IsDisposing = true;
        using (Enter())
        {
            Scenes.Dispose();
            foreach (var service in slots)
                (service as IDisposable)?.Dispose();
            Physics.Dispose();
            Storage.Dispose();
        }
        isDisposed = true;
        if (current == this)
            current = null;
    }

    private static int NewPlace(Type type)
    {
        lock (Places)
            return Places.GetOrAdd(type, Places.Count);
    }

    private static class Slot<T>
    {
        public static readonly int Place = NewPlace(typeof(T));
    }

    public readonly struct Scope : IDisposable
    {
        private readonly World? previous;

        internal Scope(World world)
        {
            previous = current;
            current = world;
        }

        public void Dispose() => current = previous;
    }
}
