namespace Ondrel;

/// <summary>What is seen when an enemy is purified.</summary>
public enum DefeatedVFXType
{
    NORMAL,
    BOSS,
    SENTINEL,
    CUSTOM,
    NONE,
}

/// <summary>How a kind of unit differs from the others in its looks. What is left out is as usual.</summary>
[Kind("units_misc")]
public class UnitsMiscData : DataAsset
{
    public Vector3? CustomSkeletonSceneObjectPosition { get; init; }

    /// <summary>Where a sentinel stands on its card.</summary>
    public Vector3? CustomCompanionRewardSkeletonSceneObjectPosition { get; init; }

    /// <summary>On its card, the sentinel looks the other way.</summary>
    public bool FlipXRewardSkeletonSceneObject { get; init; }

    public Vector3? CustomSkeletonSceneObjectScaling { get; init; }

    public bool DisableShadowSprite { get; init; }

    public Vector3? CustomShadowScaling { get; init; }

    public bool DisableLight { get; init; }

    public Vector3? CustomLightPosition { get; init; }

    public Vector3? CustomLightScale { get; init; }

    /// <summary>How far to the right the names of its effects rise, for one that has its face where they would be.</summary>
    public float NamesAside { get; init; }

    public DialogueData? DialogueData { get; init; }

    /// <summary>Scenery that comes with an enemy.</summary>
    public Template? EnvironmentTemplate { get; init; }

    public bool EnableOnBossDefeatedEvent { get; init; }

    public bool OnReceiveFatalDamageDefeatMinions { get; init; }

    public bool DisableSkeletonDisablingAfterVanishing { get; init; }

    public DefeatedVFXType DefeatedVFXType { get; init; }

    public Template? DefeatedVFX { get; init; }

    public float? CustomDefeatedSkeletonAnimationDefaultMixDuration { get; init; }

    public float? CustomDefeatShakeAmount { get; init; }

    public float? DelayBeforeBeingPurifiedAnimation { get; init; }

    /// <summary>Raises the enemy's dice.</summary>
    public float DiceHeightAdjustment { get; init; }

    public Template? ActivationVFX { get; init; }

    public float ActivationVFXDelay { get; init; }

    public bool EnableActivationScreenshake { get; init; }

    public float ActivationScreenshakeDelay { get; init; }

    public float ActivationScreenshakePower { get; init; } = .1f;

    public float ActivationScreenshakeDuration { get; init; } = .3f;

    public Template? StartOfBattleVFX { get; init; }

    public AchievementData? DefeatEnemyAchievementData { get; init; }

    /// <summary>Purifying this boss in the first turn is an achievement.</summary>
    public bool EnableStellarHasteAchievementDataCheck { get; init; }

    public AchievementData? IfIHadFailedAchievementData { get; init; }

    /// <summary>Raised when the enemy is purified.</summary>
    public VoidEvent OnReceiveFatalDamage { get; } = new();

    public bool IsDefeatedVFXSentinel => DefeatedVFXType == DefeatedVFXType.SENTINEL;

    public virtual void OnEnemyAppears(SceneObject enemy) { }

    public virtual void OnBeforeDrawDicePhaseEffects() { }

    public virtual void OnEndOfAllTurns() { }

    public virtual void CustomOnPurifyEffects() { }

    public void SpawnDefeatedVFX(Vector3 position)
    {
        var template = DefeatedVFXType switch
        {
            DefeatedVFXType.BOSS => VisualEffect.BossPurified.Template,
            DefeatedVFXType.SENTINEL => VisualEffect.CorruptedSentinelPurified.Template,
            DefeatedVFXType.CUSTOM => DefeatedVFX,
            DefeatedVFXType.NONE => null,
            _ => VisualEffect.Purified.Template,
        };
        if (template is not null)
            VFXHandler.InstanceOrNull?.SpawnVFX(template, position);
    }

    public void SpawnActivationVFX(Vector3 position)
    {
        if (ActivationVFX is not { } template || !VFXHandler.AreEffectsOn)
            return;
        InvokeAlternatives.InvokeNowOrLater(ActivationVFXDelay, () => VFXHandler.Instance.GetVFX(template, position));
    }

    public void CheckActivationScreenshake()
    {
        if (EnableActivationScreenshake)
            InvokeAlternatives.InvokeNowOrLater(ActivationScreenshakeDelay, PlayScreenshake);
    }

    public void PlayScreenshake() => ScreenShake.Instance.OnScreenShake.Raise(ActivationScreenshakePower, ActivationScreenshakeDuration);
}
