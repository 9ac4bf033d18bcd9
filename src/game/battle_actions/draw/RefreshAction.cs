/*
 * Raises the shared rune-reset event with interaction switched off, then asks for the choosing
 * state after three frames; the event's listeners do the resetting.
 */
namespace Ondrel.BattleActions;

/// <summary>Virtues that were used can be used again.</summary>
public sealed class RefreshAction : BattleAction
{
    public VoidEvent OnResetUsedRunes => PlayerCurrentRunes.Instance.OnResetUsedRunes;

    public override void Cast(SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        OnResetUsedRunes.Raise();
        States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }
}
