using System.Collections;

namespace Ondrel;

/// <summary>The ring of seals turns by one place, the door parts along its seam, and the Heart's light takes the picture.</summary>
public sealed class OndrelsGateDoor : Component
{
    private const float DegreesOfTurn = -60,
        SecondsToTurn = 1.3f,
        SecondsToPart = 1.4f,
        SecondsToEnter = .9f,
        GrowthOnEntering = 1.2f;

    private static readonly Curve Heavy = Curve.Smooth((0, 0), (1, 1));

    public IReadOnlyList<Transform> Rings { get; set; } = [];

    /// <summary>The seals go round with the rings, and stay upright.</summary>
    public IReadOnlyList<Transform> Seals { get; set; } = [];

    /// <summary>Each has its origin at its outer edge.</summary>
    public IReadOnlyList<Transform> Wings { get; set; } = [];

    public Image Glare { get; set; } = null!;

    public void Open(Action onOpened) => Run(OpenRoutine(onOpened));

    private IEnumerator OpenRoutine(Action onOpened)
    {
        yield return RoutineUtility.CurveRoutine(SecondsToTurn, Heavy, (_, way) =>
        {
            var turn = new Vector3(0, 0, DegreesOfTurn * way);
            foreach (var ring in Rings)
                ring.LocalAngles = turn;
            foreach (var seal in Seals)
                seal.LocalAngles = -turn;
        });
        yield return RoutineUtility.CurveRoutine(SecondsToPart, Heavy, (_, way) =>
        {
            foreach (var wing in Wings)
                wing.LocalScale = new(1 - way, 1, 1);
        });
        yield return RoutineUtility.CurveRoutine(SecondsToEnter, (_, way) =>
        {
            Transform.LocalScale = new(1 + GrowthOnEntering * way * way);
            Glare.SetAlpha(way);
        });
        onOpened();
    }
}
