/*
 * Hands each corruption of an enemy to ActivateOmenWithCorruptAmount for counting, then brings the
 * icon up to date. Subclasses override that method to count differently.
 */
namespace Ondrel;

/// <summary>Counts how often the player's side corrupts enemies, and fires when the count is full.</summary>
public class OnPlayerCorruptUseBattleActionOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(MiscOmensHandler.Instance.OnPlayerCorruptEnemyOmenActions, OnEnemyCorrupted);
    }

    public override string OmenConvertedDescription() =>
        CheckAppendCounterKeptBetweenBattlesDescription(Join(Texts.Format("EveryCorruptEnemyChant", TriggerAmount), ActionClause));

    /// <summary>
    /// Ignores the amount, so a corruption of 5 is one call, just like a corruption of 1. No target
    /// is passed on.
    /// </summary>
    protected virtual void ActivateOmenWithCorruptAmount(int corruptAmount) => ActivateOmen(target: null);

    private void OnEnemyCorrupted(SceneObject enemy, int amount)
    {
        ActivateOmenWithCorruptAmount(amount);
        // Comes after the counting, so that the blinking tells whether the next call will fire.
        Icon?.ToggleBlinkingFeedback(NextCallFires);
        Icon?.UpdateOmenCounter();
    }
}
