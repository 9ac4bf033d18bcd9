/*
 * Picks one of several actions by the orb that is now in the player's star, and forwards the cast
 * to it. The overloads that take an amount for one target or none go through ShowAndCast, which
 * adds the visual effect and the cancel check; the others go straight to CastAndMove. Both ways
 * end there, where the chosen action is cast and the ring may then turn. Subclasses reuse
 * CastAndMove for their own choice of overload.
 */
namespace Ondrel.BattleActions;

/// <summary>What an action is under one orb.</summary>
public sealed class OrbAction
{
    public StarAbility StarAbility { get; init; } = null!;

    public BattleAction BattleAction { get; init; } = null!;

    /// <summary>The cast shows the visual effect of the whole action.</summary>
    public bool SpawnVFX { get; init; }
}

/// <summary>Is another action under each orb, and is aimed as that one is.</summary>
public class MultiStarAction : BattleAction
{
    /// <summary>
    /// The order matters: the last entry also serves orbs that have no entry of their own.
    /// </summary>
    public IReadOnlyList<OrbAction> OrbActions { get; init; } = [];

    public bool MoveOrbsAfterCasting { get; init; }

    public int MoveOrbAmount { get; init; } = 1;

    /// <summary>Only quoted in the description.</summary>
    public BattleAction? MoveOrbsAction { get; init; }

    /// <summary>The description sets this orb against all the others.</summary>
    public StarAbility? OneOrbGoodActionStarAbility { get; init; }

    /// <summary>What the description shows for that orb, in place of the face's value.</summary>
    public int? OneOrbGoodCustomAmount { get; init; }

    public float VfxDelay { get; init; }

    public bool VfxOnSource { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new MultiStarCustomDescription();

    protected static StarAbility? CurrentStarAbility => Constellation.Own.StarAbilityReference.Value;

    /// <summary>
    /// Looked up anew on each read, so the answer changes as soon as another orb is in the star.
    /// </summary>
    private OrbAction Current => GetOrbAction(CurrentStarAbility);

    /// <summary>
    /// Asks the actions under all the orbs, not just the current one, so the answer doesn't depend
    /// on how the ring stands.
    /// </summary>
    public override bool Deals(BattleActionInteractionEnum kind) => OrbActions.Any(under => under.BattleAction.Deals(kind));

    public static bool AddHighlightToDescription(StarAbility? starAbility) => CurrentStarAbility == starAbility;

    /// <summary>
    /// With entries for orbs A, B and C, a star holding D gets C's entry. An empty list would throw
    /// here, which is why Check demands at least one.
    /// </summary>
    public OrbAction GetOrbAction(StarAbility? starAbility) =>
        OrbActions.FirstOrDefault(under => under.StarAbility == starAbility) ?? OrbActions[^1];

    public override DiceActionLogic? GetDiceActionLogic(int actionValue) => Current.BattleAction.GetDiceActionLogic(actionValue);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        ShowAndCast(VfxOnSource ? source : target, source, action => action.CastTargetAmount(target, amount, source));

    public override void CastAmount(int amount, SceneObject? source) =>
        ShowAndCast(source, source, action => action.CastAmount(amount, source));

    public override void CastTarget(SceneObject target, SceneObject? source) => CastAndMove(action => action.CastTarget(target, source));

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) =>
        CastAndMove(action => action.AreaCastTargetAmount(targets, amount, source));

    public override void Cast(SceneObject? source) => CastAndMove(action => action.Cast(source));

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(OrbActions.Count > 0, "It is another action under each orb", nameof(OrbActions));
    }

    /// <summary>
    /// The action is looked up and cast before the move is raised, so the turn of the ring can't
    /// change which action this cast uses.
    /// </summary>
    protected void CastAndMove(Action<BattleAction> cast)
    {
        cast(Current.BattleAction);
        CheckMoveOrb();
    }

    private void CheckMoveOrb()
    {
        if (!MoveOrbsAfterCasting)
            return;
        // The ring turns by the configured number of steps, whatever the face's value was.
        Constellation.Own.OnMoveOrbs.Raise(MoveOrbAmount);
        States.SetActionsQueueState();
    }

    private void ShowAndCast(SceneObject? shownOn, SceneObject? source, Action<BattleAction> cast)
    {
        // Read once, before the delay, so that the delay and the visual effect agree. Land looks
        // the action up again, and so casts what is under the star at that moment.
        var isShown = Current.SpawnVFX;
        ShowThenLand(isShown ? VfxDelay : 0, Show, Land);

        void Show()
        {
            // A cast without a source or target to show on still waits out the delay and lands.
            if (isShown && shownOn is not null)
                ShowOn(shownOn);
        }

        void Land()
        {
            CastAndMove(cast);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }
}
