namespace Ondrel.BattleActions;

/// <summary>Casts one action at an even heat and another at an odd one.</summary>
public sealed class EvenOddSoulHeatAction : SoulHeatCountingAction
{
    private const int FramesBeforeReset = 7;

    public BattleAction EvenAction { get; init; } = null!;

    public BattleAction OddAction { get; init; } = null!;

    /// <summary>For a face without a target or value.</summary>
    public int? CustomEvenCastAmount { get; init; }

    /// <inheritdoc cref="CustomEvenCastAmount"/>
    public int? CustomOddCastAmount { get; init; }

    /// <summary>An odd cast raises the player's heat.</summary>
    public bool SandshapingIncreaseSoulHeat { get; init; }

    /// <summary>Tells descriptions that the even action corrupts. It changes no cast.</summary>
    public bool EclipseBlast { get; init; }

    /// <summary>An even cast on a unit raises the player's heat.</summary>
    public bool EclipseBlastCorruptionIncreaseSoulHeat { get; init; }

    public override bool Deals(BattleActionInteractionEnum kind) => EvenAction.Deals(kind) || OddAction.Deals(kind);

    public bool IsOdd => int.IsOddInteger(Counter);

    protected override CustomBattleActionDescription DefaultDescription => new EvenOddSoulHeatCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        var isOdd = IsOdd;
        (isOdd ? OddAction : EvenAction).CastTargetAmount(target, amount, source);
        Finish(raisesHeat: isOdd ? SandshapingIncreaseSoulHeat : EclipseBlastCorruptionIncreaseSoulHeat);
    }

    public override void Cast(SceneObject? source)
    {
        var isOdd = IsOdd;
        var action = isOdd ? OddAction : EvenAction;
        if ((isOdd ? CustomOddCastAmount : CustomEvenCastAmount) is { } amount)
            action.CastAmount(amount, source);
        else
            action.Cast(source);
        Finish(raisesHeat: isOdd && SandshapingIncreaseSoulHeat);
    }

    private void Finish(bool raisesHeat)
    {
        if (raisesHeat)
            SoulHeat.Instance.MoreSoulHeat();
        if (ResetSoulHeatAfterUse)
            RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeReset, ResetCounter);
    }
}
