using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gives its owner another effect every turn, one less each time.</summary>
public sealed class SafeguardEffect : Effect
{
    public DefaultEffectAction EffectAction { get; init; } = null!;

    /// <summary>The mist gives at the end of its owner's turn, the safeguard as the player's turn begins.</summary>
    public bool UnholyMist { get; init; }

    protected override bool HasOwnText => false;

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        ApplyArmor(owner, effectAmount);
        return effectAmount - 1;
    }

    public void ApplyArmor(SceneObject owner, int amount) => EffectAction.CastTargetAmount(owner, amount, source: null);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var when = UnholyMist ? Texts.GetLocalizedString("AtTheEndOfItsTurn") : Texts.GetLocalizedString("AtTheStartOfYourTurn");
        var gain = Texts.GetLocalizedEffectOwnerReceiveEffectFormatted(EffectAction.Effect, amount);
        return Texts.GetLocalizedConditionActivationThenDecreaseFormatFormatted(when, gain[..^1], this, 1);
    }
}
