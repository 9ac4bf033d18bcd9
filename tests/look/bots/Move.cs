using System.Numerics;
using Ondrel.BattleActions;
using Ondrel.GameStates;

namespace Ondrel.Look;

/// <summary>Something that can be cast, and what it is cast on: a unit, other dice, or whoever it hits by itself.</summary>
internal sealed record Move(ActionInstance Thing, SceneObject? Target, DiceInstance[] Chosen)
{
    public const int StepsToSlot = 15;

    /// <summary>Where what needs no target is cast: above the tray, and far enough from the dice of the sentinels.</summary>
    public static readonly Vector2 Anywhere = new(-1.5f, 2.5f);

    public static Vector2 PlaceOfFreeSlot => PlaceOf(Panel.FirstFreeSlot);

    public static Vector2 PlaceOfCastButton => PlaceOf(Panel.Object.GetBelow<Button>());

    public ActionFace Face => Thing.ActionFace;

    /// <summary>How many dice could be chosen at once.</summary>
    public int MostChosen =>
        Face.BattleAction is ChooseDiceAction choosing && choosing.GetDiceActionLogic(Face.ActionValue) is DiceActionLogic_ChooseDice
            ? Math.Max(1, choosing.GetDiceSelectionAmount(Face))
            : 0;

    /// <summary>All that the player may ever pick up.</summary>
    private static IEnumerable<ActionInstance> Things =>
        PlayerDiceHolder
            .Instance.HandDices.Concat(CurrentCompanions.Instance.ActiveCompanions.SelectMany(DiceOf))
            .Concat<ActionInstance>(RunesPanelInitializer.Instance.Virtues);

    private static DiceTargetCastSpacePanel Panel => DiceTargetCastSpacePanel.Instance;

    /// <summary>Everything that the player could do now. An action that chooses dice is here once for each of them.</summary>
    public static List<Move> FindAll() => [.. Things.SelectMany(Find)];

    public static IEnumerable<Move> Find(ActionInstance thing)
    {
        if (!CanBeCast(thing) || thing.GetDiceActionLogic() is not { } logic)
            return [];
        var face = thing.ActionFace;
        var action = face.BattleAction!;
        if (logic is DiceActionLogic_ChooseDice table && action is ChooseDiceAction choosing)
            return table.GetDice().Where(die => die != thing && choosing.CheckCondition(die)).Select(die => new Move(thing, null, [die]));
        if (logic.ActionGameState is ChooseSelfTargetState)
            return [new(thing, thing.ActionOwner, [])];
        if (AimingOf(logic) is not { } aiming)
            return [new(thing, null, [])];
        return CurrentActiveUnits
            .Instance.GetCurrentActiveUnits()
            .Concat(CurrentCompanions.Instance.DecayedCompanions.Select(static unit => unit.Sentinel.CompanionFaintedTargetInstance.Object))
            .Where(unit => aiming.TargetUnits.Contains(KindOf(unit)) && action.CheckCondition(unit, face.ModifiedActionValue))
            .Select(unit => new Move(thing, unit, []));
    }

    /// <summary>The kinds of unit at which a face can be aimed. A face that finds its targets by itself has none.</summary>
    public static IEnumerable<TargetEnum> AimsOf(ActionFace face) =>
        face.BattleAction!.GetDiceActionLogic(face.ModifiedActionValue) switch
        {
            DiceActionLogic_ChooseDice => [],
            { ActionGameState: ChooseSelfTargetState } => [TargetEnum.PLAYER],
            { } logic when AimingOf(logic) is { } aiming => aiming.TargetUnits,
            _ => [],
        };

    public static TargetEnum KindOf(SceneObject unit) => unit.Get<TargetInstance>()!.TargetEnum;

    /// <summary>What an enemy or a sentinel has rolled.</summary>
    public static List<DiceInstance> DiceOf(SceneObject unit) =>
        unit.Get<UnitsDiceActivation>()?.GetDiceInstancesToRoll(ignoreDisabledActions: true) ?? [];

    private static ChooseTargetStateMouseAction? AimingOf(DiceActionLogic logic) =>
        logic.ActionGameState.MouseActions.OfType<ChooseTargetStateMouseAction>().FirstOrDefault();

    private static bool CanBeCast(ActionInstance thing)
    {
        var isInHand = thing is DiceInstance { DiceOwnerEnum: DiceOwnerEnum.PLAYER };
        return thing.CanDrag() && thing.ActionFace.CanBeCasted(isInHand, thing.DiceOwnerEnum);
    }

    private static Vector2 PlaceOf(Component? part) => part is null ? Anywhere : Gestures.PlaceOf(part.Object);
}
