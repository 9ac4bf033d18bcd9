namespace Ondrel;

/// <summary>Moves the view along the tower. While the view moves, the player can neither drag it nor press a node.</summary>
public sealed class MapScroll : Component
{
    /// <summary>A shorter way is not worth moving for.</summary>
    public const float MINIMUM_DISTANCE = 50;

    /// <summary>How far the view keeps from its limits.</summary>
    public const float Margin = 10;

    private const int MostLevelsOfShortHeart = 4;

    private const float TargetScrollDuration = .5f,
        TopBottomScrollDuration = 2.6f,
        TopBottomScrollDurationOndrelsHeart = 1.2f,
        TopBottomScrollDelay = 1.4f,
        JoystickTargetScrollDuration = .3f;

    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>The highest point that can stand in the middle of the view.</summary>
    public RectTransform TopLimit { get; set; } = null!;

    /// <summary>The lowest point that can stand in the middle of the view.</summary>
    public RectTransform BottomLimit { get; set; } = null!;

    public SceneObject InputBlocker { get; set; } = null!;

    public SoundEvent? MapScrolSFX { get; set; }

    public RectTransform ContentPanel => ScrollRect.Content!;

    public bool IsMoving => InputBlocker.IsSwitchedOn;

    public Vector2 CurrentPosition => ContentPanel.AnchoredPosition;

    public float MinimumY => DepthOf(TopLimit.Position) + Margin;

    public float MaximumY => DepthOf(BottomLimit.Position) - Margin;

    /// <summary>Where the content must stand for a point of the scene to be in the middle of the view.</summary>
    public Vector2 GetScrollPosition(Vector3 target) =>
        CurrentPosition with
        {
            Y = Math.Max(MinimumY, Math.Min(DepthOf(target), MaximumY)),
        };

    public void AnimateScrollToPosition(RectTransform? target, Action? onScrollCompleteAction) =>
        ScrollTo(target, TargetScrollDuration, onScrollCompleteAction);

    public void MoveToPosition(RectTransform? target, Action? onScrollCompleteAction) =>
        ScrollTo(target, duration: 0, onScrollCompleteAction);

    public void AnimateScrollToPositionJoystick(RectTransform? target, Action? onScrollCompleteAction) =>
        ScrollTo(target, JoystickTargetScrollDuration, onScrollCompleteAction);

    /// <summary>Shows the boss first, and ends where the player begins.</summary>
    public void AnimateScrollTopBottom(Action? onScrollCompleteAction)
    {
        var map = MapHandler.Instance;
        MapChannels.Current.OnStartChapterAnimation.Raise();
        var isShort = map.IsOnOndrelsHeart && map.Map.MapLevels.Count <= MostLevelsOfShortHeart;
        var duration = isShort ? TopBottomScrollDurationOndrelsHeart : TopBottomScrollDuration;
        AnimateScrollToPosition(BottomLimit.Position, TopLimit.Position, duration, TopBottomScrollDelay, End);
        if (!map.IsOnOndrelsHeart)
            SFXHandler.Instance.PlaySFX(MapScrolSFX);

        void End()
        {
            MapChannels.Current.OnMapScrollTopBottomAnimationEnded.Raise();
            onScrollCompleteAction?.Invoke();
        }
    }

    public void AnimateScrollToPosition(
        Vector3 target,
        Vector3? startingPosition,
        float duration,
        float delay,
        Action? onScrollCompleteAction
    )
    {
        var content = ContentPanel;
        var end = GetScrollPosition(target);
        if (startingPosition is { } start)
            content.AnchoredPosition = GetScrollPosition(start);
        else if (Math.Abs(end.Y - CurrentPosition.Y) < MINIMUM_DISTANCE)
        {
            onScrollCompleteAction?.Invoke();
            return;
        }
        SetMoving(true);
        World.Tweens.Kill(this);
        if (duration == 0)
        {
            content.AnchoredPosition = end;
            Arrive();
            return;
        }
        World
            .Tweens.To(this, () => content.AnchoredPosition, place => content.AnchoredPosition = place, end, duration)
            .Delay(delay)
            .Eased(Ease.InOutQuad)
            .OnComplete(Arrive);

        void Arrive()
        {
            SetMoving(false);
            onScrollCompleteAction?.Invoke();
        }
    }

    /// <summary>How far a point of the scene lies below the top of the content.</summary>
    private float DepthOf(Vector3 point) =>
        ScrollRect.Transform.PointFromWorld(ContentPanel.Position).Y - ScrollRect.Transform.PointFromWorld(point).Y;

    private void ScrollTo(RectTransform? target, float duration, Action? then)
    {
        if (target is not null)
            AnimateScrollToPosition(target.Position, startingPosition: null, duration, delay: 0, then);
    }

    private void SetMoving(bool isMoving)
    {
        ScrollRect.Enabled = !isMoving;
        InputBlocker.SetActive(isMoving);
    }
}
