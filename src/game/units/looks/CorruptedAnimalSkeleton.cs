namespace Ondrel;

/// <summary>Takes the body of a purified enemy that has stayed off the stage when the battle is cleared away.</summary>
public sealed class CorruptedAnimalSkeleton : Component
{
    private const float DelayToHide = .25f;

    private Routine? hiding;

    public void OnStoreAllCorruptedAnimalsPurified() => hiding = this.Invoke(DelayToHide, () => Object.SetActive(false));

    /// <summary>The body belongs to a new enemy already.</summary>
    public void Stay() => hiding?.Stop();

    protected override void Wake() =>
        Object.When(GameStateManager.Instance.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified, OnStoreAllCorruptedAnimalsPurified);
}
