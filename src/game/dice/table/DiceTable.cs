namespace Ondrel;

/// <summary>
/// What all dice share on the table. They hang above it, fall away from the viewer and come to rest at z 0, where the
/// hand lies; its walls keep them in the picture.
/// </summary>
public sealed class DiceTable
{
    /// <summary>Units a second, and how many more for each unit that a die is away from its room.</summary>
    private const float SlowestSlide = 3,
        SlidePerUnit = 6,
        FastestSlide = 16;

    private static readonly Rect BetweenTheBowls = new(-5.2f, -4.4f, 9.4f, .5f),
        LeftOfTheUnitsDice = new(-5.2f, -4.4f, 6.6f, .5f),
        AboveTheHand = new(-4.6f, -2.9f, 5, .8f);

    /// <summary>The pull before and after a throw.</summary>
    public static readonly Vector3 RestGravity = new(0, 0, 9.81f);

    public static DiceTable Instance => World.Current.Get<DiceTable>();

    public static Template Template { get; } = new(nameof(DiceTable), static table =>
        {
            Add(table, "Ground", new(0, 0, DiceMesh.Size / 2), Vector3.Zero).Friction = .18f;
            Add(table, "LeftWall", new(-9, 0, 0), new(0, -90, 0));
            Add(table, "RightWall", new(9, 0, 0), new(0, 90, 0));
            Add(table, "BottomWall", new(0, -5.1f, 0), new(90, 0, 0));
            Add(table, "TopWall", new(0, 4.5f, 0), new(-90, 0, 0));
        });

    /// <summary>Where dice hang before a throw, and fly.</summary>
    public FloatReference DiceRollingZPosition { get; } = new(-2.5f);

    /// <summary>The pull once a throw is under way: large dice look heavy when they fall fast.</summary>
    public FloatReference ZGravity { get; } = new(200);

    /// <summary>Seconds from the throw to that pull.</summary>
    public FloatReference TimeToIncreaseGravity { get; } = new(.12f);

    /// <summary>How far the dice of units drift with the stage from turn to turn.</summary>
    public FloatReference ParallaxMovementAmount { get; } = new(.25f);

    /// <summary>Where the middles of thrown dice should come to lie: on the dark table, or above the hand while that lies there.</summary>
    public static Rect RoomToRest(DiceOwnerEnum owner) =>
        PlayerDiceHolder.Instance.HandDices.Any(static die => die.DiceState == DiceState.OnHand) ? AboveTheHand
        : owner == DiceOwnerEnum.PLAYER ? LeftOfTheUnitsDice
        : BetweenTheBowls;

    /// <summary>All round that room the ground rises like a dish. Inside it a die rolls freely.</summary>
    public static void SlideTowards(Rect room, RigidBody die)
    {
        var place = die.Transform.Position;
        var speed = die.Velocity;
        var sliding = new Vector3(Slide(place.X, room.X, room.XMax, speed.X), Slide(place.Y, room.Y, room.YMax, speed.Y), speed.Z);
        if (sliding != speed)
            die.Velocity = sliding;
    }

    private static float Slide(float place, float low, float high, float speed)
    {
        var way = Math.Clamp(place, low, high) - place;
        return way == 0 ? speed : MathF.CopySign(Math.Min(SlowestSlide + SlidePerUnit * Math.Abs(way), FastestSlide), way);
    }

    private static Wall Add(SceneObject table, string name, Vector3 position, Vector3 angles)
    {
        var wall = table.NewChild(name);
        wall.Transform.LocalPosition = position;
        wall.Transform.LocalAngles = angles;
        return wall.Add<Wall>();
    }
}
