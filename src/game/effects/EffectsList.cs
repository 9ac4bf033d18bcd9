/*
 * Gives access to the effect assets in two ways: by property, for effects that code names
 * directly, and by GetEffect, for names that arrive as text. A property looks its asset up when
 * first read and keeps it in its backing field, so later reads return the same object. GetEffect
 * uses none of the properties and searches the current world's effects anew at each call.
 */
namespace Ondrel;

/// <summary>Effects that any unit can carry. Each is the one that bears its name in the content.</summary>
public sealed class EffectsList
{
    /// <summary>
    /// Asks the current world at each read, so the assets kept below belong to the list that this
    /// world holds.
    /// </summary>
    public static EffectsList Instance => World.Current.Get<EffectsList>();

    /// <summary>
    /// A null result would not be kept: ??= assigns only while the field is null, so the next read
    /// would look again.
    /// </summary>
    public ReinforcedEffect ReinforcedEffect => field ??= AssetsReference.Asset<ReinforcedEffect>();

    public BarrierEffect BarrierEffect => field ??= AssetsReference.Asset<BarrierEffect>();

    public IncorruptibleEffect IncorruptibleEffect => field ??= AssetsReference.Asset<IncorruptibleEffect>();

    public Effect ShadowMantleEffect => field ??= AssetsReference.Asset<Effect>();

    public LightShieldEffect LightShieldEffect => field ??= AssetsReference.Asset<LightShieldEffect>();

    public RockPlateThickSkinEffect ThickSkinEffect => field ??= AssetsReference.Asset<RockPlateThickSkinEffect>();

    /// <summary>
    /// The same class and the same call as ThickSkinEffect; only the property's name differs. Treat
    /// that name as part of the lookup when renaming.
    /// </summary>
    public RockPlateThickSkinEffect RockPlateEffect => field ??= AssetsReference.Asset<RockPlateThickSkinEffect>();

    public ThornEffect ThornEffect => field ??= AssetsReference.Asset<ThornEffect>();

    public ThornEffect VorpalPlateEffect => field ??= AssetsReference.Asset<ThornEffect>();

    public ProtectionEffect HollowSkinEffect => field ??= AssetsReference.Asset<ProtectionEffect>();

    public ProtectionEffect ProtectionEffect => field ??= AssetsReference.Asset<ProtectionEffect>();

    public MinimizeEffect MinimizeEffect => field ??= AssetsReference.Asset<MinimizeEffect>();

    public CorruptedEnhanceEffect CorruptedEnhanceEffect => field ??= AssetsReference.Asset<CorruptedEnhanceEffect>();

    public RuinEffect RuinEffect => field ??= AssetsReference.Asset<RuinEffect>();

    public AgonyHammerheadWillEffect AgonyEffect => field ??= AssetsReference.Asset<AgonyHammerheadWillEffect>();

    public AgonyHammerheadWillEffect HammerheadWillEffect => field ??= AssetsReference.Asset<AgonyHammerheadWillEffect>();

    public PulseEffect NefariousPulseEffect => field ??= AssetsReference.Asset<PulseEffect>();

    public AfflictionReliefEffect AfflictionEffect => field ??= AssetsReference.Asset<AfflictionReliefEffect>();

    public AfflictionReliefEffect ReliefEffect => field ??= AssetsReference.Asset<AfflictionReliefEffect>();

    public SafeguardEffect UnholyMistEffect => field ??= AssetsReference.Asset<SafeguardEffect>();

    public SafeguardEffect SafeguardEffect => field ??= AssetsReference.Asset<SafeguardEffect>();

    public DebuffNextTurnEffect DisorderedNextTurnEffect => field ??= AssetsReference.Asset<DebuffNextTurnEffect>();

    public VendettaEffect VendettaEffect => field ??= AssetsReference.Asset<VendettaEffect>();

    public Effect TormentEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect SerenityEffect => field ??= AssetsReference.Asset<Effect>();

    public HornetDustEffect HornetDustEffect => field ??= AssetsReference.Asset<HornetDustEffect>();

    public Effect FissionExpertiseEffect => field ??= AssetsReference.Asset<Effect>();

    public EmpowerEffect DoomEffect => field ??= AssetsReference.Asset<EmpowerEffect>();

    public OnDiceCastedAuraEffect ScarletSigilEffect => field ??= AssetsReference.Asset<OnDiceCastedAuraEffect>();

    public DisorientedEffect DisorientedEffect => field ??= AssetsReference.Asset<DisorientedEffect>();

    public Effect HypersensitiveAuraEffect => field ??= AssetsReference.Asset<Effect>();

    public Effect FortifyEffect => field ??= AssetsReference.Asset<Effect>();

    public ElectrostaticFieldEffect ElectrostaticFieldEffect => field ??= AssetsReference.Asset<ElectrostaticFieldEffect>();

    public DodgeEffect DodgeEffect => field ??= AssetsReference.Asset<DodgeEffect>();

    public SmokeBombEffect SmokeBombEffect => field ??= AssetsReference.Asset<SmokeBombEffect>();

    /// <summary>
    /// Whether this bubble answers corruption is the CorruptedBubble value of the asset itself;
    /// nothing is set here.
    /// </summary>
    public VortexBubbleEffect CorruptedBubbleEffect => field ??= AssetsReference.Asset<VortexBubbleEffect>();

    /// <summary>Finds an effect by the name that a save or a mod holds.</summary>
    public Effect? GetEffect(string effectName)
    {
        // The wanted name is folded once, before the search, and each asset's name is folded the
        // same way for the comparison.
        var key = Plain(effectName);
        // Gives null if no name fits, so callers must expect that. If two names fold to the same
        // key, the first one found wins.
        return World.Current.Assets.All<Effect>().FirstOrDefault(effect => Plain(effect.Name) == key);

        // Lowercasing must come before "effect" is cut out, because Replace heeds case. "Thorn
        // Effect" becomes "ThornEffect", then "thorneffect", then "thorn", and so meets "thorn" or
        // "ThornEffect". Only spaces are dropped; hyphens and underscores still count.
        static string Plain(string name) => name.Replace(" ", "").ToLowerInvariant().Replace("effect", "");
    }
}
