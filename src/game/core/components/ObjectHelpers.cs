namespace Tallbrook;

/// <summary>Shows a canvas as the camera sees it: moving with the stage, or at rest.</summary>
public sealed class AssignCameraToCanvas : Component
{
    public CameraReference CameraReference { get; set; } = null!;

    public Canvas Canvas { get; set; } = null!;

    protected override void Start() => Canvas.Space = CameraReference.Value!.Space;
}

/// <summary>Destroys its object when that is switched off.</summary>
public sealed class DestroyOnDisable : Component
{
    protected override void OnDeactivated() => Object.Destroy();
}

/// <summary>Shakes its own object when told to.</summary>
public sealed class Shaker : Component
{
    public float ShakeDuration { get; set; }

    public float ShakePower { get; set; }

    public void Shake() => RoutineUtility.ShakeRoutine(this, Transform, ShakeDuration, ShakePower);

    public void ShakeDefault() => RoutineUtility.ShakeRoutine(this, Transform);
}

/// <summary>Lays out rectangles as soon as its object starts, for whoever has to measure them in the same step.</summary>
public sealed class AutoLayoutRebuilder : Component
{
    public IReadOnlyList<RectTransform> RecTransformsToRebuild { get; set; } = [];

    protected override void Start()
    {
        foreach (var rect in RecTransformsToRebuild)
            World.Layout.RebuildNow(rect);
    }
}

/// <summary>Caps how many particles its object has at once.</summary>
public sealed class ParticleLimiter : Component
{
    public int MaxParticles { get; set; } = 1000;

    protected override void Wake() => Object.Get<ParticleSystem>()!.MaxParticles = MaxParticles;
}
