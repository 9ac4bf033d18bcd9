/*
 * Add builds two nested objects: the outer one carries the handler and glides along X, the inner
 * one carries the camera and is shaken. Turn and battle-state events lead to Glide, shake and dice
 * events to OnScreenShake, which does nothing while the player has shaking turned off. Add has to
 * fill in the inner transform before the first shake, since the field starts out null.
 */
namespace Ondrel;

/// <summary>
/// Moves the stage's camera: to one side in the player's turn, to the other in that of the enemies. It shakes on an object of
/// its own below this one, so neither movement knows of the other.
/// </summary>
public sealed class CameraHandler : ReferenceSingleton<CameraHandler>
{
    private const float SecondsToGlide = 1;

    private Transform shaking = null!;

    public float ShakePower { get; } = .12f;

    public float ShakeDuration { get; } = .25f;

    public Curve ShakeCurve { get; } = RoutineUtility.GetDefaultShakeCurve();

    public float RollDiceShakePower { get; } = .05f;

    public float RollDiceShakeDuration { get; } = .2f;

    public static float ParallaxMovementAmount => DiceTable.Instance.ParallaxMovementAmount.Value;

    /// <summary>The player's choice.</summary>
    public bool ScreenShakeEnabled { get; private set; } = true;

    /// <summary>The battle's camera, wired to the turns and to whatever shakes it.</summary>
    public static CameraHandler Add(TurnManager turns, GameStateManager states)
    {
        var thing = new SceneObject("Camera");
        var handler = thing.Add<CameraHandler>();
        var camera = thing.NewChild("Shaking").Add<Camera>();
        AssetsReference.Instance.MainCameraReference.Set(camera);
        // Shakes move this child only, so a glide running on the parent keeps its own course.
        handler.shaking = camera.Transform;
        thing
            .When(turns.DrawTurn.OnStartTurnEvent, handler.OnMoveCameraToCenter)
            .When(turns.PlayerTurn.OnStartTurnEvent, handler.OnStartPlayerTurn)
            .When(turns.EnemyTurn.OnStartTurnEvent, handler.OnStartEnemyTurn)
            .When(states.EndOfBattleState.OnStateChangeVoid, handler.OnMoveCameraToCenter)
            .When(states.OnMoveCameraToCenter, handler.OnMoveCameraToCenter)
            .When(states.DrawDiceState.OnRollDices, handler.OnRollDices)
            .When(ScreenShake.Instance.OnScreenShake, handler.OnScreenShake)
            .When(ScreenShake.Instance.OnScreenShakeDefault, handler.OnScreenShakeDefault)
            .When(ScreenShake.Instance.OnRollDicesScreenShake, handler.OnRollDicesScreenShake);
        return handler;
    }

    public void OnScreenShake(float power, float duration)
    {
        // The helper takes duration before power, the reverse of this method's parameters.
        if (ScreenShakeEnabled)
            RoutineUtility.ShakeRoutine(this, shaking, duration, power, ShakeCurve);
    }

    public void OnScreenShakeDefault() => OnScreenShake(ShakePower, ShakeDuration);

    public void OnRollDices() => OnScreenShake(RollDiceShakePower, RollDiceShakeDuration);

    public void OnRollDicesScreenShake() => OnRollDices();

    public void OnScreenShakeToggle(bool value) => ScreenShakeEnabled = value;

    /// <summary>
    /// With an amount of 0.5 the camera rests at X -0.5 here and at 0.5 in the enemies' turn, so a
    /// change of turn carries it across 1 unit.
    /// </summary>
    public void OnStartPlayerTurn() => Glide(-ParallaxMovementAmount);

    public void OnStartEnemyTurn() => Glide(ParallaxMovementAmount);

    public void OnMoveCameraToCenter() => Glide(0);

    /// <summary>
    /// The saved choice replaces the initial true; a later toggle changes only this field and saves
    /// nothing.
    /// </summary>
    protected override void Start() => ScreenShakeEnabled = SaveSystem.Instance.ScreenShakeSetting.Load();

    private void Glide(float x)
    {
        // An unfinished glide would go on setting X against the new one. The new glide starts from
        // wherever the camera is now, so breaking one off causes no jump.
        World.Tweens.Kill(this);
        World.Tweens.To(this, () => Transform.Position.X, Transform.SetXPosition, x, SecondsToGlide).Eased(Ease.OutQuart);
    }
}
