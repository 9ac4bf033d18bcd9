/*
 * Builds the text of repairs, of a burst that quotes another action, and of recycling. The two
 * repair classes prepare a follow-up and hand it to the shared Repair, which sets it into the
 * "IfYouDo" sentence below the repair line. The other two fill their action's own text.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A repair, and what follows if there was something to repair.</summary>
public abstract class RepairCustomDescription<T> : CustomBattleActionDescription<T>
    where T : RepairAction
{
    public override bool HasOwnText => false;

    protected static string Repair(string followUp, bool allSentinels = false) =>
        Localized(allSentinels ? "OptimizedRepair_D" : "Repair_D") + "\n" + Texts.Format("IfYouDo", followUp);
}

public sealed class RepairWithActionCustomDescription : RepairCustomDescription<RepairWithActionAction>
{
    protected override string Describe(Amount amount, RepairWithActionAction action)
    {
        // The nested action's description is a sentence of its own, so it is lowercased to
        // continue "IfYouDo"; the action's own text is used as it is written.
        var followUp = action.UseDirectDescription
            ? FillRaw(action, amount.TotalInText)
            : action.BattleAction.GetActionDescription(amount).LowercaseFirst();
        var text = Repair(followUp, action.AllSentinels);
        return action.RestorePreviousEffects ? text + "\n" + Localized("RepairRestorePreviousEffects") : text;
    }

    protected override IEnumerable<Effect> EffectsOf(RepairWithActionAction action) => action.BattleAction.GetEffects();
}

public sealed class RepairWithEffectCustomDescription : RepairCustomDescription<RepairWithEffectAction>
{
    protected override string Describe(Amount amount, RepairWithEffectAction action) =>
        Repair(Texts.Format("ThatSentinelEffect", amount.InText, action.Effect.GetEffectName()).LowercaseFirst());

    protected override IEnumerable<Effect> EffectsOf(RepairWithEffectAction action) => [action.Effect];
}

public sealed class RestorationBurstCustomDescription : CustomBattleActionDescription<RestorationBurstAction>
{
    /// <summary>
    /// The nested description loses its last character because it is set inside another sentence.
    /// </summary>
    protected override string Describe(Amount amount, RestorationBurstAction action) =>
        FillRaw(action, action.BattleAction.GetActionDescription(amount).RemoveLast());
}

/// <summary>In battle, also tells what the next newcomer would gain.</summary>
public sealed class RecycleActionCustomDescription : CustomBattleActionDescription<RecycleAction>
{
    protected override string Describe(Amount amount, RecycleAction action)
    {
        var text = FillRaw(action, 1, 2);
        // With no GameStateManager the pattern fails on null, and the preview is left out.
        var isInBattle = BattleAction.IsOnBattleScene && GameStateManager.InstanceOrNull is { IsOnPlayerUnlockablesState: false };
        // The preview counts one recycling ahead and rounds down: with 2 recycled, (2 + 1) / 2
        // gives 1, and with 3 it gives 2.
        return isInBattle ? text + "\n" + Texts.Format("RecyclePreview", (PlayerDiceHolder.Instance.RecycledSentinelAmount + 1) / 2) : text;
    }

    protected override IEnumerable<Effect> EffectsOf(RecycleAction action) => [action.EmpowerEffect];
}
