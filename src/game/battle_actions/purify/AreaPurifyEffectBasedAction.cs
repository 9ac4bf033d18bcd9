namespace Ondrel.BattleActions;

/// <summary>Purifies several units, each by how much it has of an effect.</summary>
public sealed class AreaPurifyEffectBasedAction : EffectScaledPurifyAction
{
    /// <summary>Cast first, so that what it gives is counted.</summary>
    public OmenLogicActionFace? EffectAction { get; init; }

    /// <summary>A unit without the effect is purified by the face's value instead of being left out.</summary>
    public bool UseAmountAsBasePurify { get; init; }

    /// <summary>Afterwards the soul heat rises by one for each unit with the effect.</summary>
    public bool CleansingConflagration { get; init; }

    /// <summary>Nothing follows the purify.</summary>
    public bool PlatinumStar { get; init; }

    /// <summary>Otherwise this follows, by the face's value for each point of the effect on the sentinels.</summary>
    public PurifyAction? SecondaryPurifyAction { get; init; }

    public OmenLogic? SecondaryPurifyActionOmenLogic { get; init; }

    public bool IgnoreCheckConditionToBeCasted { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new AreaPurifyEffectBasedCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        IgnoreCheckConditionToBeCasted || CurrentActiveUnits.Instance.IsAnyTargetWithEffect(Effect);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        EffectAction?.Activate(source);
        List<SceneObject> chosen = [];
        List<int> amounts = [];
        ShowThenLand(VfxDelay, Show, Land);

        void Show()
        {
            chosen.AddRange(targets.Where(target => UseAmountAsBasePurify || target.Effects.IsEffectActiveGetAmount(Effect) > 0));
            amounts.AddRange(chosen.Select(target => Scale(target, amount, UseAmountAsBasePurify)));
            PlaySFX();
            foreach (var target in chosen)
                SpawnVFXOn(target);
        }

        void Land()
        {
            PurifyAction.AreaTargetCastEffectBasedAreaPurify(chosen, amounts, source);
            if (PlatinumStar)
                return;
            FollowUp(amount, source);
            if (IsDelayedByVFX(VfxDelay))
                CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        }
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            CleansingConflagration || PlatinumStar || SecondaryPurifyAction is not null && SecondaryPurifyActionOmenLogic is not null,
            $"{nameof(SecondaryPurifyAction)} or its logic is missing"
        );
    }

    private void FollowUp(int amount, SceneObject? source)
    {
        if (CleansingConflagration)
        {
            if (CurrentActiveUnits.Instance.TargetWithEffectAmount(Effect) is > 0 and var bearers)
                SoulHeat.Instance.ModifySoulHeat(bearers);
        }
        else if (CurrentCompanions.Instance.IsCompanionsWithEffectGetAmount(Effect) is > 0 and var points)
            SecondaryPurifyActionOmenLogic!.ActivateOmen(SecondaryPurifyAction, amount * points, source: source);
    }
}
