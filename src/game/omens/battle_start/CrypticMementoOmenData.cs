namespace Ondrel;

/// <summary>Enemies take in more corruption before they strike out of turn.</summary>
public sealed class CrypticMementoOmenData : OnStartOfBattleOmenData
{
    public int AdditionalOverCorrupt { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy(static slot => StartEndHub.CrypticMementoOmenAction = slot, GetAmountForNewcomer);
    }

    public override string OmenConvertedDescription() => Format(OmenIDDescription, AdditionalOverCorrupt);

    protected override void StartOfBattleOmenAction()
    {
        base.StartOfBattleOmenAction();
        After(FiringDelay, () =>
        {
            foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
                enemy.EnemyCorruption.ModifyMaxOverCorruption(AdditionalOverCorrupt);
        });
    }

    /// <summary>For an enemy that gets its bar in the middle of a battle.</summary>
    private int GetAmountForNewcomer()
    {
        Icon?.ActivateOmenFeedback();
        return AdditionalOverCorrupt;
    }
}
