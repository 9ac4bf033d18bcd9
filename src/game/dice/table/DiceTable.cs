namespace Ondrel;

/// <summary>
/// What all dice share on the table. They hang above it, fall away from the viewer and come to rest at z 0, where the
/// hand lies; its walls keep them in the picture.
/// </summary>
public sealed class DiceTable
{
    /// <summary>The pull before and after a throw.</summary>
    public static readonly Vector3 RestGravity = new(0, 0, 9.81f);

    public static DiceTable Instance => World.Current.Get<DiceTable>();

    public static Template Template { get; } = new(nameof(DiceTable), static table =>
        {
            Add(table, "Ground", new(0, 0, DiceMesh.Size / 2), Vector3.Zero).Friction = .18f;
            Add(table, "LeftWall", new(-9, 0, 0), new(0, -90, 0));
            Add(table, "RightWall", new(9, 0, 0), new(0, 90, 0));
            Add(table, "BottomWall", new(0, -5, 0), new(90, 0, 0));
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

    private static Wall Add(SceneObject table, string name, Vector3 position, Vector3 angles)
    {
        var wall = table.NewChild(name);
        wall.Transform.LocalPosition = position;
        wall.Transform.LocalAngles = angles;
        return wall.Add<Wall>();
    }
}
