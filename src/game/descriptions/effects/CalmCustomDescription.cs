using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What each die in the hand is worth, and then the action's own text.</summary>
public sealed class CalmCustomDescription : CustomBattleActionDescription<CalmAction>
{
    protected override string Describe(Amount amount, CalmAction action)
    {
        var frame = Without(Localized("EndTurnRemainDiceChant"), " {0} ", " {0}", "{0} ", "{0}").Replace("{1}", "{0}");
        var each = LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese(action.BattleAction.GetActionDescription(amount));
        return SmartText.Format(frame, each) + "\n" + GetRawLocalizedDescription(action);
    }

    protected override IEnumerable<Effect> EffectsOf(CalmAction action) => action.BattleAction.GetEffects();
}
