namespace Ondrel;

/// <summary>The row of a die or a sentinel in a list. What the player hasn't met has no name, and a tooltip that says why.</summary>
public abstract class CompendiumItem : MouseOverButtons, IPointerHover
{
    private const float TintDuration = .15f;
    private const int SilentFrames = 30;

    private Tween? tint;
    private Routine? silence;

    public CompendiumItemState CompendiumItemState { get; protected set; }

    /// <summary>The entry is the chosen one of its list.</summary>
    public bool Clicked
    {
        get => Row.IsChosen;
        protected set => Row.IsChosen = value;
    }

    public bool Started { get; private set; }

    /// <summary>The entry's row in a grid.</summary>
    public int LineIndex { get; protected set; }

    /// <summary>The entry's column in a grid.</summary>
    public int ElementIndex { get; protected set; }

    public ListRow Row { get; private set; } = null!;

    public Label NameText => Row.Label;

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    protected static CompendiumItemEvents Events => CompendiumItemEvents.Instance;

    /// <summary>The tooltip of whatever the compendium keeps back.</summary>
    public static ButtonDescriptionData? DescriptionOf(CompendiumItemState state) =>
        state switch
        {
            CompendiumItemState.Locked => AssetsReference.Asset<ButtonDescriptionData>("LockedEntry"),
            CompendiumItemState.Undiscovered => AssetsReference.Asset<ButtonDescriptionData>("UndiscoveredEntry"),
            _ => null,
        };

    /// <summary>For entries of any class. The list gives them their width.</summary>
    public static Template NewTemplate<T>(float iconSize = ListRow.IconSize)
        where T : CompendiumItem, new() => new(typeof(T).Name, thing => ((CompendiumItem)thing.Add<T>()).Build(iconSize)) { IsRect = true };

    public void OnClick()
    {
        MouseOver = false;
        if (!Clicked)
        {
            Clicked = true;
            RaisePreview();
            LockMouseOver = true;
        }
        RaiseSelect();
    }

    /// <summary>Leaves an entry alone that has only just been made.</summary>
    public void ResetClick()
    {
        if (Started)
            Deselect();
    }

    public virtual void Deselect()
    {
        LockMouseOver = false;
        ForceMouseExit();
    }

    /// <summary>Ends the hover whether or not there was one.</summary>
    public void ForceMouseExit()
    {
        Clicked = false;
        MouseOver = true;
        EndHover();
    }

    /// <summary>The list chooses the entry by itself: the player hasn't asked for a tooltip.</summary>
    public void ClickWithoutTooltip()
    {
        silence?.Stop();
        SetDisableButtonDescriptionData(value: true);
        EnableActionDescriptionPanel = false;
        OnClick();
        BeginHover();
        silence = RoutineHost.Instance.InvokeAfterMultipleFrames(SilentFrames, EndSilence);
    }

    /// <summary>Writes the entry anew, after a change of language or of mods.</summary>
    public abstract void Reload();

    public override void BeginHover()
    {
        if (!Clicked)
            RaiseMouseOver();
        if (!Clicked || DisableButtonDescriptionData)
        {
            Tint(Color.White);
            base.BeginHover();
        }
        else if (!IsTooltipPending)
            ShowTooltip();
    }

    public override void EndHover()
    {
        if (Clicked)
        {
            StopShowTooltip();
            HideTooltipOfChosen();
            return;
        }
        Tint(Row.NameColor);
        RaiseMouseExit();
        base.EndHover();
    }

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();

    protected override void Start()
    {
        base.Start();
        Started = true;
    }

    protected override void OnDeactivated() => HideTooltip();

    protected abstract void RaisePreview();

    protected abstract void RaiseSelect();

    protected abstract void RaiseMouseOver();

    protected abstract void RaiseMouseExit();

    protected virtual void HideTooltipOfChosen() => HideTooltip();

    protected void Show(CompendiumItemState state, string name, bool isForged = false)
    {
        EndSilence();
        tint?.Kill();
        ButtonDescriptionData = DescriptionOf(state);
        Row.Name = name;
        Row.State = state switch
        {
            CompendiumItemState.Locked => ListRowState.Locked,
            CompendiumItemState.Undiscovered => ListRowState.Unknown,
            _ => isForged ? ListRowState.Forged : ListRowState.Known,
        };
    }

    private void EndSilence()
    {
        SetDisableButtonDescriptionData(value: false);
        EnableActionDescriptionPanel = ButtonDescriptionData is not null;
    }

    private void Tint(Color color)
    {
        tint?.Kill();
        tint = NameText.TweenColor(color, TintDuration).Eased(Ease.OutQuad);
    }

    private void Build(float iconSize)
    {
        Row = ListRow.Add(new Box(Object).Row(Gaps.Lines), Gallery.Shared.Find("compendium/cube-starter"), OnClick);
        Button = Row.Button;
        // A whole row that grew would be cut off at the sides of its list.
        TransformToZoom = Row.Icon!.Sized(iconSize, iconSize).Transform;
        ZoomScale = 1.2f;
    }
}
