namespace Ondrel;

/// <summary>The hub for purification, dealt and received.</summary>
public sealed class PurifyOmensHandler
{
    public static PurifyOmensHandler Instance => OmenHubs.Current.Purify;

    /// <summary>Once for each purify that the player casts.</summary>
    public Hook<Action> OnPlayerDealPurify { get; } = new();

    /// <summary>Once for each such cast that hits an enemy.</summary>
    public Hook<Action> OnPlayerDealPurifyOnEnemies { get; } = new();

    /// <summary>Once for each sentinel that such a cast hits.</summary>
    public Hook<Action> OnPlayerDealPurifyOnSentinels { get; } = new();

    /// <summary>What the player casts, before the player's effects have their say.</summary>
    public Hook<Func<int, int>> OnPlayerDealPurifyStartModifiers { get; } = new();

    /// <summary>Once for each purify that the player casts, however many it hits, after the player's effects.</summary>
    public Hook<Func<int, int>> OnPlayerDealPurifyFactors { get; } = new();

    /// <summary>Once for each target of the player's purify.</summary>
    public Hook<Func<int, SceneObject, int>> OnPlayerDealPurifyOnTargetModifier { get; } = new();

    /// <summary>Once for each such target, after its effects have had their say.</summary>
    public Hook<Func<int, int>> OnPlayerDealPurifyFinalModifier { get; } = new();

    /// <summary>Once for each unit that is purified, whoever does it.</summary>
    public Hook<Func<int, int>> OnAnyTargetReceivePurifyModifiers { get; } = new();

    /// <summary>Once for each enemy that is purified, whoever does it.</summary>
    public Hook<Func<int, int>> OnEnemiesReceivePurifyModifiers { get; } = new();

    /// <summary>After each purify that an enemy did not dodge.</summary>
    public Hook<Action<SceneObject>> OnEnemyPurifiedSyzygyStarDealCorruption { get; } = new();

    /// <summary>With the purification for which there was no corruption left.</summary>
    public Hook<Action<int>> OnPlayerAndSentinelsExceededPurify { get; } = new();

    /// <summary>The player's meter has changed, and stands at so much.</summary>
    public Hook<Action<float>> OnPlayerPurifiedCorruptedCheckZenithRingOmenFeedback { get; } = new();

    /// <summary>The player's hearts have changed.</summary>
    public Hook<Action> OnPlayerHeartModifiedCheckAzimuthRingOmenFeedback { get; } = new();

    /// <summary>The dice pool has changed.</summary>
    public Hook<Action> DiceAddedToDicePoolCheckDicesmithHelmetAction { get; } = new();
}
