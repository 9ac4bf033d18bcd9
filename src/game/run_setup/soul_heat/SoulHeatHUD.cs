/*
 * Builds and drives a brazier for either SoulHeat or EvilSoulHeat. Build, which the templates
 * call, sets the variant, the fire asset, the particle systems and Hover, all of which Start and
 * Refresh rely on. Start resets the heat and subscribes Refresh to the HUD event of the matching
 * counter. Each raise then reads that counter anew and updates the number, the flame's size, the
 * tints and the emission, while Step shows the body only when corrupted animals are active.
 */
using System.Globalization;

namespace Ondrel;

/// <summary>A brazier that shows a soul's heat: the number, in a fire that grows with it.</summary>
public sealed class SoulHeatHUD : Component
{
    private const float ColdFlame = .5f,
        SecondsToGrow = .2f,
        DelayToDestroy = .25f;

    private readonly List<ParticleSystem> springs = [];

    private SoulHeatFire look = null!;

    private SceneObject body = null!;

    private Label soulHeatCounterText = null!;

    private Transform flame = null!;

    /// <summary>Stands before Ravavi.</summary>
    public static Template SoulHeatBrazier { get; } =
        new(nameof(SoulHeatBrazier), static root => root.Add<SoulHeatHUD>().Build(isEvil: false, new(2.5f, 2.3f, 0)));

    /// <summary>Comes into the battle with her oracle.</summary>
    public static Template EvilSoulHeatBrazier { get; } =
        new(nameof(EvilSoulHeatBrazier), static root => root.Add<SoulHeatHUD>().Build(isEvil: true, new(2.5f, 2.81f, 0)));

    public bool IsEvilSoulHeat { get; private set; }

    public ZoomableInstance Hover { get; private set; } = null!;

    public int SoulHeatCounter => IsEvilSoulHeat ? EvilSoulHeat.Instance.EvilSoulHeatCounter : SoulHeat.Instance.SoulHeatCounter;

    /// <summary>
    /// Heat as a share of the maximum: 5 gives .5, and a blessed 12 is held at 1. Both variants
    /// divide by SoulHeat.MaxSoulHeat, so the evil maximum has to stay equal to it.
    /// </summary>
    public float SoulHeatInterpolation => Math.Min(1, (float)SoulHeatCounter / SoulHeat.MaxSoulHeat);

    private ParticleSystem this[SoulHeatFire.Spring spring] => springs[(int)spring];

    /// <summary>The soul's owner has fallen.</summary>
    public void SwitchOff()
    {
        foreach (var spring in springs)
        {
            spring.Rate = 0;
            spring.BurstCount = 0;
        }
        soulHeatCounterText.Object.SetActive(false);
        flame.Object.SetActive(false);
    }

    /// <summary>
    /// Subscribed for the evil brazier only; Ravavi's own stays after the battle.
    /// </summary>
    public void OnStoreAllCorruptedAnimalsPurified() => this.Invoke(DelayToDestroy, Object.Destroy);

    protected override void Start()
    {
        var detail = IsEvilSoulHeat
            ? AssetsReference.Asset<CorruptedAnimalData>("CorruptedRavavi").UnitDetailJoystickInput
            : PlayerData.Instance.CurrentCharacter.UnitDetailJoystickInput;
        (detail as RavaviUnitDetailJoystickInput)?.SoulHeatZoomableInstanceReference.SetValue(Hover);
        if (IsEvilSoulHeat)
        {
            EvilSoulHeat.Instance.ResetSoulHeat();
            Object
                .When(EvilSoulHeat.Instance.OnUpdateEvilSoulHeatHUD, Refresh)
                .When(GameStateManager.Instance.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified, OnStoreAllCorruptedAnimalsPurified);
        }
        else
        {
            Object.When(SoulHeat.Instance.OnUpdateSoulHeatHUD, Refresh);
            if (World.Scenes.FindFirst<PlayerHearts>() is { } hearts)
                Object.When(hearts.OnPlayerCompletelyCorruptedAnimation, SwitchOff);
        }
        // Runs for both variants. It plays no sound and uses up no inner warmth, yet active warmth
        // can still keep the heat.
        SoulHeat.Instance.ResetSoulHeat(decreaseInnerWarmth: false, noSFXResetSoulHeat: true);
        // Needed even after the reset, which raises no event when the heat was already 0 or was
        // held.
        Refresh();
    }

    /// <summary>Between battles the brazier makes room for chests, shrines and shops.</summary>
    protected override void Step() => body.SetActive(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count > 0);

    private void Build(bool isEvil, Vector3 place)
    {
        // Also the stem of the asset and explanation keys, such as EvilSoulHeatFire and
        // EvilSoulHeatGauge, so renaming either class changes what is looked up.
        var name = isEvil ? nameof(EvilSoulHeat) : nameof(SoulHeat);
        IsEvilSoulHeat = isEvil;
        look = AssetsReference.Asset<SoulHeatFire>(name + "Fire");
        Transform.LocalPosition = place;
        // A child holds all that is seen, so Step can hide it while the object with this component
        // stays active and can show it again.
        body = Object.NewChild("Body");
        body.Add<Canvas>(Layers.Braziers.ApplyTo);
        foreach (var recipe in look.Springs)
            springs.Add(body.Add<ParticleSystem>(spring => spring.Recipe = recipe));

        var screen = Widgets.NewScreen("Brazier", Layers.UnitSigns, body);
        var brazier = screen.NewRect(name, 0, 20, 120, 160).Object;
        flame = brazier.NewRect("Flame", 0, -28, 0, 0);
        flame.Object.NewPicture(isEvil ? "soul-heat/flame:blight:violet" : "soul-heat/flame:fire:ivory", 0, 56);
        brazier.NewPicture(isEvil ? "soul-heat/bowl:slate" : "soul-heat/bowl:gold", 0, -46);
        soulHeatCounterText = brazier.NewLabel("0", 0, 2, 120, 70, 58).Bold().Inked();
        brazier.Explained(name + "Gauge");
        Hover = brazier.Get<MouseOverButtons>()!;
    }

    private void Refresh()
    {
        soulHeatCounterText.Text = SoulHeatCounter.ToString(CultureInfo.InvariantCulture);
        Motions.Pop(soulHeatCounterText.Transform);
        // Heat 0 gives half size, 5 gives .75, and 10 or more gives full size.
        var size = new Vector3(float.Lerp(ColdFlame, 1, SoulHeatInterpolation));
        // Ends a growth still under way, so that two tweens don't pull at the same scale; the new
        // one starts from the size reached.
        World.Tweens.Kill(flame);
        World.Tweens.To(flame, () => flame.LocalScale, scale => flame.LocalScale = scale, size, SecondsToGrow);

        TintFlames(SoulHeatInterpolation);
        FeedFire(SoulHeatCounter);
    }

    /// <summary>
    /// Takes the share from 0 to 1, whereas FeedFire takes the whole number.
    /// </summary>
    private void TintFlames(float heat)
    {
        Tint(
            SoulHeatFire.Spring.Fire,
            [.. look.FireColorSoulHeatZero.Zip(look.FireColorSoulHeatTen, (cold, hot) => Color.Lerp(cold, hot, heat))]
        );
        this[SoulHeatFire.Spring.BackgroundFire].Color = Color.Lerp(
            look.BackgroundFireColorSoulHeatZero,
            look.BackgroundFireColorSoulHeatTen,
            heat
        );
    }

    /// <summary>Smoke comes at three, sparks at six, and at ten all of it flares up.</summary>
    private void FeedFire(int heat)
    {
        var smoke = this[SoulHeatFire.Spring.Smoke];
        var stars = this[SoulHeatFire.Spring.StylizedSparks];
        var sparks = this[SoulHeatFire.Spring.FireSparks];
        if (heat is > 5 and not SoulHeat.MaxSoulHeat)
        {
            // Heat 6 gives 0, 7 gives a third and 9 gives 1. Ten is left to its own case below,
            // and anything above it is held at the rates for nine.
            var part = Math.Min(1, (heat - 6) / 3f);
            stars.Rate = float.Lerp(look.StylizedSparksEmissionSoulHeatSix, look.StylizedSparksEmissionSoulHeatNine, part);
            sparks.Rate = float.Lerp(look.FireSparksEmissionSoulHeatSix, look.FireSparksEmissionSoulHeatNine, part);
        }

        // Only these exact values switch smoke and glow. Between them each spring keeps what was
        // set last, so at 4 and 5 on the way up the smoke of 3 goes on.
        switch (heat)
        {
            case 0:
                stars.Rate = 0;
                smoke.Rate = 0;
                sparks.Rate = 0;
                sparks.BurstCount = 0;
                SetGlow(look.GlowSizeSoulHeatZero, look.GlowEmissionSoulHeatZero);
                break;
            case 3:
                Tint(SoulHeatFire.Spring.Smoke, look.SmokeColorSoulHeatThree);
                smoke.Rate = look.SmokeEmissionSoulHeatThree;
                break;
            case 6:
                Tint(SoulHeatFire.Spring.Smoke, look.SmokeColorSoulHeatSix);
                break;
            case SoulHeat.MaxSoulHeat:
                Tint(SoulHeatFire.Spring.Smoke, look.SmokeColorSoulHeatTen);
                stars.Rate = look.StylizedSparksEmissionSoulHeatTen;
                smoke.Rate = look.SmokeEmissionSoulHeatTen;
                sparks.Rate = look.FireSparksEmissionSoulHeatTen;
                // Drawn anew each time ten is shown, and set before Play starts the sparks.
                sparks.BurstCount = look.FireSparksBurstCountSoulHeatTen.Random(World.Random.Looks);
                sparks.Play();
                SetGlow(look.GlowSizeSoulHeatTen, look.GlowEmissionSoulHeatTen);
                break;
        }
    }

    /// <summary>
    /// The new recipe takes along the system's current rate, which FeedFire sets apart from the
    /// recipe, so a change of colour leaves the emission as it was.
    /// </summary>
    private void Tint(SoulHeatFire.Spring which, IReadOnlyList<Color> colors) =>
        this[which].Recipe = this[which].Recipe with { Colors = colors, Rate = this[which].Rate };

    /// <summary>
    /// Unlike Tint, this replaces the rate together with the look.
    /// </summary>
    private void SetGlow(float size, float rate)
    {
        var glow = this[SoulHeatFire.Spring.Glow];
        glow.Recipe = glow.Recipe with { Size = new(size, size), Rate = rate };
    }
}
