namespace Ondrel;

/// <summary>The canvas over the units on which everything rises that they have to say.</summary>
public sealed class FeedbackCanvas : ReferenceSingleton<FeedbackCanvas>;

/// <summary>Something that rises from a unit, fades and goes back to the pool.</summary>
public class FeedbackInstance : Component
{
    public Label ValueText { get; set; } = null!;

    /// <summary>Without one, it is a text alone.</summary>
    public Image? IconImage { get; set; }

    /// <summary>How the way up is spread over the time.</summary>
    public Curve MovementCurve { get; } = new(new(0, 0, 0, 2.6f), new(1, 1, 0, 0));

    public float MovementDuration { get; set; } = 1.4f;

    public float MovementAmount { get; set; } = 1.1f;

    public float StartingPositionHeightAdjustment { get; set; } = .4f;

    /// <summary>Long enough to be read at the battle's default speed.</summary>
    public float DelayToFade { get; set; } = 1.2f;

    public float FadeDuration { get; } = .35f;

    public float DelayToStore { get; set; } = 1.6f;

    /// <summary>How high up in the scene it reaches by now.</summary>
    public float Top => Transform.Position.Y + HeightOverMiddle * Transform.LocalScale.Y * UnitTemplates.PixelSize;

    /// <summary>Over whom it rises.</summary>
    public Vector3 UnitPosition { get; private set; }

    /// <summary>In the scene's units, at its largest.</summary>
    protected virtual float Width => ValueText.PreferredSize().X * UnitTemplates.PixelSize;

    /// <summary>In pixels, without its zoom.</summary>
    protected virtual float HeightOverMiddle =>
        IconImage is { Rect: var icon } ? icon.AnchoredPosition.Y + icon.SizeDelta.Y / 2 : ValueText.PreferredSize().Y / 2;

    public void PlayFeedback(Vector3 unitPosition)
    {
        UnitPosition = unitPosition;
        ValueText.SetAlpha(1);
        IconImage?.SetAlpha(1);
        Object.SetParent(FeedbackCanvas.InstanceOrNull?.Object);
        Transform.LocalScale = Vector3.One;
        var start = unitPosition.ZeroZ() + Vector3.UnitY * StartingPositionHeightAdjustment;
        start.X += new Rect(start.X - Width / 2, 0, Width, 0).WayIntoPicture().X;
        Run(
            RoutineUtility.CurveRoutine(MovementDuration, MovementCurve, (time, way) =>
                Transform.Position = start + Vector3.UnitY * MovementAmount * way + GetDrift(time)
            )
        );
        this.Invoke(DelayToFade, FadeSprites);
        PoolHandler.Instance.StoreObject(Object, DelayToStore);
    }

    protected virtual void FadeSprites()
    {
        Fade(ValueText);
        if (IconImage is { } icon)
            Fade(icon);
    }

    protected void Fade(IColored thing) => Run(thing.FadeSprite(0, FadeDuration));

    /// <summary>How far the feedback has left its way up.</summary>
    protected virtual Vector3 GetDrift(float time) => default;
}
