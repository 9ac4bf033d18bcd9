using System.Numerics;

namespace Ondrel.Engine;

/// <summary>
/// Shows a part of something higher than itself. The rectangle needs a <see cref="Mask"/> and something the pointer hits.
/// </summary>
public sealed class ScrollView : Component, IPointerScroll, IPointerDrag
{
    private const float NotchHeight = 90,
        Approach = .3f;

    private float glide,
        shownPosition = float.NaN,
        shownSize;

    public RectTransform? Content { get; set; }

    /// <summary>Seen only while there is something to scroll.</summary>
    public ScrollBar? Bar { get; set; }

    /// <summary>From 1 at the top to 0 at the bottom.</summary>
    public Response<float> OnValueChanged { get; } = new();

    /// <summary>From 1 at the top to 0 at the bottom; 1 when there is nothing to scroll.</summary>
    public float Position
    {
        get => CanScroll ? 1 - Scrolled / Hidden : 1;
        set
        {
            glide = 0;
            ScrollBy((1 - Math.Clamp(value, 0, 1)) * Hidden - Scrolled);
        }
    }

    public bool CanScroll => Hidden > 0;

    private RectTransform View => (RectTransform)Transform;

    private float Hidden => Content is null ? 0 : Math.Max(0, Content.Size.Y - View.Size.Y);

    /// <summary>How much of the content lies above the view.</summary>
    private float Scrolled => Content is null ? 0 : Content.LocalPosition.Y + Content.Rect.YMax - View.Rect.YMax;

    public void OnScroll(PointerEvent pointer) => glide -= pointer.Scrolled * NotchHeight;

    public void OnDrag(PointerEvent pointer)
    {
        glide = 0;
        ScrollBy(pointer.Moved.Y / View.WorldScale.Y);
    }

    /// <summary>Scrolls just as far as needed to see a rectangle of the content.</summary>
    public void Reveal(RectTransform rect)
    {
        var place = View.PointFromWorld(rect.PointToWorld(new(rect.Rect.Position, 0))).Y;
        if (place < View.Rect.Y)
            ScrollBy(View.Rect.Y - place);
        else if (place + rect.Size.Y > View.Rect.YMax)
            ScrollBy(View.Rect.YMax - place - rect.Size.Y);
    }

    protected internal override void Wake() => Bar?.OnValueChanged.Add(value => Position = value);

    protected internal override void LateStep()
    {
        if (Math.Abs(glide) > .5f)
        {
            ScrollBy(glide * Approach);
            glide *= 1 - Approach;
        }
        else
            ScrollBy(0);
        var position = Position;
        var size = Content is null ? 1 : Math.Min(1, View.Size.Y / Math.Max(1, Content.Size.Y));
        if (Bar is not null && size != shownSize)
        {
            Bar.Size = size;
            Bar.Object.SetActive(size < 1);
        }
        shownSize = size;
        if (position == shownPosition)
            return;
        Bar?.SetValueWithoutNotify(position);
        if (!float.IsNaN(shownPosition))
            OnValueChanged.Invoke(position);
        shownPosition = position;
    }

    /// <summary>Never beyond an end of the content.</summary>
    private void ScrollBy(float distance)
    {
        if (Content is null)
            return;
        var change = Math.Clamp(Scrolled + distance, 0, Hidden) - Scrolled;
        if (change != 0)
            Content.AnchoredPosition += new Vector2(0, change);
    }
}
