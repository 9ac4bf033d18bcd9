/*
 * Holds the sounds of units as data, each one optional, and passes some of them to SFXHandler. The
 * play methods go through InstanceOrNull, so without a handler the call is skipped and nothing is
 * heard. Enemies with sounds of their own override one hook, which does nothing by default.
 */
namespace Ondrel;

/// <summary>What a unit sounds like. A sound that is left out is silent, or the one that all share.</summary>
[Kind("unit_sounds")]
public abstract class SFXData : DataAsset
{
    public SoundEvent? ReceivingPurify { get; init; }

    public SoundEvent? ReceivingCorruption { get; init; }
}

public sealed class CharacterSFXData : SFXData
{
    public SoundEvent? UsingDice { get; init; }

    public SoundEvent? LosingHeart { get; init; }

    public SoundEvent? LosingGame { get; init; }

    public SoundEvent? Talking { get; init; }

    public void PlayerLosingHeartSFX() => SFXHandler.InstanceOrNull?.PlaySFX(LosingHeart);

    public void PlayerLosingGameSFX() => SFXHandler.InstanceOrNull?.PlaySFX(LosingGame);

    public void PlayerTalkingSFX() => SFXHandler.InstanceOrNull?.PlaySFX(Talking);
}

public sealed class CompanionSFXData : SFXData
{
    public SoundEvent? UsingDice { get; init; }

    public SoundEvent? Breaking { get; init; }

    public SoundEvent? Repairing { get; init; }
}

[Kind("custom_enemy_sounds")]
public abstract class CustomEnemySFXData : DataAsset
{
    public virtual void PlayCustomOverCorruptionSFX() { }
}

/// <summary>From within its cocoon the Decimator sounds muffled.</summary>
public sealed class AtrociousDecimatorCustomEnemySFXData : CustomEnemySFXData
{
    public SoundEvent? OverCorrupt { get; init; }

    public SoundEvent? CocoonOverCorrupt { get; init; }

    /// <summary>
    /// The state is read anew at each call, from the same property that picks the Decimator's
    /// attack animation, so both change over together when the cocoon effect starts or ends.
    /// </summary>
    public override void PlayCustomOverCorruptionSFX() =>
        SFXHandler.InstanceOrNull?.PlaySFX(AtrociousDecimatorAnimationData.IsInCocoon ? CocoonOverCorrupt : OverCorrupt);
}
