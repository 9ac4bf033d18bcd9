using System.Collections;

namespace Ondrel;

/// <summary>Carries a die from the table to its place, home again, and along with the pointer.</summary>
public sealed class DiceMovement : Component
{
    public const float AfterRollingAnimDuration = .3f;

    private const float AfterRollingHeight = .6f,
        DiceInHandRepositioningDuration = .2f;

    private static readonly Curve AfterRollingAnimCurve = Curve.Smooth((0, 0), (.3f, .12f), (.75f, .9f), (1, 1)),
        AfterRollingHeightCurve = RoutineUtility.GetDefaultArcCurve(),
        AfterRollingRotationCurve = Curve.Smooth((0, 0), (.2f, .1f), (.6f, .95f), (1, 1)),
        DiceInHandRepositioningCurve = new(new(0, 0, 0, 2.6f), new(1, 1, 0, 0));

    private Routine? movement;
    private float drawTurnPositionX;

    public DiceInstance DiceInstance { get; set; } = null!;

    public DiceWeight DiceWeight { get; set; } = null!;

    /// <summary>Carries the model and turns its rolled face to the viewer.</summary>
    public Transform DiceModelHolder { get; set; } = null!;

    /// <summary>Carries the holder and leans with the die's place in the hand.</summary>
    public Transform DiceModelRotationPivot { get; set; } = null!;

    private Quaternion FaceToViewer => Transform.FromAngles(DiceMesh.DiceFaceRotation[DiceInstance.RolledDiceFaceIndex]);

    /// <summary>After a throw dice come to their places one after the other, from the left.</summary>
    public static float DelayTo(float x) => .018f * Math.Max(0, x + 4.5f);

    public void SetupDiceToRoll()
    {
        StraightenModel();
        MoveDiceToDiceRollingPosition();
    }

    /// <summary>Ends whatever movement the die was in: during a throw only physics turns it.</summary>
    public void StraightenModel()
    {
        StopAnimationRoutine();
        DiceModelRotationPivot.LocalRotation = DiceModelHolder.LocalRotation = Quaternion.Identity;
    }

    public void MoveDiceToDiceRollingPosition() =>
        Transform.Position = Transform.Position with { Z = DiceTable.Instance.DiceRollingZPosition.Value };

    /// <summary>
    /// From where the die settled to its place, in a hop, while the rolled face turns to the viewer. The roll has turned the
    /// whole die; from here on only the model is turned, so everything else on the die stands straight.
    /// </summary>
    public void PlayAnimationAfterDiceDraw(Vector3 end, float rotationZ, Action? callback)
    {
        var rolled = DiceModelHolder.Rotation;
        Transform.Rotation = Quaternion.Identity;
        DiceModelHolder.Rotation = rolled;
        var start = Transform.Position;
        var from = DiceModelHolder.LocalRotation;
        var to = FaceToViewer;
        var lean = LeanTo(rotationZ);
        Move(
            DelayTo(end.X),
            AfterRollingAnimDuration,
            AfterRollingAnimCurve,
            (t, value) =>
            {
                Transform.Position =
                    Vector3.Lerp(start, end, Math.Clamp(value, 0, 1))
                    + Vector3.UnitY * AfterRollingHeight * AfterRollingHeightCurve.Evaluate(t);
                DiceModelHolder.LocalRotation = Quaternion.Lerp(from, to, AfterRollingRotationCurve.Evaluate(t));
                lean(t);
            },
            () =>
            {
                DiceWeight.Land();
                SFXHandler.InstanceOrNull?.PlaySFX(DiceInstance.UiDiceVirtueDropSFX);
                callback?.Invoke();
            }
        );
    }

    public void PlayGoBackToOriginalPositionAnimation(Vector3 end, float duration, Curve curve, float rotationZ, Action? callback)
    {
        var start = Transform.Position;
        var lean = LeanTo(rotationZ);
        Move(
            0,
            duration,
            curve,
            (t, value) =>
            {
                Transform.Position = Vector3.Lerp(start, end, Math.Clamp(value, 0, 1));
                lean(t);
            },
            callback
        );
    }

    public void PlayAdjustDicePositionInHand(Vector3 end, float rotationZ) =>
        PlayGoBackToOriginalPositionAnimation(end, DiceInHandRepositioningDuration, DiceInHandRepositioningCurve, rotationZ, null);

    /// <summary>Picked up, the die stands upright.</summary>
    public void StartFollowingMouseRotationAnimation()
    {
        StopAnimationRoutine();
        var lean = LeanTo(0);
        movement = RoutineHost.Instance.Run(RoutineUtility.CurveRoutine(DiceInHandRepositioningDuration, (t, _) => lean(t)));
    }

    /// <summary>Whatever moves it ends here: its own movement, and the way to a slot.</summary>
    public void StopAnimationRoutine()
    {
        movement?.Stop();
        World.Tweens.Kill(Transform);
    }

    /// <summary>Turns the model to a face chosen since the roll.</summary>
    public void RotateToNewDiceFace(float duration, Curve curve)
    {
        StopAnimationRoutine();
        var from = DiceModelHolder.LocalRotation;
        var to = FaceToViewer;
        movement = RoutineHost.Instance.Run(
            RoutineUtility.CurveRoutine(duration, curve, (t, _) =>
                DiceModelHolder.LocalRotation = Quaternion.Lerp(from, to, AfterRollingRotationCurve.Evaluate(t))
            )
        );
    }

    /// <summary>Spins the model on the table, with the same face up, until that face can be read.</summary>
    public void TurnUpright(int faceIndex, float duration)
    {
        var up = Vector3.Transform(Vector3.UnitY, DiceInstance.DiceVisuals.DiceModel.DiceFaceInstances[faceIndex].Transform.Rotation);
        var angle = MathF.Atan2(up.X, up.Y);
        var start = DiceModelHolder.Rotation;
        movement = RoutineHost.Instance.Run(
            RoutineUtility.CurveRoutine(duration, DiceInHandRepositioningCurve, (_, value) =>
                DiceModelHolder.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * value) * start
            )
        );
    }

    public void SetDrawTurnPositionX(Vector3 place) => drawTurnPositionX = place.X;

    protected override void Wake()
    {
        if (TurnManager.InstanceOrNull is not { } turns)
            return;
        var parallax = DiceTable.Instance.ParallaxMovementAmount;
        Object
            .When(turns.DrawTurn.OnStartTurnEvent, () => MoveDiceWithCameraParallax(0))
            .When(turns.PlayerTurn.OnStartTurnEvent, () => MoveDiceWithCameraParallax(parallax.Value))
            .When(turns.EnemyTurn.OnStartTurnEvent, () => MoveDiceWithCameraParallax(-parallax.Value));
        if (GameStateManager.InstanceOrNull is { } states)
            Object
                .When(states.EndOfBattleState.OnStateChangeVoid, () => MoveDiceWithCameraParallax(0))
                .When(states.OnMoveCameraToCenter, () => MoveDiceWithCameraParallax(0));
    }

    protected override void OnDeactivated()
    {
        World.Tweens.Kill(this);
        World.Tweens.Kill(Transform);
    }

    protected override void Step()
    {
        if (DiceInstance.Dragging)
            Transform.Position = InputManager.Instance.GetActionInstanceConvertedMousePosition();
    }

    /// <summary>The dice of units follow the stage wherever its camera glides; the player's never do.</summary>
    private void MoveDiceWithCameraParallax(float amount)
    {
        if (DiceInstance.DiceOwnerEnum == DiceOwnerEnum.PLAYER)
            return;
        World.Tweens.Kill(this);
        World
            .Tweens.To(this, () => DiceInstance.OriginalPosition.X, DiceInstance.MoveHome, drawTurnPositionX + amount, 1)
            .Eased(Ease.OutQuart);
    }

    private Action<float> LeanTo(float z)
    {
        var from = DiceModelRotationPivot.LocalRotation;
        var to = Transform.FromAngles(new(0, 0, z));
        return t => DiceModelRotationPivot.LocalRotation = Quaternion.Lerp(from, to, DiceInHandRepositioningCurve.Evaluate(t));
    }

    /// <summary>
    /// One movement at a time; each ends with the die at rest in its place, unless the player has taken it up on the way.
    /// </summary>
    private void Move(float delay, float duration, Curve curve, Action<float, float> step, Action? callback)
    {
        StopAnimationRoutine();
        movement = RoutineHost.Instance.Run(Steps());

        IEnumerator Steps()
        {
            if (delay > 0)
                yield return Wait.Seconds(delay);
            yield return RoutineUtility.CurveRoutine(duration, curve, step);
            if (DiceInstance.DiceState == DiceState.Dragged)
                yield break;
            DiceInstance.SetDiceState(DiceState.OnHand);
            callback?.Invoke();
        }
    }
}
