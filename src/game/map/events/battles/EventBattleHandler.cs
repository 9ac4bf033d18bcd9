namespace Ondrel;

/// <summary>An event that plays on the stage: its enemies stand there before any battle, and the player may still walk away.</summary>
public abstract class EventBattleHandler : Component
{
    private const float ShakePower = .2f,
        ShakeDuration = 1.3f,
        DelayToNavigation = .4f,
        DelayToGoToMapLeaveButton = .35f;

    private Screen choice = null!;

    /// <summary>The one that may lead to a battle, then the one that leaves.</summary>
    public IReadOnlyList<EventButton> EventButtons { get; private set; } = [];

    /// <summary>What the player wonders aloud.</summary>
    public SceneObject? Question => Player.Bubble;

    protected static GameStateManager States => GameStateManager.Instance;

    protected static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    private static UnitDialogue Player => BattleHandler.Instance.PlayerSceneObject!.Get<UnitDialogue>()!;

    public abstract void LeaveButtonPressed();

    public void EventButtonPressed()
    {
        choice.Close();
        Player.HideDialogueBox();
    }

    public void OnEnteredMap() => Object.Destroy();

    protected override void Wake()
    {
        RewardReferences.Instance.EventBattleHandler.Set(Object);
        MapHandler.Instance.EventSetup.OnEventBegun.Raise();
        Object.When(States.EndOfBattleState.OnEnteredMap, OnEnteredMap);
        choice = Screen.Over("Choice", Layers.Node, Object);
    }

    /// <summary>The player wonders aloud, and is given the two answers.</summary>
    protected void Ask(string lineID, string answerID, string icon, Action dare, Action navigate)
    {
        var row = choice.At(684, 780, 1188, 110).Grid(columns: 2, cell: new(580, 110), gap: 28);
        EventButtons = [EventButton.Add(row), EventButton.Add(row)];
        EventButtons[0].InitializeAnswer(answerID, icon, dare);
        EventButtons[1].InitializeAnswer("Leave", "icons/leave", LeaveButtonPressed);
        choice.Open();
        Player.ShowDialogueBox(UnitDialogue.GetLocalizedDialogue(lineID));
        RoutineHost.Instance.Invoke(DelayToNavigation, navigate);
    }

    protected static void PopulateEnemies(BattleCorruptedAnimals package)
    {
        BattleCorruptedAnimals.Current.CorruptedAnimals = [.. package.CorruptedAnimals];
        BattleHandler.Instance.OnPopulateEnemies.Raise();
    }

    protected static void ShakeScreen() => ScreenShake.Instance.OnScreenShake.Raise(ShakePower, ShakeDuration);

    /// <summary>Against those who stand there already.</summary>
    protected static void StartBattle()
    {
        States.InitializeBattleState.OnPlayBattleBGM.Raise();
        BattleHandler.Instance.InitializeBattle(ambushBattle: false, resetDiceBagAndDiscard: true, dontPickCorruptedAnimalsToBattle: true);
        MenuManagerCanvasGroup.InstanceOrNull?.SetOnIsOnBattle(true);
    }

    /// <summary>No battle has begun, so no effect has a last word. The bodies stay until the map covers them.</summary>
    protected static void DismissEnemies()
    {
        foreach (var enemy in Enemies)
        {
            enemy.SetActive(true);
            enemy.Effects.RemoveAllEffectWithoutCallbacks();
            enemy.Effects.UnitFeedbackHandler.ClearFeedbacksActionList();
            enemy.EnemyActivation.StoreDice();
            PoolHandler.Instance.StoreObject(enemy);
        }
        CurrentCorruptedAnimals.Instance.ClearActiveCorruptedAnimals();
        // What a modifier has noted for these enemies must not reach those of the next battle.
        RunModifiersManager.Instance.EndOfBattleInitialize();
    }

    protected static void LeaveWithoutReward()
    {
        States.EndOfBattleState.GoToMapRoutineWithoutDelays = true;
        RoutineHost.Instance.Invoke(DelayToGoToMapLeaveButton, static () =>
            MapHandler.Instance.SetClearingReward(null, goToEndOfBattleState: true)
        );
    }
}
