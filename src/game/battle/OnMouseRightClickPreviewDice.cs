namespace Ondrel.GameStates;

/// <summary>The right mouse button opens a die and shows all of its faces.</summary>
public sealed class OnMouseRightClickPreviewDice : Action
{
    public bool DicePreviewOn { get; private set; }

    public override void Execute(float d) { }

    public void TryTurnOffDicePreview() => DicePreviewOn = false;
}
