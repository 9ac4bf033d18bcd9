using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// A view on the scene: 19.2 by 10.8 units, always 16 to 9. The stage's camera may glide and shake; screen points count
/// from the lower left of the picture.
/// </summary>
public sealed class Camera : Component
{
    public const float ViewWidth = 19.2f,
        ViewHeight = 10.8f;

    private const float UsualFieldOfView = 60;

    /// <summary>In degrees. The picture always shows as much; only what <see cref="Sees"/> grows and shrinks with the angle.</summary>
    public float FieldOfView { get; set; } = UsualFieldOfView;

    /// <summary>The distances between which depth is measured.</summary>
    public float Near { get; set; } = -100;

    public float Far { get; set; } = 100;

    /// <summary>Whether the camera shows the stage, which moves with it, or the table, which stays when it should.</summary>
    public Space Space { get; set; } = Space.Stage;

    /// <summary>The picture's size in pixels; a world without a window has 1920 by 1080.</summary>
    public Vector2 PixelSize => World.Get<View>().PixelSize;

    protected internal override void OnActivated()
    {
        if (Space == Space.Stage)
            World.Get<View>().StageCamera = this;
    }

    /// <summary>x and y in pixels, z the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var seen = world - Transform.Position;
        return new((seen.X / ViewWidth + .5f) * PixelSize.X, (seen.Y / ViewHeight + .5f) * PixelSize.Y, seen.Z);
    }

    public Vector3 ScreenToWorld(Vector3 screen) =>
        Transform.Position + new Vector3((screen.X / PixelSize.X - .5f) * ViewWidth, (screen.Y / PixelSize.Y - .5f) * ViewHeight, screen.Z);

    /// <summary>Whether any of it is in sight.</summary>
    public bool Sees(BoundingSphere sphere)
    {
        var half = new Vector2(ViewWidth, ViewHeight) / 2 * (Opening(FieldOfView) / Opening(UsualFieldOfView));
        var away = sphere.Position - Transform.Position;
        var outside = Vector2.Max(Vector2.Abs(new(away.X, away.Y)) - half, Vector2.Zero);
        return outside.Length() <= sphere.Radius;

        static float Opening(float degrees) => MathF.Tan(float.DegreesToRadians(degrees / 2));
    }

    /// <summary>From 0 to 1 across the picture.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var screen = WorldToScreen(world);
        return new(screen.X / PixelSize.X, screen.Y / PixelSize.Y, screen.Z);
    }
}
