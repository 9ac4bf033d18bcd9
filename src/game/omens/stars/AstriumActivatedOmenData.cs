/*
 * The base class hooks the abstract OmenAction to astrium's activation, so subclasses only supply
 * the reaction and must keep the base Initialize call.
 */
namespace Ondrel;

/// <summary>Acts each time the player's astrium goes off, before the astrium itself does.</summary>
public abstract class AstriumActivatedOmenData : OmenData
{
    /// <summary>
    /// Looked up on each use, so PlayerEffectsList must exist even when only the description is
    /// built.
    /// </summary>
    protected static AstriumEffect AstriumEffect => PlayerEffectsList.Instance.AstriumEffect;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(DuzuvOmensHandler.Instance.AstriumActivatedOmenActions, OmenAction);
    }

    public override string OmenConvertedDescription() => AstriumEffect.DescribeWhenTriggered(GetBaseDescription());

    protected abstract void OmenAction();
}

public sealed class AstriumActivatedActionOmenData : AstriumActivatedOmenData
{
    protected override void OmenAction()
    {
        ActivateOmen(target: null);
        PopUp();
    }
}
