/*
 * Draws the player's corruption as points that light up from the lowest. Each reported value is
 * stored first, then may set off a flash and a shake, and at last starts a fill that moves the
 * drawn amount towards it. The stored value and the drawn one are kept apart, so the dial can lag
 * behind while a fill runs.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The player's meter: seven points on the dial round him. It fills from below, and flashes whenever it changes.</summary>
public sealed class RunesPanel : Component
{
    private const int Full = 7;

    /// <summary>A full meter blinks slowly until the heart breaks, whatever has to be played first.</summary>
    private const int FullBlinkCycles = 8;

    private const float FullBlinkCycleDuration = .6f;

    /// <summary>
    /// The first is the last value reported, the second what the dial draws at this moment; they
    /// differ while a fill is under way.
    /// </summary>
    private float playerCurrentCorruption,
        shown;
    private Routine? filling,
        blinking;

    public float FillDuration { get; set; } = .45f;

    public Curve FillCurve { get; set; } = new(new(0, 0, 0, 2), new(1, 1, 0, 0));

    public float BlinkCycleDuration { get; set; } = .22f;

    public int CorruptBlinkCycles { get; set; } = 2;

    public int PurifyBlinkCycles { get; set; } = 1;

    public float CorruptingShakeDuration { get; set; } = .4f;

    public float CorruptingShakePower { get; set; } = 8;

    public float PurifyingShakeDuration { get; set; } = .25f;

    public float PurifyingShakePower { get; set; } = 3;

    /// <summary>From the lowest on.</summary>
    public IReadOnlyList<SpriteRenderer> Points { get; set; } = [];

    /// <summary>Lies over the whole dial.</summary>
    public SpriteRenderer Flash { get; set; } = null!;

    public void OnPlayerPurifiedCorrupted(float corruption)
    {
        // Once the player is dead, the report is dropped whole and even the stored value stays as
        // it was.
        if (GameStateManager.Instance.IsOnDeathState)
            return;
        var old = playerCurrentCorruption;
        // Stored before the feedback runs, which reads it to tell whether the meter is full.
        playerCurrentCorruption = corruption;
        // A repeated value gives no feedback unless the meter is full; 7 after 7 flashes again, as
        // corruption, since it isn't lower than before.
        if (corruption != old || corruption == Full)
            CorruptionGaugeFeedback(isPurified: corruption < old);
        filling?.Stop();
        // Starts from what is drawn, not from the old value: a fill from 2 to 4 that is cut off at
        // 3 by a report of 5 goes on from 3 without a jump.
        filling = Run(Fill(shown));
    }

    protected override void Start() => Show(0);

    private void CorruptionGaugeFeedback(bool isPurified)
    {
        var color = isPurified ? Colors.Pure : Colors.BlightLight;
        // A full meter takes the slow, long blink; otherwise the direction of the change picks the
        // number of cycles.
        var (seconds, cycles) =
            playerCurrentCorruption == Full
                ? (FullBlinkCycleDuration, FullBlinkCycles)
                : (BlinkCycleDuration, isPurified ? PurifyBlinkCycles : CorruptBlinkCycles);
        blinking?.Stop();
        blinking = Run(Fades.Blink(static () => 0, 1, alpha => Flash.Color = color.WithAlpha(alpha), seconds, cycles));
        RoutineUtility.ShakeRoutine(
            this,
            Transform,
            isPurified ? PurifyingShakeDuration : CorruptingShakeDuration,
            isPurified ? PurifyingShakePower : CorruptingShakePower
        );
    }

    private IEnumerator Fill(float start)
    {
        // Halfway in value, a fill from 2 to 6 shows 4.
        yield return RoutineUtility.CurveRoutine(FillDuration, FillCurve, (_, value) =>
            Show(start + (playerCurrentCorruption - start) * value)
        );
    }

    private void Show(float corruption)
    {
        shown = corruption;
        // Each point covers one unit: at 2.4 the first two are opaque, the third has alpha .4 and
        // the rest are invisible.
        for (var i = 0; i < Points.Count; i++)
            Points[i].Color = Color.White.WithAlpha(Math.Clamp(corruption - i, 0, 1));
    }
}
