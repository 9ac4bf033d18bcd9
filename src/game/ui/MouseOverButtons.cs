namespace Ondrel;

/// <summary>A button that grows while it is pointed at, and that keys can press as well.</summary>
public class MouseOverButtons : ZoomableInstance
{
    /// <summary>Between battles it does not react.</summary>
    public bool DisableInteractionDuringNonBattleState { get; set; }

    public Button? Button { get; set; }

    /// <summary>Leads from a button that takes something back to what it takes, for Cancel would leave the whole screen.</summary>
    public Arrow? WayBack { get; set; }

    /// <summary>What its tooltip says. Without it there is none.</summary>
    public ButtonDescriptionData? ButtonDescriptionData
    {
        get;
        set
        {
            field = value;
            EnableActionDescriptionPanel = value is not null;
        }
    }

    public bool DisableButtonDescriptionData { get; private set; }

    /// <summary>Something else shows what the button is about, such as the card beside a list.</summary>
    public bool ExternalButtonDescriptionData { get; set; }

    /// <summary>Above the end of the turn there is little room below the last enemy's effects.</summary>
    protected override bool TooltipSparesNeighbours => true;

    public bool HideButtonDescriptionData => DisableButtonDescriptionData || ExternalButtonDescriptionData;

    public void SetDisableButtonDescriptionData(bool value) => DisableButtonDescriptionData = value;

    public bool IsButtonClickable() =>
        Button is { Interactable: true } && (HideButtonDescriptionData || ButtonDescriptionData?.IsButtonClickable() != false);

    /// <summary>Zoom and tooltip go with the click.</summary>
    public void ClickButton()
    {
        if (!IsButtonClickable())
            return;
        Button!.Click();
        EndHover();
    }

    /// <summary>For a button that has changed its meaning under the pointer.</summary>
    public void RefreshTooltip()
    {
        if (!MouseOver)
            return;
        EndHover();
        BeginHover();
    }

    public void ResetButton() => ResetScale();

    public override void BeginHover()
    {
        if (!IsActive || DisableInteractionDuringNonBattleState && InputManager.IsBetweenBattles)
            return;
        if (!MouseOver && !HideButtonDescriptionData)
            ButtonDescriptionData?.OnButtonHover();
        base.BeginHover();
    }

    protected override void Start()
    {
        Button ??= Object.GetAbove<Button>();
        ResetScale();
    }

    protected override void InitializeActionDescriptionPanel() =>
        ActionDescriptionPanel!.InitializeButtonDescription(ButtonDescriptionData!);
}
