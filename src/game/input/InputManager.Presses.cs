namespace Ondrel;

/// <summary>
/// Directions and Select in a battle that is played with keys or a pad. Those that are pressed while nobody listens wait until
/// somebody does, if that is soon. Each counts once, in a step of its own, and in the order in which they came.
/// </summary>
public sealed partial class InputManager
{
    private readonly Queue<Press> presses = [];
    private long heardAt = -1;

    /// <summary>Once a step in which nobody listens.</summary>
    public void KeepPresses() => Hear(isEarly: true);

    public void ForgetPresses() => presses.Clear();

    /// <param name="isEarlyMeant">
    /// It also counts if it came too early. For what can't be taken back, it has to come from a player who sees what will happen.
    /// </param>
    /// <returns>Whether Select is what was pressed next. It is then done with.</returns>
    public bool TakeSelect(bool isEarlyMeant)
    {
        Hear(isEarly: false);
        return presses.TryPeek(out var next) && next.Arrow is null && presses.Dequeue() is var select && (isEarlyMeant || !select.IsEarly);
    }

    /// <returns>The direction that was pressed next, unless Select came first. It is then done with.</returns>
    private Arrow? TakeMove()
    {
        Hear(isEarly: false);
        return presses.TryPeek(out var next) && next.Arrow is not null ? presses.Dequeue().Arrow : null;
    }

    private void Hear(bool isEarly)
    {
        if (heardAt == World.Clock.Steps)
            return;
        heardAt = World.Clock.Steps;
        var now = World.Clock.RealSeconds;
        while (presses.TryPeek(out var oldest) && now >= oldest.Ends)
            presses.Dequeue();
        if (GetMove() is { } arrow)
            presses.Enqueue(new(arrow, isEarly, now + SecondsOfPatience));
        if (GetSelectButtonUp())
            presses.Enqueue(new(Arrow: null, isEarly, now + SecondsOfPatience));
    }

    /// <param name="Arrow">None is Select.</param>
    private readonly record struct Press(Arrow? Arrow, bool IsEarly, double Ends);
}
