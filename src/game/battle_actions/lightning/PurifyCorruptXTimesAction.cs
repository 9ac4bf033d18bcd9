namespace Ondrel.BattleActions;

/// <summary>A few strikes, each as strong as its face says.</summary>
public sealed class PurifyCorruptXTimesAction : BattleAction
{
    public PurifiedLightningAction? PurifiedLightningAction { get; init; }

    /// <summary>In place of the other one.</summary>
    public CorruptedLightningAction? CorruptedLightningAction { get; init; }

    public int TimesAmount { get; init; } = 2;

    /// <summary>A blessing of the ferryman adds strikes to it.</summary>
    public bool TwinSmash { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new TwinSmashCustomDescription();

    private int MoreTimes => TwinSmash && CorruptedLightningAction is null ? VizuvodadOmensHandler.Instance.RunicOarOmenAction.Sum() : 0;

    public override bool Deals(BattleActionInteractionEnum kind) =>
        ((BattleAction?)CorruptedLightningAction ?? PurifiedLightningAction!).Deals(kind);

    public override void CastTargetAmount(SceneObject target, int purifyCorruptAmount, SceneObject? source)
    {
        if (CorruptedLightningAction is { } corrupting)
        {
            corrupting.SingleTargetCastDefault(target, TimesAmount, purifyCorruptAmount, source);
            return;
        }
        if (TwinSmash)
            VizuvodadOmensHandler.Instance.RunicOarFeedbackAction.Call();
        PurifiedLightningAction!.SingleTargetCastDefault(target, TimesAmount + MoreTimes, purifyCorruptAmount, source);
    }

    /// <summary>How often the action strikes, and how many of the strikes a blessing gives.</summary>
    public Amount GetTimesAmount() => new(TimesAmount, MoreTimes);
}
