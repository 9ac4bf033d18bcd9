namespace Ondrel;

/// <summary>Casts actions during a battle, as blessings do.</summary>
public abstract class ActionRunModifier : RunModifier
{
    /// <summary>The description tells of the first.</summary>
    public required IReadOnlyList<OmenLogicActionFace> OmenLogicActionFaces { get; init; }

    protected string FirstActionClause => OmenLogicActionFaces[0].GetActionDescription().LowercaseFirst();

    protected void CastAll()
    {
        foreach (var cast in OmenLogicActionFaces)
            cast.Activate();
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(OmenLogicActionFaces.Count > 0, "There is nothing to cast", nameof(OmenLogicActionFaces));
        foreach (var cast in OmenLogicActionFaces)
            cast.OmenLogic.CheckBlessingCast(check, cast.ActionFace.BattleAction, nameof(OmenLogicActionFaces));
    }
}

/// <summary>Acts whenever the discard pile is shuffled back into the bag during a battle.</summary>
public sealed class OnDicePoolShuffleRunModifier : ActionRunModifier
{
    protected override string DescriptionKey => "WheneverYouShuffleYourDicePool";

    public override void Initialize() => Hooks.OnShuffleDicePoolRunModifierActions.Add(CastAll);

    public override string GetLocalizedDescription() => SmartText.Format(LocalizedDescription, FirstActionClause);
}
