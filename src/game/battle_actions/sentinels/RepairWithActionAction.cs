namespace Ondrel.BattleActions;

/// <summary>A repair, followed by another action.</summary>
public sealed class RepairWithActionAction : RepairAction
{
    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>Finds the targets of <see cref="BattleAction"/>.</summary>
    public OmenLogic ActionLogic { get; init; } = null!;

    /// <summary>The action's own text tells what follows, in place of the other action's.</summary>
    public bool UseDirectDescription { get; init; }

    /// <summary>Only changes the wording.</summary>
    public bool AllSentinels { get; init; }

    /// <summary>A single sentinel gets back the effects that it had when it broke.</summary>
    public bool RestorePreviousEffects { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new RepairWithActionCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => BattleAction.Deals(kind);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        if (RestorePreviousEffects)
            GetAliveCompanion(target).Sentinel.CompanionEffects.NextTimeRepairedRestorePreviousEffects = true;
        CastTarget(target, source);
        ActionLogic.ActivateOmen(BattleAction, amount, source: source);
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        var total = amount * targets.Count;
        AreaCastTarget(targets, source);
        AfterFrames(4, () => ActionLogic.ActivateOmen(BattleAction, total, source: source));
    }
}
