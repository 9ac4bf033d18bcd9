namespace Ondrel;

/// <summary>Deals out lines to the numbers of hits that follow each other quickly: two to a line, one on each side of the unit.</summary>
public sealed class HitRows
{
    private const int Rows = 3;
    private const double SecondsInTheWay = .9;

    private double lastHit;
    private int hits;

    public int Next(double now)
    {
        if (now - lastHit > SecondsInTheWay)
            hits = 0;
        lastHit = now;
        return hits++ / 2 % Rows;
    }
}
