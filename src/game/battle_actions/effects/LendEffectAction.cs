namespace Ondrel.BattleActions;

/// <summary>Gives an effect for one turn. The second effect takes back what the first has really added, and no more.</summary>
public sealed class LendEffectAction : GainTwoEffectsAction
{
    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        var lent = ((DefaultEffectAction)FirstEffectAction).Effect;
        var before = target.Effects.IsEffectActiveGetAmount(lent);
        FirstEffectAction.CastTargetAmount(target, amount, source);
        SecondEffectAction.CastTargetAmount(target, target.Effects.IsEffectActiveGetAmount(lent) - before, source);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            FirstEffectAction is DefaultEffectAction loan
                && SecondEffectAction is DefaultEffectAction { Effect: LoseEffectEndOfTurnEffect debt }
                && loan.Effect == debt.Effect,
            "The second action takes back what the first gives",
            nameof(SecondEffectAction)
        );
    }
}
