namespace Ondrel;

/// <summary>A face of a die on a card: flat, and to be inspected.</summary>
public sealed class DiceFaceInstance2D : ZoomableInstance
{
    /// <summary>The same as on the die itself.</summary>
    public DiceFaceInstance3D Face { get; set; } = null!;

    public Dice? Dice { get; private set; }

    public DiceFace? DiceFace => Face.DiceFace;

    /// <summary>As wide as that many pixels.</summary>
    public static DiceFaceInstance2D Add(SceneObject card, float x, float y, float size)
    {
        var thing = card.NewRect("Face", x, y, size, size).Object;
        thing.Add<HitArea>(area => area.Rect = new(-size / 2, -size / 2, size, size));
        var face = DiceTemplates.AddFlatFace(thing);
        face.Transform.LocalScale = new(size);
        return thing.Add<DiceFaceInstance2D>(view =>
        {
            view.Face = face;
            view.EnableActionDescriptionPanel = true;
        });
    }

    public void Initialize(Dice dice, DiceFace face, CompendiumItemState state)
    {
        Dice = dice;
        Face.SetDiceFace(face, dice.DiceTier, hideDiceFace: false, state);
    }

    protected override void InitializeActionDescriptionPanel() =>
        ActionDescriptionPanel!.Initialize(DiceFace!, "", Dice, upAlignment: true);
}
