using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Raises the values of its owner's dice, for one kind of action.</summary>
public sealed class EmpowerEffect : Effect
{
    public BattleActionInteractionEnum BattleActionInteractionEnum { get; init; }

    /// <summary>For dice that are only about to be there.</summary>
    public bool WaitFewFramesToApply { get; init; }

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => ActivateEffect(effectAmount, owner);

    public override void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source) => ActivateEffect(effectAmount, owner);

    public override void EffectDecreased(int effectAmount, SceneObject owner) => ActivateEffect(effectAmount, owner);

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (WaitFewFramesToApply) InvokeAlternatives.InvokeAfterFrame(RoutineHost.Instance, () => Apply(effectAmount, owner));
        else Apply(effectAmount, owner);
        return effectAmount;
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        Apply(0, owner);
        base.RemoveEffect(effectAmount, owner);
    }

    public override void OnRemoveEffectEndOfBattle(int effectAmount, SceneObject owner) => RemoveEffect(effectAmount, owner);

    private void Apply(int amount, SceneObject owner) => owner.Get<UnitEffects>()!.ToggleActionValueModifier(new(amount, BattleActionInteractionEnum));
}

/// <summary>The player's slightest corruption becomes a real one.</summary>
public sealed class CorruptedEnhanceEffect : Effect
{
    public int NewCorruptionValue { get; init; } = 1;

    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) => Describe(amount, NewCorruptionValue);

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        owner.Get<UnitEffects>()!.IsEffectActiveGetEffectInstance(this)?.PlayBlinkingFeedback();
}

/// <summary>Nobody knows what the owner's dice will do, only that they will.</summary>
public sealed class DisorientedEffect : Effect
{
    public RangedInt RangedValue { get; init; } = new(1, 1);

    /// <summary>What never ends doesn't speak of turns.</summary>
    protected override string GetEffectDescriptionWithAmount(object amount, SceneObject? owner) => amount is Shown { Number: >= EffectsValues.INFINITY }
        ? SmartText.Format(LocalizationManager.Instance.GetLocalizedString("DisorientedInf_D"), RangedValue.MinValue, RangedValue.MaxValue)
        : Describe(RangedValue.MinValue, RangedValue.MaxValue, amount);

    /// <summary>Gives new values to all faces that purify or corrupt.</summary>
    public Dice RandomizeValue(Dice dice)
    {
        foreach (var face in dice.GetDiceFaces())
        {
            if (face.BattleAction is PurifyAction or CorruptAction) face.ActionValue = RangedValue.Random(World.Current.Random.Seeded);
            if (face.EnableSecondAction && face.SecondBattleAction is PurifyAction or CorruptAction) face.SecondActionValue = RangedValue.Random(World.Current.Random.Seeded);
        }
        return dice;
    }
}

/// <summary>The next used die comes back into the bag; not the one that has brought the effect.</summary>
public sealed class AstralReboundEffect : Effect
{
    private bool astralReboundJustApplied;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        astralReboundJustApplied = BattleHandler.Instance.CurrentActionInstance?.DiceOwnerEnum == DiceOwnerEnum.PLAYER;

    /// <summary>True once.</summary>
    public bool CheckAstralReboundJustApplied()
    {
        var answer = astralReboundJustApplied;
        astralReboundJustApplied = false;
        return answer;
    }
}
