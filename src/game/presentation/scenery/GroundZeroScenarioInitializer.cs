using System.Collections;

namespace Ondrel;

/// <summary>Lets its ruins cross the picture one at a time: the lot says which, how fast, and how long the next one waits.</summary>
public sealed class GroundZeroScenarioInitializer : Component
{
    private Vector3 start;

    public float RuinsMovementAmount { get; set; } = 30;

    public RangedFloat RuinsRandomSpeedRange { get; set; } = new(.5f, .9f);

    public RangedFloat RuinsStartingSpawnDelayRange { get; set; } = new(0, 3);

    public RangedFloat RuinsSpawnDelayRange { get; set; } = new(2, 9);

    protected override void Wake() => start = Transform.LocalPosition;

    protected override void OnActivated() => Run(Cross());

    private IEnumerator Cross()
    {
        var ruins = Object.Children;
        var random = World.Random.Looks;
        foreach (var ruin in ruins)
            ruin.SetActive(false);
        yield return Wait.Seconds(RuinsStartingSpawnDelayRange.Random(random));
        while (true)
        {
            var next = random.Int(0, ruins.Count);
            for (var i = 0; i < ruins.Count; i++)
                ruins[i].SetActive(i == next);
            yield return RoutineUtility.CurveRoutine(RuinsMovementAmount / RuinsRandomSpeedRange.Random(random), (_, way) =>
                Transform.LocalPosition = start + Vector3.UnitX * RuinsMovementAmount * way
            );
            yield return Wait.Seconds(RuinsSpawnDelayRange.Random(random));
        }
    }
}
