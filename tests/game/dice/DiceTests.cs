/*
 * Throws dice in a simulated world and checks that they stay on the table, come to rest and report
 * the face turned to the viewer. Apart from the test for dice of units, the tests build a
 * DiceThrow, let it run and inspect its dice. The viewer is on the side of negative z, so
 * NearestToViewer can work out the face from the rotation alone and serve as the measure for
 * RolledDiceFaceIndex. That holds only until a die is animated into the hand, which sets its own
 * rotation to identity and leaves the turning to the model within.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class DiceTests
{
    [Fact]
    public void Every_face_comes_up_equally_often_and_then_looks_at_the_viewer_upright()
    {
        const int Throws = 2000,
            Together = 8;
        var counts = new int[6];
        // There are 250 seeds of eight dice, and each has its own world. The threads share only
        // the counts, hence the interlocked increment.
        Parallel.For(0, Throws / Together, seed =>
        {
            using var thrown = new DiceThrow(Together, seed).Run(static die =>
            {
                Assert.InRange(die.Transform.Position.X, -9, 9);
                Assert.InRange(die.Transform.Position.Y, -5, 4.5f);
            });
            foreach (var die in thrown.Dice)
            {
                var index = die.RolledDiceFaceIndex;
                var place = die.Transform.Position;
                Interlocked.Increment(ref counts[index]);
                Assert.InRange(place.X, -8.6f, 8.6f);
                Assert.InRange(place.Y, -4.9f, 4.1f);
                Assert.Equal(index, NearestToViewer(die));
                die.DiceMovement.PlayAnimationAfterDiceDraw(new(1, -4, 0), 0, null);
            }
            thrown.World.Step(60);
            Assert.All(thrown.Dice, die =>
            {
                Assert.Equal(DiceState.OnHand, die.DiceState);
                Assert.Equal(Quaternion.Identity, die.Transform.Rotation);
                var face = die.DiceVisuals.DiceModel.DiceFaceInstances[die.RolledDiceFaceIndex].Transform.Rotation;
                // The face's own -Z has to point at the viewer and its Y upward; the first alone
                // would also pass a face that is upside down.
                Assert.True(Vector3.Distance(Vector3.Transform(-Vector3.UnitZ, face), -Vector3.UnitZ) < .001f);
                Assert.True(Vector3.Distance(Vector3.Transform(Vector3.UnitY, face), Vector3.UnitY) < .001f);
            });
        });
        // A sixth of 2000 throws is about 333, and the range allows a face between 280 and 400.
        Assert.All(counts, count => Assert.InRange((double)count / Throws, .14, .2));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Thrown_dice_come_to_rest_on_the_table_and_can_be_read_there(float timeScale)
    {
        List<Vector3> places = [];
        for (var seed = 0; seed < 20; seed++)
        {
            using var thrown = new DiceThrow(8, seed);
            thrown.World.Clock.TimeScale = timeScale;
            places.AddRange(thrown.Run().Dice.Select(static die => die.Transform.Position));
            Assert.All(thrown.Dice, static die =>
            {
                var face = die.DiceVisuals.DiceModel.DiceFaceInstances[die.RolledDiceFaceIndex].Transform.Rotation;
                // A sideways part of .05 is a lean of about 3 degrees. With Y above 0 as well, the
                // face reads upright while the die still lies on the table.
                Assert.InRange(Vector3.Transform(Vector3.UnitY, face).X, -.05f, .05f);
                Assert.True(Vector3.Transform(Vector3.UnitY, face).Y > 0);
            });
        }
        // Now and then one die knocks another over the rim.
        Assert.InRange(places.Count(static place => place is { X: > -6.5f and < 5.1f, Y: < -2 }), places.Count * 9 / 10, places.Count);
    }

    /// <summary>Of this comes that the faces roll equally often, which only some ten thousand throws would show.</summary>
    [Fact]
    public void A_throw_begins_with_each_face_up_equally_often()
    {
        using var thrown = new DiceThrow(0);
        var up = new int[6];
        for (var i = 0; i < 6000; i++)
        {
            var turn = Transform.FromAngles(DiceRolling.RandomTurn());
            // The conjugate brings the z axis into the die's own axes, where the greatest signed
            // part names the face: (0, -.8, .6) gives .8 at index 3. Using the opposite direction
            // would only swap the counts in pairs.
            var viewer = Vector3.Transform(Vector3.UnitZ, Quaternion.Conjugate(turn));
            float[] faces = [viewer.X, -viewer.X, viewer.Y, -viewer.Y, viewer.Z, -viewer.Z];
            up[Array.IndexOf(faces, faces.Max())]++;
        }
        Assert.All(up, static count => Assert.InRange(count, 900, 1100));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void A_die_that_never_rests_is_stopped_and_read(float timeScale)
    {
        using var thrown = new DiceThrow(1);
        thrown.World.Clock.TimeScale = timeScale;
        // The push is renewed before each step and turns round at the middle, so the die stays on
        // the table but cannot rest. It has to end the roll by itself, in the same span at both
        // time scales, long before Run gives up at 10 seconds.
        thrown.Run(die => die.DiceRolling.RigidBody.Velocity = new(die.Transform.Position.X > 0 ? -8 : 8, 0, 0));
        Assert.InRange(thrown.Seconds, 3.15f, 3.4f);
        Assert.Equal(NearestToViewer(thrown.Dice[0]), thrown.Dice[0].RolledDiceFaceIndex);
    }

    [Theory]
    [InlineData(1, 14, 0, 0)]
    [InlineData(5, 0, -9, 0)]
    [InlineData(1, 0, 0, 3)]
    public void A_die_off_the_table_comes_back_and_still_reports(float timeScale, float x, float y, float z)
    {
        using var thrown = new DiceThrow(2);
        thrown.World.Clock.TimeScale = timeScale;
        var isLost = false;
        thrown.Run(die =>
        {
            // The first die is moved away just once, in the middle of its roll. Repeating it at
            // each step would undo any return to the table.
            if (isLost || die != thrown.Dice[0] || thrown.Seconds < .5f)
                return;
            isLost = true;
            die.Transform.Position = new(x, y, z);
        });
        var place = thrown.Dice[0].Transform.Position;
        Assert.InRange(place.X, -8.6f, 8.6f);
        Assert.InRange(place.Y, -4.9f, 4.1f);
        Assert.InRange(place.Z, -1.1f, .1f);
    }

    [Fact]
    public void A_die_that_leans_on_another_reports_the_face_nearest_to_the_viewer()
    {
        using var thrown = new DiceThrow(1);
        var other = new SceneObject("Other").Add<RigidBody>(body =>
        {
            body.Shape = new(new(4, 4, 1));
            body.Friction = 1;
            body.IsKinematic = true;
        });
        other.Transform.Position = new(0, 0, .5f);
        other.Transform.Angles = new(0, 20, 0);
        thrown.Run(die =>
        {
            // For half a second the die is put back onto the slope without speed, so that the
            // throw cannot carry it away. Its 110 degrees are the 20 of the box plus a quarter
            // turn, which lays one side flat against it.
            if (thrown.Seconds > .5f)
                return;
            die.Transform.Position = new(0, 0, -.57f);
            die.Transform.Angles = new(0, 110, 0);
            die.DiceRolling.RigidBody.Velocity = default;
            die.DiceRolling.RigidBody.AngularVelocity = default;
        });
        var die = thrown.Dice[0];
        var up = Vector3.Transform(-Vector3.UnitZ, die.DiceVisuals.DiceModel.DiceFaceInstances[die.RolledDiceFaceIndex].Transform.Rotation);
        // The cosine of 20 degrees is about .94, so this shows that the die really rests on the
        // tilted box and not flat on the table.
        Assert.InRange(up.Z, -.95f, -.93f);
        Assert.Equal(NearestToViewer(die), die.RolledDiceFaceIndex);
    }

    [Fact]
    public void The_same_seed_throws_the_same_dice_on_any_thread()
    {
        var ends = new (Vector3, Quaternion, int)[16][];
        // Sixteen throws share four seeds, and each writes only its own slot of the array.
        Parallel.For(0, ends.Length, i =>
        {
            using var thrown = new DiceThrow(18, seed: i / 4).Run();
            ends[i] = [.. thrown.Dice.Select(die => (die.Transform.Position, die.Transform.Rotation, die.RolledDiceFaceIndex))];
        });
        // The expression i / 4 * 4 finds the first throw of the same seed: 7 gives 4. The values
        // must be equal exactly, without tolerance.
        for (var i = 0; i < ends.Length; i++)
            Assert.Equal(ends[i / 4 * 4], ends[i]);
        Assert.NotEqual(ends[0], ends[4]);
    }

    [Fact]
    public void A_die_of_the_hand_can_be_thrown_again_and_turned_to_any_face()
    {
        using var thrown = new DiceThrow(1).Run();
        var die = thrown.Dice[0];
        for (var again = 0; again < 20; again++)
        {
            die.DiceMovement.PlayAnimationAfterDiceDraw(new(2, -4, 0), 3, null);
            thrown.World.Step(60);
            die.SetupDiceRollRepairAction();
            die.DiceRolling.RollDice();
            thrown.World.Step(300);
            Assert.Equal(DiceState.FinishedRolling, die.DiceState);
            Assert.Equal(NearestToViewer(die), die.RolledDiceFaceIndex);
        }
        die.DiceMovement.PlayAnimationAfterDiceDraw(new(2, -4, 0), 0, null);
        thrown.World.Step(60);
        var faces = die.Dice.GetDiceFaces();
        // One face now lies at 1 and at 4, and the turn to it is expected to end at 4. The faces
        // were all created alike, so they are told apart by identity; one that the die does not
        // have leads to 0.
        faces[4] = faces[1];
        foreach (var (face, index) in new[] { (faces[5], 5), (faces[1], 4), (faces[2], 2), (new DiceFace(), 0) })
        {
            die.RotateToDiceFace(face, .2f, Curve.Smooth((0, 0), (1, 1)));
            thrown.World.Step(30);
            Assert.Equal(index, die.RolledDiceFaceIndex);
            Assert.True(die.DiceVisuals.DiceModel.DiceFaceInstances[index].Facing > .99f);
        }
    }

    /// <summary>
    /// An enemy's die with its home at 2 goes to 2.25, 1.75 and back to 2. The shift counts from
    /// that home and not from the last place, or the quarter back from 2.25 would end at 2. A
    /// player's die does not shift.
    /// </summary>
    [Theory]
    [InlineData(DiceOwnerEnum.ENEMY, 2.25f, 1.75f, 2f)]
    [InlineData(DiceOwnerEnum.PLAYER, 2f, 2f, 2f)]
    public void Dice_of_units_stay_beside_them_while_the_view_moves(DiceOwnerEnum owner, float player, float enemies, float draw)
    {
        using var world = new World();
        var turns = new SceneObject("Managers").Add<TurnManager>();
        DiceTable.Template.Create();
        var die = DiceTemplates.DiceInstance3D.Create().Get<DiceInstance>()!;
        die.DiceVisuals.DiceModel.DiceMesh = new();
        die.DiceOwnerEnum = owner;
        die.SetDiceState(DiceState.OnHand);
        die.SetNewPosition(new(2, 1, 0));
        Assert.Equal(
            [player, enemies, draw],
            new[] { turns.PlayerTurn, turns.EnemyTurn, turns.DrawTurn }.Select(turn =>
            {
                turn.OnStartTurnEvent.Raise();
                world.Step(62);
                Assert.Equal(die.Transform.Position.X, die.OriginalPosition.X);
                return die.OriginalPosition.X;
            })
        );

        // In the player's hand it only learns where its home is now.
        die.SetDiceState(DiceState.Dragged);
        // The draw turn left the die at 2, and there it must stay while its home moves on.
        turns.PlayerTurn.OnStartTurnEvent.Raise();
        world.Step(62);
        Assert.Equal((2, player), (die.Transform.Position.X, die.OriginalPosition.X));
    }

    /// <summary>What a model looks like is one more way to know its face: 0 and 1 lie along z, 2 and 3 along y, 4 and 5 along x.</summary>
    private static int NearestToViewer(DiceInstance die)
    {
        Vector3[] directions = [-Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitY, -Vector3.UnitX, Vector3.UnitX];
        // The least z is nearest to the viewer. Without rotation the values are -1, 1, 0, 0, 0, 0,
        // which gives face 0.
        return directions.Index().MinBy(face => Vector3.Transform(face.Item, die.Transform.Rotation).Z).Index;
    }
}
