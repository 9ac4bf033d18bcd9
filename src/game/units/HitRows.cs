namespace Ondrel;

/// <summary>
/// Deals out lines to the numbers of hits that follow each other quickly: two to a line, one on each side of the unit. Each line
/// is as high as its larger number.
/// </summary>
public sealed class HitRows
{
    /// <summary>A line that begins higher would vanish behind what stands at the top.</summary>
    private const float Highest = 1.8f;
    private const double SecondsInTheWay = .9;

    private double lastHit;
    private float line,
        above;
    private int hits;

    /// <summary>How much higher than usual the next number begins.</summary>
    public float Next(double now, float height)
    {
        if (now - lastHit > SecondsInTheWay)
        {
            hits = 0;
            above = 0;
        }
        lastHit = now;
        if (hits++ % 2 == 0)
        {
            line = above > Highest ? 0 : above;
            above = line;
        }
        above = Math.Max(above, line + height);
        return line;
    }
}
