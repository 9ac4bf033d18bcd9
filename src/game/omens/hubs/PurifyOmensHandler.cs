namespace Ondrel;

/// <summary>The hub for purification, dealt and received.</summary>
public sealed class PurifyOmensHandler : OmensHandler
{
    public static PurifyOmensHandler Instance => OmenHubs.Current.Purify;

    /// <summary>Once for each purify that the player casts.</summary>
    public List<Action> OnPlayerDealPurifyOmenActions { get; } = [];

    /// <summary>Once for each such cast that hits an enemy.</summary>
    public List<Action> OnPlayerDealPurifyOnEnemyOmenActions { get; } = [];

    /// <summary>Once for each sentinel that such a cast hits.</summary>
    public List<Action> OnPlayerDealPurifyOnSentinelsOmenActions { get; } = [];

    /// <summary>Before the player's effects have their say.</summary>
    public List<Func<int, int>> OnPlayerDealPurifyStartModifierOmenActions { get; } = [];

    public List<Func<int, SceneObject, int>> OnPlayerDealPurifyOnTargetModifierOmenActions { get; } = [];

    /// <summary>The player's meter has changed.</summary>
    public Action<float>? ZenithRingFeedbackAction { get; set; }

    /// <summary>The player's hearts have changed.</summary>
    public Action? AzimuthRingFeedbackAction { get; set; }

    public Func<int, int>? OnPlayerDealPurifyBlazarDiskOmenAction { get; set; }

    public List<Func<int, int>> OnPlayerDealPurifyFinalModifierOmenActions { get; } = [];

    public Action<SceneObject>? OnEnemyPurifiedSyzygyStarDealCorruptionOmenAction { get; set; }

    public List<Func<int, int>> OnAnyTargetReceivePurifyModifierOmenActions { get; } = [];

    public List<Func<int, int>> OnEnemyReceivePurifyModifierOmenActions { get; } = [];

    /// <summary>The dice pool has changed.</summary>
    public Action? DicesmithHelmetAction { get; set; }

    /// <summary>With the purification for which there was no corruption left.</summary>
    public List<Action<int>> OnPlayerAndSentinelsExceededPurifyActions { get; } = [];

    public void OnPlayerDealPurify() => Call(OnPlayerDealPurifyOmenActions);

    public void OnPlayerDealPurifyOnEnemies() => Call(OnPlayerDealPurifyOnEnemyOmenActions);

    public void OnPlayerDealPurifyOnSentinels() => Call(OnPlayerDealPurifyOnSentinelsOmenActions);

    public int OnPlayerDealPurifyStartModifiers(int purifyAmount) => Chain(OnPlayerDealPurifyStartModifierOmenActions, purifyAmount);

    public int OnPlayerDealPurifyOnTargetModifier(int purifyAmount, SceneObject target)
    {
        for (var i = 0; i < OnPlayerDealPurifyOnTargetModifierOmenActions.Count; i++)
            purifyAmount = OnPlayerDealPurifyOnTargetModifierOmenActions[i](purifyAmount, target);
        return purifyAmount;
    }

    public void OnPlayerPurifiedCorruptedCheckZenithRingOmenFeedback(float playerCurrentCorruption) =>
        ZenithRingFeedbackAction?.Invoke(playerCurrentCorruption);

    public void OnPlayerHeartModifiedCheckAzimuthRingOmenFeedback() => AzimuthRingFeedbackAction?.Invoke();

    public int OnPlayerDealPurifyBlazarDiskModifier(int purifyAmount) =>
        OnPlayerDealPurifyBlazarDiskOmenAction?.Invoke(purifyAmount) ?? purifyAmount;

    public int OnPlayerDealPurifyFinalModifier(int purifyAmount) => Chain(OnPlayerDealPurifyFinalModifierOmenActions, purifyAmount);

    public void OnEnemyPurifiedSyzygyStarDealCorruption(SceneObject enemy) =>
        OnEnemyPurifiedSyzygyStarDealCorruptionOmenAction?.Invoke(enemy);

    public int OnAnyTargetReceivePurifyModifiers(int purifyAmount) => Chain(OnAnyTargetReceivePurifyModifierOmenActions, purifyAmount);

    public int OnEnemiesReceivePurifyModifiers(int purifyAmount) => Chain(OnEnemyReceivePurifyModifierOmenActions, purifyAmount);

    public void DiceAddedToDicePoolCheckDicesmithHelmetAction() => DicesmithHelmetAction?.Invoke();

    public void OnPlayerAndSentinelsExceededPurify(int exceedPurifyAmount) =>
        Call(OnPlayerAndSentinelsExceededPurifyActions, exceedPurifyAmount);
}
