namespace Ondrel.BattleActions;

/// <summary>Brings dice into the hand, any or certain ones. Those that the bag lacks come from the discard pile.</summary>
public sealed class DrawAction : BattleAction
{
    /// <summary>Only dice of this tier.</summary>
    public DiceTier? DiceSpecificTier { get; init; }

    /// <summary>Only dice of one of these tiers: which, is left to fate.</summary>
    public IReadOnlyList<DiceTier> DiceSpecificTiers { get; init; } = [];

    /// <summary>Only dice of this name.</summary>
    public string? SpecificDiceName { get; init; }

    /// <summary>Without a value of its own, it draws as many dice as the hand can hold once its own die is gone.</summary>
    public bool DrawUntilHandIsFull { get; init; }

    /// <summary>Or as many as the player has of this.</summary>
    public Effect? Effect { get; init; }

    public float DrawAmountBasedOnEffectMultiplier { get; init; } = 1;

    public int DrawBasedOnEffectBaseDrawAmount { get; init; }

    /// <summary>What the draw costs of the effect.</summary>
    public int DecreaseEffectAmount { get; init; }

    /// <summary>The dice join a draw that is going on.</summary>
    public bool SpectralHarvesterDraw { get; init; }

    /// <inheritdoc cref="SpectralHarvesterDraw"/>
    public bool SagesCardDrawDraw { get; init; }

    /// <summary>How much of the effect one die takes.</summary>
    public int DrawAmountBasedOnEffectDivider => (int)MathF.Ceiling(1 / DrawAmountBasedOnEffectMultiplier);

    protected override CustomBattleActionDescription? DefaultDescription =>
        DiceSpecificTier is null ? null : new DrawSpecificTierCustomDescription();

    private static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    private static int RoomInHand =>
        PlayerDiceManager.Instance.HandLimit - Holder.HandDices.Count(static die => die != BattleHandler.Instance.CurrentActionInstance);

    public int GetDrawAmountBasedOnEffect() =>
        (int)MathF.Floor((BattleHandler.Instance.PlayerEffects?.IsEffectActiveGetAmount(Effect!) ?? 0) * DrawAmountBasedOnEffectMultiplier)
        + DrawBasedOnEffectBaseDrawAmount;

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        (Effect is null || GetDrawAmountBasedOnEffect() != 0)
        && (DiceSpecificTiers.Count == 0 ? IsAnyLeft(DiceSpecificTier) : DiceSpecificTiers.Any(IsAnyLeft));

    public override void CastAmount(int amount, SceneObject? source)
    {
        if (CheckConditionToBeCasted(amount, playerHand: false, DiceOwnerEnum.PLAYER))
            Draw(amount, SpectralHarvesterDraw);
    }

    public override void Cast(SceneObject? source)
    {
        var amount =
            DrawUntilHandIsFull ? RoomInHand
            : Effect is not null ? GetDrawAmountBasedOnEffect()
            : 0;
        if (!DrawUntilHandIsFull && Effect is not null && DecreaseEffectAmount > 0)
            BattleHandler.Instance.PlayerEffects?.IsEffectActiveAndDecreaseEffect(Effect, DecreaseEffectAmount);
        Draw(amount, spectralHarvesterDraw: false);
    }

    private void Draw(int amount, bool spectralHarvesterDraw)
    {
        Debug.Log($"DRAW ACTION: Drawing {amount} dice");
        States.SetActionQueueLock(true);
        if (DiceSpecificTiers.Count == 0 && DiceSpecificTier is null && SpecificDiceName is null)
            States.DrawDiceState.DrawActionCast(amount, spectralHarvesterDraw);
        else
            DrawSpecificDice(amount, DiceSpecificTiers.Count > 0 ? PickTier() : DiceSpecificTier);
    }

    private void DrawSpecificDice(int amount, DiceTier? tier)
    {
        var diceBagDice = Drawable(Holder.DrawPool, tier);
        var discardDice = Drawable(Holder.Discard, tier);
        if (diceBagDice.Count + discardDice.Count == 0)
        {
            States.SetActionQueueLock(false);
            States.SetChooseActionState();
        }
        else if (diceBagDice.Count == 0)
            States.DrawDiceState.DrawSpecificDice(
                Holder.Discard.TakeRandomly(discardDice, amount),
                drawFromDiscard: true,
                SagesCardDrawDraw
            );
        else if (diceBagDice.Count >= amount || discardDice.Count == 0)
            States.DrawDiceState.DrawSpecificDice(
                Holder.DrawPool.TakeRandomly(diceBagDice, amount),
                drawFromDiscard: false,
                SagesCardDrawDraw
            );
        else
            DrawSpecificDiceFromBothPools(diceBagDice, Holder.Discard.TakeRandomly(discardDice, amount - diceBagDice.Count));
    }

    /// <summary>The bag gives all that it has, in its own order.</summary>
    private static void DrawSpecificDiceFromBothPools(List<Dice> diceBagDice, List<Dice> takenFromDiscard)
    {
        foreach (var die in diceBagDice)
            Holder.DrawPool.DecreaseDiceAmount(die, 1, updateDicePoolText: true);
        States.DrawDiceState.DrawSpecificDiceFromMoreThanOnePool(
            [.. diceBagDice, .. takenFromDiscard],
            [.. diceBagDice.Select(static _ => false), .. takenFromDiscard.Select(static _ => true)]
        );
    }

    /// <summary>When no tier has a die left, any of them serves to draw nothing.</summary>
    private DiceTier PickTier()
    {
        List<DiceTier> tiers = [.. DiceSpecificTiers];
        tiers.Shuffle(seeded: true);
        return tiers.Find(IsAnyLeft) ?? tiers[0];
    }

    private List<Dice> Drawable(PlayerDiceInventoryData pile, DiceTier? tier) =>
        tier is not null ? pile.GetAllDiceFromSpecificTier(tier)
        : SpecificDiceName is { } name ? pile.GetSpecificDice(name)
        : pile.GetAllDices();

    private bool IsAnyLeft(DiceTier? tier) => Drawable(Holder.DrawPool, tier).Count + Drawable(Holder.Discard, tier).Count > 0;
}
