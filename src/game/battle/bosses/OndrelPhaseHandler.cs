namespace Ondrel;

/// <summary>Stages the goddess's bodies as they part or merge.</summary>
[Kind("boss_phases")]
public abstract class OndrelPhaseHandler : DataAsset
{
    /// <summary>The body that the others come from and return to.</summary>
    protected const int Middle = 1;

    protected static CorruptedAnimalSpriteControl BodyOf(SceneObject ondrel) => ondrel.EnemySpriteControl;

    protected static void Shake(IEnumerable<SceneObject> ondrels, float seconds, float power)
    {
        foreach (var ondrel in ondrels)
            RoutineUtility.ShakeRoutine(RoutineHost.Instance, BodyOf(ondrel).AnimationSkeletonTransform!, seconds, power);
    }

    protected static void Move(SceneObject ondrel, Vector3 from, Vector3 to, float seconds, Curve curve)
    {
        var body = BodyOf(ondrel).SkeletonTransform!;
        body.Position = from;
        RoutineHost.Instance.Run(
            RoutineUtility.CurveRoutine(seconds, curve, (_, way) => body.Position = Vector3.Lerp(from, to, Math.Clamp(way, 0, 1)))
        );
    }
}
