using System.Collections;

namespace Tallbrook;

/// <summary>
/// Moves its object along a ring to whatever entry is chosen, the shorter way round. From a sixth of a turn on, every way
/// takes the same time. Angles are clockwise from the top, places those among the things beside it.
/// </summary>
public sealed class RingOrbitUI : Component
{
    private const float SpeedBoostBaseAngle = MathF.PI / 3;

    private float cursorAngle,
        targetAngle,
        speedBoost = 1;
    private Routine? move;
    private bool isMoving;

    /// <summary>Without one, the ring lies round its own object.</summary>
    public Transform? Center { get; set; }

    public float Radius { get; set; } = 400;

    /// <summary>Radians in a second.</summary>
    public float Speed { get; } = 4;

    /// <summary>The cursor has come to rest on its target.</summary>
    public Action? OnMoveStopCallback { get; set; }

    public bool IsMoving() => isMoving;

    public Vector2 GetCenterPosition() => (Center ?? Transform).LocalPosition.ConvertToVector2();

    /// <summary>From 0 up to a whole turn.</summary>
    public float CalculateAngle(Vector3 position)
    {
        var way = position.ConvertToVector2() - GetCenterPosition();
        return Wrap(MathF.Atan2(way.X, way.Y));
    }

    public Vector3 GetPosition(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new(GetCenterPosition() + new Vector2(sin, cos) * Radius, 0);
    }

    /// <summary>The point of the ring in that direction.</summary>
    public Vector3 SnapPosition(Vector3 position) => GetPosition(CalculateAngle(position));

    /// <summary>A move under way turns to the new target.</summary>
    public void SetTargetPosition(Vector3 position)
    {
        targetAngle = CalculateAngle(position);
        SwitchTargetToShortestPath();
        TryMove();
    }

    public void SetPositionInstant(Vector3 position)
    {
        cursorAngle = targetAngle = CalculateAngle(position);
        UpdatePosition();
    }

    /// <summary>From there the cursor goes on to the target that it has.</summary>
    public void SetCursorPosition(Vector3 position)
    {
        cursorAngle = CalculateAngle(position);
        TryMove();
    }

    /// <summary>False when a move is under way already, or nobody sees the ring.</summary>
    public bool TryMove()
    {
        if (move is { HasEnded: false } || !Object.IsActive)
            return false;
        move = Run(Move());
        return true;
    }

    public void SwitchTargetToShortestPath()
    {
        var way = targetAngle - cursorAngle;
        if (MathF.Abs(way) > MathF.PI)
            targetAngle -= MathF.CopySign(MathF.Tau, way);
        speedBoost = MathF.Max(MathF.Abs(targetAngle - cursorAngle) / SpeedBoostBaseAngle, 1);
    }

    public void UpdatePosition() => Transform.LocalPosition = GetPosition(cursorAngle);

    protected override void Wake() => cursorAngle = targetAngle = CalculateAngle(Transform.LocalPosition);

    /// <summary>The player may have pointed at an entry before.</summary>
    protected override void Start() =>
        this.InvokeAfterFrame(() =>
        {
            if (!isMoving)
                SetPositionInstant(Transform.LocalPosition);
        });

    /// <summary>Hidden on its way, the cursor is found at its target.</summary>
    protected override void OnDeactivated()
    {
        isMoving = false;
        if (cursorAngle == targetAngle)
            return;
        cursorAngle = targetAngle = Wrap(targetAngle);
        UpdatePosition();
    }

    private static float Wrap(float angle) =>
        angle < 0 ? angle + MathF.Tau
        : angle >= MathF.Tau ? angle - MathF.Tau
        : angle;

    private IEnumerator Move()
    {
        while (isMoving || cursorAngle != targetAngle)
        {
            var way = targetAngle - cursorAngle;
            var step = speedBoost * Speed * World.Clock.UnscaledDelta;
            var wasMoving = isMoving;
            var arrives = MathF.Abs(way) <= step;
            isMoving = !arrives;
            if (arrives)
                cursorAngle = targetAngle = Wrap(targetAngle);
            else
                cursorAngle += MathF.CopySign(step, way);
            UpdatePosition();
            if (arrives && wasMoving)
                OnMoveStopCallback?.Invoke();
            yield return Wait.EndOfStep;
        }
    }
}
