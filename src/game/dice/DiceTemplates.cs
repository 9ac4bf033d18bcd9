/*
 * Builds the object tree of a die and wires its components to each other. DiceInstance3D makes the
 * complete die: nested objects for its separate motions, then visuals, physics, weight, outline,
 * trail and hit area. AddModel makes only the look, a body with six faces, and can be used by
 * itself; AddFirstAction and AddSecondAction add the halves of a double face to a given frame. The
 * order of steps counts, since components are handed to one another and the outline hangs below
 * the model's front, which AddModel must have made.
 */
namespace Ondrel;

/// <summary>What dice are made of.</summary>
public static class DiceTemplates
{
    /// <summary>
    /// A die on the table. Physics turns the whole object; below it a seat can stand aside, a pivot leans with the place in
    /// the hand, and a holder turns the model's rolled face to the viewer; between them its body sways.
    /// </summary>
    public static Template DiceInstance3D { get; } = new(nameof(DiceInstance3D), static die =>
        {
            // Nested transforms add up, so each level can move without overwriting the others. The
            // weight gets the seat and the body, the movement gets the pivot and the holder, and
            // the outline shakes the pivot.
            var seat = die.NewChild("Seat");
            var pivot = seat.NewChild("ModelRotationPivot");
            var body = pivot.NewChild("Body");
            var holder = body.NewChild("ModelHolder");
            die.Add<Canvas>(canvas =>
            {
                canvas.SortingLayer = SortingLayer.Table;
                canvas.Slant = DiceModel.Slant;
            });
            var visuals = die.Add<DiceVisuals>();
            visuals.DiceModel = AddModel(holder);
            // The shadow hangs on the seat and not on the pivot, so it moves aside with the die
            // but doesn't lean, shake or sway with the body.
            var shadow = seat.NewChild("Shadow");
            shadow.Add<Canvas>(Layers.DiceShadows.ApplyTo);
            shadow.Add<DiceShadow>().Sprite = Gallery.Shared.Find("dice/shadow");
            var rigid = die.Add<RigidBody>();
            rigid.Bounciness = .25f;
            rigid.Friction = 0;
            // A kinematic body isn't moved by forces or gravity, so a new die stays where it is
            // put until this is switched off.
            rigid.IsKinematic = true;
            var instance = die.Add<DiceInstance>();
            var rolling = die.Add<DiceRolling>();
            var movement = die.Add<DiceMovement>();
            instance.DiceRolling = rolling;
            instance.DiceMovement = movement;
            instance.DiceVisuals = visuals;
            instance.EnableActionDescriptionPanel = true;
            rolling.RigidBody = rigid;
            rolling.DiceInstance = instance;
            rolling.DiceVisuals = visuals;
            rolling.UiDiceRollShine = Sound("DieSettle");
            instance.UiDeckVirtuePickSFX = Sound("DiePickUp");
            instance.UiDiceVirtueDropSFX = Sound("DieDrop");
            instance.DestroyDiceSFX = Sound("DieBreaks");
            instance.CantUseActionSFX = Sound("DieRefused");
            // Movement and visuals must share this one weight, since it drives the same seat and
            // body for both.
            movement.DiceWeight = visuals.DiceWeight = die.Add<DiceWeight>(weight =>
            {
                weight.DiceInstance = instance;
                weight.Seat = seat.Transform;
                weight.Body = body.Transform;
            });
            movement.DiceInstance = instance;
            movement.DiceModelHolder = holder.Transform;
            movement.DiceModelRotationPivot = pivot.Transform;
            var outline = die.Add<DiceInstanceOutlineHandler>();
            outline.ActionInstance = instance;
            outline.TransformToShake = pivot.Transform;
            var behind = visuals.DiceModel.Front.Object.NewChild("Behind");
            // Moves the layer half the slant the other way: a slant of (.2, .1) would give (-.1,
            // -.05). Being a child of the front, it follows the model's turns.
            behind.Transform.LocalPosition = new(DiceModel.Slant / -2, 0);
            visuals.Behind = behind.Add<Canvas>(canvas => canvas.SortingLayer = SortingLayer.Table);
            outline.Outline = AddOutline(behind);
            outline.Shine = AddOutline(behind);
            visuals.DiceModel.Outlines = [outline.Outline, outline.Shine];
            instance.ActionInstanceOutlineHandler = outline;
            DieMark.AddTo(instance, visuals.DiceModel);
            instance.ActionInstanceTrailHandler = die.Add<ActionInstanceTrailHandler>(trail =>
            {
                trail.ActionInstanceOutlineHandler = outline;
                trail.Trailed = seat.Transform;
            });
            // One hit area serves both as the instance's face image and as the area the weight
            // works with.
            instance.ActionFaceImage = visuals.DiceWeight.HitArea = die.Add<HitArea>();

            // The template is static, so sounds are looked up in the world of the die being built.
            // The result may be null.
            SoundEvent? Sound(string name) => die.World.Assets.Find<SoundEvent>(name);
        }) { Scale = new(DiceVisuals.BattleScale) };

    /// <summary>
    /// Starts fully transparent, so neither outline nor shine is seen until its alpha is raised.
    /// </summary>
    private static SpriteRenderer AddOutline(SceneObject behind) =>
        Painted(behind.NewChild("Outline")).Add<SpriteRenderer>(outline => outline.Color = Color.White.WithAlpha(0));

    /// <summary>A die's body and its six faces, without anything that rolls.</summary>
    internal static DiceModel AddModel(SceneObject holder)
    {
        var thing = holder.NewChild("Model");
        var model = thing.Add<DiceModel>();
        // The faces keep the order of DiceFaceRotation, so one index finds both a face and the
        // angles that turn it to the viewer. Reordering either alone would show the wrong face.
        model.DiceFaceInstances = [.. DiceMesh.DiceFaceRotation.Select((toViewer, index) => AddFace(thing, toViewer, index))];
        model.Front = thing.NewChild("Front").Transform;
        model.Resting = Painted(model.Front.Object.NewChild("Resting")).Add<SpriteRenderer>(renderer => renderer.Order = 1);
        // The galaxy is a child of the resting picture and takes over its scale and offset, so it
        // must not go through Painted again.
        model.Galaxy = model.Resting.Object.NewChild("Galaxy").Add<SpriteRenderer>(renderer => renderer.Order = 1);
        model.Galaxy.Object.Add<ShaderEnemyDieAdapter>(adapter => adapter.DieGalaxy = model.Galaxy);
        return model;
    }

    /// <summary>
    /// The two actions stand .4 apart: this one at .075, the second below it at -.325.
    /// </summary>
    internal static ActionFaceInstance3D AddFirstAction(SceneObject frame) => AddHalf(frame, y: .075f);

    internal static ActionFaceInstance3D AddSecondAction(SceneObject frame) => AddHalf(frame, y: -.325f);

    /// <summary>A face looks to its own -z with its picture upright, so it stands where turning it to the viewer undoes.</summary>
    private static DiceFaceInstance3D AddFace(SceneObject model, Vector3 toViewer, int index)
    {
        var face = model.NewChild($"Face{index}");
        face.Transform.LocalRotation = Quaternion.Inverse(Transform.FromAngles(toViewer));
        // The face is pushed half an edge out from the middle of a cube of size 1. Face 0, with no
        // rotation, lands at (0, 0, -.5); face 1, with angles (180, 0, 180), lands at the back at
        // (0, 0, .5).
        face.Transform.LocalPosition = Vector3.Transform(-Vector3.UnitZ / 2, face.Transform.LocalRotation);
        var picture = Painted(face.NewChild("Picture"));
        var view = face.Add<DiceFaceInstance3D>();
        view.Picture = picture.Add<CanvasGroup>();
        view.Plate = picture.Add<SpriteRenderer>();
        view.ActionFaceInstance = AddAction(picture, new(-.09f, 0), 56 / 48f, new(.23f, -.29f), 45);
        view.DoubleActionFrame = AddSprite(picture, "DoubleAction", null, default);
        view.HideDiceFace = AddSprite(picture, "HideDiceFace", "icons/eye", new(-.02f, -.08f));
        view.ForgeDiceFace = AddSprite(picture, "ForgeDiceFace", "icons/star", new(.29f, .21f), .42f);
        // The marks exist on each face from the start but are hidden, so showing one later only
        // means activating it.
        foreach (var mark in (ReadOnlySpan<SpriteRenderer>)[view.DoubleActionFrame, view.HideDiceFace, view.ForgeDiceFace])
            mark.Object.SetActive(false);
        return view;
    }

    /// <summary>One of two actions on a face. On a small die both grow from its middle, over the rim of the face.</summary>
    private static ActionFaceInstance3D AddHalf(SceneObject frame, float y)
    {
        var action = AddAction(frame, new(-.23f, y + .01f), .86f, new(.21f, y), 46);
        // Replaces what AddAction has set: there only the number grows, here the icon grows with
        // it.
        action.Growing = action.Transform;
        action.GrowsFrom = new(.01f, -.23f, 0);
        action.LargestScale = 1.38f;
        return action;
    }

    private static ActionFaceInstance3D AddAction(SceneObject parent, Vector2 icon, float iconScale, Vector2 number, float fontSize)
    {
        var thing = parent.NewChild("Action");
        var image = AddSprite(thing, "ActionImage", null, icon, iconScale);
        // The number and its marks get a holder beside the icon, so they can be scaled together
        // while the icon keeps its size.
        var holder = thing.NewChild("Number");
        var value = SceneObject.NewRect("ActionValue", holder);
        ((RectTransform)value.Transform).Pivot = new(1, .5f);
        // The pivot is the middle of the right edge, so longer numbers extend to the left. That
        // edge moves right with the font size: number.X = .23 at size 45 gives .23 + .126 = .356.
        value.Transform.LocalPosition = new(number.X + fontSize * .0028f, number.Y, 0);
        return thing.Add<ActionFaceInstance3D>(action =>
        {
            action.ActionImage = image;
            action.Growing = holder.Transform;
            action.ActionValue = value.Add<Label>(label =>
            {
                label.FontSize = fontSize;
                label.Align = TextAlign.Right;
                label.IsPointerTarget = false;
                label.Edged();
            });
            // Both marks follow the font size, with 45 as scale 1. At that size this one sits .216
            // below the number's place, and the raised mark .2025 to its right and .162 above.
            action.WayUp = AddSprite(holder, "WayUp", "dice/way-up", number - new Vector2(0, fontSize * .0048f), fontSize / 45);
            action.Raised = AddSprite(holder, "Raised", "dice/raised", number + new Vector2(.0045f, .0036f) * fontSize, fontSize / 45);
            foreach (var mark in (ReadOnlySpan<SpriteRenderer>)[action.WayUp, action.Raised])
                mark.Object.SetActive(false);
        });
    }

    private static SpriteRenderer AddSprite(SceneObject parent, string name, string? picture, Vector2 place, float scale = 1)
    {
        var thing = parent.NewChild(name);
        thing.Transform.LocalPosition = new(place, 0);
        thing.Transform.LocalScale = new(scale);
        // Without a picture name the sprite stays null, for icons and frames that are filled in
        // later.
        return thing.Add<SpriteRenderer>(renderer => renderer.Sprite = picture is null ? null : Gallery.Shared.Find(picture));
    }

    /// <summary>Dice are painted with a front 97 wide, around a point to the upper right of its middle.</summary>
    private static SceneObject Painted(SceneObject picture)
    {
        // Scaling by 1 / .97 makes a front of .97 fill the cube's edge of 1. The offset is divided
        // by the same number because it is applied outside the scale: .095 becomes about .098.
        // Scale and position are overwritten, so use it on an object that has no place of its own
        // yet.
        picture.Transform.LocalScale = new(1 / .97f);
        picture.Transform.LocalPosition = new Vector3(.015f, .095f, 0) / .97f;
        return picture;
    }
}
