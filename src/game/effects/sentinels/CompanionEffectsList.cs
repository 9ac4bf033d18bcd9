/*
 * Gives shared access to the effects that sentinels carry, loading each on first read and keeping
 * it for later reads of the same list. The links are loaded by an explicit name, and Links gathers
 * them for code that must go through the four together.
 */
namespace Ondrel;

/// <summary>
/// Effects of sentinels. Each is the one that bears its name in the content; the links add whose they are, since enemies have links too.
/// </summary>
public sealed class CompanionEffectsList
{
    public static CompanionEffectsList Instance => World.Current.Get<CompanionEffectsList>();

    public PulseEffect DischargeEffect => field ??= AssetsReference.Asset<PulseEffect>();

    public AutoTurretEffect AutoTurretEffect => field ??= AssetsReference.Asset<AutoTurretEffect>();

    public HealbotEffect HealbotEffect => field ??= AssetsReference.Asset<HealbotEffect>();

    public BoostEffect BoostEffect => field ??= AssetsReference.Asset<BoostEffect>();

    public OptimizeEffect OptimizeEffect => field ??= AssetsReference.Asset<OptimizeEffect>();

    public VadorezoLinkEffect ThornLinkEffect => field ??= AssetsReference.Asset<VadorezoLinkEffect>("SentinelThornLinkEffect");

    public VadorezoLinkEffect SkinLinkEffect => field ??= AssetsReference.Asset<VadorezoLinkEffect>("SentinelSkinLinkEffect");

    public VadorezoLinkEffect EmpowerLinkEffect => field ??= AssetsReference.Asset<VadorezoLinkEffect>("SentinelEmpowerLinkEffect");

    public VadorezoLinkEffect BoostLinkEffect => field ??= AssetsReference.Asset<VadorezoLinkEffect>("SentinelBoostLinkEffect");

    /// <summary>
    /// The first read loads all four links. VadorezoLinkEffect goes through this list when a
    /// sentinel has no link left, to store the lasting visual whichever link it belongs to, so a
    /// link left out here could leave its visual behind.
    /// </summary>
    public IReadOnlyList<VadorezoLinkEffect> Links => field ??= [SkinLinkEffect, BoostLinkEffect, EmpowerLinkEffect, ThornLinkEffect];

    public AreaPurifyCorruptEffect CorruptionBlastEffect => field ??= AssetsReference.Asset<AreaPurifyCorruptEffect>();

    public AreaPurifyCorruptEffect RandiantBombEffect => field ??= AssetsReference.Asset<AreaPurifyCorruptEffect>();
}
