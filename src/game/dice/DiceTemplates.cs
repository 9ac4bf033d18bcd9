namespace Ondrel;

/// <summary>What dice are made of.</summary>
public static class DiceTemplates
{
    /// <summary>
    /// A die on the table. Physics turns the whole object; below it a pivot leans with the place in the hand, and a holder
    /// turns the model's rolled face to the viewer.
    /// </summary>
    public static Template DiceInstance3D { get; } = new(nameof(DiceInstance3D), static die =>
    {
        var pivot = die.NewChild("ModelRotationPivot");
        var holder = pivot.NewChild("ModelHolder");
        die.Add<Canvas>(canvas => (canvas.SortingLayer, canvas.Slant) = (SortingLayer.Table, DiceModel.Slant));
        var visuals = die.Add<DiceVisuals>();
        visuals.DiceModelHolder = holder.Transform;
        visuals.DiceModel = AddModel(holder);
        var shadow = die.NewChild("Shadow");
        shadow.Add<Canvas>(canvas => (canvas.SortingLayer, canvas.Order) = (SortingLayer.Table, -1000));
        shadow.Add<DiceShadow>().Sprite = Gallery.Shared.Find("dice/shadow");
        var body = die.Add<RigidBody>();
        (body.Bounciness, body.Friction) = (.3f, 0);
        var (instance, rolling, movement) = (die.Add<DiceInstance>(), die.Add<DiceRolling>(), die.Add<DiceMovement>());
        (instance.DiceRolling, instance.DiceMovement, instance.DiceVisuals) = (rolling, movement, visuals);
        (rolling.RigidBody, rolling.DiceInstance, rolling.DiceVisuals) = (body, instance, visuals);
        (movement.DiceInstance, movement.DiceModelHolder, movement.DiceModelRotationPivot) = (instance, holder.Transform, pivot.Transform);
    })
    { Scale = new(DiceVisuals.BattleScale) };

    /// <summary>A die's body and its six faces, without anything that rolls.</summary>
    internal static DiceModel AddModel(SceneObject holder)
    {
        var thing = holder.NewChild("Model");
        var model = thing.Add<DiceModel>();
        model.DiceFaceInstances = [.. DiceMesh.DiceFaceRotation.Select((toViewer, index) => AddFace(thing, toViewer, index))];
        model.Front = thing.NewChild("Front").Transform;
        model.Resting = Painted(model.Front.Object.NewChild("Resting")).Add<SpriteRenderer>(renderer => renderer.Order = 1);
        return model;
    }

    /// <summary>A face looks to its own -z with its picture upright, so it stands where turning it to the viewer undoes.</summary>
    private static DiceFaceInstance3D AddFace(SceneObject model, Vector3 toViewer, int index)
    {
        var face = model.NewChild($"Face{index}");
        face.Transform.LocalRotation = Quaternion.Inverse(Transform.FromAngles(toViewer));
        face.Transform.LocalPosition = Vector3.Transform(-Vector3.UnitZ / 2, face.Transform.LocalRotation);
        var picture = Painted(face.NewChild("Picture"));
        var icon = picture.NewChild("ActionImage");
        (icon.Transform.LocalPosition, icon.Transform.LocalScale) = (new(-.09f, 0, 0), new(56 / 48f));
        var value = SceneObject.NewRect("ActionValue", picture);
        (value.Transform.LocalPosition, value.Transform.LocalScale) = (new(.23f, -.29f, 0), new(.01f));
        var view = face.Add<DiceFaceInstance3D>();
        (view.Picture, view.Plate, view.ActionImage) = (picture.Add<CanvasGroup>(), picture.Add<SpriteRenderer>(), icon.Add<SpriteRenderer>());
        view.ActionValue = value.Add<Label>(label =>
            (label.FontSize, label.Align, label.Style, label.Outline) = (45, TextAlign.Center, FontStyle.Bold, new(Color.Hex("#2A1526"), .2f)));
        return view;
    }

    /// <summary>Dice are painted with a front 97 wide, around a point to the upper right of its middle.</summary>
    private static SceneObject Painted(SceneObject picture)
    {
        (picture.Transform.LocalScale, picture.Transform.LocalPosition) = (new(1 / .97f), new Vector3(.015f, .095f, 0) / .97f);
        return picture;
    }
}
