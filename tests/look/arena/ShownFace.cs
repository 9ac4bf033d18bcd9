/*
 * Describes a die's face by names and numbers alone, so the record holds no object of a world and
 * compares by value. Of reads it from a face in play, Create looks the names up in the world
 * entered at that moment, and PutOn puts the result on the side a die has rolled.
 */
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>What a die shows, by the names of its actions: it means the same in every world.</summary>
internal sealed record ShownFace(
    string Action,
    int Value = EffectsValues.NO_VALUE,
    string? Second = null,
    int SecondValue = EffectsValues.NO_VALUE
)
{
    public static ShownFace Of(ActionFace face) =>
        face.EnableSecondAction
            ? new(face.BattleAction!.Name, face.ModifiedActionValue, face.SecondBattleAction!.Name, face.SecondModifiedActionValue)
            : new(face.BattleAction!.Name, face.ModifiedActionValue);

    public DiceFace Create() => Second is null ? new("", Value, Find(Action)) : new("", Value, Find(Action), SecondValue, Find(Second));

    /// <summary>As if the die had rolled this.</summary>
    public void PutOn(DiceInstance die)
    {
        die.Dice.GetDiceFaces()[die.RolledDiceFaceIndex] = Create();
        die.SetDiceFaceIndex(die.RolledDiceFaceIndex);
        die.UpdateActionValueModifier();
        die.UpdateDiceFace(updateOutline: true);
    }

    public override string ToString() =>
        $"{Action} {ActionFace.ValueText(Value)}".Trim() + (Second is null ? "" : $" and {new ShownFace(Second, SecondValue)}");

    /// <summary>
    /// The world's assets are searched first and the battle's action list second; a name in neither
    /// throws instead of giving a null action.
    /// </summary>
    private static BattleAction Find(string name) =>
        World.Current.Assets.Find<BattleAction>(name)
        ?? BattleActionsList.Instance.GetBattleAction(name)
        ?? throw new ArenaException($"There is no action {name}");
}
