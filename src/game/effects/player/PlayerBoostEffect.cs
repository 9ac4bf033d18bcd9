using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>More dice in the next draw, and those that the hand can't hold purify every enemy.</summary>
public sealed class PlayerBoostEffect : DrawAmountEffect
{
    /// <summary>Only quoted in the description.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    /// <summary>For each die that is lost.</summary>
    public int PurifyAmount { get; init; }

    public BattleActionAreaEnemyOmenLogic BattleActionAreaEnemyOmenLogic { get; init; } = null!;

    protected override int DicePerPoint => 1;

    public override string GetLocalizedDescription() =>
        base.GetLocalizedDescription() + GetDieDiscardedDuringDrawPhasePurificationDescription();

    /// <summary>With the line break before it.</summary>
    public string GetDieDiscardedDuringDrawPhasePurificationDescription() =>
        "\n"
        + Texts.Format(
            "ForEach",
            LanguagesIndexes.RemoveLastIfDotOrCommaAndIfNotJapaneseNorKoreanNorTraditionalChinese(
                PurifyAction.GetActionDescription(PurifyAmount).UppercaseFirst()
            ),
            Texts.GetLocalizedString("DieDiscardedDuringDrawPhase")
        );

    public void ActivatePlayerBoostPurification(int diceDiscardedAmount, SceneObject effectOwner, bool removeBoost)
    {
        BattleActionAreaEnemyOmenLogic.ActivateOmen(battleAction: null, diceDiscardedAmount * PurifyAmount);
        if (removeBoost)
            effectOwner.Effects.RemoveEffect(this);
    }
}
