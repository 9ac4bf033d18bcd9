/*
 * Sets up a pooled telescope when the base class's SpawnRewardProp calls InitializeRewardProp,
 * which it does only because the constructor supplies a template.
 */
namespace Ondrel;

/// <summary>A telescope, through which blessings are found.</summary>
public sealed class OmenClearingReward : ClearingReward
{
    public OmenClearingReward() => RewardPropTemplate = TelescopeRewardProp.Template;

    public required string TelescopeFigure { get; init; }

    public required Template TelescopeParticlesTemplate { get; init; }

    public SoundEvent? TelescopeAnimationSFX { get; init; }

    protected override void InitializeRewardProp(SceneObject prop)
    {
        // The reference is set first, so whatever runs while the telescope is initialized can
        // already find the prop.
        RewardReferences.Instance.TelescopeRewardProp.Set(prop);
        prop.Get<TelescopeRewardProp>()!.InitializeTelescope(TelescopeFigure, TelescopeParticlesTemplate, TelescopeAnimationSFX);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        CheckFigure(check, TelescopeFigure, nameof(TelescopeFigure));
    }
}
