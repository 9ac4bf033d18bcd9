namespace Ondrel.Engine;

/// <summary>
/// What a routine can yield besides another routine, an enumerator to run first, or null for the next step.
/// </summary>
public sealed class Wait
{
    internal enum Kind
    {
        NextStep,
        EndOfStep,
        Seconds,
        RealSeconds,
        Until,
    }

    /// <summary>A battle waits a few frames all the time, and a wait holds nothing of whoever waits: the short ones are shared.</summary>
    private static readonly Wait[] FewFrames = [.. Enumerable.Range(0, 32).Select(static count => new Wait(Kind.EndOfStep, count))];

    private Wait(Kind what, double amount, Func<bool>? condition = null)
    {
        What = what;
        Amount = amount;
        Condition = condition;
    }

    /// <summary>"One frame later": once this step's picture has been drawn.</summary>
    public static Wait EndOfStep => FewFrames[1];

    internal Kind What { get; }

    internal double Amount { get; }

    internal Func<bool>? Condition { get; }

    /// <summary>One frame is the end of this step; more are that many steps.</summary>
    public static Wait Frames(int count) => (uint)count < FewFrames.Length ? FewFrames[count] : new(Kind.EndOfStep, count);

    /// <summary>Game time: stands still in a pause and follows the battle's speed.</summary>
    public static Wait Seconds(double seconds) => new(Kind.Seconds, seconds);

    public static Wait RealSeconds(double seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>Asked once a step.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Until, 0, condition);
}
