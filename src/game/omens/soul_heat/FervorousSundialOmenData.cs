using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The soul's heat has no limit, and every change that ends above ten fires the blessing.</summary>
public sealed class FervorousSundialOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action>(static slot => RavaviOmensHandler.Instance.FervorousSundialOmenAction = slot, OmenAction);
    }

    public override string OmenConvertedDescription() =>
        Format(OmenIDDescription, GetOmenConvertedDescriptionBattleAction().LowercaseFirst());

    private void OmenAction()
    {
        Icon?.EnqueueOmenFeedbackAndPlay();
        ActivateOmen(null);
    }
}
