/*
 * Gives code typed access to single effect assets, so that a caller can ask whether a unit carries
 * a certain effect, or add it, without searching by string. Instance comes from the current world,
 * and each property fetches its asset on first read and then keeps it in its own backing field.
 * Several properties share one class, so there the property's name, not its type, decides which
 * asset comes back.
 */
namespace Ondrel;

/// <summary>Effects of enemies and bosses. Each is the one that bears its name in the content.</summary>
public sealed class CorruptedAnimalEffectsList
{
    /// <summary>
    /// Asked of World.Current on each read, so the cached assets belong to the list of that world.
    /// Code that keeps the list in a field of its own would hold on to the old one if the current
    /// world changed.
    /// </summary>
    public static CorruptedAnimalEffectsList Instance => World.Current.Get<CorruptedAnimalEffectsList>();

    /// <summary>
    /// The pattern for the properties below: the first read looks the asset up and stores it, and
    /// later reads return the same object. No name is passed, so the lookup goes by the property's
    /// own name. Renaming a property therefore needs the same change in the content, or an explicit
    /// name as in BoostLinkEffect.
    /// </summary>
    public HiddenEffect HiddenEffect => field ??= AssetsReference.Asset<HiddenEffect>();

    public BoostEffect BoostEffect => field ??= AssetsReference.Asset<BoostEffect>();

    public DecayEffect DecayEffect => field ??= AssetsReference.Asset<DecayEffect>();

    public CorruptedRepairEffect CorruptedRepairEffect => field ??= AssetsReference.Asset<CorruptedRepairEffect>();

    public RealityDisruptionEffect RealityDisruptionEffect => field ??= AssetsReference.Asset<RealityDisruptionEffect>();

    public FabricateSentinelsEffect FabricateSentinelsEffect => field ??= AssetsReference.Asset<FabricateSentinelsEffect>();

    public DeclineEffect DeclineEffect => field ??= AssetsReference.Asset<DeclineEffect>();

    public GrimAwakeningEffect GrimAwakeningEffect => field ??= AssetsReference.Asset<GrimAwakeningEffect>();

    /// <summary>
    /// Its ActivateEffect returns one point less than it was given, so 3 becomes 2.
    /// FreezeEnemyEffect counts down in the same way.
    /// </summary>
    public DontOvercorruptEffect DontOvercorruptEffect => field ??= AssetsReference.Asset<DontOvercorruptEffect>();

    public CorruptedCriticalEffect CorruptedCriticalEffect => field ??= AssetsReference.Asset<CorruptedCriticalEffect>();

    /// <summary>
    /// One of four properties of type VengefulStabEffect, with UncontrollableVeduzuEffect,
    /// ZavezsHelp and VirtueEaterEffect. They share the countdown but are separate assets, each
    /// with its own settings, so a test for the type can't tell them apart; compare with the
    /// property instead. The class keeps its state, such as who is acting, in the asset, so that
    /// state is separate for each of the four.
    /// </summary>
    public VengefulStabEffect VengefulStabEffect => field ??= AssetsReference.Asset<VengefulStabEffect>();

    public VengefulStabEffect UncontrollableVeduzuEffect => field ??= AssetsReference.Asset<VengefulStabEffect>();

    public UnpredictableEffect UnpredictableEffect => field ??= AssetsReference.Asset<UnpredictableEffect>();

    public AphoticInstinctEffect AphoticInstinctEffect => field ??= AssetsReference.Asset<AphoticInstinctEffect>();

    public CorruptedRiposteEffect CorruptedRiposteEffect => field ??= AssetsReference.Asset<CorruptedRiposteEffect>();

    public CorruptedDodgeEffect CorruptedDodgeEffect => field ??= AssetsReference.Asset<CorruptedDodgeEffect>();

    public VortexBubbleEffect VortexBubbleEffect => field ??= AssetsReference.Asset<VortexBubbleEffect>();

    /// <summary>
    /// Shares its class with WaveEffect; only the asset differs.
    /// </summary>
    public AreaPurifyCorruptEffect DeathBombEffect => field ??= AssetsReference.Asset<AreaPurifyCorruptEffect>();

    public AreaPurifyCorruptEffect WaveEffect => field ??= AssetsReference.Asset<AreaPurifyCorruptEffect>();

    /// <summary>
    /// This and the next two share a class that casts an action when the owner is freed. What is
    /// cast, and whether the owner's corruption gets hidden, is set on each asset.
    /// </summary>
    public OnPurgedActivateActionEffect CursedSpiritEffect => field ??= AssetsReference.Asset<OnPurgedActivateActionEffect>();

    public OnPurgedActivateActionEffect BlightedSoulEffect => field ??= AssetsReference.Asset<OnPurgedActivateActionEffect>();

    public OnPurgedActivateActionEffect CursedBubbleEffect => field ??= AssetsReference.Asset<OnPurgedActivateActionEffect>();

    public OutbreakEffect OutbreakEffect => field ??= AssetsReference.Asset<OutbreakEffect>();

    public FreezeEnemyEffect FreezeEnemyEffect => field ??= AssetsReference.Asset<FreezeEnemyEffect>();

    /// <summary>
    /// Reached by code that has to call its public methods IncreaseSerenity and
    /// RemoveAllPurifySensitive, which the base Effect doesn't offer.
    /// </summary>
    public HatchingChrysalisEffect HatchingChrysalisEffect => field ??= AssetsReference.Asset<HatchingChrysalisEffect>();

    public ObscureEffect ObscureEffect => field ??= AssetsReference.Asset<ObscureEffect>();

    /// <summary>
    /// The name lacks the ending that the type has, and the lookup follows the property: Ambush,
    /// not AmbushEffect.
    /// </summary>
    public AmbushEffect Ambush => field ??= AssetsReference.Asset<AmbushEffect>();

    public OnDiceRerollEffect BladesOfPainEffect => field ??= AssetsReference.Asset<OnDiceRerollEffect>();

    public EldritchInfluenceEffect EldritchInfluenceEffect => field ??= AssetsReference.Asset<EldritchInfluenceEffect>();

    public VengefulStabEffect ZavezsHelp => field ??= AssetsReference.Asset<VengefulStabEffect>();

    public VengefulStabEffect VirtueEaterEffect => field ??= AssetsReference.Asset<VengefulStabEffect>();

    public NecroticPresenceEffect NecroticPresenceEffect => field ??= AssetsReference.Asset<NecroticPresenceEffect>();

    public OnDiceCastedAuraEffect CorruptedMoonlightEffect => field ??= AssetsReference.Asset<OnDiceCastedAuraEffect>();

    public CursedSandsEffect CursedSandsEffect => field ??= AssetsReference.Asset<CursedSandsEffect>();

    public DiceGorgerEffect DiceGorgerEffect => field ??= AssetsReference.Asset<DiceGorgerEffect>();

    public EldritchConnectionEffect EldritchConnectionEffect => field ??= AssetsReference.Asset<EldritchConnectionEffect>();

    /// <summary>
    /// The first of four links of one class, for thorn, skin, boost and hidden. Swapping two of
    /// them would still compile, since their types are equal.
    /// </summary>
    public CorruptionSourceCorruptionLinkEffect ThornCorruptionSourceLinkEffect =>
        field ??= AssetsReference.Asset<CorruptionSourceCorruptionLinkEffect>();

    public CorruptionSourceCorruptionLinkEffect SkinCorruptionSourceLinkEffect =>
        field ??= AssetsReference.Asset<CorruptionSourceCorruptionLinkEffect>();

    public CorruptionSourceCorruptionLinkEffect BoostCorruptionSourceLinkEffect =>
        field ??= AssetsReference.Asset<CorruptionSourceCorruptionLinkEffect>();

    public CorruptionSourceCorruptionLinkEffect HiddenCorruptionSourceLinkEffect =>
        field ??= AssetsReference.Asset<CorruptionSourceCorruptionLinkEffect>();

    /// <summary>
    /// The asset's name differs from the property's, so it is passed explicitly. Without the
    /// argument the lookup would ask for BoostLinkEffect.
    /// </summary>
    public CorruptionLinkEffect BoostLinkEffect => field ??= AssetsReference.Asset<CorruptionLinkEffect>("EnemyBoostLinkEffect");

    /// <summary>
    /// Typed as the base class, so callers get only what every Effect offers.
    /// </summary>
    public Effect StunningAuraEffect => field ??= AssetsReference.Asset<Effect>();

    public ParalyzingAuraEffect ParalyzingAuraEffect => field ??= AssetsReference.Asset<ParalyzingAuraEffect>();

    public SilencingAuraEffect SilencingAuraEffect => field ??= AssetsReference.Asset<SilencingAuraEffect>();

    public CorruptedConvertEffect DuskyConversion => field ??= AssetsReference.Asset<CorruptedConvertEffect>();

    public DeepnessPresenceEffect DeepnessPresenceEffect => field ??= AssetsReference.Asset<DeepnessPresenceEffect>();

    public DismalCycleEffect DismalCycleEffect => field ??= AssetsReference.Asset<DismalCycleEffect>();

    public OmniSoulEffect OmniSoulEffect => field ??= AssetsReference.Asset<OmniSoulEffect>();

    public CollapsedSunEffect CollapsedSunEffect => field ??= AssetsReference.Asset<CollapsedSunEffect>();

    public SingularityGoddessEffect SingularityGoddessEffect => field ??= AssetsReference.Asset<SingularityGoddessEffect>();

    public EveryXActionsCorruptActionEffect CrimsonSolsticeEffect => field ??= AssetsReference.Asset<EveryXActionsCorruptActionEffect>();

    public CrimsonEquinoxEffect CrimsonEquinoxEffect => field ??= AssetsReference.Asset<CrimsonEquinoxEffect>();
}
