using System.Globalization;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What is cast: a battle action with its value and, on some faces, a second one right after it.</summary>
public class ActionFace
{
    private readonly FaceModifiers first = new(),
        second = new();

    public ActionFace() { }

    public ActionFace(string faceName, int actionValue, BattleAction? battleAction)
    {
        FaceName = faceName;
        ActionValue = actionValue;
        BattleAction = battleAction;
    }

    public ActionFace(string faceName, int actionValue, BattleAction? battleAction, int secondActionValue, BattleAction? secondBattleAction)
        : this(faceName, actionValue, battleAction)
    {
        EnableSecondAction = true;
        SecondActionValue = secondActionValue;
        SecondBattleAction = secondBattleAction;
    }

    [Stored]
    public string FaceName { get; set; } = "";

    /// <summary><see cref="EffectsValues.NO_VALUE"/> for an action that has none.</summary>
    [Stored]
    public int ActionValue { get; set; }

    /// <summary>The sum of what currently raises or lowers the value.</summary>
    public int ActionValueModifier
    {
        get => first.Total;
        set => first.Total = value;
    }

    public int ModifiedActionValue => ActionValue + ActionValueModifier;

    /// <summary>The value as texts tell it.</summary>
    public Amount Amount => new(ActionValue, ActionValueModifier);

    [Stored]
    public BattleAction? BattleAction { get; set; }

    [Stored]
    public bool EnableSecondAction { get; set; }

    [Stored]
    public int SecondActionValue { get; set; }

    public int SecondActionValueModifier
    {
        get => second.Total;
        set => second.Total = value;
    }

    public int SecondModifiedActionValue => SecondActionValue + SecondActionValueModifier;

    /// <inheritdoc cref="Amount"/>
    public Amount SecondAmount => new(SecondActionValue, SecondActionValueModifier);

    [Stored]
    public BattleAction? SecondBattleAction { get; set; }

    /// <summary>None if the face casts a single one, whatever a change has left in <see cref="SecondBattleAction"/>.</summary>
    public BattleAction? ActiveSecondAction => EnableSecondAction ? SecondBattleAction : null;

    /// <summary>Changed for good: the run remembers it.</summary>
    [Stored]
    public bool KeepChanges { get; set; }

    /// <summary>Changed until the battle ends, on a unit's die.</summary>
    [Stored]
    public bool KeepChangesForBattle { get; set; }

    /// <summary>What a change has given the face, for previews and descriptions.</summary>
    [Stored]
    public BattleAction? NewBattleAction { get; set; }

    [Stored]
    public int NewActionValue { get; set; }

    [Stored]
    public BattleAction? NewSecondBattleAction { get; set; }

    [Stored]
    public int NewSecondActionValue { get; set; }

    /// <summary>Another face may take its place.</summary>
    public bool IsForgeable => BattleAction?.NonForgeable != true;

    /// <summary>As a rule, the turn can't end before it is used.</summary>
    public bool MustUse => BattleAction?.BaseBattleActionData?.HasMandatoryBattleActionInteractionEnum() == true;

    /// <summary>It must be used, and the rule holds.</summary>
    public bool HoldsUpTurn => MustUse && !GameStates.ChooseActionState.CanMustUseDiceWait(activateFeedback: false);

    /// <summary>What stands on the face: values that are none leave it blank.</summary>
    public static string ValueText(int value) =>
        value is EffectsValues.NO_VALUE or EffectsValues.UNLOCKABLES_VALUE ? " " : value.ToString(CultureInfo.InvariantCulture);

    /// <inheritdoc cref="BattleAction.CheckConditionToBeCasted"/>
    public bool CanBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        BattleAction?.CheckConditionToBeCasted(ModifiedActionValue, playerHand, diceOwnerEnum) == true;

    /// <summary>Whether the face corrupts, or else purifies, be it with its second action.</summary>
    public bool IsPurifyCorruptAction(bool corrupt)
    {
        return IsWanted(BattleAction) || IsWanted(ActiveSecondAction);

        bool IsWanted(BattleAction? action) => corrupt ? action is CorruptAction : action is PurifyAction;
    }

    /// <summary>
    /// Applies the modifiers that somebody holds, such as the player. It sets and never adds up, so it may be repeated.
    /// </summary>
    public void ToggleActionValueModifier(IReadOnlyList<ActionValueModifier> modifiers)
    {
        for (var i = 0; i < modifiers.Count; i++)
        {
            var amount = modifiers[i].ActionValueModifierAmount;
            var kind = modifiers[i].BattleActionInteractionEnum;
            first.Toggle(amount, kind, BattleAction);
            if (EnableSecondAction)
                second.Toggle(amount, kind, SecondBattleAction);
        }
    }

    /// <summary>From now on the face does this, and nothing besides.</summary>
    public void Become(BattleAction battleAction, int actionValue)
    {
        BattleAction = battleAction;
        ActionValue = actionValue;
        EnableSecondAction = false;
        SecondBattleAction = null;
        SecondActionValue = 0;
    }

    /// <summary>How many of the face's one or two actions are of a kind.</summary>
    public int CountActions(Predicate<BattleAction?> isOfKind) =>
        (isOfKind(BattleAction) ? 1 : 0) + (EnableSecondAction && isOfKind(SecondBattleAction) ? 1 : 0);

    /// <summary>The face's actions of a kind become another one, which is open to modifiers again.</summary>
    public void Replace(Predicate<BattleAction?> isOfKind, BattleAction newAction, int newValue)
    {
        if (isOfKind(BattleAction))
        {
            BattleAction = newAction;
            ActionValue = newValue;
        }
        if (EnableSecondAction && isOfKind(SecondBattleAction))
        {
            SecondBattleAction = newAction;
            SecondActionValue = newValue;
        }
        UnlockActionModifiers();
        UpdateActionValueModifier();
    }

    /// <summary>What it does now, it does for the rest of the run.</summary>
    public void KeepForRun()
    {
        KeepChanges = true;
        RecordActions();
    }

    /// <summary>What the face does now counts as what a change has given it.</summary>
    public void RecordActions()
    {
        NewBattleAction = BattleAction;
        NewActionValue = ActionValue;
        NewSecondBattleAction = SecondBattleAction;
        NewSecondActionValue = SecondActionValue;
    }

    /// <summary>For a face that has just got another action.</summary>
    public void UpdateActionValueModifier()
    {
        first.Update(BattleAction);
        if (EnableSecondAction)
            second.Update(SecondBattleAction);
    }

    public void RemoveActionValueModifier(BattleActionInteractionEnum kind)
    {
        first.Toggle(0, kind, BattleAction);
        if (EnableSecondAction)
            second.Toggle(0, kind, SecondBattleAction);
    }

    public void ResetActionValueModifiers()
    {
        first.Reset();
        second.Reset();
    }

    public void UnlockActionModifiers() => first.IsLocked = second.IsLocked = false;

    public void SetActionModifierLock(bool value) => first.IsLocked = value;

    public void SetSecondActionModifierLock(bool value) => second.IsLocked = value;

    /// <summary>Makes the value as it stands the face's own, before its action changes.</summary>
    public void TurnActionValueIntoModifiedActionValueAndReset() => ActionValue += first.Fold();

    public void TurnSecondActionValueIntoModifiedActionValueAndReset() => SecondActionValue += second.Fold();
}
