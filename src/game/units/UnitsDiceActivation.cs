using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// The dice of an enemy or a sentinel: one of its own for every turn, and a second like it while it is boosted. What
/// changes them works on copies.
/// </summary>
public abstract class UnitsDiceActivation : Component
{
    protected const float AttackAnimationDuration = .5f;

    private const float PairDistance = .44f;

    private static readonly Vector3 DicePlace = new(-.05f, -1.36f, 0);

    private static readonly Curve AttackAnimationCurve = Curve.Smooth((0, 0), (.25f, 0), (.6f, 1), (1, 0));

    private readonly List<ActionValueModifier> actionValueModifiers = [];
    private Vector3? idlePosition;

    public UnitEffects UnitEffects { get; set; } = null!;

    public SpriteControl SpriteControl { get; set; } = null!;

    public DiceOwnerEnum DiceOwnerEnum { get; set; }

    public Dice DefaultDice { get; private set; } = null!;

    public Dice BasicDice { get; private set; } = null!;

    public Dice BoostDice { get; private set; } = null!;

    public DiceInstance? BasicDiceInstance { get; private set; }

    public DiceInstance? BoostDiceInstance { get; private set; }

    public bool IsBoosted { get; private set; }

    /// <summary>One for each kind of action.</summary>
    public IReadOnlyList<ActionValueModifier> ActionValueModifiers => actionValueModifiers;

    protected bool IsDiceFaceHidden { get; private set; }

    /// <summary>How far to the right the unit lunges when its body has no clip for it.</summary>
    protected virtual float AttackingAnimationMovementAmount => -.8f;

    protected virtual ActionInstanceData ActionInstanceData => GameStateManager.Instance.DrawDiceState.UnitActionInstanceData;

    public virtual int GetDiceAmount() => IsBoosted ? 2 : 1;

    /// <summary>The basic die first.</summary>
    public virtual List<DiceInstance> GetDiceInstancesToRoll(bool ignoreDisabledActions)
    {
        List<DiceInstance> dice = [];
        if (BasicDiceInstance is { } basic)
            dice.Add(basic);
        if (IsBoosted && BoostDiceInstance is { } boost)
            dice.Add(boost);
        if (ignoreDisabledActions)
            dice.RemoveAll(static die => !die.ActionEnabled);
        return dice;
    }

    /// <summary>Raises the dice above the place where others have theirs.</summary>
    public virtual Vector3 GetDiceHeightAdjustment() => default;

    /// <summary>Hangs the dice up for the throw: new ones, or those that have lain here since the last.</summary>
    public virtual void Spawn3DDice()
    {
        CheckDisoriented();
        if (IsBoosted)
            BoostDiceInstance = Arm(BoostDiceInstance, BoostDice, PairDistance);
        BasicDiceInstance = Arm(BasicDiceInstance, BasicDice, IsBoosted ? -PairDistance : 0);
    }

    public void HideDiceFace(bool hideDiceFace)
    {
        IsDiceFaceHidden = hideDiceFace;
        BasicDiceInstance?.ToggleHideDiceFace(hideDiceFace);
        BoostDiceInstance?.ToggleHideDiceFace(hideDiceFace);
    }

    /// <summary>The unit begins anew, with this die.</summary>
    public virtual void Initialize(Dice defaultDice)
    {
        StoreDice();
        InitializeWithoutStoreDice(defaultDice, tryStoreBoostedDice: false);
    }

    /// <summary>As <see cref="Initialize"/>, but the dice that lie on the table stay there.</summary>
    public void InitializeWithoutStoreDice(Dice defaultDice, bool tryStoreBoostedDice)
    {
        idlePosition = null;
        actionValueModifiers.Clear();
        IsDiceFaceHidden = false;
        if (tryStoreBoostedDice)
        {
            StoreBoostDice();
            BasicDiceInstance?.SetOriginalPosition(PlaceAt(.2f));
        }
        IsBoosted = false;
        InitializeWithoutStoreDiceWithoutResettingEmpowerAndHideDiceface(defaultDice);
    }

    /// <summary>The unit has other faces from now on, and keeps all that raises or hides them.</summary>
    public void InitializeWithoutStoreDiceWithoutResettingEmpowerAndHideDiceface(Dice defaultDice)
    {
        DefaultDice = Fresh(defaultDice);
        BasicDice = Fresh(defaultDice);
        BoostDice = Fresh(defaultDice);
    }

    public void StoreDice()
    {
        StoreBoostDice();
        BasicDiceInstance?.StoreDiceInstance();
        BasicDiceInstance = null;
    }

    public void TurnOnBoosted() => IsBoosted = true;

    public void Boosted(bool boost)
    {
        IsBoosted = boost;
        if (boost)
            BoostDice = Fresh(DefaultDice);
        else if (BoostDiceInstance is not null)
        {
            StoreBoostDice();
            BasicDiceInstance?.SetNewPosition(PlaceAt(0));
        }
    }

    public void ToggleActionValueModifier(ActionValueModifier modifier)
    {
        actionValueModifiers.Set(modifier);
        UpdateActionValueModifier();
    }

    public void UpdateActionValueModifier()
    {
        foreach (var dice in (ReadOnlySpan<Dice>)[DefaultDice, BasicDice, BoostDice])
            dice.ToggleActionValueModifier(actionValueModifiers);
        BasicDiceInstance?.UpdateDiceFace(updateOutline: true);
        BoostDiceInstance?.UpdateDiceFace(updateOutline: true);
    }

    public void TurnPurifiesIntoNewAction(OptimizeEffect optimizeEffect)
    {
        optimizeEffect.TurnPurifiesIntoNewAction(BasicDice);
        optimizeEffect.TurnPurifiesIntoNewAction(BoostDice);
        UpdateActionValueModifier();
    }

    /// <summary>What the dice show now becomes something else, for this battle.</summary>
    public List<DiceInstance> TransfigureDiceFace(BattleAction action, int value)
    {
        var changed = GetDiceInstancesToRoll(ignoreDisabledActions: false);
        foreach (var die in changed)
        {
            var face = die.ActionFace;
            face.BattleAction = action;
            face.NewBattleAction = action;
            face.ActionValue = value;
            face.NewActionValue = value;
            face.EnableSecondAction = false;
            face.KeepChangesForBattle = true;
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
            yield return RoutineUtility.CurveRoutine(AttackAnimationDuration, AttackAnimationCurve, (_, way) =>
                body.Position = start + Vector3.UnitX * AttackingAnimationMovementAmount * Math.Clamp(way, 0, 1)
            );
        }
        activateDiceAction?.Invoke();
    }

    /// <summary>The used die is as new, but for faces that were changed for the whole battle.</summary>
    protected void ResetDice()
    {
        BasicDice = Renewed(BasicDice);
        BoostDice = Renewed(BoostDice);
        UpdateActionValueModifier();
        UpdateDiceInstances();
    }

    public void UpdateDiceInstances()
    {
        Show(BasicDiceInstance, BasicDice);
        Show(BoostDiceInstance, BoostDice);
    }

    private void StoreBoostDice()
    {
        BoostDiceInstance?.StoreDiceInstance();
        BoostDiceInstance = null;
    }

    /// <summary>A die that begins with a face of chaos, of invoking or of recycling keeps no forged ones.</summary>
    private Dice Renewed(Dice used)
    {
        var renewed = Fresh(DefaultDice);
        var faces = renewed.GetDiceFaces();
        if (faces is [{ BattleAction: ChaoticAction or RecycleAction }, ..])
            return renewed;
        foreach (var (index, face) in used.GetDiceFaces().Index())
            if (face.KeepChangesForBattle)
                faces[index] = new(face.FaceName, face.NewActionValue, face.NewBattleAction)
                {
                    NewActionValue = face.NewActionValue,
                    NewBattleAction = face.NewBattleAction,
                    KeepChangesForBattle = true,
                };
        return renewed;
    }

    private void CheckDisoriented()
    {
        if (!UnitEffects.IsDisoriented())
            return;
        UnitEffects.RandomizeValue(BasicDice);
        if (IsBoosted)
            UnitEffects.RandomizeValue(BoostDice);
    }

    private DiceInstance Arm(DiceInstance? die, Dice dice, float side)
    {
        if (die is null)
        {
            die = PoolHandler.Instance.GetObject(DiceTemplates.DiceInstance3D).Get<DiceInstance>()!;
            die.Initialize(dice, ActionInstanceData, Object, DiceOwnerEnum, IsDiceFaceHidden);
        }
        else
        {
            die.ToggleActionEnabled(true);
            Show(die, dice);
        }
        die.SetNewPosition(PlaceAt(side));
        die.SetupDiceToRoll();
        return die;
    }

    /// <summary>On the table, in front of where the unit is seen.</summary>
    private Vector3 PlaceAt(float side) =>
        World.Get<View>().StageToTable(Transform.Position.ZeroZ()) + DicePlace + Vector3.UnitX * side + GetDiceHeightAdjustment();

    private static Dice Fresh(Dice dice) => dice.InstantiateDataAssetTryingToCopyDiceFacesModded();

    private static void Show(DiceInstance? instance, Dice dice)
    {
        if (instance is null)
            return;
        instance.UpdateDice(dice);
        instance.UpdateDiceFace(updateOutline: false);
    }
}
