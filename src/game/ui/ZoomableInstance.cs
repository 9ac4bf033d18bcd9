using System.Collections;

namespace Ondrel;

/// <summary>
/// Everything the player can inspect. Pointed at or focused, it grows a little and, after a moment, a tooltip opens
/// beside it. It doesn't look for the pointer itself: whoever finds it there calls <see cref="BeginHover"/>.
/// </summary>
public class ZoomableInstance : Component
{
    private Routine? hover,
        tooltipDelay,
        tooltipFadeIn,
        zoom;

    public bool EnableActionDescriptionPanel { get; set; }

    /// <summary>Real seconds before the tooltip opens, and in which it fades out.</summary>
    public FloatReference TooltipDelayReference { get; set; } = HoverFeel.Current.TooltipDelay;

    /// <summary>Grows in place of the thing itself.</summary>
    public Transform? TransformToZoom { get; set; }

    public FloatReference ZoomDurationReference { get; } = HoverFeel.Current.ZoomDuration;

    public AnimationCurveReference ZoomCurveReference { get; } = HoverFeel.Current.ZoomCurve;

    public float ZoomScale { get; set; } = 1.08f;

    public Response OnHoverEvent { get; } = new();

    public Response OnHoverExitEvent { get; } = new();

    public Vector3 OffsetHighlightPosition { get; set; }

    /// <summary>The frame that marks the focus stays where it was.</summary>
    public bool IgnoreHighlight { get; set; }

    /// <summary>The frame is a plain one, however small the thing is.</summary>
    public bool IgnoreChangeIconTinyObject { get; set; }

    /// <summary>The frame comes together with the tooltip.</summary>
    public bool UseActionDescriptionDelay { get; set; }

    /// <summary>Seconds that the frame waits, in place of that.</summary>
    public float DelayHighlight { get; set; }

    /// <summary>In canvas pixels; else the frame is as large as what the pointer hits.</summary>
    public Vector2? CustomHighlightSize { get; set; }

    /// <summary>The frame lies there, and is still as large as this thing.</summary>
    public SceneObject? CustomHighlightSceneObject { get; set; }

    /// <summary>Makes the frame that many times finer.</summary>
    public float CustomPixelsPerUnitMultiplier { get; set; } = 1;

    /// <summary>The frame takes in the number that hangs over the thing's edge. That of a tiny thing always does.</summary>
    public virtual bool IsFramedWithNumber => false;

    /// <summary>The scale at rest.</summary>
    public Vector3 DefaultScale { get; private set; }

    /// <summary>A hover has begun and not ended.</summary>
    public bool MouseOver { get; protected set; }

    /// <summary>While set, the hover doesn't end: something chosen stays large.</summary>
    public bool LockMouseOver { get; protected set; }

    /// <summary>The open tooltip. It belongs to this thing until it has faded out.</summary>
    public ActionDescriptionPanel? ActionDescriptionPanel { get; private set; }

    /// <summary>What the thing is and does can be read beside it, so its tooltip only explains the words of that.</summary>
    public bool IsDescribed { get; set; }

    /// <summary>What the tooltip stands beside, such as the card on which the thing lies.</summary>
    public SceneObject? Surroundings { get; set; }

    /// <inheritdoc cref="ActionDescriptionInstancePositioner.StandsBelow"/>
    public bool IsExplainedBelow { get; set; }

    /// <inheritdoc cref="ActionDescriptionInstancePositioner.Subject"/>
    protected virtual Rect TooltipSubject => Object.GetOutline();

    /// <summary>What the tooltip leaves in sight besides the thing itself: the unit, for its gauges and effects.</summary>
    protected virtual SceneObject? TooltipSurroundings => Surroundings ?? ActionDescriptionInstancePositioner.FindUnit(Object);

    /// <inheritdoc cref="ActionDescriptionInstancePositioner.SparesNeighbours"/>
    protected virtual bool TooltipSparesNeighbours => false;

    /// <inheritdoc cref="ActionDescriptionInstancePositioner.IsOnTower"/>
    protected virtual bool TooltipIsOnTower => false;

    protected bool IsTooltipPending => tooltipDelay is { HasEnded: false };

    private Transform ZoomTarget => TransformToZoom ?? Transform;

    /// <summary>For whoever hovers things in the pointer's place, one at a time.</summary>
    public static void MoveHover(ref ZoomableInstance? hovered, ZoomableInstance? next)
    {
        if (next == hovered)
            return;
        hovered.OrNull()?.EndHover();
        hovered = next;
        next?.BeginHover();
    }

    public virtual void BeginHover() => StartHover(withTooltip: true);

    public void BeginHoverWithoutTooltip() => StartHover(withTooltip: false);

    public virtual void EndHover()
    {
        if (LockMouseOver)
            return;
        hover?.Stop();
        if (!MouseOver)
            return;
        EndTooltip();
        Zoom(zoomingIn: false);
        MouseOver = false;
        InputManager.InstanceOrNull?.FadeHighlight();
        OnHoverExitEvent.Invoke();
    }

    /// <summary>Hover and zoom go on.</summary>
    public void EndHoverTooltipOnly()
    {
        if (!LockMouseOver && MouseOver)
            EndTooltip();
    }

    /// <summary>Something comes up that the player has to see: the tooltip makes way, and opens again where there is room.</summary>
    public void MoveTooltip()
    {
        if (!MouseOver)
            return;
        EndTooltip();
        ShowTooltip();
    }

    /// <summary>Opens the tooltip after its delay.</summary>
    public void ShowTooltip()
    {
        if (!Object.IsActive || !EnableActionDescriptionPanel)
            return;
        tooltipDelay?.Stop();
        tooltipDelay = Run(OpenTooltip());
    }

    /// <summary>Calls off a tooltip that is still to come.</summary>
    public void StopShowTooltip() => tooltipDelay?.Stop();

    public void HideTooltip()
    {
        tooltipFadeIn?.Stop();
        if (ActionDescriptionPanel is not { Object.IsActive: true } panel)
            return;
        panel.Fade(
            fadeIn: false,
            () =>
            {
                PoolHandler.InstanceOrNull?.StoreObject(panel.Object);
                ActionDescriptionPanel = null;
            },
            TooltipDelayReference.Value
        );
    }

    /// <summary>From the scale it has now, so that a quick in and out never jumps.</summary>
    public void Zoom(bool zoomingIn)
    {
        zoom?.Stop();
        if (!Object.IsActive)
            return;
        var target = ZoomTarget;
        var start = ZoomTarget.LocalScale;
        var end = zoomingIn ? DefaultScale * ZoomScale : DefaultScale;
        zoom = Run(
            RoutineUtility.CurveRoutine(
                ZoomDurationReference.Value,
                ZoomCurveReference.Value,
                (_, value) => target.LocalScale = Vector3.Lerp(start, end, Math.Clamp(value, 0, 1)),
                isRealtime: true
            )
        );
    }

    public void SetDefaultScale(float newScaleFactor) => DefaultScale = new(newScaleFactor);

    public void ResetToDefaultScale() => ZoomTarget.LocalScale = DefaultScale;

    public void ResetScale()
    {
        tooltipDelay?.Stop();
        ResetToDefaultScale();
    }

    protected override void Wake() => DefaultScale = ZoomTarget.LocalScale;

    protected override void OnActivated() => this.InvokeAfterFrame(ResetToDefaultScale);

    /// <summary>A thing that is put away under the pointer hears nothing of the pointer's leaving.</summary>
    protected override void OnDeactivated() => EndHover();

    /// <summary>Fills the tooltip, which is in its place already.</summary>
    protected virtual void InitializeActionDescriptionPanel() { }

    private void StartHover(bool withTooltip)
    {
        if (MouseOver || !Object.IsActive || hover is { HasEnded: false })
            return;
        hover = Run(Hover(withTooltip));
    }

    private IEnumerator Hover(bool withTooltip)
    {
        yield return Wait.EndOfStep;
        if (InputManager.InstanceOrNull is { IsJoystickBeingUsed: true } input)
            yield return Wait.Until(() => input.IsJoystickInteractionEnabled);
        MouseOver = true;
        Zoom(zoomingIn: true);
        if (withTooltip)
            ShowTooltip();
        InputManager.InstanceOrNull?.MoveToNextZoomableInstance(this);
        OnHoverEvent.Invoke();
    }

    /// <summary>One that is still to come is called off, an open one fades.</summary>
    private void EndTooltip()
    {
        if (!EnableActionDescriptionPanel)
            return;
        if (IsTooltipPending)
            StopShowTooltip();
        else
            HideTooltip();
    }

    private IEnumerator OpenTooltip()
    {
        yield return Wait.RealSeconds(TooltipDelayReference.Value);
        if (!EnableActionDescriptionPanel)
            yield break;
        ActionDescriptionPanel = ActionDescriptionPanel.OrNull()
            ?? PoolHandler.Instance.GetObject(TooltipTemplates.Panel).Get<ActionDescriptionPanel>()!;
        var positioner = ActionDescriptionPanel.ActionDescriptionInstancePositioner;
        positioner.Subject = TooltipSubject;
        positioner.StandBeside(TooltipSurroundings);
        positioner.SparesNeighbours = TooltipSparesNeighbours;
        positioner.IsOnTower = TooltipIsOnTower;
        positioner.StandsBelow = IsExplainedBelow;
        positioner.ReadingPlace = Object.GetAbove<ReadingPlace>();
        ActionDescriptionPanel.ForgetActionInstance();
        InitializeActionDescriptionPanel();
        if (IsDescribed)
            ActionDescriptionPanel.LeaveOutDescription();
        if (ActionDescriptionPanel.IsEmpty)
            yield break;
        tooltipFadeIn = this.InvokeAfterFrame(() => ActionDescriptionPanel?.Fade(fadeIn: true, null, TooltipDelayReference.Value));
    }
}
