/*
 * Words the actions that purify or corrupt. The usual form nests two texts: the inner one says
 * what is done and how much, the outer one, picked by the action's target data, says to whom.
 * Actions of several blows build a single blow through DescribeBlow and hand it to the localized
 * "X times" sentence together with a count.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What purifies or corrupts, and whom.</summary>
public abstract class PurifyCorruptCustomDescription<T> : CustomBattleActionDescription<T>
    where T : BattleAction
{
    /// <summary>
    /// The inner text is filled first, and the finished sentence then takes its place in the
    /// target's text.
    /// </summary>
    protected override string Describe(Amount amount, T action) =>
        SmartText.Format(GetTargetCorruptPurifyLocalized(action), SmartText.Format(GetRawLocalizedDescription(action), amount.InText));

    /// <summary>Says whom it hits, around the sentence that says what it does.</summary>
    protected static string GetTargetCorruptPurifyLocalized(T action) => Localized(action.TargetData?.TargetCorruptPurifyID ?? "AnyCP");

    /// <summary>One of several blows, without the stop.</summary>
    protected static string DescribeBlow(bool isPurifying, object amount, T action) =>
        SmartText.Format(GetTargetCorruptPurifyLocalized(action), Fill(isPurifying ? "Purify_D" : "Corrupt_D", amount)).RemoveLast();
}

public sealed class PurifyDescription : PurifyCorruptCustomDescription<PurifyAction>;

public sealed class CorruptDescription : PurifyCorruptCustomDescription<CorruptAction>;

/// <summary>Purifies, and tells in its own words how it grows.</summary>
public sealed class PurgingAnchorCustomDescription : CustomBattleActionDescription<PurgingAnchorAction>
{
    /// <summary>
    /// The plain purify action words the first line with the same amount, bonus included; this
    /// action's own text tells only the growth.
    /// </summary>
    protected override string Describe(Amount amount, PurgingAnchorAction action) =>
        BattleActionsList.Instance.PurifyAction.GetActionDescription(amount)
        + "\n"
        + SmartText.Format(GetRawLocalizedDescription(action), action.PurifyAmountToIncrease);
}

public sealed class SeaRequiemCustomDescription : CustomBattleActionDescription<SeaRequiemAction>
{
    protected override string Describe(Amount amount, SeaRequiemAction action) =>
        SmartText.Format(GetRawLocalizedDescription(action), amount.InText, action.SeaRequiemIncreaseAmount);
}

/// <summary>Tells the chances too, as they are for this caster.</summary>
public sealed class ConfuseCustomDescription : PurifyCorruptCustomDescription<ConfuseAction>
{
    protected override string Describe(Amount amount, ConfuseAction action)
    {
        // Outside a battle InstanceOrNull is null, and null compared with true gives false, so the
        // chances told are those of a caster who is not the player.
        var isPlayers = BattleHandler.InstanceOrNull?.IsSourcePlayer(BattleReferences.Instance.ActionDescriptionActionOwner.Value) == true;
        var start = action.StartingPurifyChanceAmount;
        // A raised chance is told as a bonus on the starting one: from 50 to 60 reads "60(50+10)",
        // and the other outcome gets 100 - 60 = 40.
        var chance = action.GetPurifyChanceAmount(isPlayers, description: true);
        return SmartText.Format(
            GetTargetCorruptPurifyLocalized(action),
            SmartText.Format(GetRawLocalizedDescription(action), new Amount(start, chance - start).InText, 100 - chance, amount.InText)
        );
    }
}

/// <summary>How hard each strike is, and how often it strikes.</summary>
public sealed class LightningCustomDescription : PurifyCorruptCustomDescription<LightningAction>
{
    public override bool HasOwnText => false;

    protected override string Describe(Amount amount, LightningAction action)
    {
        // A RandomLightningAction purifies only while its Corrupt is false. Lightning that matches
        // neither pattern is worded as corruption.
        var isPurifying = action is PurifiedLightningAction or RandomLightningAction { Corrupt: false };
        // The face's amount is the number of strikes here, while the strength of each comes from
        // the action with its modifiers counted in.
        var text = LocalizationManager.Instance.GetLocalizedXTimesFormatted(
            DescribeBlow(isPurifying, action.CorruptPurifyAmountWithModifier, action),
            amount
        );
        return action is SharkRushAction ? text + "\n" + Localized("CorruptionNotIncreasedByCorruptionModifier") : text;
    }
}

public sealed class TwinSmashCustomDescription : PurifyCorruptCustomDescription<PurifyCorruptXTimesAction>
{
    public override bool HasOwnText => false;

    /// <summary>
    /// The roles are the reverse of lightning's: the face's amount is the strength of a blow, and
    /// the action supplies the count. Without a CorruptedLightningAction the blows are worded as
    /// purifying.
    /// </summary>
    protected override string Describe(Amount amount, PurifyCorruptXTimesAction action) =>
        LocalizationManager.Instance.GetLocalizedXTimesFormatted(
            DescribeBlow(action.CorruptedLightningAction is null, amount.InText, action),
            action.GetTimesAmount()
        );
}
