namespace Ondrel;

/// <summary>
/// What makes a die feel heavy: it hangs back and swings when it is carried, rises when it is pointed at, and gives way
/// when it lands. Carried over a unit it makes itself small beside the pointer, and the unit keeps its face. Only its
/// looks do so; where it is for the game stays exact.
/// </summary>
[OnlySeen]
public sealed class DiceWeight : Component
{
    /// <summary>How far a die in the hand rises, and how much of the way it goes in a step.</summary>
    private const float Lift = .32f,
        LiftPerStep = .3f;

    /// <summary>What is left of its lag from step to step, and how far it can hang back.</summary>
    private const float LagLeft = .68f,
        LongestLag = .6f;

    /// <summary>Degrees for each unit that it hangs back.</summary>
    private const float Swing = 34,
        WidestSwing = 13;

    /// <summary>How much smaller the die is beside the pointer.</summary>
    private const float SmallScale = .62f;

    /// <summary>
    /// How much smaller the player's die is on a slot, where at its full size it would reach over the sentinels' dice and the hearts.
    /// </summary>
    private const float SlotScale = .76f;

    /// <summary>How much larger an enemy's die is while it is cast, and how far it rises to stay clear of the gauge.</summary>
    private const float CastScale = 1.32f,
        CastLift = .16f;

    /// <summary>How stiff the die is after a landing, and how much of the bounce is left from step to step.</summary>
    private const float Stiffness = .16f,
        BounceLeft = .78f;

    /// <summary>How far from the pointer it is then.</summary>
    private static readonly Vector2 Beside = new(-1.15f, -.55f);

    /// <summary>The die as it is seen, in its own measure.</summary>
    private static readonly Rect Seen = new(-1.3f, -1.3f, 2.95f, 3.2f);

    private Vector3 lastPlace;
    private Vector2 lag;
    private float lifted,
        squeezed,
        squeezing,
        aside,
        slotted,
        swollen,
        secondsToSwell;

    public DiceInstance DiceInstance { get; set; } = null!;

    /// <summary>Carries the model, and everything on it.</summary>
    public Transform Body { get; set; } = null!;

    /// <summary>Carries the body, and what follows it: its shadow, its trail.</summary>
    public Transform Seat { get; set; } = null!;

    /// <summary>Where the pointer hits it. It grows upwards as the die rises, so that the die never escapes the pointer.</summary>
    public HitArea HitArea { get; set; } = null!;

    /// <summary>
    /// The die rose: somebody points at it, or has clicked it and now looks for its target. While an action chooses dice, its
    /// buttons are just above the hand.
    /// </summary>
    public bool IsLifted =>
        DiceInstance is { DiceOwnerEnum: DiceOwnerEnum.PLAYER } die
        && GameStateManager.InstanceOrNull?.IsOnChooseDiceState != true
        && (die is { MouseOver: true, DiceState: DiceState.OnHand } || die is { Dragging: false, DiceState: DiceState.Dragged });

    /// <summary>The die stands before its neighbours.</summary>
    public bool IsInFront => IsLifted || secondsToSwell > 0;

    private bool IsOnSlot =>
        DiceInstance
            is { DiceOwnerEnum: DiceOwnerEnum.PLAYER, DiceState: DiceState.OnDiceTargetCastSpace or DiceState.OnBattleActionCastSpace };

    private bool IsOverUnit => DiceInstance.Dragging && World.Pointer.Hits is [var first, ..] && TargetInstance.At(first) is not null;

    public void Land() => squeezing = .09f;

    /// <summary>Shows whose turn it is, and which die does it.</summary>
    public void Swell(float seconds) => secondsToSwell = seconds;

    protected override void OnActivated()
    {
        lastPlace = Transform.Position;
        lag = default;
        lifted = 0;
        squeezed = 0;
        squeezing = 0;
        aside = 0;
        slotted = 0;
        swollen = 0;
        secondsToSwell = 0;
    }

    protected override void LateStep()
    {
        var place = Transform.Position;
        if (DiceInstance.DiceState is DiceState.WaitingToBeRolled or DiceState.Rolling or DiceState.FinishedRolling)
            lag = default;
        else
            lag = (lag + new Vector2(lastPlace.X - place.X, lastPlace.Y - place.Y)) * LagLeft;
        if (lag.Length() > LongestLag)
            lag *= LongestLag / lag.Length();
        lastPlace = place;
        lifted += ((IsLifted ? Lift : 0) - lifted) * LiftPerStep;
        // Once the die is cast, it leaves as it is.
        if (!DiceInstance.Discarding)
            aside += ((IsOverUnit ? 1 : 0) - aside) * LiftPerStep;
        slotted += ((IsOnSlot ? 1 : 0) - slotted) * LiftPerStep;
        secondsToSwell = Math.Max(secondsToSwell - World.Clock.Delta, 0);
        swollen += ((secondsToSwell > 0 ? 1 : 0) - swollen) * LiftPerStep;
        Seat.LocalPosition = new((Beside * aside + Vector2.UnitY * CastLift * swollen) / DiceVisuals.BattleScale, 0);
        var onSlot = float.Lerp(1, SlotScale, slotted);
        Seat.LocalScale = new(float.Lerp(1, SmallScale, aside) * onSlot * float.Lerp(1, CastScale, swollen));
        HitArea.Rect = new(Seen.X * onSlot, Seen.Y * onSlot, Seen.Width * onSlot, Seen.Height * onSlot + lifted / DiceVisuals.BattleScale);
        squeezing = (squeezing - squeezed * Stiffness) * BounceLeft;
        squeezed += squeezing;
        Body.LocalPosition = new Vector3(lag.X, lag.Y + lifted - squeezed / 2, 0) / DiceVisuals.BattleScale;
        Body.LocalAngles = new(0, 0, Math.Clamp(lag.X * Swing, -WidestSwing, WidestSwing));
        Body.LocalScale = new(1 + squeezed, 1 - squeezed, 1);
    }
}
