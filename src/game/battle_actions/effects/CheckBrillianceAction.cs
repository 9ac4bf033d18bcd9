/*
 * Chooses between two effects by the player's brilliance, and casts just one of them on the
 * target.
 */
namespace Ondrel.BattleActions;

/// <summary>Something better happens to a player whose mind shines bright enough.</summary>
public sealed class CheckBrillianceAction : BattleAction
{
    private const int Enough = 50;

    public DefaultEffectAction ApplyEffectAction { get; init; } = null!;

    public DefaultEffectAction CriticalConfuseMultiplierEffectAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new CheckBrillianceCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // Exactly 50 is enough, 49 is not. Without player effects the comparison is with null,
        // which is false, so the ordinary effect is cast. The better effect gets a fixed 1 in
        // place of the cast's value.
        if (BattleHandler.Instance.PlayerEffects?.IsPlayerBrillianceGetAmount() >= Enough)
            CriticalConfuseMultiplierEffectAction.CastTargetAmount(target, 1, source);
        else
            ApplyEffectAction.CastTargetAmount(target, amount, source);
    }
}
