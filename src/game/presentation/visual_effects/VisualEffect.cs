namespace Ondrel;

/// <summary>Particles that play together. Content names it wherever a template for an effect is asked for.</summary>
[Kind("visual_effects")]
public sealed class VisualEffect : DataAsset, IStandsFor<Template>
{
    /// <summary>Before the units, but behind what tells about them; or above the dice.</summary>
    private const int InFront = 5;

    /// <summary>Behind all units; or on the table, below the dice.</summary>
    private const int AtTheBack = -500;

    /// <summary>What is thrown arrives as what it does there begins to show.</summary>
    private const float SecondsOfThrow = .2f,
        HeightOfThrow = .7f;

    public static VisualEffect PurifyHit => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect CorruptHit => AssetsReference.Asset<VisualEffect>();

    /// <summary>Flies from an enemy to whom it acts on.</summary>
    public static VisualEffect Blow => AssetsReference.Asset<VisualEffect>();

    /// <summary>The same for corruption, which is a drop wherever it is seen.</summary>
    public static VisualEffect CorruptBlow => AssetsReference.Asset<VisualEffect>();

    /// <summary>Thorns that fly back at whoever struck the unit that has them.</summary>
    public static VisualEffect Thorns => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect OverCorrupted => AssetsReference.Asset<VisualEffect>();

    /// <summary>An animal comes to itself.</summary>
    public static VisualEffect Purified => AssetsReference.Asset<VisualEffect>();

    /// <summary>The player's heart beats its last, for as long as the hearts wait, and breaks.</summary>
    public static VisualEffect HeartLost => AssetsReference.Asset<VisualEffect>();

    /// <inheritdoc cref="HeartLost"/>
    public static VisualEffect LastHeartLost => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect BossPurified => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect CorruptedSentinelPurified => AssetsReference.Asset<VisualEffect>();

    /// <summary>Sparks that fly from a broken sentinel for as long as it lies there.</summary>
    public static VisualEffect SentinelSparks => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect SentinelBreak => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect SentinelRepair => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect SentinelPowerUp => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect SentinelUsingDice => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect StarShardsGained => AssetsReference.Asset<VisualEffect>();

    /// <summary>A die has come to rest, and glows in the colour of what it rolled.</summary>
    public static VisualEffect DieSettled => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect DieDestroyed => AssetsReference.Asset<VisualEffect>();

    /// <summary>A turn begins.</summary>
    public static VisualEffect TurnSparks => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect VirtueReady => AssetsReference.Asset<VisualEffect>();

    /// <summary>The player has won.</summary>
    public static VisualEffect BattleWon => AssetsReference.Asset<VisualEffect>();

    public static VisualEffect EpicSparks => AssetsReference.Asset<VisualEffect>();

    /// <summary>Glints round something that is new to the player.</summary>
    public static VisualEffect Unlockable => AssetsReference.Asset<VisualEffect>();

    /// <summary>Another one that plays along, behind this one's own.</summary>
    public VisualEffect? With { get; init; }

    public IReadOnlyList<ParticleRecipe> Particles { get; init; } = [];

    public IReadOnlyList<ParticleRecipe> Behind { get; init; } = [];

    /// <summary>A bolt from above strikes the effect's place in this colour.</summary>
    public Color? Lightning { get; init; }

    /// <summary>A beam in this colour, for whoever plays the effect to aim.</summary>
    public Color? Beam { get; init; }

    /// <summary>The effect begins at a die and flies to the player.</summary>
    public DiceToPlayerFlight? Flight { get; init; }

    /// <summary>The effect belongs to the dice, which the camera never moves.</summary>
    public bool IsOnTable { get; init; }

    /// <summary>The effect is seen above the screens of rewards and shops.</summary>
    public bool IsOverScreens { get; init; }

    /// <summary>The effect fills the layer that it is put on, and never ends.</summary>
    public bool IsScenery { get; init; }

    /// <summary>Once the springs close, the whole effect fades within this time. Without one, each particle lives to its end.</summary>
    [Range(0)]
    public float? ClosingSeconds { get; init; }

    /// <summary>Where a ray from above meets the ground.</summary>
    public RayGlow? RayGlow { get; init; }

    /// <summary>Seconds after its start when a picture shows it best.</summary>
    public float BestMoment { get; init; } = .2f;

    public Template Template => field ??= new(Name, effect => AddTo(effect));

    Template IStandsFor<Template>.Thing => Template;

    /// <summary>Once, in a light of its own, if the player wants to see effects.</summary>
    public Transform? Play(Vector3 place, Color light)
    {
        if (!VFXHandler.AreEffectsOn)
            return null;
        var effect = VFXHandler.Instance.GetVFX(Template, place);
        effect.Get<ParticleEmissionController>()!.SetLight(light);
        return effect.Transform;
    }

    /// <summary>As <see cref="Play"/>, from one unit to another in a low arch.</summary>
    public void Throw(SceneObject from, SceneObject to, Color light)
    {
        var start = from.Transform.Position;
        var end = to.Transform.Position;
        if (Play(start, light) is { } thrown)
            RoutineHost.Instance.Run(
                RoutineUtility.MoveRoutineWithArc(SecondsOfThrow, RoutineUtility.LinearCurve(), null, thrown, start, end, HeightOfThrow)
            );
    }

    public ParticleEmissionController AddTo(SceneObject thing)
    {
        if (Lightning is { } color)
            AddLightning(thing, color);
        if (Beam is { } light)
            BeamVFX.AddTo(thing, light, InFront);
        if (IsOnTable)
            thing.Add<ParticleFollower>();
        ParticleSystem[] springs =
        [
            .. Add(With?.Behind, AtTheBack),
            .. Add(Behind, AtTheBack),
            .. Add(With?.Particles, InFront),
            .. Add(Particles, InFront),
        ];
        var controller = thing.Add<ParticleEmissionController>(controller => controller.Particles = springs);
        if (ClosingSeconds is { } seconds)
            controller.DisableVFXAnimations = [DisableVFXAnimation.AddTo(thing, seconds)];
        if (RayGlow is { } glow)
            GoddessVerdictVFX.AddTo(thing, glow);
        if (Flight is { } flight)
            thing.Add<DiceToPlayerToBurstVFX>(it =>
            {
                it.Flight = flight;
                it.DiceToPlayerParticleEmissionController = controller;
            });
        return controller;

        IEnumerable<ParticleSystem> Add(IReadOnlyList<ParticleRecipe>? recipes, int order)
        {
            if (recipes is null or [])
                yield break;
            var layer = IsScenery ? thing : thing.NewChild(order == InFront ? "Front" : "Behind");
            if (IsOverScreens)
                layer.Add<Canvas>(Layers.Banner.ApplyTo);
            else if (!IsScenery)
                layer.Add<Canvas>(canvas =>
                {
                    canvas.SortingLayer = IsOnTable ? SortingLayer.Table : SortingLayer.Stage;
                    canvas.Space = IsOnTable ? Space.Table : Space.Stage;
                    canvas.Order = order;
                });
            foreach (var recipe in recipes)
                yield return layer.Add<ParticleSystem>(spring => spring.Recipe = recipe);
        }
    }

    /// <summary>Whoever wants the bolt to come from elsewhere moves the first child of the first child.</summary>
    private static void AddLightning(SceneObject effect, Color color)
    {
        var bolt = effect.NewChild("Lightning");
        bolt.Add<Canvas>(canvas =>
        {
            canvas.SortingLayer = SortingLayer.Stage;
            canvas.Space = Space.Stage;
            canvas.Order = InFront;
        });
        var sky = bolt.NewChild("Start").Transform;
        var ground = bolt.NewChild("End").Transform;
        sky.LocalPosition = new(.8f, 6, 0);
        ground.LocalPosition = new(0, -Ground.BelowMiddle, 0);
        var line = bolt.Add<LineRenderer>(line =>
        {
            line.Width = .26f;
            line.EndWidth = .08f;
            line.RimWidth = .09f;
            line.RimColor = Colors.Ink;
            line.Gradient = new() { ColorKeys = [(0, Color.White), (.5f, color)], AlphaKeys = [(0, 0), (1, 0)] };
        });
        var builder = bolt.Add<LightningBuilder>(builder =>
        {
            builder.LineRenderer = line;
            builder.StartPoint = sky;
            builder.EndPoint = ground;
        });
        bolt.Add<LightningVFX>(flash => flash.LightningBuilder = builder);
    }
}
