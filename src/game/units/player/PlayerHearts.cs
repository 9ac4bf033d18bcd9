/*
 * Takes hearts from the player or gives them back, and times what is seen, heard and raised around
 * it. Requests come as direct calls or over the heart channels bound in Wake; the count itself
 * lives in PlayerData, and the HeartRow on the same object shows it. PlayerLoseHeart decides
 * between a prevented loss, one heart less and defeat. It stores the new count at once, while the
 * routines show it later, so the stored number runs ahead of the row while a heart breaks.
 */
using System.Collections;

namespace Ondrel;

/// <summary>How many full meters the player survives in a run. The last one ends it.</summary>
public sealed class PlayerHearts : Component
{
    /// <summary>
    /// Shake halves both for the weaker shake. The duration also has to stay above .4, which Shake
    /// subtracts for the screen.
    /// </summary>
    private const float ShakeDuration = .6f,
        ShakePower = 8;

    public const int MostHearts = 5;

    private HeartRow row = null!;

    /// <summary>The run is lost, and the player has been told.</summary>
    public VoidEvent OnPlayerCompletelyCorrupted { get; } = new();

    /// <summary>Empties the player's meter.</summary>
    public VoidEvent OnResetPlayerCurrentCorruption { get; } = new();

    public VoidEvent OnPlayerCompletelyCorruptedAnimation { get; } = new();

    public VoidEvent OnPlayerLoseHeartAnimation { get; } = new();

    public VoidEvent OnLoseHeartPrevented { get; } = new();

    /// <summary>Nobody falls in a lesson: the hearts are full again.</summary>
    public VoidEvent OnPlayerLoseAllHeartsOnTutorial { get; } = new();

    /// <summary>The virtues around the meter shake with the hearts.</summary>
    public Transform? RunesPanel { get; set; }

    /// <summary>Comes up once the player has fallen.</summary>
    public Template? PlayerLosePanelTemplate { get; set; }

    private SoundEvent? BeforeLosingHeartSFX { get; } = World.Current.Assets.Find<SoundEvent>("HeartBreaking");

    private static PlayerData PlayerData => PlayerData.Instance;

    private static PlayerScoreXPData Score => PlayerScoreXPData.Instance;

    private static CharacterSFXData? Sounds => PlayerData.CurrentCharacter.CharacterSFXData;

    private static float MeterDelay => HeartFeel.Current.DelayToUpdateCorruptionMeter.Value;

    /// <summary>While the heart is seen to break.</summary>
    private static float VisualDelay => HeartFeel.Current.LoseHeartLoseGameVFXDelay.Value;

    /// <summary>A full meter has cost it.</summary>
    public void OnPlayerLoseHeart() => PlayerLoseHeart(sacrifice: false);

    /// <summary>The player has given it away.</summary>
    public void OnPlayerSacrificeHeart() => PlayerLoseHeart(sacrifice: true);

    public void OnPlayerGainHeart() => SetHearts(PlayerData.CurrentPlayerHearts + 1);

    public void OnRecoverAllHearts() => SetHearts(PlayerData.CurrentPlayerMaxHearts);

    /// <summary>A lower maximum is filled up.</summary>
    public void OnModifyMaxHearts(int amount)
    {
        // Compared with the old maximum, so the new one is stored only afterwards. With 2 of 5
        // hearts, a maximum of 3 gives 3 of 3; with 2 of 3, a maximum of 5 gives 2 of 5.
        if (amount < PlayerData.CurrentPlayerMaxHearts)
        {
            PlayerData.CurrentPlayerHearts = amount;
            TellBlessings();
        }
        PlayerData.CurrentPlayerMaxHearts = amount;
        row.InitializeHearts();
    }

    protected override void Wake()
    {
        row = Object.Get<HeartRow>()!;
        var channels = HeartChannels.Current;
        Object
            .When(channels.OnPlayerSacrificeHeart, OnPlayerSacrificeHeart)
            .When(channels.OnPlayerGainHeart, OnPlayerGainHeart)
            .When(channels.OnRecoverAllHearts, OnRecoverAllHearts)
            .When(channels.OnModifyMaxHearts, OnModifyMaxHearts);
    }

    private void SetHearts(int amount)
    {
        if (RunesPanel is { } panel)
            RoutineUtility.ShakeRoutine(this, panel);
        PlayerData.CurrentPlayerHearts = amount;
        ShowChange();
    }

    /// <summary>The number is another, and the player sees it now.</summary>
    private void ShowChange()
    {
        TellBlessings();
        row.UpdateCurrentHearts();
    }

    /// <summary>
    /// Called once the new count is stored, so that whoever reacts can read it from PlayerData.
    /// </summary>
    private static void TellBlessings()
    {
        PurifyOmensHandler.Instance.OnPlayerHeartModifiedCheckAzimuthRingOmenFeedback.Call();
        VadorezoOmensHandler.Instance.CarapaceVorpalPlateAction.Call();
    }

    private void PlayerLoseHeart(bool sacrifice)
    {
        // Outside a battle the chain gives null, which is not true, so the loss goes ahead. A
        // prevented loss, sacrifices included, leaves the count and the score counters alone but
        // still empties the meter after the delay.
        if (BattleHandler.InstanceOrNull?.PlayerEffects?.IsPlayerIndigoSoul() == true)
        {
            this.Invoke(MeterDelay, () =>
            {
                PlayerCurrentRunes.Instance.OnResetUsedRunes.Raise();
                OnResetPlayerCurrentCorruption.Raise();
                OnLoseHeartPrevented.Raise();
            });
            return;
        }
        // Read before the count drops: at 1 heart this is true and the count becomes 0.
        var isLast = PlayerData.CurrentPlayerHearts == 1;
        PlayerData.CurrentPlayerHearts--;
        if (sacrifice)
            Score.HeartsSacrificedCounter++;
        else
            Score.HeartsLostOnBattleCounter++;
        // The last heart is counted and reported too, because all this comes before the branch to
        // Die.
        RunVictory.OnHeartLost();
        if (isLast && !MapHandler.Instance.IsTutorialSetup)
        {
            Die();
            return;
        }
        Run(LoseOne(sacrifice));
        // LoseOne waits at most these same two delays in all, so the row shows the loss before the
        // hearts are refilled.
        if (isLast)
            this.Invoke(MeterDelay + VisualDelay, RefillForTutorial);
    }

    private void RefillForTutorial()
    {
        PlayerData.CurrentPlayerHearts = PlayerData.CurrentPlayerMaxHearts;
        ShowChange();
        OnPlayerLoseAllHeartsOnTutorial.Raise();
    }

    private IEnumerator LoseOne(bool sacrifice)
    {
        BeginToBreak(VisualEffect.HeartLost);
        // Without effects BeginToBreak shows nothing, so there is nothing to wait for and the row
        // changes at once.
        if (VFXHandler.AreEffectsOn)
            yield return Wait.Seconds(VisualDelay);
        if (!sacrifice)
            AnalyticsManager.PlayerLostHeartOnBattleAnalytics();
        ShowChange();
        Sounds?.PlayerLosingHeartSFX();
        Shake(weaker: false);
        OnPlayerLoseHeartAnimation.Raise();
        yield return Wait.Seconds(MeterDelay);
        OnResetPlayerCurrentCorruption.Raise();
    }

    /// <summary>Nothing acts any more from this very moment on; what follows is only seen.</summary>
    private void Die()
    {
        // The state changes before any waiting, so PlayerRunData stops counting time while the
        // defeat is still being shown.
        GameStateManager.Instance.SetState(GameStateManager.Instance.DeathState);
        GameplayHandler.Instance.ResetTimeScale();
        RoutineHost.Instance.Run(ShowDefeat());
    }

    /// <summary>
    /// Waits even when effects are off, unlike LoseOne. With a VisualDelay of 1 second the row
    /// changes after 1 second and the panel comes 1.6 seconds later, when the shake is over. The
    /// panel is created before the event is raised.
    /// </summary>
    private IEnumerator ShowDefeat()
    {
        BeginToBreak(VisualEffect.LastHeartLost);
        yield return Wait.Seconds(VisualDelay);
        ShowChange();
        Sounds?.PlayerLosingGameSFX();
        Shake(weaker: false);
        OnPlayerCompletelyCorruptedAnimation.Raise();
        yield return Wait.Seconds(ShakeDuration + VisualDelay);
        PlayerLosePanelTemplate?.Create();
        OnPlayerCompletelyCorrupted.Raise();
    }

    private void BeginToBreak(VisualEffect heart)
    {
        if (!VFXHandler.AreEffectsOn)
            return;
        // Only the visual effect needs a player in the scene; the sound and the shake go on
        // without one.
        if (BattleHandler.InstanceOrNull?.PlayerSceneObject is { } player)
            VFXHandler.Instance.SpawnVFX(heart.Template, player.Transform.Position);
        SFXHandler.InstanceOrNull?.PlaySFX(BeforeLosingHeartSFX);
        Shake(weaker: true);
    }

    private void Shake(bool weaker)
    {
        // The weaker shake lasts .3 seconds at power 4, the full one .6 at 8. For the screen the
        // last argument comes to .1 or .2.
        var factor = weaker ? .5f : 1;
        if (RunesPanel is { } panel)
            RoutineUtility.ShakeRoutine(this, panel, ShakeDuration * factor, ShakePower * factor);
        RoutineUtility.ShakeRoutine(this, Transform, ShakeDuration * factor, ShakePower * factor);
        ScreenShake.Instance.OnScreenShake.Raise(.2f, (ShakeDuration - .4f) * factor);
    }
}
