using System.Collections;

namespace Ondrel;

/// <summary>How what a die gives flies to the player.</summary>
public sealed record DiceToPlayerFlight
{
    public float Delay { get; init; } = .15f;

    public float Seconds { get; init; } = .6f;

    public float Height { get; init; } = 1.4f;

    /// <summary>From the middle of the player to where the flight ends.</summary>
    public Vector2 PlayerPositionAdjustment { get; init; }

    public Curve Curve { get; init; } = Curve.Smooth((0, 0), (.4f, .25f), (1, 1));

    /// <summary>Until what it brings takes effect.</summary>
    public float DelayOnPlayer { get; init; } = .2f;

    /// <summary>What its first particles turn into there, if anything else.</summary>
    public ParticleRecipe? OnPlayer { get; init; }

    public Template? Burst { get; init; }
}

/// <summary>Particles that fly from a die on the table to where the player is seen, and may burst there, on the stage.</summary>
public sealed class DiceToPlayerToBurstVFX : Component
{
    private ParticleRecipe onTheWay = null!;

    public DiceToPlayerFlight Flight { get; set; } = null!;

    public ParticleEmissionController DiceToPlayerParticleEmissionController { get; set; } = null!;

    private ParticleSystem Particles => DiceToPlayerParticleEmissionController.Particles[0];

    public void Initialize(Vector3 position, SceneObject player, bool spawnBurst, Action? afterAction)
    {
        Transform.Position = position;
        Particles.Recipe = onTheWay;
        DiceToPlayerParticleEmissionController.EnableParticles();
        DiceToPlayerParticleEmissionController.RewindParticles();
        Run(Fly(position, player, spawnBurst, afterAction));
    }

    protected override void Wake() => onTheWay = Particles.Recipe;

    private IEnumerator Fly(Vector3 from, SceneObject player, bool spawnBurst, Action? afterAction)
    {
        yield return Wait.Seconds(Flight.Delay);
        var place = player.Transform.Position + new Vector3(Flight.PlayerPositionAdjustment, 0);
        var end = World.Get<View>().StageToTable(place);
        yield return RoutineUtility.MoveRoutineWithArc(Flight.Seconds, Flight.Curve, null, Transform, from, end, Flight.Height);
        if (Flight.OnPlayer is { } there)
            Particles.Recipe = there;
        if (spawnBurst && Flight.Burst is { } burst)
            VFXHandler.Instance.GetVFX(burst, place);
        yield return Wait.Seconds(Flight.DelayOnPlayer);
        afterAction?.Invoke();
        DiceToPlayerParticleEmissionController.StopAndStore();
    }
}
