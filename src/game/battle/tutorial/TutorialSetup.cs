/*
 * Sets up a tutorial battle on top of the ordinary battle scene. SetupScene puts the fake reward
 * in place, lets the base class build the scene, then adds the tutorial's handler, its single
 * hidden enemy and its runes, and a few frames later its dice. The dice of the second battle come
 * from a separate public method that SetupScene doesn't call. Winning leads to TutorialFakeReward,
 * which raises OnTutorialBattleEnded on the setup that MapHandler holds.
 */
namespace Ondrel;

/// <summary>The scene of the two battles that teach the game.</summary>
public sealed class TutorialSetup : BattleSceneSetup
{
    private const int FramesBeforeDice = 3;

    public static Vector3 SingleEnemyPosition => CorruptedAnimalsPanel.Layouts[0][0];

    public PlayerTurnTutorial PlayerTurnTutorial { get; } = new();

    /// <summary>A battle of the tutorial is won.</summary>
    public VoidEvent OnTutorialBattleEnded { get; } = new();

    private static TutorialBattles Battles => TutorialBattles.Instance;

    private static PlayerDiceHolder Dice => PlayerDiceHolder.Instance;

    public override void SetupScene()
    {
        MapHandler.Instance.SetClearingReward(Battles.TutorialFakeClearingReward, goToEndOfBattleState: false);
        base.SetupScene();
        TutorialHandler.Template.Create();
        SetupCorruptedAntiquarian();
        SetupVirtues();
        // SetupScene returns before the pools are filled, so code that runs straight after it
        // can't count on the tutorial's dice.
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeDice, SetupPlayerTutorialDice);
        TurnManager.Instance.SetPlayerTurnTutorial(PlayerTurnTutorial);
        PlayerTurnTutorial.SkipPlayerStartTurn = true;
    }

    public void SetupPlayerTutorialDice() => FillPool(Battles.TutorialDiceInventoryItems);

    public void SetupPlayerTutorialDiceSecondBattle() => FillPool(Battles.TutorialDiceSecondBattleInventoryItems);

    /// <summary>The antiquarian waits out of sight. The gauges stay hidden until their lesson.</summary>
    public void SetupCorruptedAntiquarian()
    {
        BattleCorruptedAnimals.Current.CorruptedAnimals = [Battles.CorruptedAntiquarianCorruptedAnimalData];
        // Must come after the list is replaced and before the read of index 0 below, which relies
        // on the listeners having filled ActiveCorruptedAnimals by then.
        BattleHandler.Instance.OnPopulateEnemies.Raise();
        MenuManagerCanvasGroup.InstanceOrNull?.SetOnIsOnBattle(true);
        var antiquarian = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0];
        World.Current.Scenes.FindFirst<CorruptedAnimalsPanel>()!.PutOutsideScreen(antiquarian, SingleEnemyPosition);
        antiquarian.IsHidden = true;
    }

    private static void SetupVirtues()
    {
        var meter = RunesPanelInitializer.Instance;
        for (var slot = 0; slot < meter.Runes.Length; slot++)
        {
            // Matches by Index, not by place in the array, and the first match wins. If only a
            // virtue with Index 2 is given, slots 0 and 1 get an empty rune.
            var virtue = Array.Find(Battles.Virtues, virtue => virtue.Index == slot) ?? Rune.Empty(slot);
            meter.AddNewRune(virtue.BattleAction!, virtue.ActionValue, slot);
        }
    }

    private static void FillPool(IReadOnlyList<InventoryItem> items)
    {
        Dice.DicePool.SetInventoryItems(items);
        Dice.DrawPool.SetInventoryItems(items);
    }
}

/// <summary>A victory in the tutorial gives nothing: the lesson goes on.</summary>
public sealed class TutorialFakeReward : Reward
{
    public override void GetReward()
    {
        MapHandler.Instance.TutorialSetup.OnTutorialBattleEnded.Raise();
        BattleHandler.Instance.OnEnableDrawPoolAndDiscardCounterText.Raise();
    }
}
