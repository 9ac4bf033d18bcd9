namespace Ondrel;

/// <summary>Goes a way and back for ever, sideways and up at the same speed, so that the two fall out of step.</summary>
[OnlySeen]
public sealed class Drifting : Component
{
    private Vector3 home;
    private float travelled;

    public Vector2 Way { get; set; }

    /// <summary>Units a second.</summary>
    public float Speed { get; set; }

    protected override void Wake() => home = Transform.LocalPosition;

    protected override void Step()
    {
        travelled += Speed * World.Clock.Delta;
        Transform.LocalPosition = home + new Vector3(Along(Way.X), Along(Way.Y), 0);
    }

    private float Along(float way) => way == 0 ? 0 : way * (.5f - .5f * MathF.Cos(travelled / way * MathF.PI));
}
