namespace Ondrel.Engine;

/// <summary>
/// The buttons of a device. Each change gets a step of its own, so a quick tap is held for one step and no edge is
/// lost, however many pictures fall into a step or steps into a picture.
/// </summary>
internal sealed class Buttons(int count)
{
    private const int FirstRepeat = 18,
        NextRepeat = 6;

    private readonly (bool Held, bool Changed, int Waiting, int Steps)[] states = new (bool, bool, int, int)[count];

    /// <summary>Nothing is held, waits or has just come up, so a step changes nothing.</summary>
    public bool IsAtRest { get; private set; } = true;

    public bool IsHeld(int button) => states[button].Held;

    public bool WasPressed(int button) => states[button] is { Held: true, Changed: true };

    public bool WasReleased(int button) => states[button] is { Held: false, Changed: true };

    /// <summary>When it goes down, and again and again while it is held.</summary>
    public bool Repeats(int button) =>
        states[button] is { Held: true, Steps: var steps }
        && (steps == 0 || steps >= FirstRepeat && (steps - FirstRepeat) % NextRepeat == 0);

    public void Set(int button, bool down)
    {
        ref var state = ref states[button];
        var last = state.Held ^ state.Waiting % 2 == 1;
        if (last == down)
            return;
        state.Waiting++;
        IsAtRest = false;
    }

    public void Step()
    {
        if (IsAtRest)
            return;
        IsAtRest = true;
        foreach (ref var state in states.AsSpan())
        {
            state.Changed = state.Waiting > 0;
            state.Steps = state.Changed ? 0 : state.Steps + 1;
            IsAtRest &= !state.Changed && !state.Held;
            if (!state.Changed)
                continue;
            state.Held = !state.Held;
            state.Waiting--;
        }
    }
}
