/*
 * Prepares the looks of the Heart's battle in advance, as stages that start switched off below two
 * shared layers, one for the sky and one for the halos. Add fills the stages, then gives them to
 * OndrelsHeartScenario, sorted by phase, and to OndrelBeingPurified, which gets the corrupted and
 * the purified side. The order matters: the purification gathers its sprites as they are at that
 * moment, so the stages it reads must be complete by then.
 */
namespace Ondrel.Scenes;

/// <summary>What the Heart looks like once the goddess is met: its walls give way to her night, and in the end to her morning.</summary>
public static class HeartStages
{
    /// <summary>Where the goddess's face is seen, as she stands in the middle of the enemies' side.</summary>
    private static readonly Vector2 Halo = new(CorruptedAnimalsPanel.MiddlePlace.X, 2.1f);

    /// <summary>Called between the walls and the ground.</summary>
    /// <param name="cave">What is gone from the first phase on.</param>
    public static void Add(SceneObject heart, params SceneObject[] cave)
    {
        var sky = heart.NewLayer("Goddess's sky", .1f);
        var night = NewStage(sky, "Night");
        night.NewSprite("eclipse/night").Transform.LocalScale = new(8);
        night.NewSprite("eclipse/tendrils").Add<Pulsing>(static pulse => pulse.Growth = .012f);
        // Shows the same picture as the walls, but as a separate object, because the walls
        // themselves are handed over as the cave. It lies in the sky layer and so moves with a
        // parallax of .1, not .3.
        var cutscene = NewStage(sky, "Healed walls");
        cutscene.NewSprite("heart/middle");

        var halos = heart.NewLayer("Goddess's halos", 1);
        var first = NewStage(halos, "Three eclipses");
        // Takes the last layout and hangs one eclipse over each of its places. Just the x is used;
        // the height is 1.2 throughout, so the eclipses stay in a row even if the places do not.
        foreach (var place in CorruptedAnimalsPanel.Layouts[^1])
            first.NewWheel("eclipse/eclipse", place.X, 1.2f, size: .5f, degreesPerSecond: 6);
        var second = NewStage(halos, "One eclipse");
        second.NewWheel("eclipse/eclipse", Halo.X, Halo.Y, size: 1.25f, degreesPerSecond: -4);
        second.NewParticles("GoddessStorm");
        var morning = NewStage(halos, "Morning");
        morning.NewSprite("eclipse/morning", Halo.X, Halo.Y).Transform.LocalScale = new(8);
        var wheel = morning.NewWheel("eclipse/dawn", Halo.X, Halo.Y, size: 1.25f, degreesPerSecond: 3);
        AddPlanets(second);

        // The night belongs to both phases and is therefore listed apart from the halos, of which
        // each phase has its own.
        heart.Add<OndrelsHeartScenario>(scenario =>
        {
            scenario.CaveSceneObjects = cave;
            scenario.OndrelFirstAndSecondPhaseSceneObjects = [night];
            scenario.OndrelFirstPhaseSceneObjects = [first];
            scenario.OndrelSecondPhaseSceneObjects = [second];
            scenario.OndrelPurifiedSceneObject = morning;
            scenario.OndrelPurifiedCutsceneSceneObject = cutscene;
            scenario.RotatedObjectsPivot = wheel;
        });
        // The first stage is left out, as the purification starts from the second phase. The
        // planet is already on the second stage, so its sprite is gathered too.
        AddPurification(heart, corrupted: [night, second], morning);
    }

    /// <summary>
    /// Children can be added to a stage while it is off, but searches below it must ask for
    /// inactive objects.
    /// </summary>
    private static SceneObject NewStage(SceneObject layer, string name)
    {
        var stage = layer.NewChild(name);
        stage.SetActive(false);
        return stage;
    }

    /// <summary>
    /// The planet starts at x = 11, beyond the right edge of the picture, and its way is 2 * 11 =
    /// 22 units, as long as the distance to the same place on the left.
    /// </summary>
    private static void AddPlanets(SceneObject stage)
    {
        var start = new Vector3(11, 3.4f, 0);
        var planet = stage.NewSprite("planets/vevuvu", start.X, start.Y);
        // First among its siblings, so that it passes behind the eclipse and the storm, which were
        // added earlier.
        planet.SiblingIndex = 0;
        planet.Transform.LocalScale = new(.16f);
        planet.Add<OndrelPlanetMovement>(movement =>
        {
            movement.PlanetSpriteRenderer = planet.Get<SpriteRenderer>()!;
            movement.PlanetSprites = [.. CharactersList.Instance.Playable.Select(static hero => hero.PlanetSprite!)];
            movement.StartingPosition = start;
            movement.MovementAmount = 2 * start.X;
            movement.PlanetSpeed = .35f;
        });
    }

    private static void AddPurification(SceneObject heart, SceneObject[] corrupted, SceneObject purified)
    {
        var looks = AssetsReference.Asset<UnitsMiscData>("OndrelSecondPhaseLooks");
        var purification = heart.Add<OndrelBeingPurified>(sequence =>
        {
            // Without withInactive the lists would come out empty, because the stages are still
            // switched off here.
            sequence.CorruptedSprites = [.. corrupted.SelectMany(static stage => stage.AllBelow<SpriteRenderer>(withInactive: true))];
            sequence.CorruptedSpritesSceneObject = corrupted;
            sequence.PurifiedSprites = purified.AllBelow<SpriteRenderer>(withInactive: true);
            sequence.PurifiedSpritesSceneObject = purified;
            sequence.OndrelSecondPhaseUnitsMiscData = looks;
            sequence.DelayBeforeOndrelShake = .4f;
            sequence.ShakePower = .4f;
            sequence.ShakeDuration = 1.4f;
            sequence.OndrelScreamingVFXStartDefeatVFX = AssetsReference.Asset<VisualEffect>("OndrelScreams").Template;
            sequence.OndrelSecondPhaseDefeatedSFX = AssetsReference.Asset<SoundEvent>("OndrelStruggles");
        });
        // The same asset that gives the sequence its looks also raises the event that starts it,
        // so both must come from one lookup.
        heart.When(looks.OnReceiveFatalDamage, purification.OnOndrelBeingPurified);
    }
}
