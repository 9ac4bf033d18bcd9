/*
 * Moves the focus round a list made of the player's virtues followed by the hearts. Initialize
 * fills the list and switches the lead on, Step turns pushes into a new index, and MoveTo carries
 * the hover over. DisableHeartPreviewPanelJoystickInput hides the preview and returns the focus to
 * the battle's item or the upper bar.
 */
namespace Ondrel;

/// <summary>Leads round the meter with the player's virtues, and on to the hearts.</summary>
public sealed class HeartPreviewPanelJoystickInput : BaseJoystickInput
{
    /// <summary>
    /// Missing runes are dropped, so the list has no gaps. The hearts come last, and HighestVirtue
    /// relies on it: four virtues and the hearts make five entries, and the highest virtue is 3.
    /// </summary>
    private readonly List<ZoomableInstance> zoomableInstances = [];
    private int currentZoomableInstanceIndex;

    private static UpperHUDJoystickInput UpperBar => InputManager.UpperHUDJoystickInput;

    /// <summary>The meter stands upright, so the virtues lie one above the other, and the hearts beside them come last.</summary>
    private int HighestVirtue => Math.Max(zoomableInstances.Count - 2, 0);

    /// <param name="heart">Explains the hearts.</param>
    public void Initialize(IReadOnlyList<RuneInstance?> runeInstances, ZoomableInstance heart)
    {
        zoomableInstances.Clear();
        zoomableInstances.AddRange(runeInstances.OfType<RuneInstance>());
        zoomableInstances.Add(heart);
        if (!GameStateManager.Instance.IsOnChooseActionState)
            UpperBar.SetHeartPreviewOn(value: true);
        currentZoomableInstanceIndex = 0;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
        Enabled = true;
    }

    public override ZoomableInstance? GetCurrentZoomableInstance() =>
        zoomableInstances.ElementAtOrDefault(currentZoomableInstanceIndex).OrNull();

    public override void OnAfterOptionPressed() => CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);

    public override void OnAfterResumePressed() => CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);

    public void DisableHeartPreviewPanelJoystickInput()
    {
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        Enabled = false;
        DiceChannels.Current.OnHideHeartsPreview.Raise();
        UpperBar.SetHeartPreviewOn(value: false);
        if (GameStateManager.Instance.IsOnChooseActionState)
            InputManager.CurrentZoomableInstance?.BeginHover();
        else
        {
            UpperBar.SetDicePoolPanelOn(value: false);
            UpperBar.TakeFocusBack();
        }
    }

    /// <summary>
    /// Left and right go round the whole list, while up and down keep to the virtues. From the
    /// hearts, index 4 of five, up is clamped to 3 and down goes to 0.
    /// </summary>
    protected override void Step()
    {
        if (!IsLeading)
            return;
        // The preview also closes when the entry in focus is gone or inactive.
        if (
            InputManager.GetCancelButtonUp()
            || InputManager.GetAnyPanelButtonUp()
            || GetCurrentZoomableInstance() is not { Object.IsActive: true }
        )
            DisableHeartPreviewPanelJoystickInput();
        else if (InputManager.GetSelectButtonUp())
            World.Focus.Refuse();
        else if (IsPushed(Arrow.Left))
            Turn(1);
        else if (IsPushed(Arrow.Right))
            Turn(-1);
        else if (IsPushed(Arrow.Up))
            MoveTo(Math.Clamp(currentZoomableInstanceIndex + 1, 0, HighestVirtue));
        else if (IsPushed(Arrow.Down))
            MoveTo(currentZoomableInstanceIndex > HighestVirtue ? 0 : Math.Max(currentZoomableInstanceIndex - 1, 0));
    }

    /// <summary>
    /// Adding the count keeps the remainder from going negative: of five entries, one step back
    /// from 0 gives (0 - 1 + 5) % 5 = 4, the hearts.
    /// </summary>
    private void Turn(int way) => MoveTo((currentZoomableInstanceIndex + way + zoomableInstances.Count) % zoomableInstances.Count);

    private void MoveTo(int index)
    {
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: false);
        currentZoomableInstanceIndex = index;
        CurrentZoomableInstanceOnMouseOverExit(hasFocus: true);
    }
}
