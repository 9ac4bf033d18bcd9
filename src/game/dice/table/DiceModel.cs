namespace Ondrel;

/// <summary>
/// The model of a die: a solid cube with six pictures while it tumbles, and a painted one, crisp and inked, as soon as a
/// face stands straight before the viewer.
/// </summary>
[OnlySeen]
public sealed class DiceModel : Renderable
{
    /// <summary>Dice are seen a little from above and the right.</summary>
    public static readonly Vector2 Slant = new(.2f, .25f);

    /// <summary>How much larger a die looks for each unit that it is nearer to the viewer: its bounces are seen by it.</summary>
    private const float Growth = .06f;

    private static readonly Color Dark = new(.7f, .7f, .74f);

    /// <summary>What it is made of.</summary>
    public DiceMesh DiceMesh
    {
        get;
        set
        {
            field = value;
            Resting.Sprite = value.Painted;
            Galaxy.Sprite = value.Galaxy;
            foreach (var outline in Outlines)
                outline.Sprite = value.Outline;
            foreach (var face in DiceFaceInstances)
                face.Plate.Sprite = value.Plate;
        }
    } = null!;

    /// <summary>In the order of the die's faces.</summary>
    public DiceFaceInstance3D[] DiceFaceInstances { get; set; } = [];

    /// <summary>Lies on the face towards the viewer, and carries the painted die.</summary>
    public Transform Front { get; set; } = null!;

    /// <summary>The painted die, without its face.</summary>
    public SpriteRenderer Resting { get; set; } = null!;

    /// <summary>Lies on the painted die.</summary>
    public SpriteRenderer Galaxy { get; set; } = null!;

    /// <summary>The outlines lie behind the painted die and tell what can be done with it.</summary>
    public SpriteRenderer[] Outlines { get; set; } = [];

    /// <summary>It can't be used now, or would do nothing.</summary>
    public bool IsDark { get; set; }

    public override void Draw(DrawList list)
    {
        if (Resting.Color.A < 1)
            list.Mesh(DiceMesh.Mesh, Transform.Drawn(list.Blend), DiceMesh.Tones, this);
    }

    protected override void LateStep()
    {
        Transform.LocalScale = new(DiceMesh.Size / DiceVisuals.BattleScale * (1 - Growth * Transform.Position.Z));
        var turn = Transform.Rotation;
        var front = DiceFaceInstances[0];
        foreach (var face in DiceFaceInstances)
        {
            face.Face(turn * face.Transform.LocalRotation);
            if (face.Facing > front.Facing)
                front = face;
        }
        var straight = Straightness(turn * front.Transform.LocalRotation);
        Resting.Color = (IsDark ? Dark : Color.White).WithAlpha(straight);
        Galaxy.Color = Resting.Color;
        Resting.Object.SetActive(straight > 0);
        Front.LocalRotation = front.Transform.LocalRotation;
        Front.LocalPosition = front.Transform.LocalPosition;
        foreach (var face in DiceFaceInstances)
        {
            face.Show(face == front, 1 - straight);
            face.Plate.Color = IsDark ? Dark : Color.White;
        }
    }

    /// <summary>From 0 to 1 while a face turns to the viewer and its picture becomes upright, up to a lean as when it is carried.</summary>
    private static float Straightness(Quaternion face)
    {
        var way = Vector3.Transform(Vector3.UnitZ, face);
        var up = Vector3.Transform(Vector3.UnitY, face);
        return Math.Clamp((way.Z - .99f) / .009f, 0, 1) * Math.Clamp((up.Y - .93f) / .02f, 0, 1);
    }
}
