namespace Ondrel;

/// <summary>What a die looks like: its model, its faces, and how it spins while it waits for the throw.</summary>
public sealed class DiceVisuals : Component
{
    /// <summary>Models are made larger than they lie on the table.</summary>
    public const float BattleScale = .45f;

    private bool isSpinning;
    private float turned;

    /// <summary>Seconds of one turn.</summary>
    public float SpinDuration { get; set; } = 1.6f;

    public Vector3 DiceStartSpinRotation { get; set; } = new(24, 0, 14);

    public bool RightDirection { get; set; } = true;

    /// <summary>Carries the model, and turns its rolled face to the viewer.</summary>
    public Transform DiceModelHolder { get; set; } = null!;

    /// <summary>The places of the six faces, in their order.</summary>
    public DiceFaceInstance3D[] DiceFaceInstances { get; set; } = [];

    public DiceMesh Mesh { get; set; } = null!;

    public void SetupDiceToRoll() => StartSpinning();

    public void StartSpinning()
    {
        (isSpinning, turned) = (true, 0);
        Transform.Angles = DiceStartSpinRotation;
    }

    public void OnRollDice() => isSpinning = false;

    protected override void OnDeactivated() => isSpinning = false;

    protected override void Step()
    {
        if (!isSpinning) return;
        turned = (turned + 360 / SpinDuration * World.Clock.Delta) % 360;
        Transform.Angles = DiceStartSpinRotation + new Vector3(0, RightDirection ? turned : -turned, 0);
    }
}

/// <summary>One face of a die's model.</summary>
public sealed class DiceFaceInstance3D : Component;
