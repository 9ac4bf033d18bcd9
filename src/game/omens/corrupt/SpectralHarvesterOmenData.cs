namespace Ondrel;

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
