/*
 * Relieves all targets by the amount a chant would purify, then gives the player 1 chanting, once
 * per cast. Relief comes first, so this cast's own point doesn't count: with 2 chanting it
 * relieves 3.
 */
namespace Ondrel.BattleActions;

/// <summary>A chant that relieves instead of purifying.</summary>
public sealed class SearingRitualAction : BattleAction
{
    public ReliefDefaultEffectAction ReliefDefaultEffectAction { get; init; } = null!;

    /// <summary>Gives the player the effect.</summary>
    public DefaultEffectAction ChantingAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new SearingRitualCustomDescription();

    public static int GetReliefAmount() => BattleActions.ChantingAction.PurifyAmount();

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        ReliefDefaultEffectAction.AreaCastTargetAmount(targets, GetReliefAmount(), source);
        ChantingAction.CastTargetAmount(BattleHandler.Instance.PlayerSceneObject!, 1, source);
    }
}
