/*
 * Gives shared access to the player's effect assets, so that other code can add, remove or look
 * for an effect without loading it itself. Instance fetches the list from the current world; the
 * other properties load their asset on first read and keep it in a backing field, so later reads
 * through the same list return the same object. Several of them share one type and pass no
 * argument, so the type alone can't tell which asset is meant; the property's name does. The
 * effects that wait for the next turn come here to find the active effect they turn into.
 */
namespace Ondrel;

/// <summary>Effects of the player and of what the characters can do. Each is the one that bears its name in the content.</summary>
public sealed class PlayerEffectsList
{
    /// <summary>
    /// Asks the current world on each read and keeps no static copy, so the loaded effects belong
    /// to that world's list.
    /// </summary>
    public static PlayerEffectsList Instance => World.Current.Get<PlayerEffectsList>();

    /// <summary>
    /// Name and type differ here. On activation it queues a routine that waits 0.2 seconds, removes
    /// this effect and adds FrenzyActiveEffect with no amount.
    /// </summary>
    public FrenzyEffect FrenzyNextTurnEffect => field ??= AssetsReference.Asset<FrenzyEffect>();

    public HurricaneNextTurnEffect HurricaneNextTurnEffect => field ??= AssetsReference.Asset<HurricaneNextTurnEffect>();

    /// <summary>
    /// Its amount becomes the wager: on activation it removes itself at once, and 0.4 seconds later
    /// BloodySolsticeActiveEffect is added with the same number.
    /// </summary>
    public BloodySolsticeNextTurnEffect BloodySolsticeNextTurnEffect => field ??= AssetsReference.Asset<BloodySolsticeNextTurnEffect>();

    public ConcentrationEffect ConcentrationEffect => field ??= AssetsReference.Asset<ConcentrationEffect>();

    public SilencedEffect SilencedEffect => field ??= AssetsReference.Asset<SilencedEffect>();

    /// <summary>
    /// Each point costs one die, and only the change is passed on: a rise from 2 to 3 points sends
    /// (3 - 2) * -1 = -1 to the draw amount.
    /// </summary>
    public ParalyzeEffect ParalyzeEffect => field ??= AssetsReference.Asset<ParalyzeEffect>();

    /// <summary>
    /// Each point adds one die. For dice lost in the draw it purifies by their number times
    /// PurifyAmount, so 2 dice at 3 each give 6.
    /// </summary>
    public PlayerBoostEffect PlayerBoostEffect => field ??= AssetsReference.Asset<PlayerBoostEffect>();

    /// <summary>
    /// Typed as plain Effect, so callers see only the members of the base class.
    /// </summary>
    public Effect StunnedEffect => field ??= AssetsReference.Asset<Effect>();

    public IridescentLightEffect IridescentLightEffect => field ??= AssetsReference.Asset<IridescentLightEffect>();

    public DazedEffect DazedEffect => field ??= AssetsReference.Asset<DazedEffect>();

    public SuperpositionedEffect SuperpositionedEffect => field ??= AssetsReference.Asset<SuperpositionedEffect>();

    public CorruptedConvertEffect CorruptedConvertEffect => field ??= AssetsReference.Asset<CorruptedConvertEffect>();

    public CorruptedKnowledgeEffect CorruptedKnowledgeEffect => field ??= AssetsReference.Asset<CorruptedKnowledgeEffect>();

    public InspiredEffect InspiredEffect => field ??= AssetsReference.Asset<InspiredEffect>();

    /// <summary>
    /// Lowers its target effect when it is removed, whereas InspiredEffect does so when it is
    /// activated.
    /// </summary>
    public DecreaseEmpowerEffect DecreaseEmpowerEffect => field ??= AssetsReference.Asset<DecreaseEmpowerEffect>();

    public ApexInstinctEffect ApexInstinctEffect => field ??= AssetsReference.Asset<ApexInstinctEffect>();

    public Effect IndigoSoulEffect => field ??= AssetsReference.Asset<Effect>();

    /// <summary>
    /// Has no behaviour of its own; what counts is whether the player has it.
    /// </summary>
    public FrenzyActiveEffect FrenzyActiveEffect => field ??= AssetsReference.Asset<FrenzyActiveEffect>();

    public OnDiceRerollEffect RollingStarsEffect => field ??= AssetsReference.Asset<OnDiceRerollEffect>();

    /// <summary>
    /// HurricaneNextTurnEffect adds this one and also quotes its draw text, so a change to that
    /// text shows in both descriptions.
    /// </summary>
    public HurricaneActiveEffect HurricaneActiveEffect => field ??= AssetsReference.Asset<HurricaneActiveEffect>();

    public GlimmeringBreezeEffect GlimmeringBreezeEffect => field ??= AssetsReference.Asset<GlimmeringBreezeEffect>();

    public Effect InnerWarmthEffect => field ??= AssetsReference.Asset<Effect>();

    public BloodySolsticeActiveEffect BloodySolsticeActiveEffect => field ??= AssetsReference.Asset<BloodySolsticeActiveEffect>();

    public ForcefulStreamEffect ForcefulStreamEffect => field ??= AssetsReference.Asset<ForcefulStreamEffect>();

    public SunkenCurseEffect SunkenCurseEffect => field ??= AssetsReference.Asset<SunkenCurseEffect>();

    public FlammableChakramEffect FlammableChakramEffect => field ??= AssetsReference.Asset<FlammableChakramEffect>();

    public NegativeFieldEffect NegativeFieldEffect => field ??= AssetsReference.Asset<NegativeFieldEffect>();

    public ReefSongEffect ReefSongEffect => field ??= AssetsReference.Asset<ReefSongEffect>();

    public ChargedBodyEffect ChargedBodyEffect => field ??= AssetsReference.Asset<ChargedBodyEffect>();

    public AstralReboundEffect AstralReboundEffect => field ??= AssetsReference.Asset<AstralReboundEffect>();

    /// <summary>
    /// This and the next two share one type and are told apart by name, so renaming a property
    /// would ask for another asset.
    /// </summary>
    public EveryXActionsCorruptActionEffect AnomalyLevelNineEffect => field ??= AssetsReference.Asset<EveryXActionsCorruptActionEffect>();

    public EveryXActionsCorruptActionEffect AnomalyLevelTenEffect => field ??= AssetsReference.Asset<EveryXActionsCorruptActionEffect>();

    public EveryXActionsCorruptActionEffect AnomalyLevelElevenEffect => field ??= AssetsReference.Asset<EveryXActionsCorruptActionEffect>();

    public Effect ResearchEffect => field ??= AssetsReference.Asset<Effect>();

    public OnDiceCastedAuraEffect MoonlightEffect => field ??= AssetsReference.Asset<OnDiceCastedAuraEffect>();

    /// <summary>
    /// The four links here have the type that VadorezoLinkEffect uses for its mirror on the player.
    /// The links that sentinels carry are in CompanionEffectsList.
    /// </summary>
    public VadorezoVadorezoLinkEffect ThornVadorezoLinkEffect => field ??= AssetsReference.Asset<VadorezoVadorezoLinkEffect>();

    public VadorezoVadorezoLinkEffect SkinVadorezoLinkEffect => field ??= AssetsReference.Asset<VadorezoVadorezoLinkEffect>();

    public VadorezoVadorezoLinkEffect BoostVadorezoLinkEffect => field ??= AssetsReference.Asset<VadorezoVadorezoLinkEffect>();

    public VadorezoVadorezoLinkEffect EmpowerVadorezoLinkEffect => field ??= AssetsReference.Asset<VadorezoVadorezoLinkEffect>();

    public Effect BrillianceEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect DoubtDispellerEffect => field ??= AssetsReference.Asset<Effect>();

    public CriticalEffect CriticalEffect => field ??= AssetsReference.Asset<CriticalEffect>();

    public FierceSquallEffect FierceSquallEffect => field ??= AssetsReference.Asset<FierceSquallEffect>();

    public Effect EolicDivinationEffect => field ??= AssetsReference.Asset<Effect>();

    public ChargingAntennasEffect ChargingAntennasEffect => field ??= AssetsReference.Asset<ChargingAntennasEffect>();

    public SkyPiercerEffect SkyPiercerEffect => field ??= AssetsReference.Asset<SkyPiercerEffect>();

    public ResonantBuzzEffect ResonantBuzzEffect => field ??= AssetsReference.Asset<ResonantBuzzEffect>();

    public Effect AutoDodgeEffect => field ??= AssetsReference.Asset<Effect>();

    public OnDiceCastedAuraEffect FavorableWindsEffect => field ??= AssetsReference.Asset<OnDiceCastedAuraEffect>();

    public SandsOfTimeEffect SandsOfTimeEffect => field ??= AssetsReference.Asset<SandsOfTimeEffect>();

    public Effect HourglassMasteryEffect => field ??= AssetsReference.Asset<Effect>();

    public ChantingEffect ChantingEffect => field ??= AssetsReference.Asset<ChantingEffect>();

    public FireBreathEffect FireBreathEffect => field ??= AssetsReference.Asset<FireBreathEffect>();

    public HourglassMirageEffect HourglassMirageEffect => field ??= AssetsReference.Asset<HourglassMirageEffect>();

    public SoulStigmaEffect SoulStigmaEffect => field ??= AssetsReference.Asset<SoulStigmaEffect>();

    public Effect DistortionHieroglyph => field ??= AssetsReference.Asset<Effect>();

    public AstriumEffect AstriumEffect => field ??= AssetsReference.Asset<AstriumEffect>();

    public Effect VowReinforcementEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ShootingStarEnhanceEffect => field ??= AssetsReference.Asset<Effect>();

    public CatalystEffect CatalystEffect => field ??= AssetsReference.Asset<CatalystEffect>();
}
