namespace Ondrel.Engine;

/// <summary>
/// The buttons of a device. Each change gets a step of its own, so a quick tap is held for one step and no edge is
/// lost, however many pictures fall into a step or steps into a picture.
/// </summary>
internal sealed class Buttons(int count)
{
    private readonly (bool Held, bool Changed, int Waiting)[] states = new (bool, bool, int)[count];

    public bool IsHeld(int button) => states[button].Held;

    public bool WasPressed(int button) => states[button] is { Held: true, Changed: true };

    public bool WasReleased(int button) => states[button] is { Held: false, Changed: true };

    public void Set(int button, bool down)
    {
        ref var state = ref states[button];
        var last = state.Held ^ state.Waiting % 2 == 1;
        if (last != down) state.Waiting++;
    }

    public void Step()
    {
        foreach (ref var state in states.AsSpan())
        {
            state.Changed = state.Waiting > 0;
            if (!state.Changed) continue;
            state.Held = !state.Held;
            state.Waiting--;
        }
    }
}
