/*
 * Gives hearts back or takes one, without touching the count itself: that is left to whoever hears
 * the raised channel. Both recoveries hand their channel to the shared Recover routine, which
 * enters the reward state, raises it, plays the effects and ends the reward after a pause. The
 * sacrifice needs no routine, since it only raises its channel and schedules what follows.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Gives hearts back, and lets the player see it before the next reward.</summary>
public abstract class RecoverHeartsReward : Reward
{
    private const float SecondsToEnd = 1.5f;

    public Template RecoverHeartParticlesTemplate { get; init; } = null!;

    public SoundEvent? GainHeartRewardSFX { get; init; }

    public void PlayGainHeartRewardSFX() => SFXHandler.InstanceOrNull?.PlaySFX(GainHeartRewardSFX);

    protected IEnumerator Recover(VoidEvent channel)
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        channel.Raise();
        // With no player object in the scene the particles get the default position, and the
        // reward still goes on to its end.
        var place = BattleHandler.Instance.PlayerSceneObject?.Transform.Position ?? default;
        VFXHandler.InstanceOrNull?.GetVFX(RecoverHeartParticlesTemplate, place);
        PlayGainHeartRewardSFX();
        yield return Wait.Seconds(SecondsToEnd);
        End();
    }
}

public sealed class GainHeartReward : RecoverHeartsReward
{
    public override string GetRewardName() => LocalizationManager.Instance.GetLocalizedString("RecoverSingleHeart");

    public override void GetReward() => RoutineHost.Instance.Run(Recover(HeartChannels.Current.OnPlayerGainHeart));
}

public sealed class RecoverAllHeartsReward : RecoverHeartsReward
{
    private const float SecondsBefore = .5f;

    public override string GetRewardName() => LocalizationManager.Instance.GetLocalizedString("RecoverAllHearts");

    /// <summary>
    /// The half second passes before Recover starts, so the reward state, too, is entered only
    /// after it.
    /// </summary>
    public override void GetReward() =>
        InvokeAlternatives.InvokeNowOrLater(SecondsBefore, () =>
            RoutineHost.Instance.Run(Recover(HeartChannels.Current.OnRecoverAllHearts))
        );
}

/// <summary>The price of what comes next. It is over once the heart has been seen to break.</summary>
public sealed class SacrificeHeartReward : Reward
{
    private const float SecondsAfterBreaking = .1f;

    /// <summary>The event's page comes back, in place of the next reward.</summary>
    public bool RaiseFadeInEventPanelAndUpdateIt { get; init; }

    public override string GetRewardName() =>
        LocalizationManager.Instance.Format("SacrificeHeart", PlayerData.Instance.CurrentPlayerHearts);

    public override void GetReward()
    {
        GameStateManager.Instance.SetPlayerRewardStateState();
        HeartChannels.Current.OnPlayerSacrificeHeart.Raise();
        var feel = HeartFeel.Current;
        // Both delays of the breaking heart are added up, so that neither the event's page nor the
        // next reward comes before they have run out.
        InvokeAlternatives.InvokeNowOrLater(
            feel.DelayToUpdateCorruptionMeter.Value + feel.LoseHeartLoseGameVFXDelay.Value + SecondsAfterBreaking,
            RaiseFadeInEventPanelAndUpdateIt ? MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.Raise : End
        );
    }
}
