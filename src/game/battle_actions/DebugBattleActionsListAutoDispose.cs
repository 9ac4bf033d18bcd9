namespace Ondrel.BattleActions;

/// <summary>For developers: the actions that see to their die themselves, the first suspects when one is lost.</summary>
public static class DebugBattleActionsListAutoDispose
{
    public static IEnumerable<BattleAction> BattleActions =>
        BattleActionsList.Instance.BattleActions.Where(static action =>
            action.DisableAutoDispose || action.DisableAutoDisposeAsSecondAction
        );
}
