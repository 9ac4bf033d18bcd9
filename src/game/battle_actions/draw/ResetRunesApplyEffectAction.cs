/*
 * Casts the effect through the omen logic, then raises the event that resets used runes, all
 * inside one stretch without player interaction.
 */
namespace Ondrel.BattleActions;

/// <summary>Gives an effect; then virtues that were used can be used again.</summary>
public sealed class ResetRunesApplyEffectAction : BattleAction
{
    public BattleAction EffectAction { get; init; } = null!;

    public OmenLogic TargetToApplyLogic { get; init; } = null!;

    public RefreshAction RefreshAction { get; init; } = null!;

    protected override CustomBattleActionDescription DefaultDescription => new ResetRunesApplyEffectCustomDescription();

    public override void CastAmount(int amount, SceneObject? source)
    {
        // Interaction stays closed until both steps are done, so the player cannot act between the
        // effect and the reset.
        States.TryEnterNoInteractionState();
        TargetToApplyLogic.ActivateOmen(EffectAction, amount, null, source);
        RefreshAction.OnResetUsedRunes.Raise();
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }
}
