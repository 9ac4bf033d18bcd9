using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// A status that stands on units. One serves all who carry it: how much of it a unit has is kept by the unit's
/// <see cref="EffectInstance"/>. The battle calls it at fixed points. An activation answers with the amount that the unit
/// has from now on, which is zero to be rid of it, or with <see cref="UNCHANGED"/>.
/// </summary>
[Kind("effects")]
public class Effect : VFXSpawner
{
    /// <summary>What an activation answers that leaves the amount alone, or has changed it by other means.</summary>
    public const int UNCHANGED = int.MinValue;

    /// <summary>What an activation answers unless its effect says otherwise: the icon stays, without a number.</summary>
    protected const int BLANK = -1;

    /// <summary>A chance, in percent, that never fails.</summary>
    protected const int Certain = 100;

    private SoundInstance? loopableEventInstance;

    /// <summary>When the effect runs out by itself, for a last sentence that says so.</summary>
    public enum AppendDecreaseEffectDescription
    {
        NONE,
        ENDOFPLAYERTURN,
        STARTOFYOURTURN,
        CUSTOM,
    }

    public Sprite? EffectSprite { get; init; }

    public Color EffectColor
    {
        get => EffectColorReference?.Value ?? field;
        init;
    } = Color.White;

    /// <summary>A colour shared with others, in place of <see cref="EffectColor"/>.</summary>
    public ColorReference? EffectColorReference { get; init; }

    public bool ApplyColorToActionIcon { get; init; }

    /// <summary>The key of its name with "_N" at the end and of its description with "_D".</summary>
    public string EffectID { get; init; } = "";

    /// <summary>The key of another name than the one that <see cref="EffectID"/> gives.</summary>
    public string? CustomActionIDNameForDescription { get; init; }

    /// <summary>The key of another description than the one that <see cref="EffectID"/> gives.</summary>
    public string? CustomEffectDescriptionID { get; init; }

    public AppendDecreaseEffectDescription AppendDecrease { get; init; }

    public bool DecreaseByHalfEffectDescription { get; init; }

    /// <summary>As much as a unit can have; zero for any amount.</summary>
    [Range(0)]
    public int MaxEffectAmount { get; init; }

    [Stored]
    public bool HideEffectValue { get; set; }

    /// <summary>A unit that carries this one does not get the effect.</summary>
    public ProtectionHollowSkinEnum NegatableByEffectEnum { get; init; }

    /// <summary>Taking it from a unit that still stands only begins its count anew.</summary>
    public virtual bool BeginsAnew => false;

    /// <summary>Further effects that its description speaks of.</summary>
    public IReadOnlyList<Effect> ExtraEffects { get; init; } = [];

    /// <summary>Words that its description needs explained.</summary>
    public IReadOnlyList<Tag> Tags { get; init; } = [];

    /// <summary>Battle actions that its description speaks of.</summary>
    public IReadOnlyList<ActionFaceForDescription> ActionFaceForDescriptions { get; init; } = [];

    /// <summary>The keys of other forms that its name has in Russian sentences.</summary>
    [TextKey]
    public IReadOnlyList<string> EffectDifferentConjugationID { get; init; } = [];

    /// <summary>In place of what every unit sounds like when it gains something.</summary>
    public SoundEvent? GainEffectSFX { get; init; }

    public bool DisableGainEffectSFX { get; init; }

    public SoundEvent? EffectActivationSFX { get; init; }

    public SoundEvent? SecondEffectActivationSFX { get; init; }

    /// <summary>Sounds once for all owners together, until it is stopped.</summary>
    public SoundEvent? LoopableSFX { get; init; }

    /// <summary>Who gains it shows the first visual once.</summary>
    public bool InitializeVFXSpawn { get; init; } = true;

    /// <summary>Who gains more of it shows it again.</summary>
    public bool EffectIncreasedUseInitializeSpawnVFX { get; init; } = true;

    /// <summary>Who carries it shows the first visual all the time.</summary>
    public bool InitializeVFXSpawnLoopingAndStoreOnRemoval { get; init; }

    /// <summary>Who gains it shows the first visual once, then the second all the time.</summary>
    public bool InitializeVFXSpawnAndVFXLoopingStoreOnRemoval { get; init; }

    public float InitializedVFXSpawnDelay { get; init; }

    /// <summary>Effects that a battle begins with are there at once.</summary>
    public bool IgnoreInitializedVFXSpawnDelayOnInitializeGameState { get; init; }

    public float LoopingVFXSpawnDelay { get; init; }

    /// <summary>A mark for the mod tools, like <see cref="Mute"/>. The battle reads neither.</summary>
    public bool ShowOnModSentinelEffectsList { get; init; }

    public bool Mute { get; init; }

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    protected static GameStateManager States => GameStateManager.Instance;

    /// <summary>For what takes its time.</summary>
    protected static GameStates.ActionsQueueState Queue => States.ActionsQueueState;

    protected static CurrentCorruptedAnimals Enemies => CurrentCorruptedAnimals.Instance;

    /// <summary>Off for effects whose description is put together from shared fragments alone.</summary>
    protected virtual bool HasOwnText => true;

    private string NameKey => CustomActionIDNameForDescription ?? EffectID + "_N";

    private string DescriptionKey => CustomEffectDescriptionID ?? EffectID + "_D";

    public virtual string GetEffectName() => Texts.GetLocalizedString(NameKey);

    /// <summary>The effect's own text, with its places for values still open.</summary>
    public virtual string GetLocalizedDescription() => HasOwnText ? Texts.GetLocalizedString(DescriptionKey) : "";

    /// <summary>What it does, with the numbers of this moment, or with "X" where there is no amount.</summary>
    public virtual string GetEffectDescription(int amount, SceneObject? owner) =>
        GetEffectDescriptionWithAmount(amount, owner) + AppendedDescription();

    /// <param name="isPlayers">The reader has the effect.</param>
    public string GetEffectDescription(int amount, SceneObject? owner, bool isPlayers)
    {
        Texts.SpeaksToBearer = isPlayers;
        try
        {
            return GetEffectDescription(amount, owner);
        }
        finally
        {
            Texts.SpeaksToBearer = false;
        }
    }

    protected virtual string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => Describe(InText(amount));

    protected string Describe(params object?[] values) => SmartText.Format(GetLocalizedDescription(), values);

    /// <summary>An amount for its place in a text: the number, "X" or "∞".</summary>
    protected static object InText(int amount) => new Amount(amount).InText;

    /// <summary>An amount for the sentence of an action, which shows "X" only for the value of unlockables.</summary>
    protected static int ForAction(int amount) => amount == EffectsValues.NO_VALUE ? EffectsValues.UNLOCKABLES_VALUE : amount;

    /// <summary>What an action does by that amount, to go on with a sentence.</summary>
    protected static string Clause(BattleAction action, int amount) => action.GetActionDescription(ForAction(amount)).LowercaseFirst();

    /// <summary>Opens a sentence, up to and with the space before its clause.</summary>
    protected static string WheneverYouPlay(string die) => Texts.Format("WheneverYouPlayA", die) + Texts.GetLocalizedString("Space");

    protected virtual string AppendedDescription()
    {
        var lead = AppendDecrease switch
        {
            AppendDecreaseEffectDescription.STARTOFYOURTURN => Texts.GetLocalizedOpening("AtTheStartOfYourTurn"),
            AppendDecreaseEffectDescription.ENDOFPLAYERTURN => Texts.GetLocalizedOpening("AtTheEndOfYourTurn"),
            _ => null,
        };
        if (lead is null)
            return "";
        var sentence = DecreaseByHalfEffectDescription
            ? Texts.GetLocalizedDecreaseEffectDecreaseByHalf(this)
            : Texts.GetLocalizedDecreaseEffect(this, 1);
        return "\n" + lead + sentence.LowercaseFirst();
    }

    /// <summary>Some effects work with what only one kind of unit has. Cast on others, they do nothing.</summary>
    public virtual bool Suits(SceneObject unit) => true;

    public virtual void Initialize(int effectAmount, SceneObject owner, SceneObject? source) { }

    /// <summary>Gets the new amount.</summary>
    public virtual void EffectIncreased(int effectAmount, SceneObject owner, SceneObject? source) { }

    /// <summary>Gets the new amount, which is above zero.</summary>
    public virtual void EffectDecreased(int effectAmount, SceneObject owner) { }

    public virtual int ActivateEffect(int effectAmount, SceneObject owner) => BLANK;

    /// <summary>A second thing that some effects do: at a moment of their own, or when an action sets them off before their time.</summary>
    public virtual int OptionalActivateEffect(int effectAmount, SceneObject owner) => BLANK;

    public virtual int ActivateEffectWithPurifyAmountAndSource(
        int effectAmount,
        SceneObject owner,
        int purifyAmount,
        SceneObject? source
    ) => BLANK;

    public virtual int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source) => BLANK;

    /// <summary>The player uses this die.</summary>
    public virtual int ActivateEffectWithSpecificDice(int effectAmount, SceneObject owner, Dice dice) => BLANK;

    /// <summary>The unit no longer carries it.</summary>
    public virtual void RemoveEffect(int effectAmount, SceneObject owner) => RemoveConstantVFX(owner);

    public virtual void OnRemoveEffectEndOfBattle(int effectAmount, SceneObject owner) => RemoveConstantVFX(owner);

    /// <summary>What is seen when a unit gains it.</summary>
    /// <param name="gainingEffectVFXAndSFX">Without it, only what is seen all the time begins.</param>
    public void InitializeVFX(SceneObject owner, bool gainingEffectVFXAndSFX)
    {
        // Of the three ways, the first that is on counts.
        if (InitializeVFXSpawn)
            ShowOnce();
        else if (InitializeVFXSpawnLoopingAndStoreOnRemoval)
            ShowFromNowOn(firstVFX: true);
        else if (InitializeVFXSpawnAndVFXLoopingStoreOnRemoval)
        {
            ShowOnce();
            ShowFromNowOn(firstVFX: false);
        }

        void ShowOnce()
        {
            if (!gainingEffectVFXAndSFX)
                return;
            var isBeginning = IgnoreInitializedVFXSpawnDelayOnInitializeGameState && States.CurrentState == States.InitializeBattleState;
            InvokeAlternatives.InvokeNowOrLater(isBeginning ? 0 : InitializedVFXSpawnDelay, () => SpawnVFXOn(owner));
        }

        void ShowFromNowOn(bool firstVFX)
        {
            if (firstVFX ? IsVFXEnabled() : IsSecondVFXEnabled())
                InvokeAlternatives.InvokeNowOrLater(LoopingVFXSpawnDelay, () => SpawnInitializeVFXLooping(owner, firstVFX));
        }
    }

    public void EffectIncreasedSpawnVFX(SceneObject owner)
    {
        // What is seen all the time is there already, and a second one would stay for ever.
        if (EffectIncreasedUseInitializeSpawnVFX && !InitializeVFXSpawnLoopingAndStoreOnRemoval)
            SpawnVFXOn(owner);
    }

    /// <summary>Lets what the unit shows all the time run out.</summary>
    public void RemoveConstantVFX(SceneObject owner)
    {
        if (InitializeVFXSpawnLoopingAndStoreOnRemoval || InitializeVFXSpawnAndVFXLoopingStoreOnRemoval)
            StoreLastingVFX(owner);
    }

    /// <summary>
    /// Closes the visual that is registered for this effect on the unit, if any, and puts it away once its particles are gone.
    /// </summary>
    public void StoreLastingVFX(SceneObject owner)
    {
        if (VFXHandler.InstanceOrNull?.GetVFXInstanceFromVFXHoldersAndRemoveItFromList(owner, this) is not { } holder)
            return;
        holder.VFXInstance.StopEmittingAndStore();
    }

    public void SpawnEffectSecondVFX(SceneObject owner) => SpawnSecondVFXOn(owner);

    public void PlayGainEffectSFX() =>
        InvokeAlternatives.InvokeNowOrLater(InitializedVFXSpawnDelay, () => SFXHandler.InstanceOrNull?.PlaySFX(GainEffectSFX));

    public void PlayEffectActivationSFX() => SFXHandler.InstanceOrNull?.PlaySFX(EffectActivationSFX);

    public void PlaySecondEffectActivationSFX() => SFXHandler.InstanceOrNull?.PlaySFX(SecondEffectActivationSFX);

    public void PlayLoopableSFX() => SFXHandler.InstanceOrNull?.PlayLoopableSFX(ref loopableEventInstance, LoopableSFX);

    public void StopSFX() => SFXHandler.InstanceOrNull?.StopSFX(loopableEventInstance);

    /// <summary>What the owner first got of the effect. Two units may have begun with different amounts.</summary>
    protected int StartingAmountOf(SceneObject? owner, int otherwise) =>
        owner?.Get<UnitEffects>()?.IsEffectActiveGetEffectInstance(this)?.StartingAmount ?? otherwise;

    /// <summary>The effect's name rises over the owner, if the owner still carries the effect.</summary>
    protected void PopUp(SceneObject owner) => owner.Effects.ShowEffect(this);

    /// <summary>The effect's name rises over the owner, carried or not, without the sight and sound of a gain.</summary>
    protected void PopUpSilently(SceneObject owner) => owner.Effects.UnitFeedbackHandler.EnqueueEffectFeedbackAndPlay(this);

    /// <summary>Keeps the visual flowing on the owner until <see cref="StoreLastingVFX"/> takes it down.</summary>
    protected void KeepLastingVFX(SceneObject owner, SceneObject visual)
    {
        VFXHandler.Instance.AddToVFXHolders(new(owner, this, visual));
        visual.StartEmitting();
    }

    /// <summary>What is seen and heard when it acts. Who wants to see no effects hears none either.</summary>
    protected void ShowActivation(SceneObject owner)
    {
        SpawnVFXOn(owner);
        if (IsVFXEnabled())
            PlayEffectActivationSFX();
    }

    protected override void Check(AssetCheck check)
    {
        check.HasText(NameKey, nameof(EffectID));
        if (HasOwnText)
            check.HasText(DescriptionKey, nameof(EffectID));
    }

    protected static void CorruptOrPurify(SceneObject unit, int amount, bool corrupts)
    {
        var stats = unit.Corruption;
        if (corrupts)
            stats.Corrupt(amount);
        else
            stats.Purify(amount);
    }

    /// <summary>The player is seen to attack. Answers with what the purifying is worth, critical or not.</summary>
    protected static int StrikeAsPlayer(int amount)
    {
        var player = BattleHandler.Instance.PlayerEffects!;
        player.Object.SpriteControl.PlayAnimationForced(AnimationType.Attack, AnimationChangeType.ReturnToIdleAnimation);
        return player.IsPlayerCriticalCheckCritical(amount);
    }

    private void SpawnInitializeVFXLooping(SceneObject owner, bool firstVFX)
    {
        // With a delay, the effect may be gone again by now.
        if (!owner.Effects.IsEffectActive(this))
            return;
        var place = GetVFXOwnerPosition(owner);
        KeepLastingVFX(owner, firstVFX ? GetVFX(place, 0) : GetSecondVFX(place, 0));
    }
}
