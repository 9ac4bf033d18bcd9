namespace Ondrel;

/// <summary>An arrow on the telescope's ring. It rests pointing outwards, turns to its blessing and then sways at it.</summary>
[OnlySeen]
public sealed class OmenSlotArrow : Component
{
    private const float Sway = 6,
        SecondsOfSway = 1.4f;

    private static readonly Color Unlit = Color.Hex("#4A62C0");

    private Image arrow = null!;
    private float turned,
        seconds;

    public bool IsLit
    {
        set => arrow.Color = value ? Colors.Ivory : Unlit;
    }

    /// <param name="degrees">Where on the ring it stands, against the clock from the right.</param>
    public static OmenSlotArrow Add(SceneObject lens, float radius, float degrees)
    {
        var spoke = lens.NewRect("Arrow", 0, 0).Object;
        spoke.Transform.LocalAngles = new(0, 0, degrees);
        var arrow = spoke.NewRect("Seat", radius, 0).Object.NewPicture("lens/arrow");
        arrow.Color = Unlit;
        return spoke.Add<OmenSlotArrow>(slot => slot.arrow = arrow);
    }

    public void Turn(float share)
    {
        turned = share;
        arrow.Transform.LocalAngles = new(0, 0, -180 * Ease.OutBack.Apply(share));
    }

    protected override void Step()
    {
        seconds += World.Clock.Delta;
        arrow.Rect.AnchoredPosition = new(turned * Sway * MathF.Sin(seconds * MathF.Tau / SecondsOfSway), 0);
    }
}
