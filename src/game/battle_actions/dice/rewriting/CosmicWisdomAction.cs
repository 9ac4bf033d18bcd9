namespace Ondrel.BattleActions;

/// <summary>Replaces what corrupts, or what purifies, by the faintest purifying.</summary>
public sealed class CosmicWisdomAction : ChooseCorruptPurifyDieAction
{
    public const int NewValue = 1;

    public PurifyAction PurifyAction { get; init; } = null!;

    /// <summary>Seconds until the dice show what has become of them.</summary>
    public float VfxDelay { get; init; }

    /// <summary>Seconds until the cast is seen at the player.</summary>
    public float SecondVfxDelay { get; init; }

    /// <summary>Chosen dice go home at once, and change there all together.</summary>
    public bool ChooseDice { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new CosmicWisdomCustomDescription();

    public override void Cast(SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        var areChosen = DiceList.Count > 0;
        var table = UseOnEnemiesAndCompanions ? Hand.Concat(GetUnitDice(ignoreDisabledActions: false)) : Hand;
        var dice = (areChosen ? DiceList : table).Where(CheckInteraction).ToList();
        foreach (var die in dice)
        {
            die.ActionFace.Replace(Qualifies, PurifyAction, NewValue);
            die.UpdateActionValueModifier();
        }
        InvokeAlternatives.InvokeNowOrLater(SecondVfxDelay, SpawnSecondVFXOnPlayerPosition);
        PlaySFXIfVFXEnabled();
        if (areChosen && ChooseDice)
            SendHome(dice);
        ShowAndEnd(dice, areChosen && !ChooseDice, VfxDelay);
    }

    private bool Qualifies(BattleAction? action) => InteractWithCorruptAction ? action is CorruptAction : action is PurifyAction;
}
