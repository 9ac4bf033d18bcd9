/*
 * Builds the scene objects for the player's ring and the corrupted one, along with the circle
 * below each. AddRing sets up the sprites, the DuzuvZizadudav component and its orbs, then ties
 * the events of the matching Constellation to the component's handlers. The two rings share this
 * code and differ in angles, colours, abilities and circle. The ring creates its circle itself,
 * from the template handed to it here.
 */
namespace Ondrel;

/// <summary>What the ring of orbs is made of. It measures in the stage's units, from the middle of its owner's body.</summary>
public static class OrbTemplates
{
    /// <summary>
    /// The back half of the ring and the circle are drawn at -1 and the front half at 1, which
    /// leaves room for the figure between them. Hit areas lie above both.
    /// </summary>
    private const int BackOrder = -1,
        FrontOrder = 1,
        HitOrder = 3;

    private static readonly Vector3 Centre = new(-.04f, -.15f, 0);
    private static readonly Vector3 Ground = new(0, -.95f, 0);

    /// <summary>The star stands on the side of the other party.</summary>
    private static readonly int[] Angles = [135, 45, -45, -135],
        EvilAngles = [-135, 135, 45, -45];

    /// <summary>In the order in which they come to stand in the star.</summary>
    public static IReadOnlyList<string> Orbs { get; } = ["CosmicOrb", "DevotionOrb", "KarmicOrb", "KnowledgeOrb"];

    public static Template RunicCircle { get; } = new(nameof(RunicCircle), static thing => AddCircle(thing, evil: false));

    public static Template CorruptedRunicCircle { get; } = new(nameof(CorruptedRunicCircle), static thing => AddCircle(thing, evil: true));

    /// <summary>
    /// Only the player's ring is turned to a starting orb when a battle is set up. The corrupted
    /// one stays at the index its Constellation holds until it is told to move.
    /// </summary>
    public static Template DuzuvOrbs { get; } = new(nameof(DuzuvOrbs), static thing =>
        {
            var ring = AddRing(thing, evil: false);
            ring.Object.When(OmenChannels.Current.OnInitializeDuzuvOrbs, ring.OnInitializeDuzuvOrbs);
        });

    /// <summary>
    /// Only this ring listens for the purification, which destroys it together with its parent.
    /// </summary>
    public static Template CorruptedDuzuvOrbs { get; } = new(nameof(CorruptedDuzuvOrbs), static thing =>
        {
            var ring = AddRing(thing, evil: true);
            ring.Object.When(Constellation.Evil.OnCorruptedDuzuvPurified, ring.OnCorruptedDuzuvPurified);
        });

    /// <summary>Where characters are chosen, the orbs only stand around their owner.</summary>
    public static Template DuzuvOrbsAtRest { get; } =
        new(nameof(DuzuvOrbsAtRest), static thing => thing.NewPicture("orbs/at-rest", 0, 105).Transform.LocalScale = new(1.2f))
        {
            IsRect = true,
        };

    private static DuzuvZizadudav AddRing(SceneObject parent, bool evil)
    {
        var thing = parent.NewChild("Zizadudav");
        thing.Transform.LocalPosition = Centre;
        // The order has to agree with FirstBackPosition in DuzuvZizadudav: the angles 45 and -45,
        // behind the figure, are at positions 1 and 2 for the player and at 2 and 3 for the
        // corrupted ring.
        var angles = evil ? EvilAngles : Angles;
        var metal = evil ? "blight:blightLight" : "gold:goldLight";
        AddSprite(thing, "orbs/ring-back:" + metal, BackOrder);
        AddSprite(thing, "orbs/ring-front:" + metal, FrontOrder);
        var star = AddSprite(thing, evil ? "orbs/star:blight:night" : "orbs/star:gold:FFF6D0", FrontOrder);
        // The star stays put at position 0 while the orbs turn. For the player, 135 degrees gives
        // about (1.39, -.41), at the lower right; the corrupted ring's is mirrored to the left.
        star.Transform.LocalPosition = DuzuvZizadudav.GetPointOnCirclePerimeter(angles[0], 0);

        // The same object that the ring finds through EvilConstellation, so the events it hears
        // and the index it changes belong together.
        var channels = Constellation.Of(evil);
        var ring = thing.Add<DuzuvZizadudav>();
        // These properties are read in Start, so they have to be set before it runs. With the
        // wrong flag, the ring would turn the other ring's index.
        ring.EvilConstellation = evil;
        ring.StartAbilityAngles = angles;
        // Abilities and instances both come from Orbs, which keeps their indexes matched. The
        // corrupted ring loads assets such as "CorruptedCosmicOrb".
        ring.StarAbilities = [.. Orbs.Select(orb => AssetsReference.Asset<StarAbility>(evil ? "Corrupted" + orb : orb))];
        ring.StarAbilityInstances = [.. Orbs.Select(orb => AddOrb(thing.NewChild(orb), channels))];
        ring.DuzuvRunicCircleTemplate = evil ? CorruptedRunicCircle : RunicCircle;
        // The last two events are the player's turn for both rings, so the corrupted orb in the
        // star also gets its start and end calls then.
        thing
            .When(channels.OnMoveOrbs, ring.OnMoveOrbs)
            .When(channels.OnMoveOrbsBackAndForth, ring.OnMoveOrbsBackAndForth)
            .When(channels.OnActivateStarAbility, ring.OnActivateStarAbility)
            .When(channels.OnActivateAllStarsAbilities, ring.OnActivateAllStarsAbilities)
            .When(channels.OnActivateRandomStarAbility, ring.OnActivateRandomStarAbility)
            .When(channels.OnActivateLastStarActivationWithDelay, ring.OnActivateLastStarActivationWithDelay)
            .When(TurnManager.Instance.PlayerTurn.OnStartTurnEvent, ring.OnStartPlayerTurn)
            .When(BattleHandler.Instance.PlayerEffects!.OnEndPlayerTurn, ring.OnEndPlayerTurn);
        return ring;
    }

    /// <summary>
    /// The ability is not set here; the ring hands it over in Start.
    /// </summary>
    private static StarAbilityInstance AddOrb(SceneObject thing, Constellation channels)
    {
        var orb = thing.Add<StarAbilityInstance>();
        orb.StarImage = thing.NewChild("Picture").Add<SpriteRenderer>();
        orb.DefaultVFXTemplate = AssetsReference.Asset<VisualEffect>("OrbActs").Template;
        orb.EnableActionDescriptionPanel = true;
        orb.ZoomScale = 1.2f;
        thing.Add<HitArea>(static area =>
        {
            // A square of .68 around the orb's middle.
            area.Rect = new(-.34f, -.34f, .68f, .68f);
            area.Order = HitOrder;
        });
        // Bound to its own ring's channels, so an override for one ring leaves the other's effects
        // as they are.
        thing
            .When(channels.OnOverrideOrbVFXTemplate, orb.OnOverrideOrbVFXTemplate)
            .When(channels.OnResetOverrideOrbVFXTemplate, orb.OnResetOverrideOrbVFXTemplate);
        return orb;
    }

    private static void AddCircle(SceneObject thing, bool evil)
    {
        thing.Transform.LocalPosition = Ground;
        var circle = thing.Add<DuzuvRunicCircle>();
        circle.CorruptedDuzuv = evil;
        // Kept apart from the list below, because Show scales what is in the list and only tints
        // this one.
        circle.CastCircle = AddSprite(thing, "orbs/circle-light", BackOrder);
        circle.CircleSpriteRenderers = [AddSprite(thing, "orbs/circle", BackOrder)];
        if (evil)
            thing.When(Constellation.Evil.OnCorruptedDuzuvPurified, circle.OnCorruptedDuzuvPurified);
    }

    private static SpriteRenderer AddSprite(SceneObject parent, string picture, int order) =>
        parent
            .NewChild(picture)
            .Add<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = Gallery.Shared.Find(picture);
                renderer.Order = order;
            });
}
