namespace Ondrel.Engine;

/// <summary>Counts steps. Every duration of the game is a number of them, whatever the display does.</summary>
public sealed class Clock
{
    public const int StepsPerSecond = 60;

    public const float StepSeconds = 1f / StepsPerSecond;

    /// <summary>How much faster than the game the picture runs while it catches up.</summary>
    private const float CatchingUp = .75f;

    private double physicsDebt;
    private int stepsToHold;
    private float seenSpeed = 1,
        behind;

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

    /// <summary>Game time that figures and particles live through in this step. Only a held picture parts it from the game's own.</summary>
    public float SeenDelta => Delta * seenSpeed;

    /// <summary>Game seconds since the start.</summary>
    public double Seconds { get; private set; }

    public double RealSeconds => (double)Steps / StepsPerSecond;

    /// <summary>Physics never takes longer steps: at time scale 5 it takes five.</summary>
    internal int PhysicsSteps { get; private set; }

    /// <summary>
    /// Figures and particles stand still for a moment, then catch up with the game, which never waits for them. While they do,
    /// they aren't held again.
    /// </summary>
    public void HoldPicture(float realSeconds)
    {
        if (behind == 0)
            stepsToHold = Math.Max(stepsToHold, (int)MathF.Round(realSeconds * StepsPerSecond));
    }

    internal void Advance()
    {
        Steps++;
        if (Delta > 0)
            AdvancePicture();
        Seconds += Delta;
        physicsDebt += TimeScale;
        PhysicsSteps = (int)(physicsDebt + 1e-6);
        physicsDebt -= PhysicsSteps;
    }

    internal void NextPicture() => Picture++;

    private void AdvancePicture()
    {
        var caughtUp = stepsToHold > 0 ? -Delta : Math.Min(behind, Delta * CatchingUp);
        stepsToHold = Math.Max(stepsToHold - 1, 0);
        behind -= caughtUp;
        seenSpeed = 1 + caughtUp / Delta;
    }
}
