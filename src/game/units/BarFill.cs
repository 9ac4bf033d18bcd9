namespace Ondrel;

/// <summary>Lets a bar glide to its new length. A new glide ends the last, which would leave the bar at an old value.</summary>
public sealed class BarFill(Image bar, Curve curve)
{
    public const float Duration = .35f;

    private Routine? gliding;

    public void Set(float share)
    {
        gliding?.Stop();
        bar.FillAmount = share;
    }

    /// <param name="whileGliding">Gets how much of the way is done.</param>
    public void GlideTo(float share, float seconds = Duration, Action<float>? whileGliding = null)
    {
        gliding?.Stop();
        var start = bar.FillAmount;
        gliding = RoutineHost.Instance.Run(RoutineUtility.CurveRoutine(seconds, curve, (_, way) =>
            {
                bar.FillAmount = float.Lerp(start, share, Math.Clamp(way, 0, 1));
                whileGliding?.Invoke(way);
            }));
    }
}
