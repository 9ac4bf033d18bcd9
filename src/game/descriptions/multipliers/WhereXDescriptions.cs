using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The action's own text tells what X is, with a place for the face's value.</summary>
public sealed class EngineAssaultCustomDescription : CustomBattleActionDescription<EngineAssaultAction>
{
    protected override string Describe(Amount amount, EngineAssaultAction action) =>
        WhereX(action.PurifyCorruptAction, FillRaw(action, amount.InText));
}

public sealed class FieryProjectionCustomDescription : CustomBattleActionDescription<FieryProjectionAction>
{
    protected override string Describe(Amount amount, FieryProjectionAction action) =>
        LineAbove(action.GainEffectAction, action.GainEffectAmount)
        + WhereX(action.PurifyCorruptAction, GetRawLocalizedDescription(action));

    protected override IEnumerable<Effect> EffectsOf(FieryProjectionAction action) => [action.Effect];
}

/// <summary>The action's own text tells what X is, with a place for the share.</summary>
public sealed class AnchorJudgementCustomDescription : CustomBattleActionDescription<AnchorJudgementAction>
{
    protected override string Describe(Amount amount, AnchorJudgementAction action) =>
        WhereX(action.PurifyAction, FillRaw(action, action.CorruptionPercentToPurify), y: amount.IsX);
}

/// <summary>The action's own text has a place for the dice that are counted.</summary>
public sealed class MadnessSurgeCustomDescription : WhereXTimesCustomDescription<MadnessSurgeAction>
{
    public DiceTier HexDiceTier { get; init; } = null!;

    public override string GetRawLocalizedDescription(BattleAction battleAction) =>
        SmartText.Format(
            base.GetRawLocalizedDescription(battleAction),
            SmartText.Format(Texts.GetLocalizedDieYouOwn(isTheAmountOf: true), HexDiceTier.GetDieInSentence())
        );

    protected override string Describe(Amount amount, MadnessSurgeAction action) =>
        GetActionDescription(amount, action, action.CorruptAction);
}
