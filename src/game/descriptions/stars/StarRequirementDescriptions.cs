/*
 * Builds descriptions that open with the requirement of a star ability and go on with what the
 * action does. GetActionDescription in the base class fixes that order, and its subclasses replace
 * the second half, GetActionLocalizedDescription, along with the action type and the effects. The
 * prediction class stands outside this family: it takes the star ability from its action and joins
 * all its lines in one method. The casts rely on a description being given the kind of action that
 * its ActionType names.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Names the orb that the action needs, and then says what the action does.</summary>
public class StarRequirementCustomDescription : CustomBattleActionDescription
{
    /// <summary>
    /// Has to be set at creation, because the requirement line reads it without a null check.
    /// </summary>
    public StarAbility StarAbility { get; init; } = null!;

    protected override Type ActionType => typeof(BattleAction);

    public string GetRequirementLocalizedDescription() => StarAbility.GetLocalizedRequirement();

    public override string GetActionDescription(Amount amountModified, BattleAction battleAction) =>
        GetRequirementLocalizedDescription() + "\n" + GetActionLocalizedDescription(amountModified, battleAction);

    /// <summary>
    /// A bare BattleAction offers no effect to read here; subclasses cast to their own action to
    /// reach one.
    /// </summary>
    public override IEnumerable<Effect> GetEffects(BattleAction battleAction) => [];

    /// <summary>
    /// The part after the requirement. Override this and not GetActionDescription, so that the orb
    /// stays on the first line.
    /// </summary>
    protected virtual string GetActionLocalizedDescription(Amount amount, BattleAction battleAction) =>
        FillRaw(battleAction, amount.InText);
}

public class EffectStarRequirementCustomDescription : StarRequirementCustomDescription
{
    public override bool HasOwnText => false;

    protected override Type ActionType => typeof(DefaultEffectAction);

    public override IEnumerable<Effect> GetEffects(BattleAction battleAction) => [((DefaultEffectAction)battleAction).Effect];

    protected override string GetActionLocalizedDescription(Amount amount, BattleAction battleAction) =>
        EffectCustomDescription.DescribeGain(amount, (DefaultEffectAction)battleAction);
}

public sealed class MercifulConvergenceCustomDescription : EffectStarRequirementCustomDescription
{
    /// <summary>
    /// The inherited GetEffects and the base text cast to DefaultEffectAction, so this action has
    /// to remain one.
    /// </summary>
    protected override Type ActionType => typeof(MercifulConvergenceAction);

    protected override string GetActionLocalizedDescription(Amount amount, BattleAction battleAction)
    {
        var action = (MercifulConvergenceAction)battleAction;
        return base.GetActionLocalizedDescription(amount, action)
            + "\n"
            + action.StarAbility.GetLocalizedActivation(action.KarmicOrbActivationAmount);
    }
}

public sealed class PredictionConvergenceCustomDescription : CustomBattleActionDescription<PredictionConvergenceAction>
{
    /// <summary>
    /// The gain's text loses its last character because the ForEach frame goes on after it.
    /// MoveOrbAmount may be negative, and the sign is dropped for the text: -2 reads as 2.
    /// </summary>
    protected override string Describe(Amount amount, PredictionConvergenceAction action) =>
        string.Join(
            '\n',
            action.StarAbilityToUse.GetLocalizedRequirement(),
            Localized("DiscardAllDiceFromHand"),
            LanguagesIndexes.AddDotIfJapaneseOrKoreanOrTraditionalChinese(
                Texts.Format(
                    "ForEach",
                    action.GainAstriumAction.GetActionDescription(amount).RemoveLast(),
                    GetRawLocalizedDescription(action)
                )
            ),
            Localized("DrawTheSameAmount"),
            action.MoveOrbsAction.GetActionDescription(Math.Abs(action.MoveOrbAmount))
        );

    protected override IEnumerable<Effect> EffectsOf(PredictionConvergenceAction action) => [action.GainAstriumAction.Effect];
}

public sealed class CometConvergenceCustomDescription : StarRequirementCustomDescription
{
    protected override Type ActionType => typeof(CometConvergenceAction);

    public override IEnumerable<Effect> GetEffects(BattleAction battleAction) =>
        [((CometConvergenceAction)battleAction).CosmicDustAction.Effect];

    /// <summary>
    /// Two amounts are at work: the one passed in belongs to the blow, while the dust brings its
    /// own from the action.
    /// </summary>
    protected override string GetActionLocalizedDescription(Amount amount, BattleAction battleAction)
    {
        var action = (CometConvergenceAction)battleAction;
        // The blow is put inside the ForEach sentence, so a closing dot or comma would stand in
        // the middle of it.
        var blow = LanguagesIndexes.RemoveLastIfDotOrCommaAndIfNotJapaneseNorKoreanNorTraditionalChinese(
            action.PurifyCorruptAction.GetActionDescription(amount)
        );
        return action.CosmicDustAction.GetActionDescription(action.CosmicDustAmount)
            + "\n"
            + Texts.Format("ForEach", blow, GetRawLocalizedDescription(action));
    }
}
