/*
 * Builds what stands behind the middle enemy, on a stand that NewStand sets at Foot in a layer
 * moving along with the fighters. Most lairs go through Build, which lays a corrupted and a
 * purified picture over a common one and gives both to a LairEnvironment. The smouldering beast
 * and the assembler have no purified picture, so they fill the stand themselves and add components
 * of their own.
 */
namespace Ondrel.Scenes;

/// <summary>The scenery that bosses, oracles and the smouldering beast bring into their battles.</summary>
public static class Lairs
{
    private const float LiftFromMiddle = 2.82f;

    /// <summary>On the ground behind the enemy in the middle.</summary>
    private static readonly Vector3 Foot = new(CorruptedAnimalsPanel.MiddlePlace.X + .16f, -.15f, 0);

    public static Template ReefWhaleScenery { get; } = new(nameof(ReefWhaleScenery), static lair => Build<LairEnvironment>(lair, "wreck"));

    /// <summary>
    /// Differs from the other lairs by its environment type, which the constraint on Build requires
    /// to derive from LairEnvironment.
    /// </summary>
    public static Template SanctuaryParasiteScenery { get; } =
        new(nameof(SanctuaryParasiteScenery), static lair => Build<SanctuaryParasiteEnvironment>(lair, "sanctuary"));

    public static Template GateBullScenery { get; } = new(nameof(GateBullScenery), static lair => Build<LairEnvironment>(lair, "gate"));

    public static Template ShardCondorScenery { get; } =
        new(nameof(ShardCondorScenery), static lair => Build<LairEnvironment>(lair, "eyrie"));

    public static Template VoidsmithScenery { get; } = new(nameof(VoidsmithScenery), static lair => Build<LairEnvironment>(lair, "forge"));

    public static Template OracleScenery { get; } = new(nameof(OracleScenery), static lair => Build<LairEnvironment>(lair, "niche"));

    public static Template RavaviOracleScenery { get; } = new(nameof(RavaviOracleScenery), static lair =>
        {
            // Has to come first: it adds the environment that is looked up below, and without it
            // the lookup would find nothing to set WhenPurified on.
            Build<LairEnvironment>(lair, "niche");
            // Created without a parent, so the brazier is not placed below the lair. The link
            // between them is the callback that switches it off once the lair is purified.
            var brazier = SoulHeatHUD.EvilSoulHeatBrazier.Create().Get<SoulHeatHUD>()!;
            lair.Get<LairEnvironment>()!.WhenPurified = brazier.SwitchOff;
        });

    public static Template SmoulderingBeastScenery { get; } = new(nameof(SmoulderingBeastScenery), static lair =>
        {
            var embers = NewStand(lair).NewSprite("lairs/embers-blight");
            embers.Add<Pulsing>(static pulse => pulse.Seconds = 1.7f);
            lair.Add<SmoulderingBeastEnvironment>(fire => fire.CorruptedSprites = [embers.Get<SpriteRenderer>()!]);
        });

    public static Template CorruptedAssemblerScenery { get; } = new(nameof(CorruptedAssemblerScenery), static lair =>
        {
            var stand = NewStand(lair);
            // Added before the picture of the works, so that the wheels turn behind it. The lamps
            // follow as a sprite of their own, which lets the component reach them apart from the
            // works.
            var works = stand.NewChild("Works");
            works.NewWheel("lairs/wheel", -1.5f, 3.1f, size: 1, degreesPerSecond: 9);
            works.NewWheel("lairs/wheel", 1.15f, 2.6f, size: 1, degreesPerSecond: -9);
            works.NewWheel("lairs/wheel", 3.05f, 3.5f, size: .6f, degreesPerSecond: 15);
            stand.NewSprite("lairs/works");
            var lamps = stand.NewSprite("lairs/works-blight");
            lair.Add<CorruptedAssemblerElevators>(lifts =>
            {
                // The lifts are made while the component is being set up, after the lamps, and so
                // are drawn over them. They stand 2.82 units to either side of the stand's middle,
                // not of the picture's.
                lifts.SkeletonAnimationsLeft = [NewLift(stand, -LiftFromMiddle)];
                lifts.SkeletonAnimationsRight = [NewLift(stand, LiftFromMiddle)];
                lifts.Lamps = lamps.Get<SpriteRenderer>();
                lifts.Skill = AssetsReference.Asset<Clip>("LiftWorks");
                lifts.Idle = AssetsReference.Asset<Clip>("LiftRests");
                lifts.Die = AssetsReference.Asset<Clip>("LiftBreaks");
                lifts.FabricatingSentinelsSFX = AssetsReference.Asset<SoundEvent>("LiftsFabricate");
                lifts.FabricateSentinelsVFX = VisualEffect.SentinelRepair.Template;
            });
        });

    /// <summary>
    /// One name yields three pictures: "gate" loads lairs/gate, lairs/gate-blight and
    /// lairs/gate-pure, and all three must exist in the gallery.
    /// </summary>
    private static void Build<T>(SceneObject lair, string picture)
        where T : LairEnvironment, new()
    {
        var stand = NewStand(lair);
        stand.NewSprite($"lairs/{picture}");
        var corrupted = stand.NewSprite($"lairs/{picture}-blight");
        var purified = stand.NewSprite($"lairs/{picture}-pure");
        // Lies over the corrupted picture and would hide it from the start, so it waits switched
        // off until the environment needs it.
        purified.SetActive(false);
        lair.Add<T>(environment =>
        {
            environment.CorruptedSpritesSceneObject = corrupted;
            environment.PurifiedSpritesSceneObject = purified;
        });
    }

    /// <summary>
    /// The offset goes on a child, which leaves the layer at its origin. Sprites on the stand thus
    /// count their places from the enemy's foot, and moving Foot moves the whole lair.
    /// </summary>
    private static SceneObject NewStand(SceneObject lair)
    {
        var stand = lair.NewLayer("Lair", 1).NewChild("Stand");
        stand.Transform.LocalPosition = Foot;
        return stand;
    }

    private static FigureRenderer NewLift(SceneObject stand, float x)
    {
        var lift = stand.NewChild("Lift");
        lift.Transform.LocalPosition = new(x, -.3f, 0);
        return lift.Add<FigureRenderer>(static figure =>
        {
            figure.FigureName = "lairs/lift";
            figure.Blight = 1;
        });
    }
}
