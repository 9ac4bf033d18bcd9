namespace Ondrel;

/// <summary>What the player has of a sentinel's link. It acts as the effect that it wraps, but never wears off by itself.</summary>
public class VadorezoVadorezoLinkEffect : Effect
{
    public Effect VadorezoLinkEffect { get; init; } = null!;

    protected override bool HasOwnText => false;

    /// <summary>Nothing for a mirror that is only read.</summary>
    protected virtual Effect? ActsAs => VadorezoLinkEffect;

    private static AchievementData MechanicIntegrationAchievementData => AssetsReference.Asset<AchievementData>();

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        ActsAs?.Initialize(effectAmount, owner, source);
        CheckMechanicIntegrationAchievement();
    }

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        ActsAs?.EffectIncreased(effectAmount, owner, source);
        CheckMechanicIntegrationAchievement();
    }

    public override void EffectDecreased(int effectAmount, SceneObject owner) => ActsAs?.EffectDecreased(effectAmount, owner);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        ActsAs?.ActivateEffect(effectAmount, owner);
        return UNCHANGED;
    }

    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source)
    {
        ActsAs?.ActivateEffectWithSource(effectAmount, owner, source);
        return UNCHANGED;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner) => ActsAs?.RemoveEffect(effectAmount, owner);

    protected static string GetEffectStayActiveDescription() => "\n" + Texts.GetLocalizedString("LinkEffectStayActive");

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        VadorezoLinkEffect.GetEffectDescription(amount, owner) + GetEffectStayActiveDescription();

    /// <summary>A link joins two sentinels, and is counted at each.</summary>
    private static void CheckMechanicIntegrationAchievement() =>
        MechanicIntegrationAchievementData.UnlockAt(CurrentCompanions.Instance.GetLinkAmount() / 2);
}

/// <summary>Only shows what the linked sentinels add to the draw.</summary>
public sealed class BoostVadorezoVadorezoLinkEffect : VadorezoVadorezoLinkEffect
{
    protected override Effect? ActsAs => null;

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Texts.Format("AddDie", InText(amount))
        + PlayerEffectsList.Instance.PlayerBoostEffect.GetDieDiscardedDuringDrawPhasePurificationDescription()
        + GetEffectStayActiveDescription();
}
