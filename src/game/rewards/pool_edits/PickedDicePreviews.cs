namespace Ondrel;

/// <summary>The card of a die that the player owns: always known, and never shown as a reward.</summary>
public class DicePreviewConfirmDice : DicePreview
{
    public static new Template Template { get; } = NewTemplate<DicePreviewConfirmDice>(nameof(DicePreviewConfirmDice));

    public override void Populate(Dice die, bool diceReward, CompendiumItemState state) =>
        base.Populate(die, diceReward: false, CompendiumItemState.Discovered);
}

/// <summary>Such a card, to be picked for destroying or duplicating.</summary>
public sealed class DicePreviewChooseDice : DicePreviewConfirmDice
{
    public static new Template Template { get; } =
        NewTemplate<DicePreviewChooseDice>(nameof(DicePreviewChooseDice), static card => card.MakeChoosable(card.DiceChosen));

    public void DiceChosen() => PoolEditChannels.Current.OnDiceChosen.Raise(Dice!);
}
