/*
 * Prints three sorted lists of battle actions, one for each place where a mod can use them. The
 * public Print enters a new world, then hands the private one a place and a filter to apply to
 * BattleActionsList.
 */
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>Names the actions that the author of a mod can use, and where.</summary>
internal static class ModActions
{
    private const string Ending = "Action";

    public static void Print()
    {
        using var world = Game.NewWorld(1);
        // Print reads the list through Instance, so it runs while the world is entered. Disposal
        // goes backwards: the world is left before it is disposed.
        using var _ = world.Enter();
        Print("dice", static action => IsCastByPlayer(action) && !action.DontShowOnModCharacterCompanionActionsList);
        Print("virtues", static action => IsCastByPlayer(action) && !action.DontShowOnModVirtuesActionsList);
        Print("enemies", static action => action.ShowOnModEnemiesActionsList);
    }

    private static bool IsCastByPlayer(BattleAction action) =>
        action.BattleActionSprite is not null && action.GetDiceActionLogic(actionValue: 1) is not null;

    /// <summary>By the names that a mod's files use.</summary>
    private static void Print(string place, Func<BattleAction, bool> isListed)
    {
        var names = BattleActionsList.Instance.BattleActions.Where(isListed).Select(static action => action.Name);
        Console.WriteLine($"{place}: {string.Join(", ", names.Select(WithoutEnding).Order(StringComparer.Ordinal))}");
    }

    /// <summary>
    /// "HealAction" becomes "Heal"; a name without the ending stays whole.
    /// </summary>
    private static string WithoutEnding(string name) => name.EndsWith(Ending) ? name[..^Ending.Length] : name;
}
