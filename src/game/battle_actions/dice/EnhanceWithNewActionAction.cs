namespace Ondrel.BattleActions;

/// <summary>Makes something else of what purifies.</summary>
public sealed class EnhanceWithNewActionAction : EnhanceAction
{
    public BattleAction NewBattleAction { get; init; } = null!;

    /// <summary>The description says that the dice of enemies and sentinels may be chosen too.</summary>
    public bool AnyDice { get; init; }

    /// <summary>The Japanese description ends in a word that is not seen, for a sentence whose last line would break badly.</summary>
    public bool AddJapaneseVisualBugFix { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new EnhanceWithNewActionCustomDescription();

    public override bool Improves(DiceInstance diceInstance) => true;

    public override string DescribeOutcome(DiceInstance diceInstance) => "";

    protected override void Enhance(DiceInstance diceInstance, bool firstAction, bool secondAction)
    {
        var face = diceInstance.ActionFace;
        if (firstAction)
        {
            face.BattleAction = NewBattleAction;
            face.ActionValue = NewActionValue;
        }
        if (secondAction)
        {
            face.SecondBattleAction = NewBattleAction;
            face.SecondActionValue = NewActionValue;
        }
        face.UpdateActionValueModifier();
    }
}
