namespace Ondrel;

/// <summary>Scenery that an enemy brings into the battle. It goes when the battle ends.</summary>
public abstract class EnemyEnvironment : Component
{
    private const float DelayToStoreObject = .25f,
        SecondsToAppear = 1.6f;

    protected const float SecondsToChange = 2.5f;

    /// <summary>The scenery comes into view with the enemy, and answers to that enemy's fall.</summary>
    public void Accompany(UnitsMiscData owner)
    {
        var things = Object.AllBelow<IColored>(withInactive: true);
        var appearing = Change(SecondsToAppear, Show);
        Object.When(owner.OnReceiveFatalDamage, () =>
        {
            appearing.Stop();
            Show(1);
            OnOwnerPurified();
        });

        void Show(float alpha)
        {
            foreach (var thing in things)
                thing.Color = thing.Color.WithAlpha(alpha);
        }
    }

    public void OnStoreAllCorruptedAnimalsPurified() => this.Invoke(DelayToStoreObject, Object.Destroy);

    protected abstract void OnOwnerPurified();

    protected override void Wake() =>
        Object.When(GameStateManager.Instance.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified, OnStoreAllCorruptedAnimalsPurified);

    protected Routine Change(float seconds, Action<float> show) =>
        Run(RoutineUtility.CurveRoutine(seconds, (_, way) => show(Math.Clamp(way, 0, 1))));
}
