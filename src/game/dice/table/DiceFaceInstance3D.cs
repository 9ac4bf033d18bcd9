namespace Ondrel;

/// <summary>One face of a die's model. It looks to its own -z.</summary>
public sealed class DiceFaceInstance3D : Component
{
    private static readonly Color Spent = new(.3f, .3f, .3f);

    /// <summary>Everything on the face.</summary>
    public CanvasGroup Picture { get; set; } = null!;

    public SpriteRenderer Plate { get; set; } = null!;

    /// <summary>For a face with one action.</summary>
    public ActionFaceInstance3D ActionFaceInstance { get; set; } = null!;

    /// <summary>Parts the two actions of a face that has two.</summary>
    public SpriteRenderer DoubleActionFrame { get; set; } = null!;

    /// <summary>Few faces ever show two actions, so both are made only when they are wanted.</summary>
    public ActionFaceInstance3D FirstActionFaceInstance => field ??= Adopt(DiceTemplates.AddFirstAction(DoubleActionFrame.Object));

    public ActionFaceInstance3D SecondActionFaceInstance => field ??= Adopt(DiceTemplates.AddSecondAction(DoubleActionFrame.Object));

    /// <summary>Covers what the player may not see.</summary>
    public SpriteRenderer HideDiceFace { get; set; } = null!;

    /// <summary>Marks a face that was changed for good.</summary>
    public SpriteRenderer ForgeDiceFace { get; set; } = null!;

    /// <summary>The die is shown for itself, so large that its numbers are read well within their faces.</summary>
    public bool IsShownLarge { get; set; }

    public DiceFace? DiceFace { get; private set; }

    /// <summary>How much of the face is seen: 1 is all, 0 an edge, less its back.</summary>
    public float Facing { get; private set; }

    private List<ActionFaceInstance3D> Actions => field ??= [ActionFaceInstance];

    public void SetDiceFace(DiceFace face, DiceTier tier, bool hideDiceFace, CompendiumItemState state)
    {
        DiceFace = face;
        Plate.Sprite = face.MustUse ? tier.DiceMesh.BadPlate : tier.DiceMesh.Plate;
        var numberScale = IsShownLarge ? 1 : tier.DiceMesh.NumberScale;
        var main = face.EnableSecondAction ? FirstActionFaceInstance : ActionFaceInstance;
        main.Initialize(ShownAction.FirstOf(face, state), numberScale);
        if (face.EnableSecondAction)
            SecondActionFaceInstance.Initialize(ShownAction.SecondOf(face, state), numberScale);
        ActionFaceInstance.Object.SetActive(!hideDiceFace && !face.EnableSecondAction);
        DoubleActionFrame.Sprite = tier.DoubleActionFrameSprite;
        DoubleActionFrame.Object.SetActive(!hideDiceFace && face.EnableSecondAction);
        HideDiceFace.Object.SetActive(hideDiceFace);
        ForgeDiceFace.Object.SetActive(!hideDiceFace && face.KeepChanges && !tier.IsEnemy);
    }

    /// <inheritdoc cref="DiceVisuals.ToggleCompanionDice"/>
    public void ToggleCompanionDice(bool value)
    {
        foreach (var action in Actions)
            action.ToggleActionFace(value, Spent);
    }

    /// <param name="turn">How the face is turned in the scene.</param>
    public void Face(Quaternion turn)
    {
        var way = Vector3.Transform(Vector3.UnitZ, turn);
        Facing = way.Z + DiceModel.Slant.X * -way.X + DiceModel.Slant.Y * -way.Y;
    }

    /// <summary>Whatever lies at a flat angle would only flicker, so it is left away.</summary>
    public void Show(bool isFront, float side)
    {
        var alpha = isFront ? 1 : side * Math.Clamp((Facing - .2f) / .15f, 0, 1);
        Picture.Alpha = alpha;
        Picture.Object.SetActive(alpha > 0);
        var order = isFront ? 2 : 0;
        if (Plate.Order == order)
            return;
        Plate.Order = DoubleActionFrame.Order = HideDiceFace.Order = ForgeDiceFace.Order = order;
        foreach (var action in Actions)
            action.Order = order;
    }

    private ActionFaceInstance3D Adopt(ActionFaceInstance3D action)
    {
        action.Order = Plate.Order;
        action.ToggleActionValue(ActionFaceInstance.ActionValue.Enabled);
        Actions.Add(action);
        return action;
    }
}
