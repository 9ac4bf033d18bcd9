using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// A blessing. While it is held it is subscribed to the hubs that the battle calls, and fires its action through its logic.
/// There is one of each, so its counter is the run's.
/// </summary>
[Kind("omens")]
public partial class OmenData : DataAsset
{
    /// <summary>Seconds between the moment a blessing shows itself and the moment it acts.</summary>
    protected const float FiringDelay = .6f;

    private readonly List<Action> whenLost = [];

    public bool IsStarter { get; init; }

    /// <summary>Who can find the blessing; the neutral character if everybody can.</summary>
    public Character Character { get; init; } = null!;

    public OmenTier OmenTier { get; init; } = null!;

    /// <summary>A boss always offers one blessing that adds a die to the draw.</summary>
    public virtual bool DrawAdditionalDieOmen => false;

    public Sprite? OmenSprite { get; init; }

    /// <summary>The icon as large as the telescope shows it.</summary>
    public Sprite? OmenLargeSprite { get; init; }

    public bool EnableOmenLogic => OmenLogic is not null;

    public OmenLogic? OmenLogic { get; init; }

    /// <summary>The blessing counts its calls, and fires on every <see cref="TriggerAmount"/>th.</summary>
    public bool EnableOmenCounter { get; init; }

    [Range(1)]
    public int TriggerAmount { get; init; } = 1;

    public bool DisableOmenCounterText { get; init; }

    /// <summary>The description says so. Whether the counter really is kept is up to the class.</summary>
    public bool KeepOmenCounterBetweenBattles { get; init; }

    public BattleAction? BattleAction { get; init; }

    public int ActionValue { get; init; }

    /// <summary>The blessing is a rule of a difficulty level: nobody holds it, and it has no icon.</summary>
    public bool DifficultyLevelOmenData { get; init; }

    /// <summary>The chapters in which the blessing is not offered.</summary>
    [Range(1, 3)]
    public IReadOnlyList<int> ChapterMute { get; init; } = [];

    /// <summary>Not offered while the blessing is held.</summary>
    public IReadOnlyList<UselessDie> UselessDice { get; init; } = [];

    public CompendiumItemState CompendiumItemState { get; private set; } = CompendiumItemState.Undiscovered;

    /// <summary>A mod keeps the blessing from being offered.</summary>
    public bool MuteForMod { get; set; }

    /// <summary>The blessing neither counts nor fires until it is restarted.</summary>
    public bool AlreadyUsed { get; private set; }

    public int Counter { get; private set; }

    /// <summary>The blessing's place in the bar while it is held.</summary>
    protected OmenInstance? Icon { get; private set; }

    protected bool NextCallFires => Counter + 1 >= TriggerAmount;

    protected static StartBattleStartEndTurnOmensHandler StartEndHub => StartBattleStartEndTurnOmensHandler.Instance;

    protected static SceneObject Player => CurrentActiveUnits.Instance.PlayerSceneObject!;

    /// <summary>A class calls this first, then subscribes.</summary>
    public virtual void Initialize(OmenInstance? omenInstance)
    {
        Icon = omenInstance;
        whenLost.Clear();
    }

    /// <summary>Takes back all that <see cref="Initialize"/> has done.</summary>
    public virtual void OmenRemoved()
    {
        foreach (var takeBack in whenLost)
            takeBack();
        whenLost.Clear();
        Icon = null;
    }

    public virtual void ActivateOmen(SceneObject? target) => ActivateOmen(ActionValue, target);

    public virtual void ActivateOmen(int actionAmount, SceneObject? target)
    {
        if (!AlreadyUsed && CountCall())
            ActivateOmenWithoutCounter(actionAmount, target);
    }

    public void ActivateOmenWithoutCounter(SceneObject? target) => ActivateOmenWithoutCounter(ActionValue, target);

    public void ActivateOmenWithoutCounter(int actionAmount, SceneObject? target)
    {
        if (OmenLogic is null)
            Debug.LogMistake($"No Omen Logic: {Name}");
        else
            OmenLogic.ActivateOmen(BattleAction, actionAmount, target);
    }

    public void SetCounter(int counter) => Counter = counter;

    public void RestartCounter() => Counter = 0;

    /// <summary>The most hearts that its owner can have in such a run, where a character's own blessing has a say in that.</summary>
    /// <param name="modifier">Sets the hearts with which the run begins.</param>
    public virtual int? GetMostHearts(HeartModificationRunModifier? modifier) => null;

    public void ToggleAlreadyUsed(bool toggle) => AlreadyUsed = toggle;

    /// <summary>As if the blessing had never been called.</summary>
    public void Restart()
    {
        RestartCounter();
        ToggleAlreadyUsed(toggle: false);
    }

    public void SetCompendiumItemState(CompendiumItemState state) => CompendiumItemState = state;

    protected static void After(float seconds, Action action) => RoutineHost.Instance.Invoke(seconds, action);

    /// <summary>Joins a hook of a hub until the blessing is removed.</summary>
    protected void Subscribe<T>(Hook<T> hook, T entry)
    {
        hook.Add(entry);
        WhenLost(() => hook.Remove(entry));
    }

    /// <summary>Takes back what the blessing has set elsewhere.</summary>
    protected void WhenLost(Action takeBack) => whenLost.Add(takeBack);

    /// <summary>Limits the player's hearts until the blessing is removed. Of several limits the lowest counts.</summary>
    protected void HoldMaxHeartsAt(int amount)
    {
        Subscribe(MiscOmensHandler.Instance.MaxHeartsLimits, amount);
        ApplyMaxHearts();
        WhenLost(ApplyMaxHearts);

        static void ApplyMaxHearts() =>
            HeartChannels.Current.OnModifyMaxHearts.Raise(
                MiscOmensHandler.Instance.MaxHeartsLimits.DefaultIfEmpty(PlayerData.Instance.CurrentCharacter.StartingHearts).Min()
            );
    }

    /// <summary>The blessing has done its work, and hides its counter until it is restarted.</summary>
    protected void Rest()
    {
        ToggleAlreadyUsed(toggle: true);
        Icon?.ToggleOmenCounter(toggle: false);
    }

    protected void RestartAtStartOfTurn()
    {
        if (Icon is { } icon)
            Subscribe(StartEndHub.RestartStartTurnOmens, icon);
    }

    protected void RestartAtEndOfBattle()
    {
        if (Icon is { } icon)
            Subscribe(StartEndHub.RestartEndBattleOmens, icon);
        else
            Subscribe(StartEndHub.RestartEndBattleOmensDifficultyLevel, this);
    }

    /// <summary>The blessing shows itself over the player, when its turn comes among the pop-ups.</summary>
    protected void PopUp() => Icon?.EnqueueOmenFeedbackAndPlay();

    protected void PopUpAndFire(SceneObject? target)
    {
        PopUp();
        ActivateOmen(target);
    }

    /// <summary>The blessing shows itself at once and fires a moment later, so that the player sees the cause first.</summary>
    protected void ShowThenFire(float delay = FiringDelay)
    {
        Icon?.ActivateOmenFeedback();
        After(delay, () =>
        {
            ActivateOmen(target: null);
            Icon?.UpdateOmenCounter();
        });
    }

    /// <summary>Tells whether this call is the one that fires.</summary>
    protected bool CountCall()
    {
        if (!EnableOmenCounter)
            return true;
        Counter = NextCallFires ? 0 : Counter + 1;
        return Counter == 0;
    }

    /// <summary>Counts a call for all to see: the icon blinks one call before it fires, and shows itself when it does.</summary>
    protected void ShowAndCountCall()
    {
        if (NextCallFires)
        {
            PopUp();
            Icon?.StopBlinkingFeedback();
        }
        else if (Counter + 2 == TriggerAmount)
            Icon?.PlayBlinkingFeedback();
        ActivateOmen(target: null);
        Icon?.UpdateOmenCounter();
    }

    /// <summary>Fires each time the points fill the counter, used or not, and keeps the rest.</summary>
    protected void CountPoints(int points)
    {
        var (times, rest) = Math.DivRem(Counter + points, TriggerAmount);
        Counter = rest;
        for (var i = 0; i < times; i++)
        {
            PopUp();
            ActivateOmenWithoutCounter(target: null);
        }
        Icon?.UpdateOmenCounter();
    }

    protected override void Check(AssetCheck check)
    {
        CheckTexts(check);
        if (!DifficultyLevelOmenData)
            check.That(OmenSprite is not null && OmenLargeSprite is not null, "A blessing needs its icon, small and large");
        check.That(Name.EndsWith("OmenData"), "The name of a blessing ends in OmenData");
        CheckCast(check);
    }

    protected virtual void CheckCast(AssetCheck check) => OmenLogic?.CheckBlessingCast(check, BattleAction, nameof(OmenLogic));
}
