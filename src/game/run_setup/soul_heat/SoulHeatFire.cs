/*
 * Holds the colours, sizes and emission rates that SoulHeatHUD applies to a brazier's particle
 * systems. The number word that ends a property's name is the heat it belongs to: flame colours
 * blend from zero to ten, spark rates from six to nine, and the others are set when their heat is
 * reached.
 */
namespace Ondrel;

/// <summary>How the fire in a brazier looks as the heat rises. Its springs stand in the order of <see cref="Spring"/>.</summary>
[Kind("soul_heat")]
public sealed class SoulHeatFire : DataAsset
{
    /// <summary>From the back to the front.</summary>
    public enum Spring
    {
        /// <summary>
        /// These values serve as indexes into the HUD's particle systems, which are built in the
        /// order of Springs. Moving a member means moving its recipe in each asset too.
        /// </summary>
        Glow,
        Smoke,
        BackgroundFire,
        Fire,
        StylizedSparks,
        FireSparks,
    }

    public IReadOnlyList<ParticleRecipe> Springs { get; init; } = [];

    public IReadOnlyList<Color> FireColorSoulHeatZero { get; init; } = [];

    public Color BackgroundFireColorSoulHeatZero { get; init; }

    public float GlowEmissionSoulHeatZero { get; init; }

    public float GlowSizeSoulHeatZero { get; init; }

    public IReadOnlyList<Color> SmokeColorSoulHeatThree { get; init; } = [];

    public float SmokeEmissionSoulHeatThree { get; init; }

    public float StylizedSparksEmissionSoulHeatSix { get; init; }

    public IReadOnlyList<Color> SmokeColorSoulHeatSix { get; init; } = [];

    public float FireSparksEmissionSoulHeatSix { get; init; }

    public float StylizedSparksEmissionSoulHeatNine { get; init; }

    public float FireSparksEmissionSoulHeatNine { get; init; }

    public IReadOnlyList<Color> FireColorSoulHeatTen { get; init; } = [];

    public Color BackgroundFireColorSoulHeatTen { get; init; }

    public float StylizedSparksEmissionSoulHeatTen { get; init; }

    public IReadOnlyList<Color> SmokeColorSoulHeatTen { get; init; } = [];

    public float SmokeEmissionSoulHeatTen { get; init; }

    public float FireSparksEmissionSoulHeatTen { get; init; }

    public RangedInt FireSparksBurstCountSoulHeatTen { get; init; }

    public float GlowEmissionSoulHeatTen { get; init; }

    public float GlowSizeSoulHeatTen { get; init; }

    protected override void Check(AssetCheck check)
    {
        check.That(Springs.Count == Enum.GetValues<Spring>().Length, "A fire has six springs", nameof(Springs));
        // The HUD pairs cold and hot colours one to one, and pairing stops at the shorter list, so
        // unequal counts would drop a colour.
        check.That(FireColorSoulHeatZero.Count == 2 && FireColorSoulHeatTen.Count == 2, "The flames have two colours, cold and hot");
    }
}
