/*
 * Leads from the first phase to the second on the same node. The main routine books the victory,
 * resets the dice bag and lets Merge draw the balls together, then clears the stage, changes the
 * scenery, picks the new enemies and begins the battle. With effects on, layered effects mark the
 * end of the merge; with them off, CoverInBlack runs beside the main routine, so its length has to
 * fit the waits there.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The three balls merge, and the goddess returns in one body for a new battle.</summary>
public sealed class OndrelFirstPhaseToSecondPhaseHandler : OndrelPhaseHandler
{
    /// <summary>One effect alone would not hide the change.</summary>
    private const int LayersOfVFX = 3;

    public static OndrelFirstPhaseToSecondPhaseHandler Instance =>
        AssetsReference.Asset<OndrelFirstPhaseToSecondPhaseHandler>(nameof(OndrelFirstPhaseToSecondPhaseHandler));

    public NodeViewData OndrelSecondPhaseView { get; init; } = null!;

    public float ShakeDuration { get; init; }

    public float ShakePower { get; init; }

    public float OndrelsMergeDuration { get; init; }

    public Curve OndrelsMergeCurve { get; init; } = null!;

    public float DelayToFirstCollapsedOndrelShakes { get; init; } = .3f;

    public float DelayToStoreCollapsedOndrel { get; init; } = 3.5f;

    public float DelayToStoreCollapsedOndrelNonVFX { get; init; } = 3.5f;

    public float DelayToScreenShake { get; init; } = .8f;

    public Template OndrelFirstPhaseToSecondPhaseVFXTemplate { get; init; } = null!;

    public SoundEvent? MergingToSecondPhaseSFX { get; init; }

    private static OmniSoulEffect OmniSoulEffect => CorruptedAnimalEffectsList.Instance.OmniSoulEffect;

    private static AchievementData TheGoddessAvatarAchievementData => AssetsReference.Asset<AchievementData>();

    public IEnumerator OndrelFirstPhaseToSecondPhaseAnimation()
    {
        var endOfBattle = GameStateManager.Instance.EndOfBattleState;
        BookVictory();
        // Has to be finished before SecondStage.Begin, which starts the battle without resetting
        // the bag.
        yield return RoutineHost.Instance.Run(endOfBattle.ResetPlayerDiceBag(makeDiceBagMatchDicePoolAfterMovingDice: true));
        GameplayHandler.Instance.ResetTimeScale();
        OmniSoulEffect.StopWobblingSFX();
        yield return Merge(OmniSoulEffect.CorruptedAnimalObjects);
        endOfBattle.OnStoreAllCorruptedAnimalsPurified.Raise();
        // The new enemies are picked only after the old bodies have had their quarter of a second
        // to go.
        yield return Wait.Seconds(SecondStage.SecondsToClearTheStage);
        MapChannels.Current.OnChangeToOndrelSecondPhaseScenario.Raise();
        BattleHandler.Instance.PickCorruptedAnimalsToBattle();
        yield return Wait.Seconds(DelayToScreenShake);
        SecondStage.Begin();
    }

    /// <summary>Comes before anything is shown: a player who quits during the merge must not have to fight the three again.</summary>
    private void BookVictory()
    {
        PlayerScoreXPData.Instance.OndrelFirstPhaseBattleWon();
        TheGoddessAvatarAchievementData.Unlock(saveAndStoreCache: false);
        PlayerData.Instance.CurrentCharacter.CharacterAchievement.OnStartEndOfBattleState();
        SecondStage.Record(OndrelSecondPhaseView);
        // The view and this flag are set before the saves that follow, not after them.
        PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase = true;
        SaveSystem.Instance.SaveMapHistory(saveAndStoreCache: false);
        SaveSystem.Instance.SaveDiceInventoryCompanionOmenPlayerRun();
    }

    private IEnumerator Merge(IReadOnlyList<SceneObject> balls)
    {
        if (VFXHandler.AreEffectsOn)
        {
            SFXHandler.InstanceOrNull?.PlaySFX(MergingToSecondPhaseSFX);
            yield return Wait.Seconds(DelayToFirstCollapsedOndrelShakes);
        }
        Shake(balls, ShakeDuration, ShakePower);
        // Stops waiting .1 seconds early, so the balls set off while still shaking: with a
        // ShakeDuration of 1, at .9 seconds.
        yield return Wait.Seconds(ShakeDuration - .1);
        // Read once, before anything moves. The middle ball stays there, the others end there, and
        // the effects appear there.
        var target = BodyOf(balls[Middle]).SkeletonTransform!.Position;
        // Each ball starts from where its skeleton is now, so it doesn't jump when Move places it.
        foreach (var ball in balls.Except([balls[Middle]]))
            Move(ball, BodyOf(ball).SkeletonTransform!.Position, target, OndrelsMergeDuration, OndrelsMergeCurve);
        yield return Wait.Seconds(OndrelsMergeDuration);
        Shake(balls, ShakeDuration, ShakePower);
        yield return Wait.Seconds(ShakeDuration + .2);
        if (VFXHandler.AreEffectsOn)
        {
            for (var i = 0; i < LayersOfVFX; i++)
                VFXHandler.Instance.SpawnVFX(OndrelFirstPhaseToSecondPhaseVFXTemplate, target);
            yield return Wait.Seconds(DelayToStoreCollapsedOndrel);
        }
        else
        {
            // Not waited for. By default the black holds for 3.5 + .8 = 4.3 seconds. The main
            // routine picks the new enemies at 3.5 + .26 = 3.76 seconds, still under cover, and
            // begins the battle at 4.56, when the cover is already lifting.
            RoutineHost.Instance.Run(CoverInBlack(DelayToStoreCollapsedOndrelNonVFX + DelayToScreenShake));
            yield return Wait.Seconds(DelayToStoreCollapsedOndrelNonVFX);
        }
    }

    private static IEnumerator CoverInBlack(float seconds)
    {
        // It has no parent to go down with, so it destroys its own object once it has faded.
        var cover = SecondStage.NewCover(parent: null);
        cover.Open();
        yield return Wait.Seconds(seconds);
        cover.Fade.Fade(toggle: false, cover.Object.Destroy);
    }
}
