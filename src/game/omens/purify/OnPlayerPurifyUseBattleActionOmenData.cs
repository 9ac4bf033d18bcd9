/*
 * Fires an action each time the player's purifies fill a count. The chosen target type decides
 * which hook is listened to, and the shared counting of the base class does the rest.
 */
namespace Ondrel;

/// <summary>Whom a purify must hit to be counted.</summary>
public enum PlayerPurifyOmenType
{
    ANYTARGET,
    ENEMY,
    SENTINEL,
}

/// <summary>Counts the player's purifies, and fires when the count is full.</summary>
public sealed class OnPlayerPurifyUseBattleActionOmenData : OmenData
{
    public PlayerPurifyOmenType PlayerPurifyOmenType { get; init; }

    public bool ResetBetweenBattles { get; init; }

    /// <summary>
    /// Hook and text are chosen together, so the description names the same purifies that
    /// Initialize subscribes to. ANYTARGET takes the default branch.
    /// </summary>
    private (Hook<Action> Hook, string TextID) Counted =>
        PlayerPurifyOmenType switch
        {
            PlayerPurifyOmenType.ENEMY => (PurifyOmensHandler.Instance.OnPlayerDealPurifyOnEnemies, "EveryPurifyEnemyChant"),
            PlayerPurifyOmenType.SENTINEL => (PurifyOmensHandler.Instance.OnPlayerDealPurifyOnSentinels, "EveryPurifySentinelChant"),
            _ => (PurifyOmensHandler.Instance.OnPlayerDealPurify, "EveryPurifyChant"),
        };

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(Counted.Hook, ShowAndCountCall);
        // Without this flag the class asks for no restart, so a count begun in one battle is not
        // cleared here for the next.
        if (ResetBetweenBattles)
            RestartAtEndOfBattle();
    }

    public override string OmenConvertedDescription() => Join(Texts.Format(Counted.TextID, TriggerAmount), ActionClause);
}
