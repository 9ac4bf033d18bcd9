using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>What a <see cref="Trial"/> can't tell, for it depends on faces that the chosen die does not show, or on its being a hex.</summary>
internal static class HandWorth
{
    private const float Hex = 4,
        UsualGain = 3.5f;

    /// <summary>Nothing for a move that a trial judges.</summary>
    public static float? Of(Move move) =>
        move.Chosen is not [var die, ..]
            ? null
            : move.Face.BattleAction switch
            {
                CursedPredictionAction => GainOfTurning(die) - Hex * move.Face.ModifiedActionValue,
                PrecisionAction or PaidPrecisionAction => GainOfTurning(die),
                CopycatAction => Worth.Of(die.Dice),
                MoonBathAction => Hex + move.Face.ModifiedActionValue,
                _ => null,
            };

    /// <summary>For the player, on that die. The less an enemy's face corrupts, the better.</summary>
    public static float Of(ActionFace face, DiceInstance die) =>
        die.DiceOwnerEnum != DiceOwnerEnum.ENEMY ? Worth.Of(face)
        : face.IsPurifyCorruptAction(corrupt: true) ? -face.ModifiedActionValue
        : -1;

    /// <summary>Outside any battle.</summary>
    public static float? Usual(BattleAction? action) =>
        action switch
        {
            CursedPredictionAction => 0,
            PrecisionAction or PaidPrecisionAction or CopycatAction or MoonBathAction => UsualGain,
            _ => null,
        };

    private static float GainOfTurning(DiceInstance die) => die.Dice.GetDiceFaces().Max(face => Of(face, die)) - Of(die.ActionFace, die);
}
