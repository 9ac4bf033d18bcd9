/*
 * Sets scenery moving in two stages. Wake notes where the ruins stand and gives rocks, backgrounds
 * and stacks components that move them from then on, so the lists must be filled before it runs.
 * Each activation puts the ruins back and starts routines afresh: SendOff launches the single
 * ruins, which then cross again and again on their own, while AlternateFrontRuins moves one parent
 * and shows a different child each time. Speeds, delays and choices are drawn from the random
 * stream for looks.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Ruins that cross the picture, and how fast each of them may.</summary>
public sealed record RuinMovementAnimation(IReadOnlyList<Transform> RuinsTransforms, RangedFloat RuinsRandomSpeedRange);

/// <summary>Keeps Ground Zero in motion: rocks and rings drift, the stacks balance, and ruins cross the sky.</summary>
public sealed class GroundZeroScenarioInitializer : Component
{
    private const float BalanceRotation = 2.8f,
        RuinsMovementAmount = 30;

    private static readonly RangedFloat RocksRandomMovementRangeX = new(.15f, .4f),
        RocksRandomMovementRangeY = new(.15f, .3f),
        RocksRandomSpeedRange = new(.04f, .08f),
        BackgroundsRandomMovementRangeX = new(.04f, .08f),
        BackgroundsRandomMovementRangeY = new(.06f, .12f),
        BackgroundsRandomSpeedRange = new(.015f, .03f),
        BalanceSpeedRange = new(.3f, .6f),
        RuinsStartingSpawnDelayRange = new(0, 3),
        RuinsSpawnDelayRange = new(2, 9);

    /// <summary>
    /// Filled once in Wake, while nothing has moved yet, and read at each activation.
    /// </summary>
    private (Transform Ruin, Vector3 Start)[] starts = [];

    public IReadOnlyList<Transform> Rocks { get; set; } = [];

    public IReadOnlyList<Transform> Backgrounds { get; set; } = [];

    public IReadOnlyList<Transform> ObjectsToBalance { get; set; } = [];

    public IReadOnlyList<RuinMovementAnimation> FixedRuinMovementAnimations { get; set; } = [];

    public IReadOnlyList<RuinMovementAnimation> RuinBackMovementAnimations { get; set; } = [];

    /// <summary>One for each child of <see cref="RuinFrontParent"/>.</summary>
    public IReadOnlyList<RuinMovementAnimation> RuinFrontMovementAnimations { get; set; } = [];

    /// <summary>The children are the large ruins, of which one at a time is seen.</summary>
    public Transform RuinFrontParent { get; set; } = null!;

    private RandomStream Chance => World.Random.Looks;

    protected override void Wake()
    {
        var ruins = FixedRuinMovementAnimations.Concat(RuinBackMovementAnimations).SelectMany(static group => group.RuinsTransforms);
        // Of the front ruins only the parent is noted, because it is the parent that travels and
        // not its children.
        starts = [.. ruins.Append(RuinFrontParent).Select(static ruin => (ruin, ruin.LocalPosition))];
        foreach (var rock in Rocks)
            Drift(rock, RocksRandomSpeedRange, RocksRandomMovementRangeX, RocksRandomMovementRangeY);
        foreach (var background in Backgrounds)
            Drift(background, BackgroundsRandomSpeedRange, BackgroundsRandomMovementRangeX, BackgroundsRandomMovementRangeY);
        foreach (var stack in ObjectsToBalance)
            stack.Object.Add<Rocking>(rocking =>
            {
                rocking.Degrees = BalanceRotation / 2;
                // A full swing of 1.4 degrees to each side covers 5.6 degrees, which is twice
                // BalanceRotation. At .4 degrees a second on average, that takes 14 seconds.
                rocking.Seconds = 2 * BalanceRotation / BalanceSpeedRange.Random(Chance);
            });
    }

    /// <summary>A panel that hides the scenery ends all ways, so the ruins start anew behind it.</summary>
    protected override void OnActivated()
    {
        // This must come before the routines, since they take the place they find as their start.
        // A ruin caught halfway would otherwise cross from there ever after.
        foreach (var (ruin, start) in starts)
            ruin.LocalPosition = start;
        Run(SendOff(RuinBackMovementAnimations));
        Run(SendOff(FixedRuinMovementAnimations));
        Run(AlternateFrontRuins());
    }

    private void Drift(Transform thing, RangedFloat speed, RangedFloat sideways, RangedFloat up) =>
        thing.Object.Add<Drifting>(drift =>
        {
            drift.Speed = speed.Random(Chance);
            // Half of the things set out to the left, but all go upwards first. A way of .3 at
            // speed .06 takes 10 seconds there and back.
            drift.Way = new(sideways.Random(Chance) * (Chance.Int(0, 2) == 1 ? -1 : 1), up.Random(Chance));
        });

    private IEnumerator SendOff(IReadOnlyList<RuinMovementAnimation> groups)
    {
        // Drawn once, and shared by all ruins of this call.
        var startDelay = RuinsStartingSpawnDelayRange.Random(Chance);
        List<RuinMovementAnimation> waiting = [.. groups];
        while (waiting.Count > 0)
        {
            // The upper bound is exclusive. Each group is taken out once drawn, so all get their
            // turn in random order.
            var group = waiting[Chance.Int(0, waiting.Count)];
            waiting.Remove(group);
            foreach (var ruin in group.RuinsTransforms)
            {
                // The speed is drawn here once, so a ruin keeps it for all its crossings.
                Run(CrossForEver(ruin, group.RuinsRandomSpeedRange.Random(Chance), startDelay));
                if (group.RuinsTransforms.Count > 1)
                    yield return Pause();
            }
            yield return Pause();
        }
    }

    private IEnumerator CrossForEver(Transform ruin, float speed, float startDelay)
    {
        var start = ruin.LocalPosition;
        while (true)
        {
            // Waited before every crossing, not just the first: with a start delay of 1 and a
            // pause of 4, the ruin rests 5 seconds between two.
            yield return Wait.Seconds(startDelay);
            yield return Cross(ruin, start, speed);
            yield return Pause();
        }
    }

    private IEnumerator AlternateFrontRuins()
    {
        var start = RuinFrontParent.LocalPosition;
        var ruins = RuinFrontParent.Object.Children;
        foreach (var ruin in ruins)
            ruin.SetActive(false);
        yield return Wait.Seconds(RuinsStartingSpawnDelayRange.Random(Chance));
        while (true)
        {
            // One index picks both the child and its speed range, so the two lists must match in
            // order and length. The same ruin may come twice running.
            var next = Chance.Int(0, ruins.Count);
            for (var i = 0; i < ruins.Count; i++)
                ruins[i].SetActive(i == next);
            yield return Cross(RuinFrontParent, start, RuinFrontMovementAnimations[next].RuinsRandomSpeedRange.Random(Chance));
            yield return Pause();
        }
    }

    /// <summary>
    /// Carries the ruin 30 units to the right of its start; at speed 2 that takes 15 seconds. The
    /// speed divides, so it must be above zero.
    /// </summary>
    private static IEnumerator Cross(Transform ruin, Vector3 start, float speed) =>
        RoutineUtility.CurveRoutine(RuinsMovementAmount / speed, (_, way) =>
            ruin.LocalPosition = start + Vector3.UnitX * RuinsMovementAmount * way
        );

    private Wait Pause() => Wait.Seconds(RuinsSpawnDelayRange.Random(Chance));
}
