namespace Ondrel;

/// <summary>Nobody sees what its owner is about to do.</summary>
public sealed class HiddenEffect : EnemyEffect
{
    public SoundEvent? HidingSFX { get; init; }

    public SoundEvent? UnhidingSFX { get; init; }

    /// <summary>Lets the owner come out of hiding, and answers with the seconds that takes: none for a body without such a clip.</summary>
    public float LeaveHiddenAnimationGetHiddenAnimationTime(SceneObject owner)
    {
        var body = owner.SpriteControl;
        if (!body.HasAnimation(AnimationType.Open))
            return 0;
        if (!body.IsAnimationPlaying(AnimationType.Skill))
            SFXHandler.InstanceOrNull?.PlaySFX(UnhidingSFX);
        body.PlayAnimationForced(AnimationType.Open, AnimationChangeType.ReturnToIdleAnimation);
        return body.GetAnimationDuration(AnimationType.Open);
    }

    /// <summary>An ambush hides them until the battle ends.</summary>
    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        amount >= EffectsValues.INFINITY ? Texts.GetLocalizedString("HiddenInf_D") : Describe(InText(amount));

    protected override string AppendedDescription() => "\n" + Texts.GetLocalizedString("HiddenRemovedByReroll");

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        owner.EnemyActivation.HideDiceFace(hideDiceFace: true);
        var body = owner.SpriteControl;
        // As the battle begins, the owner has just been seen and heard to gain it.
        var isNews = UnitEffects.IsAfterFirstTurn;
        if (isNews)
            SpawnVFXOn(owner);
        if (body.HasAnimation(AnimationType.Close))
        {
            if (!body.IsAnimationPlaying(AnimationType.Skill))
                SFXHandler.InstanceOrNull?.PlaySFX(HidingSFX);
        }
        else if (isNews)
            PlayEffectActivationSFX();
        // A body that can hide waits in its skill clip.
        body.PlayAnimationForcedIfSpecificAnimationIsNotPlaying(
            AnimationType.Close,
            AnimationType.Skill,
            AnimationChangeType.StayInTheNewAnimationNotLooping,
            () => body.PlayAnimationForced(AnimationType.Skill, AnimationChangeType.StayInTheNewAnimationLooping)
        );
        return UNCHANGED;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        // A link that is cut ends up here too, while the owner may still hide by itself.
        if (!owner.Effects.IsEffectActive(this))
            owner.EnemyActivation.HideDiceFace(hideDiceFace: false);
        base.RemoveEffect(effectAmount, owner);
    }
}
