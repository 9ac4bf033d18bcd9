namespace Ondrel.BattleActions;

/// <summary>The presentations of all actions. Each has the name of the action in which the content writes it out.</summary>
public sealed class BaseBattleActionDatasList
{
    public static BaseBattleActionDatasList Instance => World.Current.Get<BaseBattleActionDatasList>();

    public IEnumerable<BaseBattleActionData> BaseBattleActionsData => DataOf(static _ => true);

    public IEnumerable<BaseBattleActionData> BaseBattleActionsDataMissingIcon => DataOf(static action => action.BattleActionSprite is null);

    /// <summary>With or without blanks and the word "Action".</summary>
    public BaseBattleActionData? GetBaseBattleActionData(string baseBattleActionsDataName)
    {
        var key = baseBattleActionsDataName.Replace(" ", "").Replace("Action", "");
        return BaseBattleActionsData.FirstOrDefault(data =>
            data.Name.Replace("Action", "").Equals(key, StringComparison.OrdinalIgnoreCase)
        );
    }

    private static IEnumerable<BaseBattleActionData> DataOf(Func<BattleAction, bool> isWanted) =>
        BattleActionsList
            .Instance.BattleActions.Where(isWanted)
            .Select(static action => action.BaseBattleActionData)
            .OfType<BaseBattleActionData>();
}
