using System.Collections;

namespace Ondrel;

/// <summary>
/// Lays the player's dice out in a gentle arch and throws away those that it can't hold. Whatever changes the hand has it
/// laid out anew: that alone moves the dice.
/// </summary>
public sealed class PlayerDiceManager : ReferenceSingleton<PlayerDiceManager>
{
    /// <summary>Degrees from one die to the next.</summary>
    private const float DiceZRotationMultiplier = 1;

    /// <summary>Seconds in which the player sees which dice are too many.</summary>
    private const float DiscardDicePassingHandLimitDelay = .6f;

    private readonly List<DiceInstance> diceInHandAux = [],
        diceToBeDiscardedFromHandLimit = [];

    public float DiceDistanceHorizontal { get; set; } = 1.25f;

    public float DiceDistanceVertical { get; set; } = .1f;

    /// <summary>Where the first die right of the middle lies with an even number of dice.</summary>
    public Vector2 DiceStartPositionEven { get; set; } = new(.5f, -4);

    public Vector2 DiceStartPositionOdds { get; set; } = new(0, -4);

    public int HandLimit { get; set; } = 8;

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    /// <summary>The die's copy for this battle comes along.</summary>
    public void AddDiceInstanceToHand(DiceInstance instance, Dice dice)
    {
        Holder.AddDiceInstanceToHand(instance);
        Holder.HandDicePreview.Add(dice);
    }

    public void RemoveDiceInstanceFromHand(DiceInstance instance)
    {
        Holder.RemoveDiceFromHand(instance);
        Holder.HandDicePreview.Remove(instance.Dice);
    }

    public List<DiceInstance> GetAllDicesFromHand() => [.. Holder.HandDices];

    public int GetDiceInHandAmount() => Holder.HandDices.Count;

    public int GetDiceInHandAmountForgeable() => Holder.HandDices.Count(static die => die.ActionFace.IsForgeable);

    /// <summary>
    /// Sends every die that is free to its place. Those that roll, are carried or lie on a slot stay, and the others close
    /// up.
    /// </summary>
    public void UpdateDiceInHandPosition()
    {
        diceInHandAux.Clear();
        var isOverfull = diceToBeDiscardedFromHandLimit.Count > 0;
        foreach (var (index, die) in Holder.HandDices.Index())
        {
            if (index < HandLimit)
            {
                if (IsFree(die))
                    diceInHandAux.Add(die);
            }
            else if (!die.Discarding && !diceToBeDiscardedFromHandLimit.Contains(die))
                diceToBeDiscardedFromHandLimit.Add(die);
        }
        for (var i = 0; i < diceInHandAux.Count; i++)
            Place(diceInHandAux[i], i, diceInHandAux.Count);
        if (!isOverfull && diceToBeDiscardedFromHandLimit.Count > 0)
            Run(DisposeHandLimitDices());
        else if (!isOverfull && TurnManager.IsDrawTurn && !MiscOmensHandler.Instance.BottledAuroraOmenAction.IsHeld)
            BattleHandler.Instance.PlayerEffects?.IsPlayerBoostActiveRemoveIt();
    }

    /// <summary>The run is lost, and the table is cleared.</summary>
    public void OnPlayerCompletelyCorruptedAnimation()
    {
        foreach (var die in GetAllDicesFromHand())
            die.StoreDiceInstance();
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            enemy.Get<UnitsDiceActivation>()?.StoreDice();
    }

    /// <summary>The number keys mean the dice that rest in the hand, counted from the left, unless one is carried.</summary>
    public DiceInstance? FindDieOfReleasedKey()
    {
        var keys = InputManager.Instance.GetDiceButtonUpInputs;
        var hand = Holder.HandDices;
        for (var i = 0; i < hand.Count; i++)
            if (hand[i].DiceState is DiceState.Dragged or DiceState.ReturningToHandAfterDrag)
                return null;
        var number = 0;
        for (var i = 0; i < hand.Count && number < keys.Count; i++)
        {
            if (hand[i].DiceState != DiceState.OnHand)
                continue;
            if (keys[number]())
                return hand[i];
            number++;
        }
        return null;
    }

    /// <summary>The die that rests in the hand and lies nearest, no farther than dice lie from each other.</summary>
    public DiceInstance? FindDieNear(Vector3 place)
    {
        return Holder.HandDices.Where(die => die.DiceState == DiceState.OnHand && Distance(die) <= DiceDistanceHorizontal).MinBy(Distance);

        float Distance(DiceInstance die) => Vector2.Distance(die.Transform.Position.ConvertToVector2(), place.ConvertToVector2());
    }

    /// <summary>Dice of one throw go to the hand together.</summary>
    private static bool IsFree(DiceInstance die) =>
        die.DiceState switch
        {
            DiceState.FinishedRolling => !GameStateManager.Instance.DrawDiceState.IsAnyDiceRolling(),
            DiceState.OnHand
            or DiceState.ReturningToHandAfterDrag
            or DiceState.ReturningToHandAfterDiceCastSpace
            or DiceState.ReturningToHandAfterTargetSpace => true,
            _ => false,
        };

    /// <summary>The middle die lies highest; of an even number the two in the middle do, and both stand upright.</summary>
    private void Place(DiceInstance die, int slot, int count)
    {
        var half = count / 2;
        var isEven = count % 2 == 0;
        var fromMiddle = slot - half + (isEven && slot < half ? 1 : 0);
        var start = isEven ? DiceStartPositionEven : DiceStartPositionOdds;
        var drop = Math.Abs(fromMiddle) + (isEven ? 1 : 0);
        var end = new Vector3(start.X + DiceDistanceHorizontal * (slot - half), start.Y - DiceDistanceVertical * drop, 0);
        var lean = -DiceZRotationMultiplier * fromMiddle;
        switch (die.DiceState)
        {
            case DiceState.FinishedRolling:
                die.PlayAnimationAfterDiceDraw(end, lean);
                break;
            case DiceState.OnHand:
                die.DiceMovement.PlayAdjustDicePositionInHand(end, lean);
                break;
            case DiceState.ReturningToHandAfterTargetSpace:
                die.PlayGoBackToHandFromTargetSpaceAnimation(end, lean);
                break;
            default:
                die.PlayGoBackToHandFromDiceCastSpaceOrFromDragAnimation(end, lean);
                break;
        }
    }

    private IEnumerator DisposeHandLimitDices()
    {
        yield return Wait.Seconds(DiscardDicePassingHandLimitDelay);
        // The draw that brought them says what follows only once all its dice lie.
        yield return Wait.Until(static () => !GameStateManager.Instance.DrawDiceState.IsAnyDiceRolling());
        var battle = BattleHandler.Instance;
        if (TurnManager.IsDrawTurn && battle.PlayerEffects is { } player)
        {
            var isBoosted = player.IsPlayerBoostActive();
            var isLinkBoosted = player.IsPlayerLinkBoostActive();
            if (isBoosted || isLinkBoosted)
                yield return PurifyWithSurplus(player, isBoosted, isLinkBoosted);
        }
        List<DiceInstance> surplus = [.. diceToBeDiscardedFromHandLimit];
        diceToBeDiscardedFromHandLimit.Clear();
        DiceChannels.Current.OnDiscardUsedDicesWithoutExhaust.Raise(surplus);
    }

    /// <summary>A boosted player makes something even of the dice that the hand can't hold.</summary>
    private IEnumerator PurifyWithSurplus(PlayerEffects player, bool isBoosted, bool isLinkBoosted)
    {
        var battle = BattleHandler.Instance;
        var amount = diceToBeDiscardedFromHandLimit.Count;
        yield return Wait.Seconds(.4);
        player.ShowEffect(PlayerEffectsList.Instance.PlayerBoostEffect);
        player.ShowEffect(PlayerEffectsList.Instance.BoostVadorezoLinkEffect);
        yield return Wait.Seconds(.5);
        if (isBoosted)
        {
            battle.Boost = true;
            player.ActivatePlayerBoostPurification(amount, removeBoost: !MiscOmensHandler.Instance.BottledAuroraOmenAction.IsHeld);
        }
        if (isLinkBoosted)
        {
            battle.LinkBoost = true;
            player.ActivatePlayerBoostPurification(amount, removeBoost: false);
        }
        yield return Wait.Seconds(.4);
    }
}
