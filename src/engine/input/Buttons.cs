namespace Ondrel.Engine;

/// <summary>
/// The buttons of a device. Each change gets a step of its own, so a quick tap is held for one step and no edge is
/// lost, however many pictures fall into a step or steps into a picture.
/// </summary>
internal sealed class Buttons(int count)
{
    private readonly (bool Held, bool Changed, int Waiting, int Steps)[] states = new (bool, bool, int, int)[count];

    /// <summary>Nothing is held, waits or has just come up, so a step changes nothing.</summary>
    public bool IsAtRest { get; private set; } = true;

    public ButtonState this[int button] => new(states[button].Held, states[button].Changed, states[button].Steps);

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
