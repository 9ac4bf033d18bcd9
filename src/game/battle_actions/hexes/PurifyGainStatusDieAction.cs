namespace Ondrel.BattleActions;

/// <summary>Purifies, at the price of a hex.</summary>
public sealed class PurifyGainStatusDieAction : HexedAction
{
    /// <summary>A purify, or a purifying lightning, which takes the face's value for its number of strikes.</summary>
    public BattleAction PurifyAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new PurifyGainStatusDiceCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        PurifyAction.CastTargetAmount(target, amount, source);
        GainHexesLater(1, source);
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        PurifyAction.AreaCastTargetAmount(targets, amount, source);
        GainHexesLater(1, source);
    }
}
