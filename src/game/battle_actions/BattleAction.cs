using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>What an action is cast on.</summary>
public enum CastAim
{
    Unit,
    Group,
    Nobody,
}

/// <summary>
/// Something that a face can do. There is one for all faces that do it, so it keeps nothing of a cast. A cast calls the
/// operation that fits its target and its value; a kind of action overrides those that make sense for it.
/// </summary>
[Kind("battle_actions")]
public abstract class BattleAction : DataAsset
{
    /// <summary>The icon on faces.</summary>
    public Sprite? BattleActionSprite { get; init; }

    /// <summary>How it is called, looks and sounds. Without it, it does its work in silence.</summary>
    public BaseBattleActionData? BaseBattleActionData { get; init; }

    /// <summary>How its texts speak of those it hits.</summary>
    public TargetData? TargetData { get; init; }

    /// <summary>Where a grabbed die with this action may go.</summary>
    protected DiceActionLogic? DiceActionLogic { get; init; }

    /// <summary>How it is cast as the second action of a face.</summary>
    public DiceSecondActionLogic? DiceSecondActionLogic { get; init; }

    /// <summary>How enemies cast it. Without it they can't.</summary>
    public EnemyActionLogic? EnemyActionLogic { get; init; }

    public bool EnableEnemyLogics => EnemyActionLogic is not null;

    /// <summary>The die stays in play after the cast; what becomes of it is this action's business.</summary>
    public bool DisableAutoDispose { get; init; }

    public bool DisableAutoDisposeAsSecondAction { get; init; }

    /// <summary>The used die goes back into the bag, not onto the pile.</summary>
    public bool ToDrawPoolOnDisposeAction { get; init; }

    /// <summary>The used die is out of play until the battle ends.</summary>
    public bool OncePerBattle { get; init; }

    /// <summary>It tells by itself that the die was used, once its effect starts.</summary>
    public bool CancelAutoOnDiceCastedOnRuneCasted { get; init; }

    /// <summary>No forging changes such a face.</summary>
    public bool NonForgeable { get; init; }

    public bool DontAddUnforgeableToName { get; init; }

    /// <summary>A die that shows this stays in the hand at the end of the turn.</summary>
    public bool Timeless { get; init; }

    protected static GameStateManager States => GameStateManager.Instance;

    internal static bool IsOnBattleScene => World.Current.Scenes.Active.Name == "BattleScene";

    /// <summary>Those that its texts speak of.</summary>
    public IEnumerable<Effect> GetEffects() =>
        [.. BaseBattleActionData?.Effects ?? [], .. ActionDescriptions.Instance.Find(this)?.GetEffects(this) ?? []];

    public string GetActionName() => BaseBattleActionData?.GetActionName(this) ?? "";

    /// <summary>What it does by that amount, as a part of another text.</summary>
    public string GetActionDescription(Amount amount) => BaseBattleActionData?.GetActionDescription(amount, this) ?? "";

    /// <summary>Before a die or a virtue of the player's side is cast.</summary>
    public virtual void BeforeActionCasted() { }

    public virtual void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source) { }

    public virtual void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) { }

    public virtual void CastTarget(SceneObject target, SceneObject? source) { }

    public virtual void CastTargetAmount(SceneObject target, int amount, SceneObject? source) { }

    public virtual void CastAmount(int amount, SceneObject? source) { }

    public virtual void Cast(SceneObject? source) { }

    /// <summary>Whether anything happens then: some actions need a value, and others have none.</summary>
    public bool CanBeCastOn(CastAim aim, int actionValue)
    {
        var hasValue = actionValue != EffectsValues.NO_VALUE;
        var operation = aim switch
        {
            CastAim.Unit => hasValue ? nameof(CastTargetAmount) : nameof(CastTarget),
            CastAim.Group => hasValue ? nameof(AreaCastTargetAmount) : nameof(AreaCastTarget),
            _ => hasValue ? nameof(CastAmount) : nameof(Cast),
        };
        return GetType().GetMethod(operation)!.DeclaringType != typeof(BattleAction);
    }

    /// <summary>Whether it may be dropped on this unit.</summary>
    public virtual bool CheckCondition(SceneObject target, int actionValue) => true;

    /// <summary>Whether a die with it may be picked up. All three are asked.</summary>
    public virtual bool CheckConditionToBeCasted(bool playerHand, DiceOwnerEnum diceOwnerEnum) => true;

    /// <inheritdoc cref="CheckConditionToBeCasted(bool, DiceOwnerEnum)"/>
    public virtual bool CheckConditionToBeCasted(int actionValue) => true;

    /// <inheritdoc cref="CheckConditionToBeCasted(bool, DiceOwnerEnum)"/>
    public virtual bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => true;

    public virtual DiceActionLogic? GetDiceActionLogic(int actionValue) => DiceActionLogic;

    public void PlaySFX() => BaseBattleActionData?.PlaySFX();

    public void PlaySecondSFX() => BaseBattleActionData?.PlaySecondSFX();

    public bool IsVFXEnabled() => BaseBattleActionData?.IsVFXEnabled() == true;

    public bool IsSecondVFXEnabled() => BaseBattleActionData?.IsSecondVFXEnabled() == true;

    public bool IsThirdVFXEnabled() => BaseBattleActionData?.IsThirdVFXEnabled() == true;

    public void SpawnVFX(float storeDelay) => BaseBattleActionData?.SpawnVFX(storeDelay);

    public void SpawnVFX(Vector3 position, float storeDelay) => BaseBattleActionData?.SpawnVFX(position, storeDelay);

    public void SpawnVFXOnPlayerPosition(float storeDelay) => BaseBattleActionData?.SpawnVFXOnPlayerPosition(storeDelay);

    public void SpawnSecondVFX(float storeDelay) => BaseBattleActionData?.SpawnSecondVFX(storeDelay);

    public void SpawnSecondVFX(Vector3 position, float storeDelay) => BaseBattleActionData?.SpawnSecondVFX(position, storeDelay);

    public void SpawnSecondVFXOnPlayerPosition(float storeDelay) => BaseBattleActionData?.SpawnSecondVFXOnPlayerPosition(storeDelay);

    public Vector3 GetVFXOwnerPosition(SceneObject owner) => BaseBattleActionData?.GetVFXOwnerPosition(owner) ?? Vector3.Zero;

    /// <summary>For what takes its time: it is played after everything that the battle plays first.</summary>
    protected static void EnqueueAction(IEnumerator actionRoutine)
    {
        States.ActionsQueueState.EnqueueAction(actionRoutine);
        States.SetActionsQueueState();
    }

    /// <summary>For whoever has it: it can be cast as it is there, and something comes of it.</summary>
    public void CheckCast(AssetCheck check, ActionLogic? logic, int actionValue, string field)
    {
        check.That(logic is not null, $"Nothing says how {this} is cast here", field);
        check.That(
            logic?.CanCast(this, actionValue) != false,
            $"Nothing happens when {this} is cast {(actionValue == EffectsValues.NO_VALUE ? "without" : "with")} a value here",
            field
        );
    }

    protected override void Check(AssetCheck check)
    {
        if (BaseBattleActionData is { } data && ActionDescriptions.Instance.Find(this)?.HasOwnText != false)
            check.HasText(data.GetActionID(), nameof(BaseBattleActionData));
    }

    /// <summary>For a <see cref="CancelAutoOnDiceCastedOnRuneCasted"/>, when its effect starts.</summary>
    protected void CheckCancelAutoOnDiceCastedOnRuneCasted(SceneObject? source)
    {
        if (
            CancelAutoOnDiceCastedOnRuneCasted
            && TurnManager.IsPlayerTurn
            && source.IsAlive()
            && !CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Contains(source)
        )
            BattleHandler.Instance.OnDiceCastedOrOnRuneCasted();
    }
}
