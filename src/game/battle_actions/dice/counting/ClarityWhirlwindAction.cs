/*
 * Trades the random and the aimed purifies on the dice in the hand for each other, and purifies by
 * how many random ones there were before. CastTargetAmount takes the count first, then lets Swap
 * rewrite the dice, and hands the visual effect and Land to ShowThenLand. Counts picks the random
 * kind, IsSwapped both kinds, and Opposite the replacement.
 */
namespace Ondrel.BattleActions;

/// <summary>Purifies by the random purifies in the hand, and makes aimed ones of them, and random ones of the rest.</summary>
public sealed class ClarityWhirlwindAction : DiceOnHandBasedPurifyAction
{
    /// <summary>For the chosen target.</summary>
    public PurifyAction SecondPurifyAction { get; init; } = null!;

    public PurifyAction PurifyActionToChange { get; init; } = null!;

    public PurifyAction RandomPurifyActionToChange { get; init; } = null!;

    /// <summary>Seconds in which the visual effect is seen before anybody is purified.</summary>
    public float VfxDelay { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ClarityWhirlwindCustomDescription();

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        // Must come before the swap, which replaces the very actions that are counted: amount 3
        // with two random purifies gives 6, whatever the hand shows afterwards.
        var purifyAmount = GetPurifyAmount(amount);
        foreach (var die in Hand)
            Swap(die);
        ShowThenLand(VfxDelay, () => ShowOn(target), Land);

        void Land()
        {
            // Any logic but the area one gives an empty list here, so no enemy shows the effect,
            // yet the purifying below still happens.
            foreach (var enemy in (TargetToPurifyLogic as BattleActionAreaEnemyOmenLogic)?.GetTargets() ?? [])
                SpawnSecondVFXOn(enemy);
            SecondPurifyAction.CastTargetAmount(target, amount, source);
            PurifyByCount(purifyAmount, source);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }

    protected override bool Counts(BattleAction? action) => action?.Name.Contains("RandomPurify") == true;

    private bool IsSwapped(BattleAction? action) => Counts(action) || action is PurifyAction && action.Name.Contains("Purify");

    private void Swap(DiceInstance die)
    {
        var face = die.ActionFace;
        if (face.CountActions(IsSwapped) == 0)
            return;
        // True when the face has at least one aimed purify: one random and one aimed give 2 > 1.
        // It is read before the rewriting below changes both counts.
        var turnsRandom = face.CountActions(IsSwapped) > face.CountActions(Counts);
        if (IsSwapped(face.BattleAction))
        {
            face.SetActionModifierLock(false);
            if (Counts(face.BattleAction))
                face.TurnActionValueIntoModifiedActionValueAndReset();
            face.BattleAction = Opposite(face.BattleAction);
        }
        if (face.EnableSecondAction && IsSwapped(face.SecondBattleAction))
        {
            face.SetSecondActionModifierLock(false);
            if (Counts(face.SecondBattleAction))
                face.TurnSecondActionValueIntoModifiedActionValueAndReset();
            face.SecondBattleAction = Opposite(face.SecondBattleAction);
        }
        if (turnsRandom)
            die.UpdateActionValueModifier();
        ShowChange(die, IsThirdVFXEnabled() ? GetThirdVFX(die.Transform.Position) : null);
    }

    private PurifyAction Opposite(BattleAction? action) => Counts(action) ? PurifyActionToChange : RandomPurifyActionToChange;
}
