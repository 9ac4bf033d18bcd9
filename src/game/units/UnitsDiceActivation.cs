using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// The dice of an enemy or a sentinel: one of its own for every turn, and a second like it while it is boosted. What
/// changes them works on copies.
/// </summary>
public abstract class UnitsDiceActivation : Component
{
    private const float AttackAnimationDuration = .5f;

    private static readonly Curve AttackAnimationCurve = Curve.Smooth((0, 0), (.35f, -.25f), (.6f, 1), (1, 0));

    private readonly List<ActionValueModifier> actionValueModifiers = [];
    private Vector3? idlePosition;

    public UnitEffects UnitEffects { get; set; } = null!;

    public SpriteControl SpriteControl { get; set; } = null!;

    /// <summary>How far the unit lunges when its body has no clip for it.</summary>
    public float AttackingAnimationMovementAmount { get; set; } = -.8f;

    public Dice DefaultDice { get; private set; } = null!;

    public Dice BasicDice { get; private set; } = null!;

    public Dice BoostDice { get; private set; } = null!;

    public DiceInstance? BasicDiceInstance { get; private set; }

    public DiceInstance? BoostDiceInstance { get; private set; }

    public bool IsBoosted { get; private set; }

    /// <summary>One for each kind of action.</summary>
    public IReadOnlyList<ActionValueModifier> ActionValueModifiers => actionValueModifiers;

    protected bool IsDiceFaceHidden { get; set; }

    public virtual int GetDiceAmount() => IsBoosted ? 2 : 1;

    /// <summary>The basic die first.</summary>
    public virtual List<DiceInstance> GetDiceInstancesToRoll(bool ignoreDisabledActions)
    {
        List<DiceInstance> dice = [];
        if (BasicDiceInstance is { } basic) dice.Add(basic);
        if (IsBoosted && BoostDiceInstance is { } boost) dice.Add(boost);
        return dice;
    }

    /// <summary>A new life, with this die.</summary>
    public void Initialize(Dice defaultDice)
    {
        StoreDice();
        (idlePosition, IsDiceFaceHidden, IsBoosted) = (null, false, false);
        actionValueModifiers.Clear();
        (DefaultDice, BasicDice, BoostDice) = (Fresh(defaultDice), Fresh(defaultDice), Fresh(defaultDice));
    }

    public void StoreDice()
    {
        StoreBoostDice();
        PoolHandler.Instance.StoreObject(BasicDiceInstance?.Object);
        BasicDiceInstance = null;
    }

    public void StoreBoostDice()
    {
        PoolHandler.Instance.StoreObject(BoostDiceInstance?.Object);
        BoostDiceInstance = null;
    }

    public void TurnOnBoosted() => IsBoosted = true;

    public void Boosted(bool boost)
    {
        IsBoosted = boost;
        if (boost) BoostDice = Fresh(DefaultDice);
        else StoreBoostDice();
    }

    public void UpdateDiceInstances()
    {
        Show(BasicDiceInstance, BasicDice);
        Show(BoostDiceInstance, BoostDice);
    }

    public void ToggleActionValueModifier(ActionValueModifier modifier)
    {
        if (GetActionValueModifier(modifier.BattleActionInteractionEnum) is { } held) held.ActionValueModifierAmount = modifier.ActionValueModifierAmount;
        else actionValueModifiers.Add(modifier);
        UpdateActionValueModifier();
    }

    public ActionValueModifier? GetActionValueModifier(BattleActionInteractionEnum kind) =>
        actionValueModifiers.Find(modifier => modifier.BattleActionInteractionEnum == kind);

    public void UpdateActionValueModifier()
    {
        foreach (var dice in (ReadOnlySpan<Dice>)[DefaultDice, BasicDice, BoostDice]) dice.ToggleActionValueModifier(actionValueModifiers);
        BasicDiceInstance?.UpdateDiceFace(updateOutline: true);
        BoostDiceInstance?.UpdateDiceFace(updateOutline: true);
    }

    /// <summary>What the dice show now becomes something else, for this battle.</summary>
    public List<DiceInstance> TransfigureDiceFace(BattleAction action, int value)
    {
        var changed = GetDiceInstancesToRoll(ignoreDisabledActions: false);
        foreach (var die in changed)
        {
            var face = die.ActionFace;
            (face.BattleAction, face.NewBattleAction, face.ActionValue, face.NewActionValue) = (action, action, value, value);
            (face.EnableSecondAction, face.KeepChangesForBattle) = (false, true);
        }
        UpdateActionValueModifier();
        return changed;
    }

    /// <summary>A step towards the foe and back, after which the die acts.</summary>
    public IEnumerator ActivationAnimation(Action? activateDiceAction)
    {
        if (SpriteControl.SkeletonTransform is { } body)
        {
            var start = body.Position = idlePosition ??= body.Position;
            yield return RoutineUtility.CurveRoutine(AttackAnimationDuration, AttackAnimationCurve,
                (_, way) => body.Position = start + Vector3.UnitX * AttackingAnimationMovementAmount * way);
        }
        activateDiceAction?.Invoke();
    }

    /// <summary>The used die is as new, but for faces that were changed for the whole battle.</summary>
    protected void ResetDice()
    {
        (BasicDice, BoostDice) = (Renewed(BasicDice), Renewed(BoostDice));
        UpdateActionValueModifier();
        UpdateDiceInstances();
    }

    private Dice Renewed(Dice used)
    {
        var renewed = Fresh(DefaultDice);
        var faces = renewed.GetDiceFaces();
        foreach (var (index, face) in used.GetDiceFaces().Index())
            if (face.KeepChangesForBattle)
                faces[index] = new(face.FaceName, face.NewActionValue, face.NewBattleAction) { NewActionValue = face.NewActionValue, NewBattleAction = face.NewBattleAction, KeepChangesForBattle = true };
        return renewed;
    }

    private static Dice Fresh(Dice dice) => dice.InstantiateDataAssetTryingToCopyDiceFacesModded();

    private static void Show(DiceInstance? instance, Dice dice)
    {
        if (instance is null) return;
        instance.Dice = dice;
        instance.UpdateDiceFace(updateOutline: false);
    }
}
