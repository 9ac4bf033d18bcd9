/*
 * Purifies by an amount taken from the player's chanting effect and then raises that effect, so
 * repeated casts climb. Subclasses build on CastTarget and add their own steps around it.
 */
namespace Ondrel.BattleActions;

/// <summary>Purifies by one more than the player has chanted so far, and adds to the song.</summary>
public class ChantingAction : BattleAction
{
    public PurifyAction PurifyAction { get; init; } = null!;

    public DefaultEffectAction GainChantingEffectAction { get; init; } = null!;

    public int GainChantingEffectAmount { get; init; } = 1;

    public static ChantingEffect ChantingEffect => PlayerEffectsList.Instance.ChantingEffect;

    protected override CustomBattleActionDescription DefaultDescription => new NonNormalChantingCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    /// <summary>
    /// With 3 chanting this gives 4. Outside a battle, or without player effects, it gives 1, so it
    /// can be asked at any time.
    /// </summary>
    public static int PurifyAmount() => 1 + (BattleHandler.InstanceOrNull?.PlayerEffects?.IsEffectActiveGetAmount(ChantingEffect) ?? 0);

    public override void CastTarget(SceneObject target, SceneObject? source)
    {
        // The amount is read before the song grows. The other way round, a chant would count
        // itself.
        PurifyAction.CastTargetAmountChanting(target, PurifyAmount(), source);
        AddChantingToPlayer(source, GainChantingEffectAmount);
        SpawnVFXOn(target);
    }

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        PurifyAction.AreaCastTargetAmountChanting(targets, PurifyAmount(), source);
        foreach (var target in targets)
            SpawnVFXOn(target);
        // Once for the whole cast, however many targets there are.
        AddChantingToPlayer(source, GainChantingEffectAmount);
    }

    public void AddChantingToPlayer(SceneObject? source, int amount) =>
        GainChantingEffectAction.CastTargetAmount(BattleHandler.Instance.PlayerSceneObject!, amount, source);
}
