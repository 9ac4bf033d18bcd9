namespace Ondrel;

/// <summary>The look of a node: it glows while the node is a choice or is being played, and is marked once it was visited.</summary>
public abstract class BaseNodeView : Component, IPointerHover
{
    public SceneObject VisitedHighlight { get; set; } = null!;

    public MouseOverButtons Tooltip { get; set; } = null!;

    public int RowIndex { get; set; } = -1;

    public NodeViewData? Data { get; protected set; }

    public bool IsCurrentlyHighlighted { get; private set; }

    /// <summary>The player has passed its row, and can't come back.</summary>
    public bool IsLeftBehind => !IsCurrentlyHighlighted && RowIndex >= 0 && RowIndex <= MapHandler.Instance.CurrentAreaLevelIndex;

    public virtual void SetData(NodeViewData data) { }

    public virtual void SetVisitedHighlight(bool wasVisited) => VisitedHighlight.SetActive(wasVisited && !IsCurrentlyHighlighted);

    public virtual void SetCurrentHighlight(bool isCurrent) => IsCurrentlyHighlighted = isCurrent;

    public void OnPointerEnter(PointerEvent pointer) => Tooltip.BeginHover();

    public void OnPointerExit(PointerEvent pointer) => Tooltip.EndHover();

    /// <summary>As if the pointer had come or gone.</summary>
    public void ToggleActionDescriptionPanel(bool value)
    {
        if (value)
            Tooltip.BeginHover();
        else
            Tooltip.EndHover();
    }

    /// <summary>Everything below that row counts as visited.</summary>
    public void OnRowIndexHighlightEvent(int rowIndex) => SetVisitedHighlight(RowIndex < rowIndex);
}

/// <summary>A word in place of a picture, for a node that has none.</summary>
public sealed class DefaultNodeView : BaseNodeView
{
    public Label Text { get; set; } = null!;

    public void SetData(string text) => Text.Text = text;
}
