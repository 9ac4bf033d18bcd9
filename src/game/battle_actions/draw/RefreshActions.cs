/*
 * Both actions empty the player's UsedRuneIndexes with interaction switched off and then ask for
 * the choosing state after three frames, the second one activating an effect beforehand.
 */
namespace Ondrel.BattleActions;

/// <summary>Virtues that were used can be used again.</summary>
public sealed class RefreshAction : BattleAction
{
    public override void Cast(SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        PlayerCurrentRunes.Instance.UsedRuneIndexes.Clear();
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }
}

/// <summary>An effect comes first.</summary>
public sealed class ResetRunesApplyEffectAction : BattleAction
{
    public BattleAction EffectAction { get; init; } = null!;

    public OmenLogic TargetToApplyLogic { get; init; } = null!;

    public override void CastAmount(int amount, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        TargetToApplyLogic.ActivateOmen(EffectAction, amount, null, source);
        // The indexes are cleared whatever amount is, since amount goes only to the effect.
        PlayerCurrentRunes.Instance.UsedRuneIndexes.Clear();
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }
}
