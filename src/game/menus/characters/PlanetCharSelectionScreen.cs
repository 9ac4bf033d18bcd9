/*
 * Builds and turns one planet of the character screen. Build makes the arm, its pivot and the
 * pictures, Initialize dresses a pooled planet for a character, and the screen then sets Rotation
 * and calls Swing to move it. Initialize sets sprites, sizes, angles and aurora anew, as the same
 * planet may have served another character before.
 */
namespace Ondrel;

/// <summary>A character's home. It hangs on an arm that turns about a point below the picture, and stays upright.</summary>
public sealed class PlanetCharSelectionScreen : Component
{
    /// <summary>At this angle the planet stands straight above the point about which it swings.</summary>
    public const float UprightRotation = 226.8f;

    public const float ArmLength = 900;

    private const float Enlargement = 1.202f;
    private const string CommonShadow = "planets/shadow";

    private static readonly Vector2 CommonShadowPosition = new(-35, -35);

    private Image planetImage = null!,
        shadowImage = null!;
    private SceneObject planetAurora = null!;

    public static Template Template { get; } = new(nameof(PlanetCharSelectionScreen), Build) { IsRect = true };

    public RectTransform PlanetPivotRectTransform { get; private set; } = null!;

    /// <summary>Of the arm, in degrees.</summary>
    public float Rotation
    {
        get;
        set
        {
            field = value;
            // The arm's turn carries the pivot round, and the opposite turn of the pivot cancels
            // it for the pictures, so the planet travels without tilting.
            Transform.LocalAngles = new(0, 0, value);
            PlanetPivotRectTransform.LocalAngles = new(0, 0, -value);
        }
    }

    public void Initialize(Character character)
    {
        planetImage.Sprite = character.PlanetSprite;
        planetImage.Rect.SetSize(character.PlanetSprite!.Size * Enlargement);
        planetImage.Transform.LocalAngles = new(0, 0, character.PlanetSpriteRotation);

        var hasOwnShadow = character.PlanetShadow is not null;
        shadowImage.Sprite = character.PlanetShadow ?? Gallery.Shared.Find(CommonShadow);
        shadowImage.SetNativeSize();
        // The character's adjustments fit only its own shadow; the common one lies 35 to the left
        // and 35 down, unturned.
        shadowImage.Rect.AnchoredPosition = hasOwnShadow ? character.PlanetShadowSpritePositionAdjustment : CommonShadowPosition;
        shadowImage.Transform.LocalAngles = new(0, 0, hasOwnShadow ? character.PlanetShadowSpriteRotation : 0);
        planetAurora.SetActive(character.EnablePlanetAurora);
    }

    public Tween Swing(float degrees, float seconds, Ease ease)
    {
        // Only one swing may write Rotation at a time, and a planet can be told to leave while it
        // is still coming in.
        World.Tweens.Kill(this);
        return World.Tweens.To(this, () => Rotation, now => Rotation = now, degrees, seconds).Eased(ease);
    }

    private static void Build(SceneObject arm)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(UprightRotation));
        // The pivot is offset against the turn of the arm: it sits at about (-656, -616), and
        // turning the arm by 226.8 degrees brings it to (0, 900), straight above the middle.
        var pivot = arm.NewRect("Pivot", ArmLength * sin, ArmLength * cos);
        var aurora = pivot.Object.NewPicture("planets/aurora").Pivoted();
        aurora.Transform.LocalScale = new(2);
        arm.Add<PlanetCharSelectionScreen>(planet =>
        {
            planet.PlanetPivotRectTransform = pivot;
            planet.planetAurora = aurora.Object;
            planet.planetImage = pivot.Object.NewPicture("planets/vevuvu");
            planet.shadowImage = pivot.Object.NewPicture(CommonShadow);
        });
    }
}
