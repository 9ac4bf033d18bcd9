using System.Collections;

namespace Ondrel;

/// <summary>Throws a die and reads which face it shows once it has come to rest.</summary>
public sealed class DiceRolling : Component
{
    /// <summary>How hard the die is thrown.</summary>
    private const float Force = .08f;

    /// <summary>How far towards the table it is thrown.</summary>
    private const float ZForceMultiplier = 20;

    /// <summary>The speed at which it counts as settled. So low that a die rocking on an edge doesn't.</summary>
    private const float StopingDiceRollingRange = .01f;

    /// <summary>Seconds after which a die that still moves is stopped.</summary>
    private const float DiceNotReachingStoppingDiceRollingRangeFallbackDuration = 2.5f;

    /// <summary>No die counts as settled earlier, and each reports that much later.</summary>
    private const float SecondsOfThrow = .5f,
        SecondsAtRest = .2f;

    private static readonly Vector3 PutBack = new(0, 0, -2),
        DirMinTorque = new(-400),
        DirMaxTorque = new(400);

    private Routine? rolling,
        contactSound;

    public RigidBody RigidBody { get; set; } = null!;

    public DiceInstance DiceInstance { get; set; } = null!;

    public DiceVisuals DiceVisuals { get; set; } = null!;

    public SoundEvent? UiDiceRollShine { get; set; }

    /// <summary>Lets it hang in place until it is thrown.</summary>
    public void SetupDiceToRoll()
    {
        RigidBody.Shape = DiceVisuals.DiceModel.DiceMesh.Collider;
        RigidBody.UsesGravity = false;
        RigidBody.IsKinematic = true;
        RigidBody.HasCollider = false;
    }

    public void RollDice()
    {
        DiceInstance.SetDiceState(DiceState.Rolling);
        DiceVisuals.OnRollDice();
        DiceInstance.DiceMovement.StraightenModel();
        rolling?.Stop();
        rolling = RoutineHost.Instance.Run(Roll());
    }

    public static Vector2 GetPointOnCirclePerimeter(Vector3 center, float radius, int angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new(center.X + radius * sin, center.Y + radius * cos);
    }

    public static Vector3 RandomTorque(Vector3 min, Vector3 max) =>
        new(
            RandomUtilities.RandomFloatWithSeed(min.X, max.X),
            RandomUtilities.RandomFloatWithSeed(min.Y, max.Y),
            RandomUtilities.RandomFloatWithSeed(min.Z, max.Z)
        );

    /// <summary>
    /// Any way to lie is as likely as any other. Three even angles wouldn't do: they tip a die over too often, and two of its
    /// faces would come up less than the rest. So not the tilt is even, but its sine.
    /// </summary>
    public static Vector3 RandomTurn()
    {
        var tilt = MathF.Asin((RandomUtilities.RandomInt(-360, 360) + .5f) / 360);
        return new(float.RadiansToDegrees(tilt), RandomUtilities.RandomInt(-360, 360), RandomUtilities.RandomInt(-360, 360));
    }

    protected override void OnActivated() => RigidBody.Touched += OnTouched;

    protected override void OnDeactivated() => RigidBody.Touched -= OnTouched;

    /// <summary>The face nearest to the viewer. A die from faulty content may have fewer faces than its model has sides.</summary>
    private int GetRolledDiceFaceIndex()
    {
        var best = 0;
        var nearest = 1000f;
        var sides = DiceVisuals.DiceModel.DiceFaceInstances;
        for (var i = 0; i < Math.Min(sides.Length, DiceInstance.Dice.GetDiceFaces().Length); i++)
        {
            var z = sides[i].Transform.Position.Z;
            if (z < nearest)
            {
                best = i;
                nearest = z;
            }
        }
        return best;
    }

    private void Throw()
    {
        Transform.Angles = RandomTurn();
        RigidBody.IsKinematic = false;
        RigidBody.UsesGravity = true;
        RigidBody.HasCollider = true;
        RigidBody.AddTorque(RandomTorque(DirMinTorque, DirMaxTorque));
        var way = GetPointOnCirclePerimeter(Transform.Position, 100, RandomUtilities.RandomInt(0, 360));
        RigidBody.AddImpulse(Force * new Vector3(way, ZForceMultiplier));
    }

    /// <summary>The die counts as settled even after a throw that has failed, for the battle waits for every die.</summary>
    private IEnumerator Roll()
    {
        yield return FindFace();
        RigidBody.IsKinematic = true;
        DiceInstance.SetDiceState(DiceState.FinishedRolling);
    }

    private IEnumerator FindFace()
    {
        int index;
        if (GameplayHandler.InstanceOrNull?.NoDiceRolling == true)
        {
            yield return Wait.EndOfStep;
            index = RandomUtilities.RandomInt(DiceInstance.Dice.GetDiceFaces().Length);
        }
        else
        {
            Throw();
            yield return SlideOntoTable();
            yield return Settle();
            index = GetRolledDiceFaceIndex();
        }
        StopedRollingVFX(index);
        RigidBody.IsKinematic = true;
        DiceInstance.DiceMovement.TurnUpright(index, SecondsAtRest);
        yield return Wait.Seconds(SecondsAtRest);
        DiceVisuals.StoreDiceTrailParticles();
        DiceInstance.SetDiceFaceIndex(index);
    }

    private IEnumerator SlideOntoTable()
    {
        var room = DiceTable.RoomToRest(DiceInstance.DiceOwnerEnum);
        return RoutineUtility.CurveRoutine(SecondsOfThrow, (_, _) => DiceTable.SlideTowards(room, RigidBody));
    }

    private IEnumerator Settle()
    {
        var moving = 0f;
        while (RigidBody.Velocity.Length() > StopingDiceRollingRange)
        {
            moving += World.Clock.Delta;
            var mustStop = moving >= DiceNotReachingStoppingDiceRollingRangeFallbackDuration;
            if (mustStop)
            {
                RigidBody.Velocity = Vector3.Zero;
                RigidBody.AngularVelocity = Vector3.Zero;
            }
            if (IsOffTheTable(Transform.Position))
                Transform.Position = PutBack;
            if (mustStop)
                yield break;
            yield return null;
        }
    }

    /// <summary>The die flashes in the colour of what it rolled.</summary>
    private void StopedRollingVFX(int index)
    {
        var color = DiceInstance.Dice.GetDiceFaces()[index].BattleAction?.BaseBattleActionData?.ActionColor ?? Color.White;
        VisualEffect.DieSettled.Play(Transform.Position, color);
        SFXHandler.InstanceOrNull?.PlaySFX(UiDiceRollShine);
    }

    private static bool IsOffTheTable(Vector3 place) =>
        place.Z is >= 2 or <= -6 || MathF.Abs(place.X) >= 11.5f || MathF.Abs(place.Y) >= 7.5f;

    /// <summary>Knocks at most five times a second.</summary>
    private void OnTouched(RigidBody? other)
    {
        if (contactSound is { HasEnded: false })
            return;
        contactSound = Run(Knock());

        IEnumerator Knock()
        {
            SFXHandler.InstanceOrNull?.PlaySFX(DiceVisuals.DiceModel.DiceMesh.Knock);
            yield return Wait.Seconds(.2);
        }
    }
}
