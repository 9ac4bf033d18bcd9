using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>"Activate" what the action's own text names, so many times.</summary>
public class CastOrbCustomDescription : CustomBattleActionDescription<BattleAction>
{
    /// <summary>The oracle's action, which borrows the text of the player's.</summary>
    public BattleAction? CorruptedDuzuvToGetDescription { get; init; }

    protected virtual string FrameID => "CastOrbActionBase";

    protected override string GetKey(BattleAction battleAction) => base.GetKey(CorruptedDuzuvToGetDescription ?? battleAction);

    protected override string Describe(Amount amount, BattleAction action)
    {
        var frame = CorruptedDuzuvToGetDescription is null ? FrameID : "CorruptedDuzuv" + FrameID;
        return Texts.GetLocalizedXTimesFormatted(Texts.Format(frame, GetRawLocalizedDescription(action)), amount.Total);
    }
}

/// <summary>"Move the orbs" in the direction that the action's own text names.</summary>
public sealed class MoveOrbsCustomDescription : CastOrbCustomDescription
{
    protected override string FrameID => "MoveOrbsActionBase";
}

/// <summary>A conjuring whose count comes from an effect.</summary>
public sealed class RighteousConjurationCustomDescription : CustomBattleActionDescription<ConjureAction>
{
    /// <summary>The plain conjuring, whose sentence this one quotes.</summary>
    public ConjureAction ConjureAction { get; init; } = null!;

    protected override string Describe(Amount amount, ConjureAction action)
    {
        var conjuring = Texts.GetLocalizedWhereX(
            ConjureAction.GetActionDescription(EffectsValues.NO_VALUE).RemoveLast(),
            y: false,
            FillRaw(action, Localized("RoundedUp"))
        );
        return action.BattleActionBeforeConjure is { } first ? first.GetActionDescription(amount.Base) + "\n" + conjuring : conjuring;
    }

    protected override IEnumerable<Effect> EffectsOf(ConjureAction action) => action.ActivateStarBasedEffect is { } effect ? [effect] : [];
}
