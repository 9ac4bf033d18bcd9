namespace Ondrel;

/// <summary>One orb on the ring. It flashes when it acts, and explains itself when it is pointed at.</summary>
public sealed class StarAbilityInstance : ZoomableInstance
{
    private const float BlinkDuration = .45f,
        PunchScaleAmount = .35f,
        PunchDuration = .5f,
        PunchVibrato = 10;

    /// <summary>Just behind and just before the figure, whose own order is 0.</summary>
    private const int BackOrder = -1,
        FrontOrder = 2;

    private static readonly Curve BlinkCurve = Curve.Smooth((0, 0), (.25f, .85f), (1, 0));

    private Template? overrideOrbVfxTemplate;
    private Routine? blink,
        punch;

    public SpriteRenderer StarImage { get; set; } = null!;

    public Template DefaultVFXTemplate { get; set; } = null!;

    public StarAbility StarAbility { get; private set; } = null!;

    /// <summary>Degrees on the ring, clockwise from its far side.</summary>
    public float CurrentAngle { get; set; }

    /// <summary>Above zero the orb is behind the figure.</summary>
    public float Depth
    {
        get => Transform.LocalPosition.Z;
        set
        {
            Transform.LocalPosition = Transform.LocalPosition with { Z = value };
            StarImage.Order = value > 0 ? BackOrder : FrontOrder;
        }
    }

    public void Initialize(StarAbility starAbility)
    {
        StarAbility = starAbility;
        StarImage.Sprite = starAbility.StarAbilitySprite;
        StarImage.Material = new("Orb", "Sprite");
    }

    public void OnOverrideOrbVFXTemplate(Template template) => overrideOrbVfxTemplate = template;

    public void OnResetOverrideOrbVFXTemplate() => overrideOrbVfxTemplate = null;

    public void OnEnteringStar()
    {
        BlinkOrb();
        StarAbility.OnEnteringStar();
    }

    public void OnActivateStarAbility()
    {
        BlinkOrb();
        StarAbility.OnActivateStarAbility();
    }

    public void OnExitingStar() => StarAbility.OnExitingStar();

    public void OnEndTurnStarAbility() => StarAbility.OnEndTurnStarAbility();

    public void OnStartTurnStarAbility() => StarAbility.OnStartTurnStarAbility();

    public void BlinkOrb()
    {
        VFXHandler.Instance.SpawnVFX(overrideOrbVfxTemplate ?? DefaultVFXTemplate, Transform.Position);
        blink?.Stop();
        punch?.Stop();
        blink = Run(
            RoutineUtility.CurveRoutine(BlinkDuration, BlinkCurve, (_, value) => StarImage.Material!.SetFloat("_ColorBlend", value))
        );
        punch = Run(RoutineUtility.CurveRoutine(PunchDuration, (time, _) => StarImage.Transform.LocalScale = new(1 + PunchAt(time))));
    }

    protected override void InitializeActionDescriptionPanel() => ActionDescriptionPanel!.InitializeStarAbility(StarAbility);

    /// <summary>Swings to and fro, and dies away.</summary>
    private static float PunchAt(float time) => PunchScaleAmount * (1 - time) * MathF.Sin(time * PunchDuration * PunchVibrato * MathF.PI);
}
