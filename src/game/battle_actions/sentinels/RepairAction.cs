/*
 * Stands broken sentinels up again and rolls their dice. Repair blocks interaction, puts each
 * target back among the active companions through InitializeCompanion and then calls
 * SpawnCompanionDice, which changes the state at once but spawns and rolls some frames later.
 * RecycleAction takes the same two steps separately, with an initialization of its own in between.
 */
namespace Ondrel.BattleActions;

/// <summary>Brings a broken sentinel back into the battle, with a die to use. Its targets are the remains of sentinels.</summary>
public class RepairAction : SentinelAction
{
    public static bool IsBrokenCompanion(SceneObject target) => target.Parent?.Name == UnitTemplates.CompanionBroken;

    /// <summary>
    /// Climbs from the remains past the broken node to the one above it, whose first child is the
    /// sentinel. This holds only for a target that passes IsBrokenCompanion, and it depends on the
    /// order of the children.
    /// </summary>
    public static SceneObject GetAliveCompanion(SceneObject target) => target.Parent!.Parent!.GetFirstChild();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        Companions.ActiveCompanions.Count < Companions.RuntimeCompanions.Count;

    public override void CastTarget(SceneObject target, SceneObject? source) => Repair([target], source);

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source) => Repair(targets, source);

    /// <summary>An old index of -1 stands for the place of the sentinel's record.</summary>
    public void InitializeCompanion(
        SceneObject target,
        bool initializeCompanionEntirely = true,
        int oldCompanionIndex = -1,
        bool startOfTurnRepair = false
    )
    {
        // Repairs at the start of a turn stay out of the count and the achievement check.
        if (!startOfTurnRepair)
        {
            DiceHolder.RepairedSentinelAmount++;
            CheckAstralTinkererAchievement();
        }
        var sentinel = GetAliveCompanion(target).Sentinel;
        var index = oldCompanionIndex < 0 ? Companions.GetCompanionIndex(sentinel.RuntimeCompanion) : oldCompanionIndex;
        sentinel.CompanionCorruptionStats.ToggleAliveAndFaintedCompanion(value: true);
        // The index comes from the run's full list, while the active list is shorter as long as
        // others are broken. An index of 3 with two active is cut to 2, as Insert would throw
        // beyond the end.
        Companions.ActiveCompanions.Insert(Math.Min(index, Companions.ActiveCompanions.Count), sentinel.Object);
        Companions.DecayedCompanions.Remove(sentinel.Object);
        if (initializeCompanionEntirely)
            sentinel.InitializeCompanionEntirelyRepairAction(startOfTurnRepair);
    }

    public void RecycleActionSpawnCompanionDice(SceneObject target, SceneObject? source) =>
        SpawnCompanionDice([target], recycle: true, source, [target.Sentinel.CompanionEffects.WasBoosted]);

    /// <summary>
    /// The two lists run in parallel, and a target without an entry in boostedList would get no
    /// dice. They are read only after the wait, so callers mustn't change them in the meantime.
    /// </summary>
    public void SpawnCompanionDice(IReadOnlyList<SceneObject> targets, bool recycle, SceneObject? source, IReadOnlyList<bool> boostedList)
    {
        States.SetActionQueueLock(true);
        States.SetState(States.RerollingDiceState);
        AfterFrames(3, () =>
        {
            List<DiceInstance> dice = [];
            foreach (var (target, isBoosted) in targets.Zip(boostedList))
            {
                var ability = target.Sentinel.CompanionAbility;
                if (isBoosted)
                    ability.TurnOnBoosted();
                ability.Spawn3DDice();
                dice.AddRange(ability.GetDiceInstancesToRoll(ignoreDisabledActions: false));
            }
            EnableDiceInstances(dice, recycle);
            RerollAction.Plain.ExternalCast(dice, RollDiceActionType.REPAIR, source);
        });
    }

    /// <summary>Gives back the sentinel that stands again.</summary>
    protected SceneObject StandUp(SceneObject target)
    {
        InitializeCompanion(target);
        return GetAliveCompanion(target);
    }

    private void Repair(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        States.SetNoInteractionState();
        // Copied into a list so that each target is stood up exactly once, before its boost is
        // read. A lazy query would repeat the repair on each pass.
        List<SceneObject> repaired = [.. targets.Select(StandUp)];
        SpawnCompanionDice(repaired, recycle: false, source, repaired.ConvertAll(static unit => unit.Sentinel.CompanionEffects.WasBoosted));
        ShowOn(targets);
    }
}
