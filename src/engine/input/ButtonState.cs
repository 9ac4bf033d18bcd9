namespace Ondrel.Engine;

/// <summary>How a key or a button stands in a step.</summary>
/// <param name="HasChanged">It has gone down or come up in this step.</param>
/// <param name="Steps">Since it changed.</param>
public readonly record struct ButtonState(bool IsHeld, bool HasChanged, int Steps)
{
    public bool WasPressed => IsHeld && HasChanged;

    public bool WasReleased => !IsHeld && HasChanged;

    /// <summary>When the button goes down, and again and again while it is held.</summary>
    /// <param name="delay">Steps until it first does so again.</param>
    /// <param name="interval">Steps from then on.</param>
    public bool Repeats(int delay, int interval) => IsHeld && (Steps == 0 || Steps >= delay && (Steps - delay) % interval == 0);
}
