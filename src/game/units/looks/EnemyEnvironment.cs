using System.Collections;

namespace Ondrel;

/// <summary>Scenery that an enemy brings into the battle. It goes when the battle ends.</summary>
public class EnemyEnvironment : Component
{
    private const float DelayToStoreObject = .25f;

    protected const float SecondsToChange = 2.5f;

    public void OnStoreAllCorruptedAnimalsPurified() => InvokeAlternatives.Invoke(this, DelayToStoreObject, Object.Destroy);

    protected override void Wake() =>
        Object.When(GameStateManager.Instance.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified, OnStoreAllCorruptedAnimalsPurified);

    protected Routine Change(float seconds, Action<float> show) =>
        Run(RoutineUtility.CurveRoutine(seconds, (_, way) => show(Math.Clamp(way, 0, 1))));
}
