using System.Reflection;

namespace Ondrel;

/// <summary>How long the game remembers something.</summary>
public enum Span
{
    Run,
    Battle,
    Turn,
}

/// <summary>The member begins anew with each run, battle or turn, as its owner calls <see cref="State.Begin"/>.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class LastsAttribute(Span span) : Attribute
{
    public Span Span => span;
}

public static class State
{
    /// <summary>Everything in the object that lasts for such a span is again as in a new object.</summary>
    public static void Begin(Span span, object state)
    {
        var fresh = Activator.CreateInstance(state.GetType());
        foreach (var member in state.GetType().GetProperties())
            if (member.GetCustomAttribute<LastsAttribute>()?.Span == span)
                member.SetValue(state, member.GetValue(fresh));
    }
}
