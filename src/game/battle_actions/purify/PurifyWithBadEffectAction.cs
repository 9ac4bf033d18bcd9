namespace Ondrel.BattleActions;

/// <summary>Purifies, and then somebody gains a harmful effect. The face's value goes to one of the two.</summary>
public sealed class PurifyWithBadEffectAction : BattleAction
{
    private const int FramesToEffect = 3;

    public BattleAction PurifyAction { get; init; } = null!;

    public DefaultEffectAction DefaultEffectAction { get; init; } = null!;

    public OmenLogic TargetToApplyDebuffLogic { get; init; } = null!;

    /// <summary>The face's value is what is purified. Otherwise it is the amount of the effect.</summary>
    public bool IsAmountPurify { get; init; }

    /// <summary>For whichever of the two doesn't get the face's value.</summary>
    public int PurifyAmount { get; init; }

    /// <inheritdoc cref="PurifyAmount"/>
    public int EffectAmount { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new PurifyWithBadEffectCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyAction.Deals(kind);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        PurifyAction.CastTargetAmount(target, IsAmountPurify ? amount : PurifyAmount, source);
        SpawnVFXOnPlayerPosition();
        PlaySFX();
        GiveEffect(target, amount, source);
    }

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        PurifyAction.AreaCastTargetAmount(targets, IsAmountPurify ? amount : PurifyAmount, source);
        GiveEffect(target: null, amount, source);
    }

    private void GiveEffect(SceneObject? target, int amount, SceneObject? source) =>
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesToEffect, () =>
            TargetToApplyDebuffLogic.ActivateOmen(DefaultEffectAction, IsAmountPurify ? EffectAmount : amount, target, source)
        );
}
