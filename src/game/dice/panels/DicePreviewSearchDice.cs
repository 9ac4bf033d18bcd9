namespace Ondrel;

/// <summary>A card that hands its die to the action that searches a bag.</summary>
public sealed class DicePreviewSearchDice : DicePreview
{
    public static new Template Template { get; } =
        NewTemplate<DicePreviewSearchDice>(nameof(DicePreviewSearchDice), static card => card.MakeChoosable(card.DiceChosen));

    public override void Populate(Dice die, bool diceReward, CompendiumItemState state) =>
        base.Populate(die, diceReward: false, CompendiumItemState.Discovered);

    public void DiceChosen() => BattleReferences.Instance.SearchDiceOnPoolAction?.DiceChosen(Dice!);
}
