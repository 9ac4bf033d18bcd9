/*
 * Initialize fills the inherited icon and text from an effect, starts the inherited feedback at
 * the unit's position, then runs a routine that enlarges the icon alone.
 */
namespace Ondrel;

/// <summary>An effect's icon and name that swell on a unit and fade where they stand.</summary>
public sealed class EffectFeedback : FeedbackInstance
{
    private const float ZoomAmount = 1.5f,
        ZoomDuration = .35f;

    private static readonly Curve ZoomCurve = new(new(0, 0, 0, 2.6f), new(1, 1, 0, 0));

    public void Initialize(Effect effect, Vector3 unitPosition)
    {
        var icon = IconImage!;
        icon.Sprite = effect.EffectSprite;
        icon.Color = effect.ApplyColorToActionIcon ? effect.EffectColor : Color.White;
        ValueText.Text = effect.GetEffectName();
        ValueText.Color = effect.EffectColor;
        PlayFeedback(unitPosition);
        // The scale follows the curve from 1 to ZoomAmount: a curve value of .5 gives 1.25.
        Run(
            RoutineUtility.CurveRoutine(ZoomDuration, ZoomCurve, (_, way) =>
                icon.Transform.LocalScale = new(float.Lerp(1, ZoomAmount, way))
            )
        );
    }
}
