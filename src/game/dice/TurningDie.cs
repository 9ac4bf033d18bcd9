namespace Ondrel;

/// <summary>A die that turns slowly in the air, for its looks alone.</summary>
[OnlySeen]
public sealed class TurningDie : Component
{
    private static readonly string[] Icons = ["purify", "flame", "ward", "sun", "moon", "star"];

    private DiceModel model = null!;
    private Vector3 axis;

    /// <summary>How long one turn takes.</summary>
    public float Seconds { get; set; } = 16;

    /// <summary>
    /// A die as those of a tier look, its edge as long as <paramref name="size"/>. It moves along with the layer it is
    /// below, and is drawn where it stands in it.
    /// </summary>
    public static TurningDie Add(SceneObject layer, string tier, Vector2 place, float size = 1)
    {
        var die = layer.NewChild(tier + "Die");
        die.Transform.LocalPosition = new(place, 0);
        die.Transform.LocalScale = new(size / DiceMesh.Size * DiceVisuals.BattleScale);
        var around = layer.GetAbove<Canvas>();
        die.Add<Canvas>(canvas =>
        {
            canvas.Slant = DiceModel.Slant;
            canvas.Space = around?.Space ?? canvas.Space;
            canvas.Parallax = around?.Parallax ?? canvas.Parallax;
        });
        var model = DiceTemplates.AddModel(die);
        model.DiceMesh = die.World.Assets.Find<DiceMesh>(tier)!;
        foreach (var (face, icon) in model.DiceFaceInstances.Zip(Icons))
        {
            face.IsShownLarge = true;
            face.ActionFaceInstance.ActionImage.Sprite = Gallery.Shared.Find("icons/" + icon);
        }
        return die.Add<TurningDie>(turning => turning.model = model);
    }

    /// <summary>From now on the thing that turns is this die.</summary>
    public void Show(Dice dice, CompendiumItemState state)
    {
        model.DiceMesh = dice.DiceTier.DiceMesh;
        foreach (var (view, face) in model.DiceFaceInstances.Zip(dice.GetDiceFaces()))
            view.SetDiceFace(face, dice.DiceTier, hideDiceFace: false, state);
    }

    protected override void Wake()
    {
        var luck = World.Random.Looks;
        axis = Vector3.Normalize(new(luck.Float(.4f, 1), luck.Float(-1, 1), luck.Float(-.4f, .4f)));
        Transform.LocalAngles = new(luck.Float(0, 360), luck.Float(0, 360), luck.Float(0, 360));
    }

    protected override void Step() =>
        Transform.LocalRotation = Quaternion.Normalize(
            Quaternion.CreateFromAxisAngle(axis, MathF.Tau * World.Clock.Delta / Seconds) * Transform.LocalRotation
        );
}
