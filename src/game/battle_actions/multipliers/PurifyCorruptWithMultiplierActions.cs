namespace Ondrel.BattleActions;

/// <summary>Casts another action by an amount that grows with a count. A kind only says what it counts.</summary>
public abstract class PurifyCorruptWithMultiplierActions : BattleAction
{
    /// <summary>Gets the amount. A lightning takes it for its number of strikes.</summary>
    public BattleAction PurifyCorruptAction { get; init; } = null!;

    /// <summary>What each one counted is worth, in place of the face's value.</summary>
    public int? PurifyMultiplier { get; init; }

    /// <summary>What the action is worth before anything is counted.</summary>
    public int? BasePurifyAmount { get; init; }

    /// <summary>The base multiplies the rest instead of being added to it.</summary>
    public bool MultiplyByBase { get; init; }

    /// <summary>The action's own text is a whole sentence, not just the thing that is counted.</summary>
    public bool IgnoreForEachOnDescription { get; init; }

    /// <summary>Seconds from the sight of a cast on one unit to its blow. With zero it all happens at once.</summary>
    [Range(0)]
    public float VfxDelay { get; init; }

    public bool VfxOnSource { get; init; }

    /// <summary>
    /// The count is that of the moment in which the player lets go. Else it is read as the blow lands, when the die may be on its
    /// pile, still in the hand, or eaten.
    /// </summary>
    protected virtual bool CountsBeforeWaiting => false;

    protected override CustomBattleActionDescription DefaultDescription => new PurifyCorruptWithMultiplierCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) => PurifyCorruptAction.Deals(kind);

    /// <param name="checkConditionToBeCastedOrPreview">Somebody only asks what a cast would do.</param>
    public virtual int PurifyCounter(bool checkConditionToBeCastedOrPreview) => 0;

    /// <inheritdoc cref="PurifyCounter"/>
    public virtual int PurifyAmount(int amount, bool checkConditionToBeCastedOrPreview)
    {
        if (!IsOnBattleScene)
            return 0;
        var baseAmount = BasePurifyAmount ?? 0;
        var product = PurifyCounter(checkConditionToBeCastedOrPreview) * (PurifyMultiplier ?? amount);
        if (!MultiplyByBase)
            return product + baseAmount;
        return product == 0 ? baseAmount : product * baseAmount;
    }

    public override bool CheckConditionToBeCasted(int actionValue, bool playerHand, DiceOwnerEnum diceOwnerEnum) =>
        PurifyAmount(actionValue, checkConditionToBeCastedOrPreview: true) > 0;

    public override void CastTarget(SceneObject target, SceneObject? source) => CastTargetAmount(target, AmountToCast(0), source);

    public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source)
    {
        int? counted = CountsBeforeWaiting ? AmountToCast(amount) : null;
        ShowThenLand(VfxDelay, Show, () => Land(target, counted ?? AmountToCast(amount), source));

        void Show()
        {
            BeforePurify(source);
            SpawnVFX([target], source);
            SpawnSecondVFX();
            PlaySFXIfVFXEnabled();
        }
    }

    public override void AreaCastTarget(IReadOnlyList<SceneObject> targets, SceneObject? source) =>
        AreaCastTargetAmount(targets, AmountToCast(0), source);

    public override void AreaCastTargetAmount(IReadOnlyList<SceneObject> targets, int amount, SceneObject? source)
    {
        PurifyCorruptAction.AreaCastTargetAmount(targets, AmountToCast(amount), source);
        SpawnVFX(targets, source);
        PlaySFXIfVFXEnabled();
        AfterPurify(source);
    }

    public override void Cast(SceneObject? source) => CastWithoutTarget(AmountToCast(0), source);

    public override void CastAmount(int amount, SceneObject? source) => CastWithoutTarget(amount, source);

    /// <summary>Only a cast on one unit comes here.</summary>
    protected virtual void BeforePurify(SceneObject? source) { }

    protected virtual void AfterPurify(SceneObject? source) { }

    /// <summary>The count is read now, however long the cast has waited.</summary>
    protected void DefaultSingleTargetCast(SceneObject target, int amount, SceneObject? source) =>
        Land(target, AmountToCast(amount), source);

    private int AmountToCast(int amount) => PurifyAmount(amount, checkConditionToBeCastedOrPreview: false);

    private void Land(SceneObject target, int purifyAmount, SceneObject? source)
    {
        PurifyCorruptAction.CastTargetAmount(target, purifyAmount, source);
        CheckCancelAutoOnDiceCastedOnRuneCasted(source);
        AfterPurify(source);
    }

    private void CastWithoutTarget(int amount, SceneObject? source)
    {
        PurifyCorruptAction.CastAmount(amount, source);
        AfterPurify(source);
    }

    private void SpawnVFX(IReadOnlyList<SceneObject> targets, SceneObject? source)
    {
        foreach (var unit in VfxOnSource && source is not null ? [source] : targets)
            SpawnVFXOn(unit);
    }
}
