/*
 * Raises the over-corruption limit of enemies by two paths: a delayed pass over the active ones as
 * a battle starts, and a subscribed modifier that takes a limit and returns it raised.
 */
namespace Ondrel;

/// <summary>Enemies take in more corruption before they strike out of turn.</summary>
public sealed class CrypticMementoOmenData : OnStartOfBattleOmenData
{
    public int AdditionalOverCorrupt { get; init; }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(StartEndHub.CrypticMementoOmenAction, AddToNewcomer);
    }

    public override string OmenConvertedDescription() => Texts.Format(OmenIDDescription, AdditionalOverCorrupt);

    protected override void StartOfBattleOmenAction()
    {
        Icon?.ActivateOmenFeedback();
        // The enemies are listed only once the delay is over, so the pass reaches those active at
        // that moment.
        After(FiringDelay, () =>
        {
            foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
                enemy.EnemyCorruption.ModifyMaxOverCorruption(AdditionalOverCorrupt);
        });
    }

    /// <summary>
    /// A limit of 3 with an amount of 2 comes back as 5.
    /// </summary>
    private int AddToNewcomer(int maxOverCorruption)
    {
        Icon?.ActivateOmenFeedback();
        return maxOverCorruption + AdditionalOverCorrupt;
    }
}
