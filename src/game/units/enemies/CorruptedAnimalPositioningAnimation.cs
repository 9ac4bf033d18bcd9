using System.Collections;

namespace Ondrel;

/// <summary>How an enemy walks onto the stage or off it, in battles that tell a story.</summary>
public sealed class CorruptedAnimalPositioningAnimation
{
    public float SpawningAndLeavingMovementDuration { get; init; } = 1.4f;

    public Curve MovementCurve { get; init; } = Curve.Smooth((0, 0), (1, 1));

    /// <summary>The body is no child of the enemy's object, so both are moved.</summary>
    public void PositioningAnimation(Transform enemy, Vector3 finalPosition, Action? callback) =>
        RoutineHost.Instance.Run(Walk(enemy, finalPosition, callback));

    private IEnumerator Walk(Transform enemy, Vector3 finalPosition, Action? callback)
    {
        var start = enemy.Position;
        var body = enemy.Object.SpriteControl.SkeletonTransform;
        yield return RoutineUtility.CurveRoutine(SpawningAndLeavingMovementDuration, MovementCurve, (_, way) =>
        {
            enemy.Position = Vector3.Lerp(start, finalPosition, Math.Clamp(way, 0, 1));
            body?.Position = enemy.Position;
        });
        callback?.Invoke();
    }
}
