namespace Ondrel.GameStates;

/// <summary>
/// The right mouse button opens a die, whosever it is, and shows all of its faces in place of its tooltip. With one in the hand
/// it puts that back.
/// </summary>
public sealed class OnMouseRightClickPreviewDice : Action
{
    public bool DicePreviewOn { get; private set; }

    private static Devices Devices => World.Current.Devices;

    /// <summary>Any press closes it, unless it asks about one of the faces.</summary>
    public override void Execute(float d)
    {
        var isRight = Devices.WasPressed(MouseButton.Right);
        if (!isRight && !Devices.WasPressed(MouseButton.Left))
            return;
        var hit = World.Current.Pointer.Hits is [var first, ..] ? first : null;
        if (hit?.GetAbove<DiceFaceInstance2D>() is not null)
            return;
        TryTurnOffDicePreview();
        if (!isRight)
            return;
        if (ActionInstance is { } held)
        {
            held.StopFollowingMouse();
            return;
        }
        if (hit?.GetAbove<DiceInstance>() is { } die)
            Show(die);
    }

    /// <summary>Whichever device has asked for it.</summary>
    public void Show(DiceInstance die)
    {
        DicePreviewOn = true;
        die.EndHoverTooltipOnly();
        BattleReferences.Instance.ActionDescriptionActionOwner.Set(die.ActionOwner);
        DiceChannels.Current.OnShowDicePreview.Raise(die.Dice);
    }

    /// <summary>Tells whether it was open.</summary>
    public bool TryTurnOffDicePreview()
    {
        if (!DicePreviewOn)
            return false;
        BattleReferences.Instance.ActionDescriptionActionOwner.Clear();
        DiceChannels.Current.OnHideDicePreview.Raise();
        return true;
    }

    public void OnHideDicePreview() => DicePreviewOn = false;
}
