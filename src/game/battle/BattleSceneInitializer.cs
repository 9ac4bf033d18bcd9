using System.Collections;

namespace Ondrel;

/// <summary>Begins a new run with its scene, and leads into it once everybody is in his place.</summary>
public sealed class BattleSceneInitializer : Component
{
    private const int FramesBetweenSteps = 3;

    /// <summary>The scenery of the player's area is needed.</summary>
    public VoidEvent OnInitializeScenario { get; } = new();

    public VoidEvent OnInitializeOmensPanel { get; } = new();

    protected override void Start()
    {
        GameController.Instance.ResetAssetsToDefaultState();
        ResetSOs();
        Run(InitializeScene());
    }

    private static void ResetSOs()
    {
        var dice = PlayerDiceHolder.Instance;
        PlayerData.Instance.OnReset();
        foreach (var pile in (ReadOnlySpan<PlayerDiceInventoryData>)[dice.DicePool, dice.DrawPool, dice.Discard])
            pile.OnReset();
        dice.InitializeBattle();
        CurrentCorruptedAnimals.Instance.OnReset();
        CurrentCompanions.Instance.OnReset();
        GameStateManager.Instance.ResetGameStateSOs();
    }

    private IEnumerator InitializeScene()
    {
        yield return Wait.Frames(FramesBetweenSteps);
        var player = BattleHandler.Instance.PlayerSceneObject!;
        player.Get<PlayerCorruptionStats>()!.Initialize();
        player.Get<PlayerEffects>()!.Initialize();
        CompanionChannels.Current.OnInitializeCompanions.Raise();
        yield return Wait.Frames(FramesBetweenSteps);
        OnInitializeOmensPanel.Raise();
        PlayerDiceHolder.Instance.GetDrawDiceAmountWithOmensModifiers();
        OnInitializeScenario.Raise();
        GameStateManager.Instance.SetState(GameStateManager.Instance.MapState);
    }
}
