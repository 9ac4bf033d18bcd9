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
public abstract partial class BattleAction : DataAsset
{
    /// <summary>The icon on faces. An action without one of its own has that of its presentation.</summary>
    [Stored]
    public Sprite? BattleActionSprite
    {
        get => field ?? BaseBattleActionData?.ActionSprite;
        set;
    }

    /// <summary>How the action is called, looks and sounds. Without it, the action does its work in silence.</summary>
    [Stored]
    public BaseBattleActionData? BaseBattleActionData { get; set; }

    /// <summary>How its texts speak of those it hits.</summary>
    public TargetData? TargetData { get; init; }

    /// <summary>Where a grabbed die with this action may go.</summary>
    [Stored]
    protected DiceActionLogic? DiceActionLogic { get; set; }

    /// <summary>How the action is cast as the second one of a face.</summary>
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

    /// <summary>The action tells by itself that the die was used, once its effect starts.</summary>
    public bool CancelAutoOnDiceCastedOnRuneCasted { get; init; }

    /// <summary>No forging changes such a face.</summary>
    public bool NonForgeable { get; init; }

    public bool DontAddUnforgeableToName { get; init; }

    /// <summary>A die that shows this stays in the hand at the end of the turn.</summary>
    public bool Timeless { get; init; }

    public bool DontShowOnDebugList { get; init; }

    /// <summary>The list for authors of mods leaves the action out for the dice of characters and sentinels.</summary>
    public bool DontShowOnModCharacterCompanionActionsList { get; init; }

    public bool DontShowOnModVirtuesActionsList { get; init; }

    public bool ShowOnModEnemiesActionsList { get; init; }

    /// <summary>What puts the action's sentence together. Without one, the action's own text says it all.</summary>
    public CustomBattleActionDescription? Description => BaseBattleActionData?.ChooseDescription(DefaultDescription);

    /// <summary>For the actions of this class whose content names no description.</summary>
    protected virtual CustomBattleActionDescription? DefaultDescription => null;

    protected static GameStateManager States => GameStateManager.Instance;

    /// <summary>For what takes its time.</summary>
    protected static GameStates.ActionsQueueState Queue => States.ActionsQueueState;

    internal static bool IsOnBattleScene => GameScenesUtils.IsBattleScene();

    /// <summary>Those that its texts speak of.</summary>
    public IEnumerable<Effect> GetEffects() => [.. BaseBattleActionData?.Effects ?? [], .. Description?.GetEffects(this) ?? []];

    public string GetActionName() => BaseBattleActionData?.GetActionName(this) ?? "";

    /// <summary>The name as other sentences say it: without the target.</summary>
    public string GetActionNameForDescription() => BaseBattleActionData?.GetActionNameForDescription() ?? "";

    /// <summary>What it does by that amount, as a part of another text.</summary>
    public string GetActionDescription(Amount amount) =>
        BaseBattleActionData?.GetActionDescription(new(this, amount) { IsPartOfAnotherText = true }) ?? "";

    /// <summary>Whether it purifies or corrupts, by itself or through another action.</summary>
    public virtual bool Deals(BattleActionInteractionEnum kind) => false;

    /// <summary>Before a die or a virtue of the player's side is cast.</summary>
    public virtual void BeforeActionCasted() { }

    public virtual void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source) { }

    public virtual void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source) { }

    public virtual void CastTarget(SceneObject target, SceneObject? source) { }

    public virtual void CastTargetAmount(SceneObject target, int amount, SceneObject? source) { }

    public virtual void CastAmount(int amount, SceneObject? source) { }

    public virtual void Cast(SceneObject? source) { }

    /// <summary>
    /// Whether the class overrides the operation that such a cast calls: some actions need a value, and others have none.
    /// </summary>
    public bool CanBeCastOn(CastAim aim, int actionValue)
    {
        var hasValue = actionValue != EffectsValues.NO_VALUE;
        Delegate operation = aim switch
        {
            CastAim.Unit when hasValue => new Action<SceneObject, int, SceneObject?>(CastTargetAmount),
            CastAim.Unit => new Action<SceneObject, SceneObject?>(CastTarget),
            CastAim.Group when hasValue => new Action<IReadOnlyList<SceneObject>, int, SceneObject?>(AreaCastTargetAmount),
            CastAim.Group => new Action<IReadOnlyList<SceneObject>, SceneObject?>(AreaCastTarget),
            _ when hasValue => new Action<int, SceneObject?>(CastAmount),
            _ => new Action<SceneObject?>(Cast),
        };
        return operation.Method.DeclaringType != typeof(BattleAction);
    }

    /// <summary>Whether the action may be dropped on this unit.</summary>
    public virtual bool CheckCondition(SceneObject target, int actionValue) => true;

    /// <summary>The player tries in vain to pick it up. An effect that forbids it speaks up.</summary>
    public virtual void ShowObstacle() { }

    /// <summary>Whether a die or a virtue with it may be picked up.</summary>
    /// <param name="playerHand">It lies in the player's hand, and doesn't count among the dice there.</param>
    public virtual bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) => true;

    public virtual DiceActionLogic? GetDiceActionLogic(int actionValue) => DiceActionLogic;

    /// <summary>An action that a mod brings has no entry in the content, and fills itself in here.</summary>
    public virtual void SetupModdedBattleAction() { }

    /// <summary>The description has a place for the amount, like any other.</summary>
    protected void SetupModdedBattleAction(
        string battleActionName,
        string moddedDescription,
        BattleActionInteractionEnum battleActionInteractionEnum,
        DiceActionLogicsList.DiceActionLogicEnum diceActionLogicEnum,
        Sprite? battleActionSprite
    )
    {
        var data = new BaseBattleActionData();
        data.SetupModdedBaseBattleActionData(moddedDescription, battleActionInteractionEnum);
        SetupModdedBattleAction(battleActionName, data, diceActionLogicEnum, battleActionSprite);
    }

    protected void SetupModdedBattleAction(
        string battleActionName,
        BaseBattleActionData baseBattleActionData,
        DiceActionLogicsList.DiceActionLogicEnum diceActionLogicEnum,
        Sprite? battleActionSprite
    )
    {
        Name = battleActionName;
        DiceActionLogic = DiceActionLogicsList.Instance.GetDiceActionLogic(diceActionLogicEnum);
        BaseBattleActionData = baseBattleActionData;
        BattleActionSprite = battleActionSprite;
    }

    /// <summary>For whoever has it: it can be cast as it is there, and something comes of it.</summary>
    /// <returns>What is wrong with it, if anything is.</returns>
    public string? FindCastMistake(ActionLogic? logic, int actionValue) =>
        logic is null ? $"{this} can't be cast here"
        : logic.CanCast(this, actionValue) ? null
        : $"{this} does nothing here {(actionValue == EffectsValues.NO_VALUE ? "without" : "with")} a number";

    /// <inheritdoc cref="FindCastMistake"/>
    public void CheckCast(AssetCheck check, ActionLogic? logic, int actionValue, string field) =>
        check.ThatNone(FindCastMistake(logic, actionValue), field);

    protected override void Check(AssetCheck check) => BaseBattleActionData?.CheckTexts(check, this);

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
