using System.Collections;

namespace Ondrel;

/// <summary>Opens the first battle against the goddess.</summary>
public static class OndrelFirstPhaseSplittingHandler
{
    public static IEnumerator OndrelSplittingAnimation()
    {
        GameStateManager.Instance.InitializeBattle();
        yield break;
    }
}

/// <summary>Leads on once the goddess has fallen for the first time. She has no second form, so the battle is won.</summary>
public static class OndrelFirstPhaseToSecondPhaseHandler
{
    public static IEnumerator OndrelFirstPhaseToSecondPhaseAnimation()
    {
        GameStateManager.Instance.TryEnterEndOfBattleStateFirstTimeOnly();
        yield break;
    }
}

/// <summary>Leads on once the first boss of the hidden anomaly level has fallen. No second boss comes, so the battle is won.</summary>
public sealed class HiddenAnomalyLevelTransitionBetweenBosses : Component
{
    public static Template Template { get; } =
        new(nameof(HiddenAnomalyLevelTransitionBetweenBosses), static thing => thing.Add<HiddenAnomalyLevelTransitionBetweenBosses>());

    public void Initialize() => GameStateManager.Instance.TryEnterEndOfBattleStateFirstTimeOnly();
}
