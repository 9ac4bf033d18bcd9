using System.Collections;

namespace Ondrel;

/// <summary>
/// The body of a unit. It stands in the scene on its own: a purified animal still runs while its unit already waits for
/// the next battle.
/// </summary>
public sealed class UnitSkeleton : Component
{
    private static readonly Color Glow = Color.Hex("#FFE9B8"),
        BlueGlow = Color.Hex("#7FF0DA");

    private Routine? smokeFade;

    /// <summary>What moves and shakes.</summary>
    public FigureRenderer Figure { get; set; } = null!;

    public SpriteRenderer Shadow { get; set; } = null!;

    public SpriteRenderer Light { get; set; } = null!;

    /// <summary>Over a broken sentinel.</summary>
    public SpriteRenderer Smoke { get; set; } = null!;

    /// <summary>Of a broken sentinel; made when the body first needs them.</summary>
    public ParticleEmissionController? Sparks { get; private set; }

    /// <summary>From 0, the usual light behind the unit, to 1, the blue one of those who are freed or fall.</summary>
    public float BlueLight
    {
        get;
        set
        {
            field = value;
            Light.Color = Color.Lerp(Glow, BlueGlow, value).WithAlpha(Light.Color.A);
        }
    }

    /// <summary>The shadow stays below whoever lunges or is thrown back.</summary>
    protected override void Step() =>
        Shadow.Transform.LocalPosition = UnitTemplates.Feet + Vector3.UnitX * Figure.Way.X * Figure.Transform.LocalScale.X;

    /// <summary>Smoke rises from the broken body, and sparks fly if the player wants to see effects.</summary>
    public void Smoulder()
    {
        smokeFade?.Stop();
        Smoke.SetAlpha(0);
        Smoke.Object.SetActive(true);
        smokeFade = Run(Smoke.FadeSprite(1, .9f));
        if (!VFXHandler.AreEffectsOn)
            return;
        Sparks ??= VisualEffect.SentinelSparks.AddTo(Object.NewChild(nameof(Sparks)));
        Sparks.Object.SetActive(true);
        Sparks.EnableParticles();
    }

    public void StopSmouldering()
    {
        smokeFade?.Stop();
        smokeFade = Run(ClearSmoke());
        Sparks?.DisableParticles();
    }

    private IEnumerator ClearSmoke()
    {
        yield return Smoke.FadeSprite(0, .4f);
        Smoke.Object.SetActive(false);
    }
}
