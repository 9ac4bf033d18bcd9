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
        CheckAppendCounterKeptBetweenBattlesDescription(
            Join(Format("EveryCorruptEnemyChant", TriggerAmount), GetOmenConvertedDescriptionBattleAction().LowercaseFirst())
        );

    protected virtual void ActivateOmenWithCorruptAmount(int corruptAmount) => ActivateOmen(null);

    private void OnEnemyCorrupted(SceneObject enemy, int amount)
    {
        ActivateOmenWithCorruptAmount(amount);
        Icon?.ToggleBlinkingFeedback(NextCallFires);
        Icon?.UpdateOmenCounter();
    }
}

/// <summary>Counts the points of corruption instead.</summary>
public sealed class SpectralHarvesterOmenData : OnPlayerCorruptUseBattleActionOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy(static isHeld => MiscOmensHandler.Instance.SpectralHarvesterOmenActive = isHeld, value: true);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Join(
                OnPlayerCorruptEnemyOmenData.GetWheneverCorruptEnemyChantLocalized(),
                Texts.GetLocalizedString("IncreaseThisCounterForCorruptionReceived")
            ),
            GetFullCounterDescription()
        );

    protected override void ActivateOmenWithCorruptAmount(int corruptAmount) => CountPoints(corruptAmount);
}
