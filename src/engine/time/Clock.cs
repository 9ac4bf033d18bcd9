namespace Ondrel.Engine;

/// <summary>Counts steps. Every duration of the game is a number of them, whatever the display does.</summary>
public sealed class Clock
{
    public const int StepsPerSecond = 60;

    public const float StepSeconds = 1f / StepsPerSecond;

    private double physicsDebt;

    /// <summary>Steps begun since the world was made.</summary>
    public long Steps { get; private set; }

    /// <summary>The picture now being prepared: end-of-step work already belongs to the next one.</summary>
    public long Picture { get; private set; }

    public float TimeScale { get; set; } = 1;

    /// <summary>On a display faster than the game, pictures between two steps blend them.</summary>
    public bool BlendsPictures { get; set; }

    /// <summary>Game time that passes in this step.</summary>
    public float Delta => TimeScale * StepSeconds;

    public float UnscaledDelta => StepSeconds;

    /// <summary>Game seconds since the start.</summary>
    public double Seconds { get; private set; }

    public double RealSeconds => (double)Steps / StepsPerSecond;

    /// <summary>Physics never takes longer steps: at time scale 5 it takes five.</summary>
    internal int PhysicsSteps { get; private set; }

    internal void Advance()
    {
        Steps++;
        Seconds += Delta;
        physicsDebt += TimeScale;
        PhysicsSteps = (int)(physicsDebt + 1e-6);
        physicsDebt -= PhysicsSteps;
    }

    internal void NextPicture() => Picture++;
}
