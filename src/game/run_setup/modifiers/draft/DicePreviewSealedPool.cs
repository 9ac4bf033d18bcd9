namespace Ondrel;

/// <summary>A card of the sealed pool: a click takes its die.</summary>
public sealed class DicePreviewSealedPool : DicePreview
{
    public static new Template Template { get; } =
        NewTemplate<DicePreviewSealedPool>(nameof(DicePreviewSealedPool), static card => card.MakeChoosable(card.DiceChosen));

    public override void Populate(Dice die, bool diceReward, CompendiumItemState state) =>
        base.Populate(die, diceReward: false, CompendiumItemState.Discovered);

    public void DiceChosen()
    {
        // The cards can still be clicked while the panel fades.
        if (!Object.GetAbove<DicePoolPanel>()!.IsOpened)
            return;
        var window = Dice3DSpawnPosition.Position with { Z = 0 };
        var pool = PlayerDiceHolder.Instance.DicePool;
        GainDiceAnimation.Spawn(Dice!, pool, window).StartAnimation(reshuffling: false);
        RunModifiersManager.Instance.CheckStellarParadoxRunModifierGainAdditionalDiceOnDiceRewardInstance(window, Dice!, pool);
        DiceChannels.Current.OnSealedPoolDiceChosen.Raise(Dice!);
    }
}
