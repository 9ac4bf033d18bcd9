using Ondrel.BattleActions;
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>The die goes onto a slot of its own; then the player chooses others for it.</summary>
public sealed class DiceActionLogic_ChooseDice : DiceActionLogic
{
    /// <summary>Whose dice may be chosen; none for everybody's.</summary>
    public DiceOwnerEnum? OnlyDiceOf { get; init; }

    /// <summary>The dice that may be chosen light up.</summary>
    public VoidEvent OnChooseDiceState { get; } = new();

    public GameState ChooseDicesState =>
        OnlyDiceOf switch
        {
            DiceOwnerEnum.PLAYER => GameStateManager.Instance.ChoosePlayerDiceState,
            DiceOwnerEnum.ENEMY => GameStateManager.Instance.ChooseEnemyDiceState,
            _ => GameStateManager.Instance.ChooseDiceState,
        };

    /// <summary>The key of the text that says that there is no such die.</summary>
    public string Lack =>
        OnlyDiceOf switch
        {
            DiceOwnerEnum.PLAYER => "NoDieInHandToChoose",
            DiceOwnerEnum.ENEMY => "NoEnemyDieToChoose",
            _ => "NoDieToChoose",
        };

    public override CastAim Aim => CastAim.Nobody;

    public override bool CanCast(BattleAction action, int actionValue) =>
        action is ChooseDiceAction choosing
        && action.CanBeCastOn(CastAim.Nobody, choosing.OverrideDiceToSelectAmount ? actionValue : EffectsValues.NO_VALUE);

    public override void ActionGrabbed() => GameStateManager.Instance.SetState(GameStateManager.Instance.DiceTargetCastState);

    /// <summary>The action knows its dice already. Its value is their number, unless that number is fixed.</summary>
    public override void CastFirstAction(ActionFace face, List<SceneObject> targets, SceneObject? source)
    {
        if (face.BattleAction is ChooseDiceAction { OverrideDiceToSelectAmount: true })
            face.BattleAction.CastAmount(face.ModifiedActionValue, source);
        else
            face.BattleAction!.Cast(source);
    }

    /// <summary>Whether the player may choose that die for an action of this kind.</summary>
    public bool Takes(DiceInstance die, ActionInstance token) =>
        die != token && die.CanDrag(ChooseDicesState) && ((ChooseDiceAction)token.ActionFace.BattleAction!).CheckCondition(die);

    /// <summary>Every die on the table among which the player may choose, the hand first.</summary>
    public IEnumerable<DiceInstance> GetDice()
    {
        IEnumerable<DiceInstance> hand = OnlyDiceOf == DiceOwnerEnum.ENEMY ? [] : PlayerDiceHolder.Instance.HandDices;
        IEnumerable<SceneObject> units = OnlyDiceOf switch
        {
            DiceOwnerEnum.PLAYER => [],
            DiceOwnerEnum.ENEMY => Enemies,
            _ => [.. Companions, .. Enemies],
        };
        return
        [
            .. hand,
            .. units.SelectMany(static unit => unit.Get<UnitsDiceActivation>()?.GetDiceInstancesToRoll(ignoreDisabledActions: true) ?? []),
        ];
    }
}
