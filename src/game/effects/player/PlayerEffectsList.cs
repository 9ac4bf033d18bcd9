namespace Ondrel;

/// <summary>Effects of the player and of what the characters can do. Each is the one that bears its name in the content.</summary>
public sealed class PlayerEffectsList
{
    public static PlayerEffectsList Instance => World.Current.Get<PlayerEffectsList>();

    public Effect FrenzyNextTurnEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect HurricaneNextTurnEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect BloodySolsticeNextTurnEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ConcentrationEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect SilencedEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ParalyzeEffect => field ??= AssetsReference.Asset<Effect>();

    public PlayerBoostEffect PlayerBoostEffect => field ??= AssetsReference.Asset<PlayerBoostEffect>();

    public Effect StunnedEffect => field ??= AssetsReference.Asset<Effect>();

    public IridescentLightEffect IridescentLightEffect => field ??= AssetsReference.Asset<IridescentLightEffect>();

    public DazedEffect DazedEffect => field ??= AssetsReference.Asset<DazedEffect>();

    public SuperpositionedEffect SuperpositionedEffect => field ??= AssetsReference.Asset<SuperpositionedEffect>();

    public CorruptedConvertEffect CorruptedConvertEffect => field ??= AssetsReference.Asset<CorruptedConvertEffect>();

    public CorruptedKnowledgeEffect CorruptedKnowledgeEffect => field ??= AssetsReference.Asset<CorruptedKnowledgeEffect>();

    public Effect InspiredEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect DecreaseEmpowerEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ApexInstinctEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect IndigoSoulEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect FrenzyActiveEffect => field ??= AssetsReference.Asset<Effect>();

    public OnDiceRerollEffect RollingStarsEffect => field ??= AssetsReference.Asset<OnDiceRerollEffect>();

    public Effect HurricaneActiveEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect GlimmeringBreezeEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect InnerWarmthEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect BloodySolsticeActiveEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ForcefulStreamEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect SunkenCurseEffect => field ??= AssetsReference.Asset<Effect>();

    public FlammableChakramEffect FlammableChakramEffect => field ??= AssetsReference.Asset<FlammableChakramEffect>();

    public NegativeFieldEffect NegativeFieldEffect => field ??= AssetsReference.Asset<NegativeFieldEffect>();

    public ReefSongEffect ReefSongEffect => field ??= AssetsReference.Asset<ReefSongEffect>();

    public Effect ChargedBodyEffect => field ??= AssetsReference.Asset<Effect>();

    public AstralReboundEffect AstralReboundEffect => field ??= AssetsReference.Asset<AstralReboundEffect>();

    public Effect AnomalyLevelNineEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect AnomalyLevelTenEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect AnomalyLevelElevenEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ResearchEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect MoonlightEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ThornVadorezoLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect SkinVadorezoLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect BoostVadorezoLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect EmpowerVadorezoLinkEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect BrillianceEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect DoubtDispellerEffect => field ??= AssetsReference.Asset<Effect>();

    public CriticalEffect CriticalEffect => field ??= AssetsReference.Asset<CriticalEffect>();

    public Effect FierceSquallEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect EolicDivinationEffect => field ??= AssetsReference.Asset<Effect>();

    public ChargingAntennasEffect ChargingAntennasEffect => field ??= AssetsReference.Asset<ChargingAntennasEffect>();

    public Effect SkyPiercerEffect => field ??= AssetsReference.Asset<Effect>();

    public ResonantBuzzEffect ResonantBuzzEffect => field ??= AssetsReference.Asset<ResonantBuzzEffect>();

    public Effect AutoDodgeEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect FavorableWindsEffect => field ??= AssetsReference.Asset<Effect>();

    public SoulHeat SoulHeat => field ??= AssetsReference.Asset<SoulHeat>();

    public SandsOfTimeEffect SandsOfTimeEffect => field ??= AssetsReference.Asset<SandsOfTimeEffect>();

    public Effect HourglassMasteryEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ChantingEffect => field ??= AssetsReference.Asset<Effect>();

    public FireBreathEffect FireBreathEffect => field ??= AssetsReference.Asset<FireBreathEffect>();

    public Effect HourglassMirageEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect SoulStigmaEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect DistortionHieroglyph => field ??= AssetsReference.Asset<Effect>();

    public Effect AstriumEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect VowReinforcementEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect ShootingStarEnhanceEffect => field ??= AssetsReference.Asset<Effect>();
}
