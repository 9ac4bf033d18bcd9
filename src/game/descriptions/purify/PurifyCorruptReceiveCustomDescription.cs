using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Told from the side of the unit that is hit: "You take 2 corruption."</summary>
public sealed class PurifyCorruptReceiveCustomDescription : CustomBattleActionDescription<BattleAction>
{
    private const string Receive = nameof(Receive);

    public override void CheckPair(AssetCheck check, BattleAction battleAction)
    {
        base.CheckPair(check, battleAction);
        check.That(battleAction.TargetData is not null, "TargetData is missing");
        if (battleAction.TargetData is { } target)
            check.HasText(target.TargetCorruptPurifyID + Receive, nameof(TargetData));
    }

    /// <summary>On a sentinel's die, the sentinel is the one that is hit.</summary>
    public string DescribeForSentinel(Amount amount, BattleAction action) =>
        Texts.Format("CastingSentinelCPReceive", FillRaw(action, amount.InText));

    protected override string GetKey(BattleAction battleAction) => base.GetKey(battleAction) + Receive;

    /// <summary>In the future tense the place of the amount stays, for the caller to fill.</summary>
    protected override string Describe(Amount amount, BattleAction action) =>
        Texts.Format(
            action.TargetData!.TargetCorruptPurifyID + Receive,
            amount.Base == Amount.Future ? GetRawLocalizedDescription(action) : FillRaw(action, amount.InText)
        );
}
