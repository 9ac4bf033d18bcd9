namespace Ondrel.Engine;

/// <summary>Mouse, keyboard and pads as they stand in this step.</summary>
public sealed class Devices
{
    internal void Step(Clock clock) => _ = clock;
}
