/*
 * Flies a die from where its object stands to the button of a bag, then gives the object back to
 * the pool. Initialize has to run before StartAnimation, because Fly reads the bag, die, inventory
 * and amount stored there. Fly picks target, arc and sounds by the bag, moves and shrinks the die,
 * and on landing updates the inventory or just raises its total. StoreWithNoAnimation ends the
 * object's use without a flight.
 */
using System.Collections;

namespace Ondrel;

public enum BagEnum
{
    DicePool,
    DrawPool,
    Discard,
}

/// <summary>A die on its way into a bag: what the player gains, and what comes back from the discard pile.</summary>
public sealed class ReceiveDiceAnimation : Component
{
    /// <summary>
    /// The shrinking starts at .35 s and takes .15 s, so it ends exactly with the flight of .5 s.
    /// Change the three durations together.
    /// </summary>
    private const float ScaleDuration = .15f,
        StartScallingDelay = .35f;

    /// <summary>Into a bowl in a hop; into the pool round what the die was chosen from, to the left of it or below it.</summary>
    private static readonly Arc ToBowl = new(Vector3.UnitY * 1.5f, Curve.Smooth((0, 0), (1, 1))),
        ToDicePool = new(-Vector3.UnitX * 1.8f, Curve.Smooth((0, 0), (.35f, .12f), (1, 1))),
        ToDicePoolFromLeft = new(-Vector3.UnitY * 2.6f, Curve.Smooth((0, 0), (.3f, .16f), (1, 1)));

    private const float MovementDuration = .5f,
        SecondsWithoutGlow = .1f;

    private Dice dice = null!;
    private BagEnum bag;
    private PlayerDiceInventoryData inventory = null!;
    private int amount;

    public static Template Template { get; } = new(nameof(ReceiveDiceAnimation), static thing =>
        {
            thing.Add<Canvas>(canvas =>
            {
                canvas.SortingLayer = SortingLayer.Table;
                canvas.Slant = DiceModel.Slant;
            });
            var holder = thing.NewChild("ModelHolder");
            var visuals = thing.Add<DiceVisuals>(visuals => visuals.DiceModel = DiceTemplates.AddModel(holder));
            thing.Add<ReceiveDiceAnimation>(flight =>
            {
                flight.DiceVisuals = visuals;
                flight.UiDeckShuffleIn = thing.World.Assets.Find<SoundEvent>("DieDiscard");
                flight.CommonGainDiceSFX = thing.World.Assets.Find<SoundEvent>("Gain");
            });
        });

    public DiceVisuals DiceVisuals { get; set; } = null!;

    /// <summary>When it lands in a bag of the battle.</summary>
    public SoundEvent? UiDeckShuffleIn { get; set; }

    /// <summary>When the player gains it for good.</summary>
    public SoundEvent? CommonGainDiceSFX { get; set; }

    /// <summary>
    /// The bag chooses only button, arc and sounds, while the count goes to the inventory passed
    /// beside it, so both must mean the same pile. No count changes here.
    /// </summary>
    public void Initialize(
        BagEnum bagEnum,
        Dice die,
        PlayerDiceInventoryData playerDiceInventoryData,
        int dieAmount,
        CompendiumItemState state
    )
    {
        bag = bagEnum;
        dice = die;
        inventory = playerDiceInventoryData;
        amount = dieAmount;
        DiceVisuals.InitializeAsDicePreview(die, state);
    }

    /// <summary>Only dice that are shuffled back enter their bag when they land; those gained are there already.</summary>
    public Routine StartAnimation(bool reshuffling) => Run(Fly(reshuffling));

    /// <summary>For a die that was shown and not taken.</summary>
    public void StoreWithNoAnimation()
    {
        DiceVisuals.StoreParticlesPreviews();
        PoolHandler.Instance.StoreObject(Object);
    }

    private IEnumerator Fly(bool reshuffling)
    {
        // The start is read after this wait, so a position set later in the same step still
        // counts.
        yield return Wait.EndOfStep;
        var start = Transform.Position;
        var references = BattleReferences.Instance;
        var depth = DiceTable.Instance.DiceRollingZPosition.Value;
        var (button, offset) = bag switch
        {
            BagEnum.DrawPool => (references.DiceBagButton, new Vector2(.35f, .15f)),
            BagEnum.Discard => (references.DiscardPoolButton, new(-.35f, .15f)),
            _ => (references.DicePoolButton, default),
        };
        // Without a button the die aims at its own place plus the offset, so the flight still runs
        // to its end and the landing steps still happen.
        var place = button.Value?.Position ?? start;
        var end = new Vector3(place.X + offset.X, place.Y + offset.Y, depth);
        // A start at x = -2 swings downwards, one at x = 0 swings to the left; exactly -.5 counts
        // as the latter.
        var arc =
            bag != BagEnum.DicePool ? ToBowl
            : start.X < -.5f ? ToDicePoolFromLeft
            : ToDicePool;
        if (bag == BagEnum.DicePool)
            SFXHandler.InstanceOrNull?.PlaySFX(dice.DiceTier.GainDiceSFX ?? CommonGainDiceSFX);
        this.Invoke(MovementDuration - SecondsWithoutGlow, DiceVisuals.StopGlowParticle);
        // Read once before the flight: each step multiplies this scale, not the one left by the
        // step before, which would compound.
        var scale = Transform.LocalScale;
        yield return RoutineUtility.CurveRoutine(MovementDuration, arc.MovementCurve, (t, value) =>
        {
            // A reshuffled die starts at 30% of its size and is full at t = .175, since .3 + 4 *
            // .175 = 1.
            var grown = reshuffling ? Math.Min(1, .3f + 4 * t) : 1;
            // Stays 0 up to t = .7, is .5 at t = .85 and reaches 1 at t = 1, when the die has
            // shrunk to nothing.
            var shrunk = Math.Clamp((t * MovementDuration - StartScallingDelay) / ScaleDuration, 0, 1);
            Transform.Position = start + (end - start) * value + arc.Bulge * RoutineUtility.GetDefaultArcCurve().Evaluate(t);
            Transform.LocalScale = scale * grown * (1 - shrunk);
        });
        // One flying die can stand for several, as the whole amount enters at once. In both cases
        // the total is raised here, so a counter changes on landing.
        if (reshuffling)
            inventory.IncreaseDiceAmount(dice, amount, insertAsFirst: false, updateDicePoolText: true);
        else
            inventory.UpdateDicePoolText();
        if (bag != BagEnum.DicePool)
            SFXHandler.InstanceOrNull?.PlaySFX(UiDeckShuffleIn);
        DiceVisuals.StoreDiceTrailParticles();
        PoolHandler.Instance.StoreObject(Object);
    }

    private readonly record struct Arc(Vector3 Bulge, Curve MovementCurve);
}
