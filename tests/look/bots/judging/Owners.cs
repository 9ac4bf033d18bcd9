using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>Whose own an action is: it stands on that character's dice and on nobody else's.</summary>
internal static class Owners
{
    /// <summary>By names, which mean the same in every world.</summary>
    private static readonly Lazy<Dictionary<string, string>> Known = new(Find);

    /// <summary>The character's name; nothing for an action that several have, or none.</summary>
    public static string? Of(BattleAction action) => Known.Value.GetValueOrDefault(action.Name);

    private static Dictionary<string, string> Find() =>
        World
            .Current.Assets.All<PlayerDice>()
            .SelectMany(static die => die.GetDiceFaces().Select(face => (Action: face.BattleAction!.Name, Owner: die.Character)))
            .Distinct()
            .GroupBy(static use => use.Action, static use => use.Owner)
            .Where(static owners => owners.Count() == 1 && CharactersList.Instance.Playable.Contains(owners.First()))
            .ToDictionary(static owners => owners.Key, static owners => owners.First()!.Name);
}
