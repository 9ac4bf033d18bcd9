namespace Ondrel.Engine;

/// <summary>Finds what is under the pointer, topmost first, and tells it what the pointer does.</summary>
public sealed class Pointer(World world)
{
    internal void Step() => _ = world;
}
