namespace Ondrel.BattleActions;

/// <summary>Is another action under each orb, and is aimed as that one is.</summary>
public class MultiStarAction : BattleAction
{
    private const float SecondsOfVFX = 6;

    public BattleAction CosmicOrbAction { get; init; } = null!;

    public BattleAction DevotionOrbAction { get; init; } = null!;

    public BattleAction KarmicOrbAction { get; init; } = null!;

    public BattleAction KnowledgeOrbAction { get; init; } = null!;

    public StarAbility CosmicOrbStarAbility { get; init; } = null!;

    public StarAbility DevotionOrbStarAbility { get; init; } = null!;

    public StarAbility KarmicOrbStarAbility { get; init; } = null!;

    public StarAbility KnowledgeOrbStarAbility { get; init; } = null!;

    public bool MoveOrbsAfterCasting { get; init; }

    public int MoveOrbAmount { get; init; } = 1;

    /// <summary>Only quoted in the description.</summary>
    public BattleAction? MoveOrbsAction { get; init; }

    /// <summary>The description sets this orb against all the others.</summary>
    public StarAbility? OneOrbGoodActionStarAbility { get; init; }

    /// <summary>What the description shows for that orb, in place of the face's value.</summary>
    public int? OneOrbGoodCustomAmount { get; init; }

    public bool EnableVFXDelay { get; init; }

    public float VfxDelay { get; init; }

    public bool VfxOnSource { get; init; }

    public bool SpawnVFXCosmicOrb { get; init; }

    public bool SpawnVFXDevotionOrb { get; init; }

    public bool SpawnVFXKarmicOrb { get; init; }

    public bool SpawnVFXKnowledgeOrb { get; init; }

    public IReadOnlyList<StarAbility> StarAbilities =>
        [CosmicOrbStarAbility, DevotionOrbStarAbility, KarmicOrbStarAbility, KnowledgeOrbStarAbility];

    protected override CustomBattleActionDescription DefaultDescription => new MultiStarCustomDescription();

    protected static StarAbility? CurrentStarAbility => Constellation.Own.StarAbilityReference.Value;

    public override bool Deals(BattleActionInteractionEnum kind) => StarAbilities.Any(orb => GetBattleAction(orb).Deals(kind));

    public static bool AddHighlightToDescription(StarAbility? starAbility) => CurrentStarAbility == starAbility;

    public BattleAction GetBattleAction() => GetBattleAction(CurrentStarAbility);

    public BattleAction GetBattleAction(StarAbility? starAbility) =>
        starAbility == CosmicOrbStarAbility ? CosmicOrbAction
        : starAbility == DevotionOrbStarAbility ? DevotionOrbAction
        : starAbility == KarmicOrbStarAbility ? KarmicOrbAction
        : KnowledgeOrbAction;

    public BattleAction GetBattleActionOtherOrbsOrbGoodDescription() =>
        GetBattleAction(StarAbilities.First(orb => orb != OneOrbGoodActionStarAbility));

    public override DiceActionLogic? GetDiceActionLogic(int actionValue) => GetBattleAction().GetDiceActionLogic(actionValue);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        ShowAndCast(VfxOnSource ? source : target, source, action => action.CastTargetAmount(target, amount, source));

    public override void CastAmount(int amount, SceneObject? source) =>
        ShowAndCast(source, source, action => action.CastAmount(amount, source));

    public override void CastTarget(SceneObject target, SceneObject? source) => CastAndMove(action => action.CastTarget(target, source));

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) =>
        CastAndMove(action => action.AreaCastTargetAmount(targets, amount, source));

    public override void Cast(SceneObject? source) => CastAndMove(action => action.Cast(source));

    protected void CastAndMove(Action<BattleAction> cast)
    {
        cast(GetBattleAction());
        CheckMoveOrb();
    }

    private bool SpawnVFX() =>
        CurrentStarAbility == CosmicOrbStarAbility && SpawnVFXCosmicOrb
        || CurrentStarAbility == DevotionOrbStarAbility && SpawnVFXDevotionOrb
        || CurrentStarAbility == KarmicOrbStarAbility && SpawnVFXKarmicOrb
        || CurrentStarAbility == KnowledgeOrbStarAbility && SpawnVFXKnowledgeOrb;

    private void CheckMoveOrb()
    {
        if (!MoveOrbsAfterCasting)
            return;
        Constellation.Own.OnMoveOrbs.Raise(MoveOrbAmount);
        States.SetActionsQueueState();
    }

    private void ShowAndCast(SceneObject? shownOn, SceneObject? source, Action<BattleAction> cast)
    {
        ShowThenLand(EnableVFXDelay && SpawnVFX() ? VfxDelay : 0, Show, Land);

        void Show()
        {
            if (SpawnVFX() && shownOn is not null)
                ShowOn(shownOn, SecondsOfVFX);
        }

        void Land()
        {
            CastAndMove(cast);
            CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }
}
