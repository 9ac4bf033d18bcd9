/*
 * Tests the aids for developers: the trial of a die by many throws, the drawing of debug lines,
 * the switch between ways to play, and the overlay of counters. Each test builds what it needs,
 * steps the world and reads the outcome from the scene. The drawing tests go through Take, which
 * lists the lines drawn since the last call and then steps the world so that they vanish.
 */
using System.Numerics;
using Zorvik;

namespace Ondrel.Tests;

public sealed class DeveloperAidTests : DiceBox
{
    [Fact]
    public void A_test_of_a_die_counts_every_throw_and_begins_anew_once_a_face_has_won()
    {
        Managers.Add<BattleHandler>();
        // The table and the battle handler are set up before the test of the die, which throws in
        // the world they provide.
        DiceTable.Template.Create();
        var test = Managers.Add<TestDiceRolling>(test =>
        {
            test.DiceSO = NewDie("Coin");
            test.RollingCountLimit = 4;
        });
        test.InitializeTest();
        Assert.Equal(100, World.Clock.TimeScale);
        // Runs until three batches are won. The limit on steps ends the loop if that never
        // happens, and the checks below then fail.
        for (var steps = 0; Sum(test.RolledDiceCountersMacro) < 3 && steps < 20000; steps++)
            World.Step();
        // One more than the three finished batches is allowed, since the next may have had its
        // first throw already.
        Assert.InRange(Sum(test.FirstRolledDiceIndex), 3, 4);
        // A batch takes from 4 throws, all alike, to 3 of each face and one more.
        Assert.InRange(Sum(test.RolledDiceCountersSum) - Sum(test.RolledDiceCounters), 3 * 4, 3 * 19);
        Assert.All(test.RolledDiceCounters, static counter => Assert.InRange(counter.Count, 0, 3));
        Assert.True(test.RolledDiceCountersSum.Count(static counter => counter.Count > 0) > 2);
    }

    [Fact]
    public void Shapes_are_drawn_from_lines()
    {
        // Three points draw nothing, while the four points further down give four lines.
        Gizmos.DrawPolygon([Vector2.Zero, Vector2.One, Vector2.UnitX]);
        Assert.Empty(Take());
        // The first vector is the centre and the second the full size: x runs from 0 to 2 and y
        // from -1 to 3.
        Gizmos.DrawSquare(Vector2.One, new(2, 4));
        Assert.Equal(["0 -1 0 3", "0 3 2 3", "2 3 2 -1", "2 -1 0 -1"], Take());
        Gizmos.DrawPolygonTransformed(
            [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY],
            new Vector2(2, 3),
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2),
            new Vector2(10, 0)
        );
        // The points are turned first, then scaled, then moved: (1, 0) becomes (0, 1), (0, 3) and
        // (10, 3). Scaled first, it would end at (10, 2).
        Assert.Equal(["10 0 10 3", "10 3 8 3", "8 3 8 0", "8 0 10 0"], Take());
        Gizmos.DrawArrowFromTo(Vector3.Zero, new(8, 0, 0), arrowHeadLength: 1, arrowHeadAngle: 60);
        // The distance of 8 gives only the direction; the shaft is one unit long. The head goes
        // back by cos 60° = 0.5 and sideways by sin 60° = 0.87. Two of its lines leave the plane
        // and look alike without Z. Sorting makes the order of drawing irrelevant.
        Assert.Equal(["0 0 1 0", "1 0 0.5 -0.87", "1 0 0.5 0", "1 0 0.5 0", "1 0 0.5 0.87"], Take().Order(StringComparer.Ordinal));
        Gizmos.DrawArrowFromTo(Vector3.One, Vector3.One, arrowHeadLength: 1, arrowHeadAngle: 20);
        // Start and end are the same, so there is no direction; the shaft shrinks to a point, and
        // only that is checked.
        Assert.Equal("1 1 1 1", Take()[0]);
    }

    [Fact]
    public void Another_way_to_play_begins_the_scene_anew()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        world.Scenes.Load("MainMenu");
        world.Step(10);
        var before = InputManager.Instance;
        var toggle = new SceneObject("Toggle").Add<Toggle>();
        var debug = toggle.Object.Add<JoystickToggleDebug>(debug => debug.Toggle = toggle);
        // Passing on the value that is set already must not reload anything, so the manager stays
        // the same object. The opposite value must replace it.
        debug.ToggleIsJoystickBeingUsedBoolReference(toggle.Value);
        world.Step(2);
        Assert.Same(before, InputManager.Instance);
        debug.ToggleIsJoystickBeingUsedBoolReference(!toggle.Value);
        world.Step(2);
        Assert.NotSame(before, InputManager.Instance);
        Assert.True(InputManager.Instance.IsJoystickBeingUsed);
    }

    [Fact]
    public void The_overlay_has_one_row_for_each_counter_that_there_is()
    {
        var overlay = ZRGamePerfStats.Add();
        World.Step();
        var rows = overlay.AllBelow<ZRGamePerfStatsField>();
        Assert.Equal(
            [
                "Build Scene ms",
                "Activate Objects ms",
                "Instantiate ms",
                "Wake Instances ms",
                "System Used Memory MB",
                "Total Used Memory MB",
                "Total Reserved Memory MB",
                "Scene Object Count Count",
                "Animation Clip Count Count",
            ],
            rows.Select(static row => $"{row.FieldName.Text} {row.FieldMetric.Text}")
        );
        Assert.True(int.Parse(rows[4].FieldData.Text) > 0);
        overlay.SetActive(false);
        World.Step();
        overlay.SetActive(true);
        World.Step();
        // Switching the overlay off and on must not add its rows a second time.
        Assert.Equal(rows.Count, overlay.AllBelow<ZRGamePerfStatsField>().Count);
    }

    private static int Sum(List<RolledDiceCounter> counters) => counters.Sum(static counter => counter.Count);

    /// <summary>The ends of every line, which are gone with the picture.</summary>
    private List<string> Take()
    {
        List<string> lines =
        [
            .. DebugLines
                .Instance.Object.AllBelow<LineRenderer>()
                .Select(static line => $"{Write(line.Points[0])} {Write(line.Points[1])}"),
        ];
        // Lines last for one picture only, so this step clears them for the next call.
        World.Step();
        return lines;

        // Adding zero turns a negative zero into a plain one. The replacement does the same for an
        // X that is rounded to "-0".
        static string Write(Vector3 point) => FormattableString.Invariant($"{point.X + 0f:0.##} {point.Y + 0f:0.##}").Replace("-0 ", "0 ");
    }
}
