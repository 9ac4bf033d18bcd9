namespace Ondrel;

/// <summary>Lets a developer leaf through the runs of other days.</summary>
public sealed class RunModifiersDebugCanvas : Component
{
    public VoidEvent OnPopulateDailyRunDebug { get; } = new();

    public void RandomizeDailyRunButtonPressed() => OnPopulateDailyRunDebug.Raise();
}
