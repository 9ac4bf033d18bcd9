namespace Ondrel;

/// <summary>The cosmic orb acts with every move of the orbs, but no longer picks an enemy.</summary>
public sealed class ShootingStarOmenData : OmenData
{
    public CosmicOrbStarAbility CosmicOrbStarAbility { get; init; } = null!;

    public OmenLogic RandomTargetOmenLogic { get; init; } = null!;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(DuzuvOmensHandler.Instance.ShootingStarOmenAction, CosmicOrbStarAbility.OnActivateStarAbility);
        Subscribe(DuzuvOmensHandler.Instance.ShootingStarOmenFeedbackAction, PopUp);
    }

    public override string OmenConvertedDescription() =>
        SmartText.Format(GetBaseDescription(), Texts.Format("ActivateNamedOrb", CosmicOrbStarAbility.GetLocalizedNameWithoutModifiers()));
}
