/*
 * Purifies an enemy by a fixed amount when it dodges. The hook reports dodges of any unit, and
 * Catch lets only those with CorruptedAnimalCorruptionStats through.
 */
namespace Ondrel;

/// <summary>An enemy that dodges flies straight into the net.</summary>
public sealed class DrifterCatcherOmenData : OnStartOfBattleOmenData
{
    /// <summary>
    /// Supplies only the text, since Catch purifies the enemy itself. It is asked without an
    /// action, so its description must do without one, as that of BattleActionToThatTargetOmenLogic
    /// does in a direct mode.
    /// </summary>
    public OmenLogic OmenLogicForDescription { get; init; } = null!;

    public int PurificationAmount { get; init; } = 45;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(ZaroveOmensHandler.Instance.OnDodgeOmenActions, Catch);
    }

    public override string OmenConvertedDescription() =>
        Lines(
            Texts.Format(
                OmenIDDescription,
                OmenLogicForDescription.GetLocalizedOmenLogicDescription(battleAction: null, PurificationAmount)
            ),
            GetStartOfBattleFormatedDescription()
        );

    private void Catch(SceneObject unit)
    {
        if (unit.Corruption is not CorruptedAnimalCorruptionStats enemy)
            return;
        enemy.Purify(PurificationAmount);
        PopUp();
    }
}
