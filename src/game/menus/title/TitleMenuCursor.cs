namespace Tallbrook;

/// <summary>Glides along the title's ring to the entry that the player points at, and lights up once it rests there.</summary>
public sealed class TitleMenuCursor : Component
{
    private const float TweenDuration = .25f;

    private static readonly Vector3 HighlightScale = new(1.3f, 1.3f, 1);

    private bool isHighlight;

    public Sprite DefaultSprite { get; set; } = null!;

    public Sprite HighlightSprite { get; set; } = null!;

    public Image Image { get; set; } = null!;

    /// <summary>Spins the image while an entry is highlighted.</summary>
    public Turning RotateTween { get; set; } = null!;

    /// <summary>In their order on the ring.</summary>
    public List<TitleMenuItem> MenuItems { get; } = [];

    /// <summary>The entry on which the cursor stands, or to which it moves.</summary>
    public int ItemCursor { get; private set; }

    /// <summary>The player has pressed start, so the menu is live.</summary>
    public bool ItemsVisible { get; private set; }

    private RingOrbitUI Ring => field ??= Object.Get<RingOrbitUI>()!;

    public void SetItemCursor(int itemIndex)
    {
        if (itemIndex < 0 || itemIndex >= MenuItems.Count)
            return;
        ItemCursor = itemIndex;
        Ring.SetTargetPosition(MenuItems[itemIndex].Transform.LocalPosition);
    }

    public void OnItemHover(TitleMenuItem item)
    {
        var index = MenuItems.IndexOf(item);
        if (index < 0)
            return;
        isHighlight = true;
        if (index != ItemCursor || Ring.IsMoving())
            SetItemCursor(index);
        else
            UpdateSprite();
    }

    /// <summary>A highlight comes on only when the cursor rests, but goes out at once.</summary>
    public void SetHighlight(bool isHighlight)
    {
        this.isHighlight = isHighlight;
        if (!isHighlight)
            UpdateSprite();
    }

    public void SetItemLabelsVisible(bool isVisible)
    {
        ItemsVisible = true;
        foreach (var item in MenuItems)
            item.SetLabelVisible(isVisible);
    }

    public void UpdateSprite()
    {
        Image.Sprite = isHighlight ? HighlightSprite : DefaultSprite;
        TweenScale(isHighlight ? HighlightScale : Vector3.One);
        if (isHighlight)
            HighlightItemUnderCursor();
        else
            ClearItemHighlights();
        RotateTween.Enabled = isHighlight;
    }

    protected override void Start()
    {
        Ring.OnMoveStopCallback = UpdateSprite;
        foreach (var item in MenuItems)
            item.Transform.LocalPosition = Ring.SnapPosition(item.Transform.LocalPosition);
    }

    private void TweenScale(Vector3 scale)
    {
        World.Tweens.Kill(Image.Transform);
        Image.Transform.TweenScale(scale, TweenDuration);
    }

    private void HighlightItemUnderCursor() => MenuItems[ItemCursor].SetHighlight(isHighlighted: true);

    private void ClearItemHighlights()
    {
        foreach (var item in MenuItems)
            item.SetHighlight(isHighlighted: false);
    }
}
