namespace Ondrel;

/// <summary>What a die looks like: its model, its faces, and how it spins while it waits for the throw.</summary>
public sealed class DiceVisuals : Component
{
    /// <summary>Models are made larger than they lie on the table.</summary>
    public const float BattleScale = .45f;

    private Canvas canvas = null!;
    private bool isSpinning;
    private float turned;

    /// <summary>Seconds of one turn.</summary>
    public float SpinDuration { get; set; } = 1.6f;

    public Vector3 DiceStartSpinRotation { get; set; } = new(24, 0, 14);

    public bool RightDirection { get; set; } = true;

    /// <summary>Carries the model, and turns its rolled face to the viewer.</summary>
    public Transform DiceModelHolder { get; set; } = null!;

    public DiceModel DiceModel { get; set; } = null!;

    public void SetupDiceToRoll() => StartSpinning();

    public void StartSpinning()
    {
        (isSpinning, turned) = (true, 0);
        Transform.Angles = DiceStartSpinRotation;
    }

    public void OnRollDice() => isSpinning = false;

    /// <summary>Nearer dice cover those behind them.</summary>
    protected override void LateStep() => canvas.Order = (int)(Transform.Position.Z * -100);

    protected override void Wake() => canvas = Object.Get<Canvas>()!;

    protected override void OnDeactivated() => isSpinning = false;

    protected override void Step()
    {
        if (!isSpinning) return;
        turned = (turned + 360 / SpinDuration * World.Clock.Delta) % 360;
        Transform.Angles = DiceStartSpinRotation + new Vector3(0, RightDirection ? turned : -turned, 0);
    }
}
