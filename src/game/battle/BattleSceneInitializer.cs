using System.Collections;

namespace Ondrel;

/// <summary>Begins a new run with its scene, and leads into it once everybody is in his place.</summary>
public sealed class BattleSceneInitializer : Component
{
    private const int FramesBetweenSteps = 3;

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
        GameStateManager.Instance.ResetGameStateSOs();
    }

    private static IEnumerator InitializeScene()
    {
        yield return Wait.Frames(FramesBetweenSteps);
        var player = BattleHandler.Instance.PlayerSceneObject!;
        player.Get<PlayerCorruptionStats>()!.Initialize();
        player.Get<PlayerEffects>()!.Initialize();
        yield return Wait.Frames(FramesBetweenSteps);
        PlayerDiceHolder.Instance.GetDrawDiceAmountWithOmensModifiers();
        GameStateManager.Instance.SetState(GameStateManager.Instance.MapState);
    }
}
