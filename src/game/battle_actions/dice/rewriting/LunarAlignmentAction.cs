/*
 * Sets the purifying actions of the hand and of the unit dice to FinalValue, and purifies by their
 * number. CastAmount fixes the amount, aligns the dice, and then lands either at once or after the
 * flights to the player. Land purifies and ends the action, so each path has to reach it once.
 */
namespace Ondrel.BattleActions;

/// <summary>Sets everything on the table that purifies to one value, and purifies by the number of those actions.</summary>
public sealed class LunarAlignmentAction : ReductionAction
{
    private const float SecondsAfterBurst = .5f;

    protected override CustomBattleActionDescription DefaultDescription => new LunarAlignmentCustomDescription();

    private static IEnumerable<DiceInstance> Table => Hand.Concat(GetUnitDice(ignoreDisabledActions: false));

    /// <summary>
    /// Counts actions, not dice: with amount 2, one die with two purifies and one with a single
    /// purify give 6.
    /// </summary>
    public int GetPurifyAmount(int amount) => PlayerDiceManager.InstanceOrNull is null ? 0 : amount * Table.Sum(CountPurifies);

    public override void CastAmount(int amount, SceneObject? source)
    {
        States.TryEnterNoInteractionState();
        var purifyAmount = GetPurifyAmount(amount);
        var dice = Table.Where(static die => CountPurifies(die) > 0).ToList();
        dice.ForEach(Align);
        // With no dice there would be no first flight to call LandSoon, and the action would never
        // end, so it lands directly.
        if (!IsVFXEnabled() || dice.Count == 0)
        {
            Land();
            return;
        }
        PlaySFX();
        var player = BattleHandler.Instance.PlayerSceneObject!;
        // Only the first flight gets the burst and the callback; a callback on each would purify
        // once per die.
        foreach (var (i, die) in dice.Index())
            GetVFX(0)
                .Get<DiceToPlayerToBurstVFX>()!
                .Initialize(die.Transform.Position, player, spawnBurst: i == 0, i == 0 ? LandSoon : null);

        void LandSoon() => RoutineHost.Instance.Invoke(SecondsAfterBurst, Land);

        void Land()
        {
            if (purifyAmount > 0)
                TargetToPurifyLogic.ActivateOmen(PurifyAction, purifyAmount, source: source);
            EndAction();
        }
    }

    private static int CountPurifies(DiceInstance die) => die.ActionFace.CountActions(static action => action is PurifyAction);

    private void Align(DiceInstance die)
    {
        var face = die.ActionFace;
        if (face.BattleAction is PurifyAction)
            face.ActionValue = FinalValue;
        if (face.ActiveSecondAction is PurifyAction)
            face.SecondActionValue = FinalValue;
        face.RemoveActionValueModifier(BattleActionInteractionEnum);
        die.UpdateDiceFace(updateOutline: true);
    }
}
