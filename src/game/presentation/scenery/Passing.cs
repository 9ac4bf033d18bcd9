namespace Ondrel;

/// <summary>Passes through the picture, waits outside, and comes in again at another height.</summary>
[OnlySeen]
public sealed class Passing : Component
{
    private Vector3 home;

    /// <summary>Units a second; less than 0 leads to the left.</summary>
    public float Speed { get; set; } = -.3f;

    /// <summary>How far from the middle it turns up and is gone.</summary>
    public float Edge { get; } = 14;

    /// <summary>How much higher or lower the thing may come the next time.</summary>
    public float Height { get; } = .8f;

    protected override void Wake() => home = Transform.LocalPosition;

    protected override void Step()
    {
        var place = Transform.LocalPosition + Vector3.UnitX * Speed * World.Clock.Delta;
        if (place.X * MathF.Sign(Speed) > Edge)
            place = new(-Edge * MathF.Sign(Speed), home.Y + World.Random.Looks.Float(-Height, Height), 0);
        Transform.LocalPosition = place;
    }
}
