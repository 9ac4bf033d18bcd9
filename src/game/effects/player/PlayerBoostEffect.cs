using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>More dice in the next draw, and those that the hand can't hold purify every enemy.</summary>
public sealed class PlayerBoostEffect : Effect
{
    /// <summary>Only the player ever carries the effect, so one number is enough.</summary>
    private int oldEffectAmount;

    /// <summary>Lends the effect its sentence.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    /// <summary>For each die that is lost.</summary>
    public int PurifyAmount { get; init; }

    public BattleActionAreaEnemyOmenLogic BattleActionAreaEnemyOmenLogic { get; init; } = null!;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        oldEffectAmount = 0;
        EffectIncreased(effectAmount, owner, source);
    }

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source)
    {
        PlayerDiceHolder.Instance.UpdateDrawDicesAmount(effectAmount - oldEffectAmount);
        oldEffectAmount = effectAmount;
    }

    public override string GetLocalizedDescription() =>
        base.GetLocalizedDescription() + GetDieDiscardedDuringDrawPhasePurificationDescription();

    /// <summary>With the line break before it.</summary>
    public string GetDieDiscardedDuringDrawPhasePurificationDescription() =>
        "\n"
        + SmartText.Format(
            Texts.GetLocalizedString("ForEach"),
            LanguagesIndexes.RemoveLastIfDotOrCommaAndIfNotJapaneseNorKoreanNorTraditionalChinese(
                PurifyAction.GetActionDescription(PurifyAmount).UppercaseFirst()
            ),
            Texts.GetLocalizedString("DieDiscardedDuringDrawPhase")
        );

    public void ActivatePlayerBoostPurification(int diceDiscardedAmount, SceneObject effectOwner, bool removeBoost)
    {
        BattleActionAreaEnemyOmenLogic.ActivateOmen(null, diceDiscardedAmount * PurifyAmount);
        if (removeBoost)
            effectOwner.Effects.RemoveEffect(this, activateFeedback: true);
    }
}
