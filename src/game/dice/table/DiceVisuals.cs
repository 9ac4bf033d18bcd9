namespace Ondrel;

/// <summary>What a die looks like: its model, its faces, and how it spins while it waits for the throw.</summary>
public sealed class DiceVisuals : Component
{
    /// <summary>Seconds of one turn.</summary>
    private const float SpinDuration = 1.6f,
        SpinDurationInCard = 9;

    private static readonly Vector3 DiceStartSpinRotation = new(24, 0, 14);

    /// <summary>Models are made larger than they lie on the table.</summary>
    public const float BattleScale = .45f;

    /// <summary>Beside the unit that they belong to.</summary>
    public const float UnitScale = .26f;

    public const float PreviewScale = .5f;

    /// <summary>A little more than between two dice in the hand: no outline covers a die beside it.</summary>
    private const int OrderBetweenNeighbours = 30;

    private Canvas canvas = null!;
    private Dice? dice;
    private DiceTrail? diceTrail;
    private DrawLayer? panel;
    private bool isSpinning,
        isInCard;
    private float turned;

    public DiceModel DiceModel { get; set; } = null!;

    public DiceWeight? DiceWeight { get; set; }

    /// <summary>What lies behind this die and those beside it, such as its outline.</summary>
    public Canvas? Behind { get; set; }

    public void Initialize(Dice dice, bool hideDiceFace)
    {
        UpdateDice(dice);
        UpdateDiceFaces(hideDiceFace, CompendiumItemState.Discovered);
    }

    /// <summary>The die spins beside what is said about it, or on its way into a bag.</summary>
    public void InitializeAsDicePreview(Dice dice, CompendiumItemState state)
    {
        UpdateDice(dice);
        Transform.LocalScale = new(PreviewScale);
        StartSpinning();
        SpawnTrail();
        UpdateDiceFaces(hide: false, state);
    }

    public void UpdateDice(Dice dice)
    {
        this.dice = dice;
        DiceModel.DiceMesh = dice.DiceTier.DiceMesh;
    }

    /// <summary>Shows what the faces are now.</summary>
    public void UpdateDiceFaces(bool hide, CompendiumItemState state)
    {
        DiceModel.IsDark = false;
        var faces = dice?.GetDiceFaces() ?? [];
        for (var i = 0; i < faces.Length; i++)
            DiceModel.DiceFaceInstances[i].SetDiceFace(faces[i], dice!.DiceTier, hide, state);
    }

    /// <summary>Darkens a sentinel's die that is spent, and any that would do nothing now, and greys their faces.</summary>
    public void ToggleCompanionDice(bool value)
    {
        DiceModel.IsDark = !value;
        foreach (var face in DiceModel.DiceFaceInstances)
            face.ToggleCompanionDice(value);
    }

    public void SetupDiceToRoll()
    {
        StartSpinning();
        SpawnTrail();
    }

    public void OnRollDice()
    {
        isSpinning = false;
        StopGlowParticle();
    }

    public void StopGlowParticle() => diceTrail?.StopGlow();

    /// <summary>What still flies of the trail has the time to fade.</summary>
    public void StoreDiceTrailParticles() => TakeTrail()?.StoreParticles();

    /// <summary>The trail is gone at once, as the card is on which the die stood.</summary>
    public void StoreParticlesPreviews() => TakeTrail()?.StoreParticlesPreviews();

    /// <summary>The die is drawn right above a panel, as a reward is on its card, until it is stored.</summary>
    public void SetDicePreviewLayer(DrawLayer above)
    {
        panel = above;
        isInCard = false;
        diceTrail?.Object.SetParent(null);
    }

    /// <summary>The die is drawn as a part of the card that it lies below, and turns slowly enough to be read.</summary>
    public void ShowInCard()
    {
        isInCard = true;
        diceTrail?.JoinCard(Object);
    }

    /// <summary>The die is drawn among those on the table again.</summary>
    public void SetDefaultLayer()
    {
        panel = null;
        isInCard = false;
    }

    /// <summary>Nearer dice cover those behind them, and since all are seen from the upper right, those to their lower left.</summary>
    public static int OrderAt(Vector3 place) => (int)(100 * (DiceModel.Slant.X * place.X + DiceModel.Slant.Y * place.Y - place.Z));

    protected override void LateStep()
    {
        var onTable = OrderAt(Transform.Position) + (DiceWeight?.IsInFront == true ? 2 * OrderBetweenNeighbours : 0);
        canvas.SortingLayer = isInCard ? null : panel?.Sorting ?? SortingLayer.Table;
        canvas.Order = panel?.Order + 1 ?? onTable;
        Behind?.Order = canvas.Order - OrderBetweenNeighbours;
    }

    protected override void Wake() => canvas = Object.Get<Canvas>()!;

    protected override void OnDeactivated()
    {
        isSpinning = false;
        SetDefaultLayer();
    }

    protected override void Step()
    {
        if (!isSpinning)
            return;
        turned = (turned + 360 / (isInCard ? SpinDurationInCard : SpinDuration) * World.Clock.Delta) % 360;
        Transform.Angles = DiceStartSpinRotation + new Vector3(0, turned, 0);
    }

    /// <summary>The die glows while it hangs, and draws a line when it flies.</summary>
    private void SpawnTrail()
    {
        StoreDiceTrailParticles();
        var tier = dice?.DiceTier;
        diceTrail = PoolHandler.Instance.GetObject(tier?.DiceTrailTemplate ?? DiceTrail.Template).Get<DiceTrail>()!;
        diceTrail.Initialize(Transform, tier?.DiceColor ?? Color.White);
    }

    private DiceTrail? TakeTrail()
    {
        var trail = diceTrail;
        diceTrail = null;
        return trail;
    }

    private void StartSpinning()
    {
        isSpinning = true;
        turned = 0;
        Transform.Angles = DiceStartSpinRotation;
    }
}
