namespace Ondrel.GameStates;

/// <summary>Keys lay the bag and the discard pile open, and close what is open.</summary>
public sealed class DrawPoolDiscardMouseKeyboardAction : Action
{
    public override void Execute(float d)
    {
        InputManager.GetUIShortcutInput(InputManager.GetDrawPoolButtonUp(), static () =>
            Bowl(BattleReferences.Instance.DiceBagButton)?.OpenDicePanel()
        );
        InputManager.GetUIShortcutInput(InputManager.GetDiscardButtonUp(), static () =>
            Bowl(BattleReferences.Instance.DiscardPoolButton)?.OpenDicePanel()
        );
    }

    private static DiceBagDiscardButton? Bowl(TransformReference button) => button.Value?.Object.Get<DiceBagDiscardButton>();
}
