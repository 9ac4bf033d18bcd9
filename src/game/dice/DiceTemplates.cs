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
        var model = holder.NewChild("Model");
        var visuals = die.Add<DiceVisuals>();
        visuals.DiceModelHolder = holder.Transform;
        visuals.DiceFaceInstances = [.. DiceMesh.DiceFaceRotation.Select((toViewer, index) => AddFace(model, toViewer, index))];
        var body = die.Add<RigidBody>();
        (body.Bounciness, body.Friction) = (.3f, 0);
        var (instance, rolling, movement) = (die.Add<DiceInstance>(), die.Add<DiceRolling>(), die.Add<DiceMovement>());
        (instance.DiceRolling, instance.DiceMovement, instance.DiceVisuals) = (rolling, movement, visuals);
        (rolling.RigidBody, rolling.DiceInstance, rolling.DiceVisuals) = (body, instance, visuals);
        (movement.DiceInstance, movement.DiceModelHolder, movement.DiceModelRotationPivot) = (instance, holder.Transform, pivot.Transform);
    })
    { Scale = new(DiceVisuals.BattleScale) };

    /// <summary>A face looks to its own -z with its picture upright, so it stands where turning it to the viewer undoes.</summary>
    private static DiceFaceInstance3D AddFace(SceneObject model, Vector3 toViewer, int index)
    {
        var face = model.NewChild($"Face{index}");
        face.Transform.LocalRotation = Quaternion.Inverse(Transform.FromAngles(toViewer));
        face.Transform.LocalPosition = Vector3.Transform(-Vector3.UnitZ * DiceMesh.Size / DiceVisuals.BattleScale / 2, face.Transform.LocalRotation);
        return face.Add<DiceFaceInstance3D>();
    }
}
