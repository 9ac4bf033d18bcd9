/*
 * Plays the sound when any choice is pressed on the reward channel and keeps its instance, by
 * which a repeated press is matched to it and by which it is stopped on confirm, skip, shuffle or
 * deactivation.
 */
namespace Ondrel;

/// <summary>Sounds the selecting of a choice. Quick presses don't start the sound anew.</summary>
public sealed class ConfirmRewardButtonSFXHandler : Component
{
    private SoundInstance? eventInstance;

    private static SoundEvent RewardsClickSFX => AssetsReference.Asset<SoundEvent>("RewardSelected");

    public void OnRewardButtonPressed(SceneObject pressed) =>
        SFXHandler.InstanceOrNull?.PlayLoopableSFX(ref eventInstance, RewardsClickSFX);

    public void StopSFX() => SFXHandler.InstanceOrNull?.StopSFX(eventInstance);

    protected override void Wake() => Object.When(RewardChannels.Current.OnRewardButtonPressed, OnRewardButtonPressed);

    protected override void OnDeactivated() => StopSFX();
}
