namespace Ondrel;

/// <summary>The die that a sentinel rolls at one of its levels.</summary>
[Kind("sentinel_dice")]
public sealed class CompanionDice : Dice
{
    public Character? Character { get; init; }

    public override Character? Owner => Character;
}
