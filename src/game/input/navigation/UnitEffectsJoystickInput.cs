/*
 * Moves one focus between a unit's effect icons and its optional detail, hovering the new target
 * and unhovering the old. EnableInput starts at the first icon, or in the detail if there are no
 * icons, and DisableInput drops whichever hover is active. In between, Step sends each directional
 * press to one of two handlers, chosen by unitDetailJoystickInputOn. UnitEffects must be set
 * before any of this, since the icon list is read from it afresh on each access.
 */
namespace Ondrel;

/// <summary>Leads keys or a pad through the icons of one unit's effects, and above them into the unit's own detail.</summary>
public sealed class UnitEffectsJoystickInput : BaseJoystickInput
{
    private int currentRowIndex;
    private bool unitDetailJoystickInputOn;

    public UnitEffects UnitEffects { get; set; } = null!;

    public UnitDetailJoystickInput? UnitDetailJoystickInput { get; private set; }

    public int CurrentEffectInstanceIndex { get; private set; }

    /// <summary>Where Left and Right lead beyond the first and the last icon.</summary>
    public Action<Arrow>? GoOn { get; set; }

    /// <summary>There is something to lead through.</summary>
    public bool UnitHasDetail => HasEffect || UnitDetailJoystickInput is not null;

    private IReadOnlyList<EffectInstance> Effects => UnitEffects.ActiveEffectsList;

    private bool HasEffect => Effects.Count > 0;

    /// <summary>As many as really stand beside each other.</summary>
    private int EffectInstanceAmountPerLine =>
        Math.Max(1, Effects.Count(icon => Math.Abs(icon.Transform.LocalPosition.Y - Effects[0].Transform.LocalPosition.Y) < 1));

    /// <summary>
    /// Rounds up: 7 icons at 3 per line give 6 / 3 + 1 = 3 rows, and 6 icons give 5 / 3 + 1 = 2.
    /// Without icons it is -1 / 1 + 1 = 0.
    /// </summary>
    private int RowIndexAmount => (Effects.Count - 1) / EffectInstanceAmountPerLine + 1;

    public void InitializeUnitDetailJoystickInput(UnitDetailJoystickInput? detail) => UnitDetailJoystickInput = detail;

    public void EnableInput()
    {
        CurrentEffectInstanceIndex = 0;
        currentRowIndex = 0;
        unitDetailJoystickInputOn = false;
        if (HasEffect)
            GetCurrentZoomableInstance()?.BeginHover();
        else
            GoToCharacterDetail();
        // Activation notes the current step in the base class, so IsLeading stays false until a
        // later one and the press that led here moves nothing.
        Enabled = true;
    }

    public void DisableInput()
    {
        // The flag must be read before it is reset below, as it tells which of the two holds the
        // hover.
        if (unitDetailJoystickInputOn)
            UnitDetailJoystickInput?.DisableCharacterDetail();
        else
            GetCurrentZoomableInstance()?.EndHover();
        unitDetailJoystickInputOn = false;
        Enabled = false;
    }

    /// <summary>
    /// Null when the list has shrunk below the index, so callers use a null-conditional call.
    /// </summary>
    public override ZoomableInstance? GetCurrentZoomableInstance() => Effects.ElementAtOrDefault(CurrentEffectInstanceIndex).OrNull();

    public override void OnAfterOptionPressed() => GetCurrentZoomableInstance()?.EndHover();

    public override void OnAfterResumePressed() => GetCurrentZoomableInstance()?.BeginHover();

    protected override void Step()
    {
        // Both handlers rely on this check for a direction, because their last branches take
        // whatever was not tested before: Right in the detail, Up among the icons.
        if (!IsLeading || !InputManager.GetAxisInput())
            return;
        if (unitDetailJoystickInputOn)
            LeadThroughDetail();
        else
            LeadThroughEffects();
    }

    private void GoToCharacterDetail()
    {
        UnitDetailJoystickInput?.GoToCharacterDetail();
        unitDetailJoystickInputOn = true;
    }

    private void LeadThroughDetail()
    {
        // Needs UnitHasDetail to have been true on enabling: without icons EnableInput sets the
        // flag even if there is no detail.
        var detail = UnitDetailJoystickInput!;
        if (InputManager.GetVerticalAxisDown())
        {
            if (!HasEffect)
            {
                detail.AxisDownInput();
                return;
            }
            detail.DisableCharacterDetail();
            unitDetailJoystickInputOn = false;
            // The index was left alone on the way up, so the focus returns to the icon it came
            // from.
            GetCurrentZoomableInstance()?.BeginHover();
        }
        else if (InputManager.GetVerticalAxisUp())
            detail.AxisUpInput();
        else if (!detail.HasNeighbours)
            GoOn?.Invoke(InputManager.GetHorizontalAxisLeft() ? Arrow.Left : Arrow.Right);
        else if (InputManager.GetHorizontalAxisLeft())
            detail.AxisLeftInput();
        else
            detail.AxisRightInput();
    }

    /// <summary>Effects come and go while somebody looks at them, so there may be none left under the focus.</summary>
    private void LeadThroughEffects()
    {
        if (InputManager.GetHorizontalAxisLeft() && CurrentEffectInstanceIndex == 0)
        {
            GoOn?.Invoke(Arrow.Left);
            return;
        }
        // Greater-or-equal also covers a list that has shrunk, even to none, where the bound is
        // -1.
        if (InputManager.GetHorizontalAxisRight() && CurrentEffectInstanceIndex >= Effects.Count - 1)
        {
            GoOn?.Invoke(Arrow.Right);
            return;
        }
        // Comes after the two exits above, which leave the icon's hover to GoOn, and before the
        // index changes, while the old icon can still be found.
        GetCurrentZoomableInstance()?.EndHover();
        var perLine = EffectInstanceAmountPerLine;
        if (InputManager.GetHorizontalAxisLeft())
            CurrentEffectInstanceIndex--;
        else if (InputManager.GetHorizontalAxisRight())
            CurrentEffectInstanceIndex++;
        else if (InputManager.GetVerticalAxisDown())
        {
            if (currentRowIndex < RowIndexAmount - 1)
            {
                CurrentEffectInstanceIndex += perLine;
                currentRowIndex++;
            }
        }
        else if (currentRowIndex > 0)
        {
            CurrentEffectInstanceIndex -= perLine;
            currentRowIndex--;
        }
        else if (UnitDetailJoystickInput is not null)
        {
            GoToCharacterDetail();
            return;
        }
        // A shorter last row needs this: with 5 icons at 3 per line, Down from index 2 gives 5,
        // which becomes 4. The inner Max keeps the upper bound at 0 for an empty list, since Clamp
        // throws when the maximum is below the minimum.
        CurrentEffectInstanceIndex = Math.Clamp(CurrentEffectInstanceIndex, 0, Math.Max(0, Effects.Count - 1));
        GetCurrentZoomableInstance()?.BeginHover();
    }
}
