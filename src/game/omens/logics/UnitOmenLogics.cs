/*
 * Sends a cast to a single unit, which each logic finds in its own way: the caller's target, the
 * player, the enemy with the lowest corruption or a random pick. The unit then goes to
 * OmenCast.On, which returns at once for null, so a cast without a unit has no effect. In a direct
 * mode the unit's meter is changed without an action; a normal cast needs one.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>On the unit that the caller names.</summary>
public sealed class BattleActionToThatTargetOmenLogic : DirectPurifyCorruptOmenLogic
{
    public override string GetLocalizedOmenLogicDescription(BattleAction? battleAction, int actionValue)
    {
        var texts = LocalizationManager.Instance;
        var text = base.GetLocalizedOmenLogicDescription(battleAction, actionValue);
        // A normal cast is described by its value and the action's name, so the action must not be
        // null here. The direct modes below never touch it, and a caller may then pass null.
        if (!IsDirect)
            return SmartText.Format(text, actionValue, battleAction!.GetActionNameForDescription()).LowercaseFirst()!;
        var isPurify = DirectPurifyCorruptEnum == DirectPurifyCorruptEnum.DirectPurify;
        return SmartText.Format(
            text,
            SmartText.Format(texts.GetLocalizedString(isPurify ? "Purify_DReceive" : "Corrupt_DReceive"), actionValue)
        );
    }

    /// <summary>
    /// Plain drops the modifier even for direct corruption, where Quiet would keep it.
    /// </summary>
    protected override void Activate(OmenCast cast) => cast.Plain.On(cast.Target, DirectPurifyCorruptEnum);
}

public sealed class BattleActionToPlayerOmenLogic : DirectPurifyCorruptOmenLogic
{
    protected override void Activate(OmenCast cast)
    {
        if (DirectPurifyCorruptEnum == DirectPurifyCorruptEnum.DirectCorrupt)
            Debug.Log(cast.Modifier.ToString());
        Quiet(cast).On(Player, DirectPurifyCorruptEnum);
    }
}

public sealed class BattleActionToEnemyWithLowestCorruptionOmenLogic : OmenLogic
{
    public bool DirectPurify { get; init; }

    public override bool IsDirect => DirectPurify;

    /// <summary>
    /// The cast goes on unchanged, so the caller's modifier and sound reach a direct purify.
    /// </summary>
    protected override void Activate(OmenCast cast) =>
        cast.On(
            CurrentCorruptedAnimals.Instance.GetEnemyWithLowestCorruption(),
            DirectPurify ? DirectPurifyCorruptEnum.DirectPurify : DirectPurifyCorruptEnum.Normal
        );
}

public sealed class BattleActionToRandomEnemyOmenLogic : DirectPurifyCorruptOmenLogic
{
    protected override void Activate(OmenCast cast) => Quiet(cast).On(Enemies.PickStanding(), DirectPurifyCorruptEnum);
}

public sealed class BattleActionToRandomCompanionOmenLogic : DirectPurifyCorruptOmenLogic
{
    protected override void Activate(OmenCast cast) => Quiet(cast).On(Companions.PickStanding(), DirectPurifyCorruptEnum);
}

/// <summary>On anybody, even on a unit that is defeated already.</summary>
public sealed class BattleActionToRandomTargetOmenLogic : OmenLogic
{
    protected override void Activate(OmenCast cast) => cast.On(PickFrom(Everybody));
}

public sealed class BattleActionToRandomTargetRandomPurifyCorruptOmenLogic : OmenLogic
{
    protected override void Activate(OmenCast cast) => cast.On(PickForRandomStrike(cast.Source));
}
