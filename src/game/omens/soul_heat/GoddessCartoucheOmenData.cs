/*
 * Answers GoddessCartoucheOmenAction by activating the omen without its counter; the callback
 * carries no sentinel, so the target is null.
 */
namespace Ondrel;

/// <summary>When a sentinel gains relief, all enemies do.</summary>
public sealed class GoddessCartoucheOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.GoddessCartoucheOmenAction, OmenAction);
    }

    private void OmenAction()
    {
        ActivateOmenWithoutCounter(target: null);
        PopUp();
    }
}
