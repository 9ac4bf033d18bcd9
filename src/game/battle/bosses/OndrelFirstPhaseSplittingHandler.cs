/*
 * Plays the opening of the battle as one routine: the middle body bursts and charges, the others
 * glide out of it to their own places, then all shake and burst together and the battle is
 * initialized. Shake and Move only start a motion, so the wait after each is what holds the
 * routine until it is over. A body's index in the list of active animals also picks its data from
 * Package, so both must keep the same order.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Opens the first battle against the goddess: she trembles, and parts into three.</summary>
public sealed class OndrelFirstPhaseSplittingHandler : OndrelPhaseHandler
{
    public static OndrelFirstPhaseSplittingHandler Instance =>
        AssetsReference.Asset<OndrelFirstPhaseSplittingHandler>(nameof(OndrelFirstPhaseSplittingHandler));

    public float FirstShakeDuration { get; init; }

    public float FirstShakePower { get; init; }

    public float OndrelSplittingDuration { get; init; }

    public Curve OndrelSplittingCurve { get; init; } = null!;

    public float SecondShakeDuration { get; init; }

    public float SecondShakePower { get; init; }

    public float ScreenShakeDuration { get; init; }

    public float ScreenShakePower { get; init; }

    public float DelayToStartSFX { get; init; } = .6f;

    public float DelayToFirstScreenShakeAndVFX { get; init; } = .8f;

    public float DelayToFirstShake { get; init; } = .8f;

    public float DelayToInitializeBattle { get; init; } = 3;

    public Template OndrelChargingVFX { get; init; } = null!;

    public Template OndrelBurstingVFX { get; init; } = null!;

    public SoundEvent? OndrelFirstPhaseStartOfBattleSFX { get; init; }

    private static IReadOnlyList<CorruptedAnimalData> Package => BattleCorruptedAnimals.Current.CorruptedAnimals;

    public IEnumerator OndrelSplittingAnimation()
    {
        // Its own list, so the routine keeps the same bodies throughout. It needs at least two, as
        // Middle is 1.
        List<SceneObject> ondrels = [.. CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals];
        var middle = ondrels[Middle];
        // In a run that was continued on the map, the scenery has not changed yet.
        MapChannels.Current.OnChangeToOndrelFirstPhaseScenario.Raise();
        // Runs beside the routine: by default the sound starts at .6 seconds, .2 before the first
        // burst.
        InvokeAlternatives.InvokeNowOrLater(DelayToStartSFX, () => SFXHandler.InstanceOrNull?.PlaySFX(OndrelFirstPhaseStartOfBattleSFX));
        yield return Wait.Seconds(DelayToFirstScreenShakeAndVFX);

        Debug.Log("Ondrel bursts");
        // Read once, so that both waits below agree. With screen shake and effects both off there
        // is nothing to watch, and they are skipped.
        var isBurstNoticed = SaveSystem.Instance.ScreenShakeSetting.Load() || VFXHandler.AreEffectsOn;
        Burst([middle]);
        if (isBurstNoticed)
            yield return Wait.Seconds(DelayToFirstShake);

        Debug.Log("Ondrel charges");
        Shake([middle], FirstShakeDuration, FirstShakePower);
        VFXHandler.Instance.SpawnVFX(OndrelChargingVFX, middle.Transform.Position);
        yield return Wait.Seconds(FirstShakeDuration);

        Debug.Log("Ondrel splits");
        // Of three bodies this keeps 0 and 2, each with its index from the full list, which
        // Package needs.
        var copies = ondrels.Index().Where(static place => place.Index != Middle).ToList();
        foreach (var (index, copy) in copies)
        {
            // Comes before Move, which takes hold of the body's skeleton at once. Only the
            // skeleton travels; the copy's object already stands at the destination.
            copy.Enemy.CorruptedAnimalSpriteControlInitialize(Package[index]);
            Move(copy, middle.Transform.Position, copy.Transform.Position, OndrelSplittingDuration, OndrelSplittingCurve);
        }
        yield return Wait.Seconds(OndrelSplittingDuration);

        Debug.Log("All three shake and burst");
        Shake(ondrels, SecondShakeDuration, SecondShakePower);
        yield return Wait.Seconds(SecondShakeDuration);
        Burst(ondrels);
        if (isBurstNoticed)
            yield return Wait.Seconds(DelayToInitializeBattle);

        Debug.Log("The battle against all three begins");
        foreach (var ondrel in ondrels)
            ondrel.SetActive(true);
        // The sprites were set up before the split, so they are left out here.
        foreach (var (index, copy) in copies)
            copy.Enemy.Initialize(Package[index], startBattleInitialize: true, dontInitializeSpriteControl: true);
        BodyOf(middle).UnitDialogue.HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum.DIALOGUE);
        GameStateManager.Instance.InitializeBattle();
        GameStateManager.Instance.InitializeBattleState.OnPlayBossBattleBGM.Raise();
    }

    private void Burst(List<SceneObject> ondrels)
    {
        foreach (var ondrel in ondrels)
            VFXHandler.Instance.SpawnVFX(OndrelBurstingVFX, ondrel.Transform.Position);
        ScreenShake.Instance.OnScreenShake.Raise(ScreenShakePower, ScreenShakeDuration);
    }
}
