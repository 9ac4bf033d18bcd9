namespace Ondrel;

/// <summary>The glow at the foot of a ray, and the height of the ground in the scene.</summary>
public sealed class RayGlow
{
    public required VisualEffect Effect { get; init; }

    public float FixedHeight { get; init; }
}

/// <summary>A ray whose glow lies on the ground, however high the unit stands that the ray strikes.</summary>
public sealed class GoddessVerdictVFX : Component
{
    private Transform rayGlow = null!;
    private float rayGlowFixedHeight;

    public static void AddTo(SceneObject ray, RayGlow glow) =>
        ray.Add<GoddessVerdictVFX>(verdict =>
        {
            verdict.rayGlow = glow.Effect.AddTo(ray.NewChild("RayGlow")).Transform;
            verdict.rayGlowFixedHeight = glow.FixedHeight;
        });

    /// <summary>Whoever takes the effect from the pool places it first.</summary>
    protected override void OnActivated() => this.InvokeAfterFrame(() => rayGlow.SetYPosition(rayGlowFixedHeight));
}
