namespace Ondrel;

/// <summary>Acts at the start of every battle, after the blessings.</summary>
public class StartOfBattleRunModifier : ActionRunModifier
{
    private const float SecondsBeforeCast = .6f;

    /// <summary>The sentence is that of the action.</summary>
    protected override string? DescriptionKey => null;

    public override void Initialize() => Hooks.StartOfBattleRunModifierActions.Add(() => CastSoon(GetStartOfBattleRunModifierAction()));

    public override string GetLocalizedDescription() => Texts.GetLocalizedOpening("StartBatChant") + GetAfterStartOfBattleDescription();

    protected static void CastSoon(Action cast) => RoutineHost.Instance.Invoke(SecondsBeforeCast, cast);

    protected virtual Action GetStartOfBattleRunModifierAction() => CastAll;

    protected virtual string? GetAfterStartOfBattleDescription() => FirstActionClause;
}

/// <summary>Has words of its own for what it casts.</summary>
public sealed class CursedInventoryRunModifier : StartOfBattleRunModifier
{
    protected override string DescriptionKey => ID + "_D";

    protected override string GetAfterStartOfBattleDescription() =>
        SmartText.Format(LocalizedDescription, OmenLogicActionFaces[0].ActionFace.ActionValue);
}
