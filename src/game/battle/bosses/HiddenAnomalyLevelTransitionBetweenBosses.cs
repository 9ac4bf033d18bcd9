/*
 * Swaps the first boss for the second behind a dark cover. Initialize books the victory and saves
 * it, then starts CloseCover, which resets the dice bag and fades the cover in. The end of that
 * fade starts ChangeBoss, which clears the stage, picks the new enemies and fades the cover out
 * again. The end of the second fade begins the battle.
 */
using System.Collections;
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>On the hidden anomaly level, an area's other boss comes as soon as the first has fallen.</summary>
public sealed class HiddenAnomalyLevelTransitionBetweenBosses : Component
{
    private Screen cover = null!;

    public static Template Template { get; } =
        new(nameof(HiddenAnomalyLevelTransitionBetweenBosses), static thing =>
            thing.Add<HiddenAnomalyLevelTransitionBetweenBosses>(transition => transition.cover = SecondStage.NewCover(thing))
        );

    private static AchievementData StellarHasteAchievementData => AssetsReference.Asset<AchievementData>();

    private static EndOfBattleState EndOfBattle => GameStateManager.Instance.EndOfBattleState;

    public void Initialize()
    {
        var player = PlayerData.Instance;
        StellarHasteAchievementData.Unlock();
        EndOfBattleState.CalculateScoresXP();
        player.CurrentCharacter.CharacterAchievement.OnStartEndOfBattleState();
        CurrentCorruptedAnimals.Instance.StoreAllCorruptedAnimals();
        BackgroundMusic.InstanceOrNull?.OnStopBattleBGM();
        BattleHandler.Instance.EndOfBattleInitialize();
        var package = BattleCorruptedAnimalsList.Instance.GetEnemyPackage(player.HiddenAnomalyLevelSecondBossPackageName);
        // Without a package the node is recorded with an empty view name; otherwise the package's
        // first animal gives the view.
        SecondStage.Record(package is null ? null : NodeViewFactory.Instance.GetNodeViewBoss(package.CorruptedAnimals[0]));
        // Set ahead of both saves, and from here on SecondStage.IsSecondBossToCome is false.
        player.HiddenAnomalyLevelFirstBossDefeatedStartBattleOnSecondBoss = true;
        SaveSystem.Instance.SaveMapHistory(saveAndStoreCache: false);
        SaveSystem.Instance.SaveDiceInventoryCompanionOmenPlayerRun();
        Run(CloseCover());
    }

    private IEnumerator CloseCover()
    {
        yield return RoutineHost.Instance.Run(EndOfBattle.ResetPlayerDiceBag(makeDiceBagMatchDicePoolAfterMovingDice: true));
        GameplayHandler.Instance.ResetTimeScale();
        yield return Wait.Seconds(.3);
        cover.Fade.Fade(toggle: true, () => Run(ChangeBoss()));
    }

    private IEnumerator ChangeBoss()
    {
        EndOfBattle.OnStoreAllCorruptedAnimalsPurified.Raise();
        yield return Wait.Seconds(SecondStage.SecondsToClearTheStage);
        BattleHandler.Instance.PickCorruptedAnimalsToBattle();
        cover.Fade.Fade(toggle: false, () =>
        {
            SecondStage.Begin();
            // The cover hangs on this object, so the object is stored only once the cover has
            // faded.
            PoolHandler.Instance.StoreObject(Object);
        });
    }
}
