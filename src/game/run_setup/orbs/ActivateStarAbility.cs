using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>An orb that casts an action when it enters the star, and whenever it is activated.</summary>
public class ActivateStarAbility : StarAbility
{
    public BattleAction BattleAction { get; init; } = null!;

    public OmenLogic OmenLogic { get; init; } = null!;

    public int ActionValue { get; init; }

    /// <summary>Those of these effects that the player carries act before the orb does.</summary>
    public IReadOnlyList<Effect> OnEnteringStarEffects { get; init; } = [];

    /// <summary>The ring has pauses of its own, so the queue needs no breath after the orb's blow.</summary>
    public bool DisableEnqueueNormalPurifyCorruptRoutineAction { get; init; }

    /// <summary>None where no battle is on, as in the menus.</summary>
    protected static PlayerEffects? PlayerEffects => BattleHandler.InstanceOrNull?.PlayerEffects;

    protected static SceneObject? Player => CurrentActiveUnits.Instance.PlayerSceneObject;

    /// <summary>What the start of a turn brings about does not count as cast by the player.</summary>
    public static SceneObject? GetCastOrbSource() =>
        GameStateManager.Instance.PreviouslyGameState == GameStateManager.Instance.StartPlayerTurnState ? null : Player;

    public virtual int GetModifiedActionValue() => ActionValue;

    public virtual BattleAction GetBattleAction() => BattleAction;

    public virtual OmenLogic GetOmenLogic() => OmenLogic;

    public override string GetLocalizedDescription() => GetLocalizedDescriptionWithCastOrb(BattleAction.GetActionDescription(ActionValue));

    public string GetLocalizedDescriptionWithCastOrb(string description) => SmartText.Format(GetCastOrbLocalizedDescription(), description);

    public override void OnEnteringStar()
    {
        foreach (var effect in OnEnteringStarEffects)
            PlayerEffects?.IsEffectActiveWithActivation(effect, activateFeedback: true);
        OnActivateStarAbility();
    }

    public override void OnActivateStarAbility() =>
        Cast(
            GetOmenLogic(),
            GetBattleAction(),
            EvilConstellation ? CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.FirstOrDefault() : GetCastOrbSource()
        );

    protected void Cast(OmenLogic logic, BattleAction action, SceneObject? source)
    {
        PlaySFX();
        CheckDisableEnqueueNormalPurifyCorruptRoutineAction();
        logic.ActivateOmen(action, GetModifiedActionValue(), source: source);
    }

    protected override void Check(AssetCheck check) => BattleAction?.CheckCast(check, OmenLogic, ActionValue, nameof(OmenLogic));

    private void CheckDisableEnqueueNormalPurifyCorruptRoutineAction()
    {
        if (DisableEnqueueNormalPurifyCorruptRoutineAction)
            GameStateManager.Instance.ActionsQueueState.DisableEnqueueNormalPurifyCorruptRoutineAction = true;
    }
}
