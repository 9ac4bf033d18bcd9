using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel.GameStates;

/// <summary>
/// Brings dice into play: draws them, throws them together with those of all units, waits until each lies in its place,
/// and hands over. Actions ask for dice in the middle of a turn; what they ask for within one frame comes together.
/// </summary>
public sealed class DrawDicesState : GameState
{
    private const float DiceMovingDuration = .3f,
        SecondsBetweenDice = .035f,
        DelayBeforeRolling = .02f,
        HeightOfArc = 1.4f,
        SpacingOfDefaultDraw = 1.3f;

    private static readonly Vector3 StartOfRow = new(-2.6f, -.4f, 0),
        RoomToRoll = new(7.4f, 3.5f, 0);
    private static readonly Curve WayToRow = Curve.Smooth((0, 0), (1, 1)),
        Arc = RoutineUtility.GetDefaultArcCurve();

    private readonly ThrownDice thrownDice = new();
    private readonly List<DrawnDie> drawSpecificDiceList = [];

    /// <summary>The dice that are coming onto the table. A blessing that is told of them can add its own.</summary>
    private readonly List<DrawnDie> spawning = [];
    private readonly List<Dice> overrideDiceDrawList = [];
    private bool shufflingDice;
    private Routine? homecoming;

    /// <summary>Raised with each throw, for its sound and the shake of the table.</summary>
    public VoidEvent OnRollDices { get; } = new();

    public ActionInstanceData ActionInstanceData { get; set; } = new();

    /// <summary>For the dice of enemies and sentinels.</summary>
    public ActionInstanceData UnitActionInstanceData { get; set; } = new();

    /// <summary>The dice of sentinels, which the player also casts.</summary>
    public ActionInstanceData CompanionActionInstanceData { get; set; } = new();

    public SoundEvent? UiDiceDrawingToHandSFX { get; set; }

    /// <summary>An action has asked for dice, and they are not all in the hand yet.</summary>
    public bool IsRequested { get; private set; }

    /// <summary>The turn's dice lie, but the queue had to run before the player's turn could begin.</summary>
    public bool IsWaitingToHandOver { get; set; }

    /// <summary>A blessing has answered a reroll with a draw, and the rerolled dice are thrown together with the drawn ones.</summary>
    public bool OrreryBlessingTriggered { get; set; }

    /// <summary>A blessing has answered drawn dice with more, and all of them are thrown together.</summary>
    public bool SagesCardBlessingTriggered { get; set; }

    /// <summary>A reroll is under way. It waits for the dice that actions draw meanwhile, and leads on in the draw's place.</summary>
    public bool RerollTriggered => States.RerollingDiceState.RollsUnderWay > 0;

    /// <summary>How many dice actions have asked for.</summary>
    public int DrawDiceActionAmount { get; private set; }

    /// <summary>Those that actions have chosen themselves.</summary>
    public IReadOnlyList<Dice> DrawSpecificDiceList => [.. drawSpecificDiceList.Select(static drawn => drawn.Dice)];

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    private static PlayerEffects? Player => BattleHandler.Instance.PlayerEffects;

    /// <summary>This is the draw with which the turn begins. Actions can ask for others before it is the player's turn.</summary>
    private bool IsTurnDraw => !IsRequested && TurnManager.IsDrawTurn;

    /// <summary>
    /// An action draws. If the harvester does while dice are being drawn, it answers those, and its own are thrown with them.
    /// </summary>
    public void DrawActionCast(int amount, bool spectralHarvesterDraw)
    {
        if (spectralHarvesterDraw && States.IsOnDrawDicesState)
        {
            RoutineHost.Instance.InvokeAfterFrame(() =>
            {
                Say(nameof(DrawDices));
                RoutineHost.Instance.Run(DrawDices(amount));
            });
            return;
        }
        // First, since leaving the draw, if another is going on, forgets what was asked for.
        States.SetNoInteractionState();
        DrawDiceActionAmount += amount;
        EnterLater();
    }

    /// <summary>An action has taken these dice out of their pile.</summary>
    public void DrawSpecificDice(IReadOnlyList<Dice> dicesToDraw, bool drawFromDiscard, bool sagesCardDraw)
    {
        SagesCardBlessingTriggered |= sagesCardDraw;
        if (sagesCardDraw && States.IsOnDrawDicesState)
        {
            Say(nameof(DrawDices));
            AddToSpawning([.. dicesToDraw.Select(dice => new DrawnDie(dice, drawFromDiscard))]);
        }
        else
            DrawSpecificDiceFromMoreThanOnePool(dicesToDraw, [.. dicesToDraw.Select(_ => drawFromDiscard)]);
    }

    /// <summary>The flags tell which of them come from the discard pile.</summary>
    public void DrawSpecificDiceFromMoreThanOnePool(IReadOnlyList<Dice> dicesToDraw, IReadOnlyList<bool> drawFromDiscardList)
    {
        // First, as in DrawActionCast.
        States.SetNoInteractionState();
        drawSpecificDiceList.AddRange(
            dicesToDraw.Zip(drawFromDiscardList, static (dice, isFromDiscard) => new DrawnDie(dice, isFromDiscard))
        );
        EnterLater();
    }

    /// <summary>The next draw brings these dice of the bag, and leaves nothing to chance.</summary>
    public void OverrideDiceDraw(IEnumerable<Dice> dicesToDraw)
    {
        overrideDiceDrawList.Clear();
        overrideDiceDrawList.AddRange(dicesToDraw);
    }

    /// <summary>A die that is in play already is thrown with the drawn ones, and the draw waits for it too.</summary>
    public void JoinThrow(DiceInstance die)
    {
        thrownDice.Add(die);
        die.SetupDiceToRoll();
    }

    /// <summary>As <see cref="JoinThrow"/>, for a die that may come when the others are in the air.</summary>
    public void JoinThrowAtOnce(DiceInstance die)
    {
        JoinThrow(die);
        if (IsAnyDiceRolling())
            die.DiceRolling.RollDice();
    }

    /// <summary>The player keeps the hand instead of throwing it again.</summary>
    public void BottledAuroraCanceled()
    {
        AfterDicePositionedOrAfterBottledAuroraCanceled();
        Player?.IsPlayerBoostActiveRemoveIt();
    }

    public bool IsAnyDiceRolling() => thrownDice.IsAnyRolling;

    public override void OnStartState()
    {
        GameplayHandler.Instance.SetTimeScaleSpeedBasedOnBattleSpeed();
        base.OnStartState();
        // A shuffle or a surplus die may set something off. It waits until the dice lie, for the queue would leave the draw when it ends.
        States.SetActionQueueLock(true);
        IsWaitingToHandOver = false;
        if (IsTurnDraw)
            DrawForTurn();
        else if (drawSpecificDiceList.Count > 0 && DrawDiceActionAmount <= 0)
            // The actions have already taken all dice that they want, and the bag stays closed.
            SpawnPlayerDice(TakeSpecificDice());
        else
            RoutineHost.Instance.Run(DrawDices(DrawDiceActionAmount));
    }

    public override void OnEndState()
    {
        base.OnEndState();
        ForgetRequests();
        Holder.ShowDrawAmount();
    }

    public override void OnReset()
    {
        ForgetRequests();
        thrownDice.Clear();
        OrreryBlessingTriggered = false;
        SagesCardBlessingTriggered = false;
    }

    public void OnResetToStartRunState()
    {
        ForgetRequests();
        thrownDice.Clear();
        Holder.SetDefaultDrawDicesAmount();
    }

    private void DrawForTurn()
    {
        var amount = Holder.GetDrawDiceAmountWithOmensModifiers();
        Holder.SetDefaultDrawDicesAmount();
        // The boost makes something of drawn dice that the hand can't hold, and there will be none.
        if (amount == 0)
            Player?.IsPlayerBoostActiveRemoveIt();
        // The player's dice take a moment to fly to their row, so those of the units come in time for the throw.
        RoutineHost.Instance.Run(DrawDices(amount));
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ForEach(SpawnDiceOf);
        Say($"Enemy dicesToBeRolledAmount {thrownDice.Count}");
        CurrentCompanions.Instance.ActiveCompanions.ForEach(SpawnDiceOf);
        Say($"Companion dicesToBeRolledAmount {thrownDice.Count}");
    }

    /// <summary>
    /// Draws from the bag, after the dice that actions have taken themselves. If the bag runs short, the discarded dice go back into it
    /// before the rest is drawn.
    /// </summary>
    private IEnumerator DrawDices(int drawAmount)
    {
        // With nothing to draw, the throw would be over before the units' dice have joined it.
        if (drawAmount == 0)
            yield return Wait.EndOfStep;
        var bag = Holder.DrawPool;
        var picked = Pick(bag.GetAllDices(), drawAmount);
        // Not simply what was picked too few: the tutorial picks fewer dice on purpose, though the bag has more.
        var missing = bag.GetDicesAmount() < drawAmount ? drawAmount - picked.Count : 0;
        TakeOutOfBag(picked);
        if (missing > 0)
        {
            Say("Not enough dices on dice pool. Drawing dice pool leftovers and reshuffling discarded dices");
            shufflingDice = true;
            yield return RoutineHost.Instance.Run(ReshuffleDiscardedDicesHandler.Instance.ReshuffleDices(duringBattle: true));
            shufflingDice = false;
            var rest = bag.GetAllDices().PickRandom(missing, seeded: false);
            TakeOutOfBag(rest);
            picked.AddRange(rest);
        }
        else
            Say("Theres enough dices on dice pool. Drawing from dice pool.");
        SpawnPlayerDice([.. TakeSpecificDice(), .. picked.Select(static dice => new DrawnDie(dice, IsFromDiscard: false))]);
    }

    /// <summary>By chance, unless the tutorial or a blessing decides.</summary>
    private List<Dice> Pick(List<Dice> dice, int amount)
    {
        if (overrideDiceDrawList.Count > 0)
        {
            List<Dice> wanted = [.. overrideDiceDrawList];
            overrideDiceDrawList.Clear();
            return wanted;
        }
        if (MiscOmensHandler.Instance.SingularitySextantAction.FirstOrDefault(static omen => !omen.AlreadyUsed) is not { } sextant)
            return dice.PickRandom(amount, seeded: false);
        sextant.Use();
        var risky = dice.FindAll(static die => die.DiceTier.Name == DiceTier.Risky);
        if (risky.Count >= amount)
            return risky.PickRandom(amount, seeded: false);
        dice.RemoveAll(risky.Contains);
        return [.. risky, .. dice.PickRandom(amount - risky.Count, seeded: false)];
    }

    /// <summary>Only once: a draw that joins this one must not bring them again.</summary>
    private List<DrawnDie> TakeSpecificDice()
    {
        List<DrawnDie> taken = [.. drawSpecificDiceList];
        drawSpecificDiceList.Clear();
        return taken;
    }

    private static void TakeOutOfBag(List<Dice> dice)
    {
        foreach (var die in dice)
            Holder.DrawPool.DecreaseDiceAmount(die, 1, updateDicePoolText: true);
    }

    private void SpawnDiceOf(SceneObject unit)
    {
        if (unit.Get<UnitsDiceActivation>() is not { } dice || dice.GetDiceAmount() == 0)
            return;
        dice.Spawn3DDice();
        dice.GetDiceInstancesToRoll(ignoreDisabledActions: false).ForEach(thrownDice.Add);
    }

    private void SpawnPlayerDice(IReadOnlyList<DrawnDie> taken)
    {
        spawning.Clear();
        AddToSpawning(taken);
        List<DrawnDie> drawn = [.. spawning];
        Say($"Player diceDrawList.Count {drawn.Count}");
        var conversions = drawn.Count > 0 && Player is { } player ? new DrawnDiceConversions(player) : null;
        for (var i = 0; i < drawn.Count; i++)
        {
            var die = Spawn(drawn[i], conversions);
            if (IsTurnDraw)
                FlyToRow(die, i, drawn.Count);
        }
        conversions?.Spend();
        RollDice(DiceMovingDuration + SecondsBetweenDice * drawn.Count + DelayBeforeRolling);
    }

    /// <summary>The player throws a copy, whose faces may be others than those of the die in the bag.</summary>
    private DiceInstance Spawn(DrawnDie drawn, DrawnDiceConversions? conversions)
    {
        var copy = drawn.Dice.InstantiateDataAssetTryingToCopyDiceFacesModded();
        ChaoticAction.ReplaceFaces(copy);
        conversions?.Convert(copy);
        copy.ToggleActionValueModifier(Holder.ActionValueModifiers);
        var die = PoolHandler.Instance.GetObject(DiceTemplates.DiceInstance3D).Get<DiceInstance>()!;
        var references = BattleReferences.Instance;
        var pile = drawn.IsFromDiscard ? references.DiscardPoolButton : references.DiceBagButton;
        var place = pile.Value?.Position.ZeroZ() ?? default;
        // In the middle of a turn the die is thrown from where it appears, and a pile may lie outside the room.
        die.Transform.Position = IsTurnDraw ? place : Vector3.Clamp(place, -RoomToRoll, RoomToRoll);
        PlayerDiceManager.Instance.AddDiceInstanceToHand(die, copy);
        thrownDice.Add(die);
        Say($"Player dicesToBeRolledAmount {thrownDice.Count}");
        die.SetOriginalDice(drawn.Dice);
        die.Initialize(copy, ActionInstanceData, BattleHandler.Instance.PlayerSceneObject, DiceOwnerEnum.PLAYER, hideDiceFace: false);
        die.SetupDiceToRoll();
        Say($"Spawning {die.Object.Name}");
        return die;
    }

    /// <summary>A blessing may answer with more dice, which then share the row and the throw of those that it answered.</summary>
    private void AddToSpawning(IReadOnlyList<DrawnDie> dice)
    {
        spawning.AddRange(dice);
        MiscOmensHandler.Instance.OnStatusDiceDrawnOmenActions.Call([.. dice.Select(static drawn => drawn.Dice)]);
    }

    /// <summary>
    /// The dice leave the bag one by one, those with the longest way first. The row keeps its width, whatever their number.
    /// </summary>
    private static void FlyToRow(DiceInstance die, int index, int count)
    {
        var usual = (float)Holder.DefaultDrawDicesAmount;
        var x = 1 - count / usual + SpacingOfDefaultDraw * usual / count * index;
        var end = StartOfRow + new Vector3(x, 0, DiceTable.Instance.DiceRollingZPosition.Value);
        var transform = die.Transform;
        var start = transform.Position;
        var scale = transform.LocalScale;
        var wait = SecondsBetweenDice * (count - 1 - index);
        var seconds = DiceMovingDuration + SecondsBetweenDice * (count - 1);
        RoutineHost.Instance.Run(RoutineUtility.CurveRoutine(seconds, (t, _) =>
            {
                var part = Math.Clamp((t * seconds - wait) / DiceMovingDuration, 0, 1);
                transform.Position = Vector3.Lerp(start, end, WayToRow.Evaluate(part)) + Vector3.UnitY * HeightOfArc * Arc.Evaluate(part);
                transform.LocalScale = scale * (part == 0 ? 0 : Math.Min(1, .3f + 1.4f * part));
            }));
    }

    /// <summary>Throws the dice once they hang in their places. Without any, the draw is over.</summary>
    private void RollDice(float secondsOfFlight)
    {
        if (thrownDice.Count == 0)
        {
            Say("No dice to roll going direct to next step");
            AfterDicePositionedOrAfterBottledAuroraCanceled();
        }
        else if (IsTurnDraw)
        {
            SFXHandler.InstanceOrNull?.PlaySFX(UiDiceDrawingToHandSFX);
            RoutineHost.Instance.Invoke(secondsOfFlight, Throw);
        }
        else if (OrreryBlessingTriggered || SagesCardBlessingTriggered)
            // More dice may still join.
            RoutineHost.Instance.InvokeAfterMultipleFrames(2, Throw);
        else
            Throw();
    }

    private void Throw()
    {
        thrownDice.Throw();
        OnRollDices.Raise();
        DiceGravity.IncreaseLater(unless: () => shufflingDice);
        Say("Started rolling all dices");
        if (homecoming is not { HasEnded: false })
            homecoming = RoutineHost.Instance.Run(BringHome());
    }

    /// <summary>What is thrown in the meantime comes home too, before the draw is left.</summary>
    private IEnumerator BringHome()
    {
        do
        {
            yield return Wait.Until(() => thrownDice.HaveSettled && !shufflingDice);
            Say("Ended rolling all dices");
            yield return thrownDice.SendHome();
        } while (thrownDice.Count > 0 || shufflingDice);
        if (States.CurrentState == this)
            AfterDicePositioned();
    }

    private void AfterDicePositioned()
    {
        SagesCardBlessingTriggered = false;
        var canThrowAgain = IsTurnDraw && Holder.HandDices.Count > 0 && CurrentCorruptedAnimals.Instance.IsAnyEnemyActive();
        if (canThrowAgain && MiscOmensHandler.Instance.BottledAuroraOmenAction.IsHeld)
        {
            OfferBottledAurora();
            return;
        }
        if (OrreryBlessingTriggered && TurnManager.IsDrawTurn)
            Player?.IsPlayerBoostActiveRemoveIt();
        OrreryBlessingTriggered = false;
        AfterDicePositionedOrAfterBottledAuroraCanceled();
    }

    /// <summary>The player may throw the whole hand again.</summary>
    private static void OfferBottledAurora()
    {
        if (States.ActionsQueueState.IsAnyActionOnQueuesOrAnyActionsExecuting())
        {
            States.SetActionQueueLock(false);
            States.ActionsQueueState.EnqueueAfterAfterAction(OfferBottledAuroraLater());
        }
        else
            MiscOmensHandler.Instance.BottledAuroraOmenAction.Call();
    }

    /// <summary>What the draw has caused is played first, and may have ended the battle.</summary>
    private static IEnumerator OfferBottledAuroraLater()
    {
        yield return Wait.EndOfStep;
        if (CurrentCorruptedAnimals.Instance.IsAnyEnemyActive() && !States.ActionsQueueState.CorruptionSourcePurged)
            MiscOmensHandler.Instance.BottledAuroraOmenAction.Call();
    }

    /// <summary>
    /// Leaves the draw: for the queue, if something has to be played first; else the player goes on, or the player's turn begins.
    /// While dice are still being thrown again, that reroll goes on and leads to the next state by itself.
    /// </summary>
    private void AfterDicePositionedOrAfterBottledAuroraCanceled()
    {
        Say(nameof(AfterDicePositionedOrAfterBottledAuroraCanceled));
        if (IsRequested && RerollTriggered)
        {
            States.SetState(States.RerollingDiceState);
            return;
        }
        States.SetActionQueueLock(false);
        if (States.ActionsQueueState.IsAnyActionOnQueuesOrAnyActionsExecuting())
        {
            IsWaitingToHandOver = TurnManager.IsDrawTurn;
            States.SetActionsQueueState();
        }
        else if (TurnManager.IsPlayerTurn)
            States.SetChooseActionState();
        else
            TurnManager.Instance.StartNextTurn();
    }

    private void EnterLater()
    {
        IsRequested = true;
        RoutineHost.Instance.InvokeAfterFrame(() =>
        {
            Say("OnDrawActionCast");
            States.SetState(this);
        });
    }

    private void ForgetRequests()
    {
        IsRequested = false;
        shufflingDice = false;
        DrawDiceActionAmount = 0;
        drawSpecificDiceList.Clear();
        overrideDiceDrawList.Clear();
    }

    protected override void Say(string line) => base.Say("DRAW DICE STATE: " + line);

    private readonly record struct DrawnDie(Dice Dice, bool IsFromDiscard);
}
