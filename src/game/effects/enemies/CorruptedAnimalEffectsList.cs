namespace Ondrel;

/// <summary>Effects of enemies and bosses. Each is the one that bears its name in the content.</summary>
public sealed class CorruptedAnimalEffectsList
{
    public static CorruptedAnimalEffectsList Instance => World.Current.Get<CorruptedAnimalEffectsList>();

    public HiddenEffect HiddenEffect => field ??= AssetsReference.Asset<HiddenEffect>();

    public BoostEffect BoostEffect => field ??= AssetsReference.Asset<BoostEffect>();

    public Effect DecayEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect CorruptedRepairEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect RealityDisruptionEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect FabricateSentinelsEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect DeclineEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect GrimAwakeningEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect DontOvercorruptEffect => field ??= AssetsReference.Asset<Effect>();

    public CorruptedCriticalEffect CorruptedCriticalEffect => field ??= AssetsReference.Asset<CorruptedCriticalEffect>();

    public VengefulStabEffect VengefulStabEffect => field ??= AssetsReference.Asset<VengefulStabEffect>();

    public VengefulStabEffect UncontrollableVeduzuEffect => field ??= AssetsReference.Asset<VengefulStabEffect>();

    public Effect UnpredictableEffect => field ??= AssetsReference.Asset<Effect>();

    public AphoticInstinctEffect AphoticInstinctEffect => field ??= AssetsReference.Asset<AphoticInstinctEffect>();

    public CorruptedDodgeEffect CorruptedDodgeEffect => field ??= AssetsReference.Asset<CorruptedDodgeEffect>();

    public VortexBubbleEffect VortexBubbleEffect => field ??= AssetsReference.Asset<VortexBubbleEffect>();

    public AreaPurifyCorruptEffect DeathBombEffect => field ??= AssetsReference.Asset<AreaPurifyCorruptEffect>();

    public AreaPurifyCorruptEffect WaveEffect => field ??= AssetsReference.Asset<AreaPurifyCorruptEffect>();

    public Effect CursedSpiritEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect BlightedSoulEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect CursedBubbleEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect OutbreakEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect FreezeEnemyEffect => field ??= AssetsReference.Asset<Effect>();

    public HatchingChrysalisEffect HatchingChrysalisEffect => field ??= AssetsReference.Asset<HatchingChrysalisEffect>();

    public Effect ObscureEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect Ambush => field ??= AssetsReference.Asset<Effect>();

    public OnDiceRerollEffect BladesOfPainEffect => field ??= AssetsReference.Asset<OnDiceRerollEffect>();

    public Effect NecroticPresenceEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect CorruptedMoonlightEffect => field ??= AssetsReference.Asset<Effect>();

    public CursedSandsEffect CursedSandsEffect => field ??= AssetsReference.Asset<CursedSandsEffect>();

    public Effect DiceGorgerEffect => field ??= AssetsReference.Asset<Effect>();

    public EldritchConnectionEffect EldritchConnectionEffect => field ??= AssetsReference.Asset<EldritchConnectionEffect>();

    public Effect ThornCorruptionSourceLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect SkinCorruptionSourceLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect BoostCorruptionSourceLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect HiddenCorruptionSourceLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect StunningAuraEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ParalyzingAuraEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect SilencingAuraEffect => field ??= AssetsReference.Asset<Effect>();

    public CorruptedConvertEffect DuskyConversion => field ??= AssetsReference.Asset<CorruptedConvertEffect>();

    public Effect DeepnessPresenceEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect DismalCycleEffect => field ??= AssetsReference.Asset<Effect>();

    public OmniSoulEffect OmniSoulEffect => field ??= AssetsReference.Asset<OmniSoulEffect>();

    public Effect CollapsedSunEffect => field ??= AssetsReference.Asset<Effect>();

    public SingularityGoddessEffect SingularityGoddessEffect => field ??= AssetsReference.Asset<SingularityGoddessEffect>();

    public Effect CrimsonSolsticeEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect CrimsonEquinoxEffect => field ??= AssetsReference.Asset<Effect>();
}
