namespace Ondrel;

/// <summary>Leads keys or a pad through the icons of one unit's effects, and above them to all else that the unit explains.</summary>
public sealed class UnitEffectsJoystickInput : BaseJoystickInput
{
    /// <summary>Counts moves down and up alone: from a row that was reached sideways, Up leads on to what stands above the effects.</summary>
    private int currentRowIndex;

    /// <summary>From the nearest to the effects up.</summary>
    private IReadOnlyList<UnitDetailJoystickInput> details = [];

    /// <summary>Has the focus, unless one of the effects has it.</summary>
    private UnitDetailJoystickInput? currentDetail;

    /// <summary>The faces below the effects, on the card of a sentinel.</summary>
    private DicePreviewJoystickInput? faces;

    public UnitEffects UnitEffects { get; set; } = null!;

    public int CurrentEffectInstanceIndex { get; private set; }

    /// <summary>Where Left and Right lead beyond the first and the last icon.</summary>
    public Action<Arrow>? GoOn { get; set; }

    /// <summary>There is something to lead through.</summary>
    public bool UnitHasDetail => HasEffect || Details.Any();

    private IEnumerable<UnitDetailJoystickInput> Details => details.Where(static detail => detail.HasAny);

    private IReadOnlyList<EffectInstance> Effects => UnitEffects.ActiveEffectsList;

    private bool HasEffect => Effects.Count > 0;

    /// <summary>As many as really stand beside each other.</summary>
    private int EffectInstanceAmountPerLine =>
        Math.Max(1, Effects.Count(icon => Math.Abs(icon.Transform.LocalPosition.Y - Effects[0].Transform.LocalPosition.Y) < 1));

    private int RowIndexAmount => (Effects.Count - 1) / EffectInstanceAmountPerLine + 1;

    /// <param name="found">What the unit shows above its effects, from the lowest up. What it doesn't have is left out.</param>
    public void InitializeUnitDetailJoystickInput(params IEnumerable<UnitDetailJoystickInput?> found) =>
        details = [.. found.OfType<UnitDetailJoystickInput>()];

    /// <param name="faces">Get the focus above the first row and below the last.</param>
    public void EnableInput(DicePreviewJoystickInput? faces = null)
    {
        this.faces = faces;
        CurrentEffectInstanceIndex = 0;
        currentRowIndex = 0;
        GoTo(HasEffect ? null : Details.FirstOrDefault());
        Enabled = true;
    }

    public void DisableInput()
    {
        Leave();
        currentDetail = null;
        Enabled = false;
    }

    public override ZoomableInstance? GetCurrentZoomableInstance() =>
        currentDetail is null ? Effects.ElementAtOrDefault(CurrentEffectInstanceIndex).OrNull() : currentDetail.Current;

    public override void OnAfterOptionPressed() => GetCurrentZoomableInstance()?.EndHover();

    public override void OnAfterResumePressed() => GetCurrentZoomableInstance()?.BeginHover();

    protected override void Step()
    {
        if (!IsLeading || !InputManager.GetAxisInput())
            return;
        if (currentDetail is { } detail)
            LeadThroughDetail(detail);
        else
            LeadThroughEffects();
    }

    /// <param name="detail">None leads to the effects.</param>
    private void GoTo(UnitDetailJoystickInput? detail)
    {
        currentDetail = detail;
        if (detail is null)
            GetCurrentZoomableInstance()?.BeginHover();
        else
            detail.GoToCharacterDetail();
    }

    private void Leave()
    {
        if (currentDetail is null)
            GetCurrentZoomableInstance()?.EndHover();
        else
            currentDetail.DisableCharacterDetail();
    }

    private void LeadThroughDetail(UnitDetailJoystickInput detail)
    {
        var side = InputManager.GetHorizontalAxisLeft() ? Arrow.Left : Arrow.Right;
        if (InputManager.GetVerticalAxisDown())
        {
            var below = Details.TakeWhile(other => other != detail).LastOrDefault();
            if (below is not null || HasEffect)
                Change(below);
        }
        else if (InputManager.GetVerticalAxisUp())
        {
            if (Details.SkipWhile(other => other != detail).ElementAtOrDefault(1) is { } above)
                Change(above);
        }
        else if (!detail.HasNeighbour(side))
            GoOn?.Invoke(side);
        else if (side == Arrow.Left)
            detail.AxisLeftInput();
        else
            detail.AxisRightInput();

        void Change(UnitDetailJoystickInput? next)
        {
            Leave();
            GoTo(next);
        }
    }

    /// <summary>Effects come and go while somebody looks at them, so there may be none left under the focus.</summary>
    private void LeadThroughEffects()
    {
        if (InputManager.GetHorizontalAxisLeft() && CurrentEffectInstanceIndex == 0)
        {
            GoOn?.Invoke(Arrow.Left);
            return;
        }
        if (InputManager.GetHorizontalAxisRight() && CurrentEffectInstanceIndex >= Effects.Count - 1)
        {
            GoOn?.Invoke(Arrow.Right);
            return;
        }
        GetCurrentZoomableInstance()?.EndHover();
        var perLine = EffectInstanceAmountPerLine;
        if (InputManager.GetHorizontalAxisLeft())
            CurrentEffectInstanceIndex--;
        else if (InputManager.GetHorizontalAxisRight())
            CurrentEffectInstanceIndex++;
        else if (InputManager.GetVerticalAxisDown() && currentRowIndex < RowIndexAmount - 1)
        {
            CurrentEffectInstanceIndex += perLine;
            currentRowIndex++;
        }
        else if (InputManager.GetVerticalAxisUp() && currentRowIndex > 0)
        {
            CurrentEffectInstanceIndex -= perLine;
            currentRowIndex--;
        }
        else if (faces is not null)
        {
            DisableInput();
            faces.ToggleUpdateDicePreviewJoystickInput(toggle: true);
            return;
        }
        else if (InputManager.GetVerticalAxisUp() && Details.FirstOrDefault() is { } above)
        {
            GoTo(above);
            return;
        }
        CurrentEffectInstanceIndex = Math.Clamp(CurrentEffectInstanceIndex, 0, Math.Max(0, Effects.Count - 1));
        GetCurrentZoomableInstance()?.BeginHover();
    }
}
