namespace Ondrel.Engine;

/// <summary>Rigid bodies: the dice and the table they roll on.</summary>
public sealed class Physics : IDisposable
{
    public void Dispose() { }

    internal void Step() { }
}
