using System.Diagnostics.CodeAnalysis;

namespace Ondrel.Engine;

/// <summary>Something that can be destroyed while others still point at it.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }
}

public static class Life
{
    /// <summary>False for nothing and for whatever has been destroyed: the one test that every holder of references uses.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing) => thing is not null and not IMortal { IsDestroyed: true };

    /// <summary>The thing itself while it lives, else nothing.</summary>
    public static T? OrNull<T>(this T? thing)
        where T : class => IsAlive(thing) ? thing : null;
}
