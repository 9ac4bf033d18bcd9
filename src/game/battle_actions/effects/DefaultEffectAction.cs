namespace Ondrel.BattleActions;

/// <summary>Gives units an effect. Without a value the effect has no amount either.</summary>
public class DefaultEffectAction : BattleAction
{
    public Effect Effect { get; init; } = null!;

    /// <summary>Nothing keeps the effect off.</summary>
    public bool IgnoreHollowSkin { get; init; }

    public bool DisableGainEffectSFX { get; init; }

    /// <summary>The action can only be cast while a sentinel stands.</summary>
    public bool CheckIfACompanionIsAliveToCast { get; init; }

    /// <summary>A blessing answers all that makes incorruptible, and another all barriers.</summary>
    public bool Incorruptible { get; init; }

    /// <inheritdoc cref="Incorruptible"/>
    public bool Barrier { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new EffectCustomDescription();

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        !CheckIfACompanionIsAliveToCast || CurrentCompanions.Instance.ActiveCompanions.Count > 0;

    public override void CastTarget(SceneObject target, SceneObject? source) => CastTargetAmount(target, EffectsValues.NO_VALUE, source);

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source) =>
        AreaCastTargetAmount(targets, EffectsValues.NO_VALUE, source);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
        AreaCastTargetAmount([target], amount, source);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) =>
        Give(targets, amount, source);

    protected internal virtual void DefaultCast(SceneObject target, int amount, SceneObject? source)
    {
        if (Incorruptible)
            VadorezoOmensHandler.Instance.GlowingReactorIncorruptibleLightShieldOmenAction.Call();
        else if (Barrier)
            VadorezoOmensHandler.Instance.GlowingReactorBarrierLightShieldOmenAction.Call();
        if (amount == 0 || !Effect.Suits(target))
            return;
        SpawnVFXOn(target);
        target.Effects.AddEffect(
            Effect,
            amount,
            source,
            DisableGainEffectSFX ? EffectGain.NameOnly : EffectGain.Usual,
            ignoreNegatableByEffectEnum: IgnoreHollowSkin
        );
        target.Get<SpriteControl>()?.OnBlink();
    }

    private void Give(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        // A blessing that answers in the middle of another action leaves it to that action to give control back.
        var isAnswer = source is null && States.CurrentState == States.NoInteractionState;
        States.TryEnterNoInteractionState();
        foreach (var target in targets)
            DefaultCast(target, amount, source);
        if (!isAnswer)
            States.TryEnterChooseActionState(WaitForFramesType.ThreeFrames);
    }
}
