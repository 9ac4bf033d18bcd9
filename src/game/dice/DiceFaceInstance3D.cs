namespace Ondrel;

/// <summary>One face of a die's model. It looks to its own -z.</summary>
public sealed class DiceFaceInstance3D : Component
{
    /// <summary>Everything on the face.</summary>
    public CanvasGroup Picture { get; set; } = null!;

    public SpriteRenderer Plate { get; set; } = null!;

    public SpriteRenderer ActionImage { get; set; } = null!;

    public Label ActionValue { get; set; } = null!;

    /// <summary>How much of it is seen: 1 is all, 0 an edge, less its back.</summary>
    public float Facing { get; private set; }

    public void Face()
    {
        var way = Vector3.Transform(Vector3.UnitZ, Transform.Rotation);
        Facing = way.Z + DiceModel.Slant.X * -way.X + DiceModel.Slant.Y * -way.Y;
    }

    /// <summary>Whatever lies at a flat angle would only flicker, so it is left away.</summary>
    public void Show(bool isFront, float side)
    {
        var alpha = isFront ? 1 : side * Math.Clamp((Facing - .2f) / .15f, 0, 1);
        Picture.Alpha = alpha;
        Picture.Object.SetActive(alpha > 0);
        var order = isFront ? 2 : 0;
        if (Plate.Order != order) (Plate.Order, ActionImage.Order, ActionValue.Order) = (order, order, order);
    }
}
