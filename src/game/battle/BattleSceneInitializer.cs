using System.Collections;

namespace Ondrel;

/// <summary>Begins a new run with its scene or takes up a saved one, and leads into it once everybody is in place.</summary>
public sealed class BattleSceneInitializer : Component
{
    private const int FramesAfterTexts = 2,
        FramesBetweenSteps = 3;

    public VoidEvent OnInitializeOmensPanel { get; } = new();

    /// <summary>The scenery of the player's area is needed, and no map comes first to ask for it.</summary>
    public VoidEvent OnInitializeScenario { get; } = new();

    /// <summary>The run goes on inside a node.</summary>
    public VoidEvent OnBattleSceneInitializedOnBattle { get; } = new();

    /// <summary>The map, a node or the draft has taken over.</summary>
    public bool IsSceneSet { get; private set; }

    private static GameController Controller => GameController.Instance;

    private static SaveSystem Saves => SaveSystem.Instance;

    private static RunModifiersManager Modifiers => RunModifiersManager.Instance;

    public void OnLocalizedTableLoaded() => this.InvokeAfterMultipleFrames(FramesAfterTexts, () => Run(InitializeScene()));

    protected override void Start()
    {
        if (Controller.IsNewRun)
            BeginNewRun();
        else
        {
            Modifiers.InitializeRunModifiers();
            Controller.InitializeAssetsContinueBattleSceneInitializer();
        }
        ResetSOs();
        Run(WaitForTexts());
        if (Controller.IsAnotherActivityWanted)
            Controller.GoToMainMenu();
    }

    /// <summary>The modifiers register their hooks before the reset builds the map, which asks for them.</summary>
    private static void BeginNewRun()
    {
        Controller.ResetModsInBattle();
        Controller.SaveSetModSelection();
        SaveRunCustomization();
        Modifiers.InitializeRunModifiers();
        Modifiers.InitializeRunModifiersNewRunBeforeResetAssetsToDefaultState();
        Controller.ResetAssetsToDefaultState();
        if (!Controller.IsDailyRun)
            Controller.CheckTutorial();
        Modifiers.InitializeRunModifiersNewRun();
    }

    /// <summary>The run keeps its own copy of what was chosen for it: the choice may change while the run is saved.</summary>
    private static void SaveRunCustomization()
    {
        var character = PlayerData.Instance.CurrentCharacter.CharacterName;
        if (Controller.IsDailyRun)
        {
            var names = RunModifiersHandler.Instance.ActiveRunModifiers.ConvertAll(static modifier => modifier.Name);
            Saves.ModifiersOfRun(character).Save(names);
            return;
        }
        Saves.ResetRunModifiers();
        if (Saves.ChosenVirtues(character).Load() is { } virtues)
            Saves.VirtuesOfRun(character).Save(virtues);
        else
            Saves.VirtuesOfRun(character).Delete();
    }

    /// <summary>What the pointer hovered over needs no reset: those watchers are made anew with the scene.</summary>
    private static void ResetSOs()
    {
        var dice = PlayerDiceHolder.Instance;
        PlayerData.Instance.OnReset();
        foreach (var pile in (ReadOnlySpan<PlayerDiceInventoryData>)[dice.DicePool, dice.DrawPool, dice.Discard])
            pile.OnReset();
        CurrentCompanions.Instance.OnReset();
        dice.InitializeBattle();
        CurrentCorruptedAnimals.Instance.OnReset();
        GameStateManager.Instance.ResetGameStateSOs();
    }

    private IEnumerator WaitForTexts()
    {
        while (!LocalizationManager.Instance.LocalizationTableLoaded)
            yield return Wait.Frames(1);
        OnLocalizedTableLoaded();
    }

    /// <summary>Each step builds objects that the next one reads.</summary>
    private IEnumerator InitializeScene()
    {
        RunesPanelInitializer.Instance.Initialize(null);
        yield return Wait.Frames(FramesBetweenSteps);
        OnInitializeOmensPanel.Raise();
        yield return Wait.Frames(FramesBetweenSteps);
        var player = BattleHandler.Instance.PlayerSceneObject!;
        player.Get<PlayerCorruptionStats>()!.Initialize();
        player.Get<PlayerEffects>()!.Initialize();
        CompanionChannels.Current.OnInitializeCompanions.Raise();
        yield return Wait.Frames(FramesBetweenSteps);
        PlayerDiceHolder.Instance.ShowDrawAmount();
        LoadSceneCurrentState();
        IsSceneSet = true;
    }

    private void LoadSceneCurrentState()
    {
        if (Saves.OnBattle.Load())
            ResumeNode();
        else if (Modifiers.DraftDiceRunModifier is { } draft && !Saves.DiceDrafted.Load())
        {
            draft.StartDraftingDice();
            OnInitializeScenario.Raise();
        }
        else
            GameStateManager.Instance.SetState(GameStateManager.Instance.MapState);
    }

    private void ResumeNode()
    {
        var map = MapHandler.Instance;
        map.SetBattleScene();
        OnInitializeScenario.Raise();
        OnBattleSceneInitializedOnBattle.Raise();
        if (PlayerData.Instance.IsRunWon)
        {
            BattleHandler.Instance.RecallCorruptedAnimals();
            // Only the Heart hears it.
            MapChannels.Current.OnChangeToOndrelPurifiedScenario.Raise();
            GameStateManager.Instance.RunEnded = true;
            GameStateManager.Instance.TryEnterEndOfBattleStateFirstTimeOnly();
            return;
        }
        if (map is { IsOnOndrelsHeart: true, BossBattle: true })
            SetStageForOndrel();
        BattleHandler.Instance.InitializingBattleFromContinue = true;
        map.CurrentBattleSceneSetup!.SetupScene();
    }

    private void SetStageForOndrel()
    {
        if (PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase)
        {
            MapChannels.Current.OnChangeToOndrelSecondPhaseScenario.Raise();
            CorruptedAnimalEffectsList.Instance.OmniSoulEffect.SetForcedCurrentBattleCorruptedAnimalsToOndrelSecondPhase();
        }
        else
            MapChannels.Current.OnChangeToOndrelFirstPhaseScenario.Raise();
    }
}
