/*
 * Takes target and amount from the handler and fires on targets whose amount reaches the inherited
 * minimum.
 */
namespace Ondrel;

/// <summary>Fires on every unit that such a cast hits.</summary>
public sealed class OnPlayerCorruptAfflictionMultipleTimesOmenData : OnPlayerCorruptAfflictionOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.OnPlayerOrSentinelCorruptAfflictionMultipleTimesOmenActions, OmenAction);
    }

    /// <summary>
    /// The minimum applies to each call alone: with 3, amounts of 2 and 2 fire nothing.
    /// </summary>
    private void OmenAction(SceneObject target, int amount)
    {
        if (!IsMinimunCorruptAmount(amount))
            return;
        PopUpAndFire(target);
    }
}
