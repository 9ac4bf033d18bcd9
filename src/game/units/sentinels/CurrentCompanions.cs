using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The sentinels of the run: their records, and while the run's scene is loaded, their objects.</summary>
public sealed class CurrentCompanions : DataAsset
{
    public const int MaxCompanions = 2;

    public static CurrentCompanions Instance => World.Current.Get<CurrentCompanions>();

    /// <summary>From left to right.</summary>
    public List<RuntimeCompanion> RuntimeCompanions { get; } = [];

    /// <summary>Those that stand. An index here is a place only while none is broken.</summary>
    public List<SceneObject> ActiveCompanions { get; } = [];

    /// <summary>Those that are broken and wait for their repair.</summary>
    public List<SceneObject> DecayedCompanions { get; } = [];

    /// <summary>Writes the answers about the dice to the log.</summary>
    public bool Verbose { get; set; }

    /// <summary>For developers: every run starts with <see cref="DebugCompanionsList"/>.</summary>
    public bool DebugCompanions { get; set; }

    public List<RuntimeCompanion> DebugCompanionsList { get; } = [];

    public bool HasCompanions => RuntimeCompanions.Count > 0;

    /// <summary>Whoever joins now replaces somebody.</summary>
    public bool IsFull => RuntimeCompanions.Count >= MaxCompanions;

    private static Character Character => PlayerData.Instance.CurrentCharacter;

    private static RecycleAction RecycleAction => AssetsReference.Asset<RecycleAction>();

    public void AddCompanion(RuntimeCompanion companion) =>
        InsertCompanion(companion, RuntimeCompanions.Count < MaxCompanions ? RuntimeCompanions.Count : RuntimeCompanions.Count - 1);

    /// <summary>When all places are taken, whoever had this one is gone.</summary>
    public void InsertCompanion(RuntimeCompanion companion, int positionIndex)
    {
        if (RuntimeCompanions.Count < MaxCompanions)
            RuntimeCompanions.Insert(positionIndex, companion);
        else
            RuntimeCompanions[positionIndex] = companion;
    }

    /// <summary>Answers with the index that the record had, or -1.</summary>
    public int RemoveCompanion(RuntimeCompanion companion)
    {
        var index = GetCompanionIndex(companion);
        RuntimeCompanions.Remove(companion);
        return index;
    }

    public int GetCompanionIndex(RuntimeCompanion companion) => RuntimeCompanions.IndexOf(companion);

    public bool PlayerHasCompanion(CompanionData data) => RuntimeCompanions.Exists(companion => companion.CompanionData == data);

    /// <summary>The run lacks the sentinel, and its character may have it. The daily run has none from mods.</summary>
    public bool CanJoin(CompanionData data) =>
        !(GameController.Instance.IsDailyRun && data.IsNewModdedCompanion())
        && !PlayerHasCompanion(data)
        && (data.Character.CharacterEnum || data.Character == Character);

    public bool IsAllCompanionsOnMaxLevelAndHasTwoCompanions() =>
        RuntimeCompanions.Count >= MaxCompanions && RuntimeCompanions.TrueForAll(static companion => companion.IsOnMaxLevel);

    /// <summary>The sentinel that can still grow, if there is exactly one.</summary>
    public SceneObject? IsOneCompanionAlreadyOnMaxLevelGetTheOtherCompanion() =>
        ActiveCompanions.FindAll(static unit => !unit.Sentinel.RuntimeCompanion.IsOnMaxLevel) is [var only] ? only : null;

    /// <summary>Only between battles, when every sentinel stands.</summary>
    public SceneObject GetActiveCompanion(RuntimeCompanion companion) => ActiveCompanions[GetCompanionIndex(companion)];

    public SceneObject? GetOtherCompanion(SceneObject companion) => ActiveCompanions.Find(unit => unit != companion);

    public int IsCompanionsWithAfflictionGetAmount() => ActiveCompanions.Sum(static unit => unit.Effects.IsAfflictionActiveGetAmount());

    public int IsCompanionsWithEffectGetAmount(Effect effect) => ActiveCompanions.Sum(unit => unit.Effects.IsEffectActiveGetAmount(effect));

    public int GetCompanionsWithAtLeastXAfflictionAmount(int amount) =>
        ActiveCompanions.Count(unit => unit.Effects.IsAfflictionActiveGetAmount() >= amount);

    /// <summary>The kinds of link on each standing sentinel, added up.</summary>
    public int GetLinkAmount() => ActiveCompanions.Sum(static unit => unit.Sentinel.CompanionEffects.IsLinksActiveGetAmount());

    public void StoreCompanionsDice() => ActiveCompanions.ForEach(static unit => unit.Sentinel.CompanionAbility.StoreDice());

    public bool IsAnyMustUseDice()
    {
        var isAny = IsAnyUnusedDie(static die => die.ActionFace.MustUse);
        if (Verbose)
            Debug.Log(isAny ? "Companion has at least 1 must use action" : "Companion has no must use action");
        return isAny;
    }

    public bool IsAnyPlayableNonMustUseActions()
    {
        var isAny = IsAnyUnusedDie(static die =>
            !die.ActionFace.MustUse && die.ActionFace.CanBeCasted(playerHand: false, DiceOwnerEnum.COMPANION)
        );
        if (Verbose)
            Debug.Log(
                isAny ? "Companion has at least 1 Playable Non Must Use use action" : "Companion has no Playable Non Must Use action"
            );
        return isAny;
    }

    public void OnReset()
    {
        ActiveCompanions.Clear();
        DecayedCompanions.Clear();
    }

    public void OnResetToStartRunState()
    {
        RuntimeCompanions.Clear();
        if (DebugCompanions)
            RuntimeCompanions.AddRange(DebugCompanionsList.Select(static companion => new RuntimeCompanion(companion)));
        else
            LoadCompanions();
    }

    /// <summary>The set of a mod comes first, if one was chosen; random sentinels fill up what the character starts with.</summary>
    public void LoadCompanions()
    {
        foreach (var data in GetChosenModSet()?.Sentinels ?? [])
            if (data.IsAlive() && RuntimeCompanions.Count < MaxCompanions)
                RuntimeCompanions.Add(RecycleAction.GetRuntimeCompanion(0, data));
        LoadDefaultCompanions();
    }

    public void LoadDefaultCompanions()
    {
        while (RuntimeCompanions.Count < Character.StartingCompanionsAmount)
        {
            if (RecycleAction.GetRuntimeCompanion(0, RandomCompanionEnum.NO_UNKNOWN_DEVICE) is not { } companion)
                return;
            RuntimeCompanions.Add(companion);
            Character.CharacterAchievement.NewCompanionAcquired(companion.CompanionData);
        }
    }

    /// <summary>Every sentinel stands in its place again, as it will begin the next battle.</summary>
    public void EndOfBattleInitialize()
    {
        DropLostReferences(ActiveCompanions, "Active");
        DropLostReferences(DecayedCompanions, "Decayed");
        List<SceneObject> all = [.. ActiveCompanions, .. DecayedCompanions];
        if (all.Count < RuntimeCompanions.Count)
        {
            LogEndOfBattle("Companion Amount not right, lost reference on Active or Decayed Companions List. Searching for references");
            all = CompanionPanel.Instance.FindCompanions();
        }
        OnReset();
        ActiveCompanions.AddRange(all.OrderBy(static unit => unit.Sentinel.PositioningIndex));
        all.ForEach(static unit => unit.Sentinel.EndOfBattleInitialize());
    }

    /// <summary>Takes the sentinels off the screen for good; the run keeps their records.</summary>
    public void StoreAllCompanions()
    {
        foreach (var unit in ActiveCompanions.Concat(DecayedCompanions).Where(Life.IsAlive))
        {
            unit.Sentinel.CompanionSpriteControl.Skeleton?.Object.Destroy();
            unit.Parent!.Destroy();
        }
        OnReset();
    }

    private static SentinelSetInfo? GetChosenModSet() =>
        GameController.Instance.IsDailyRun
            ? null
            : Character.CharacterCompanions.CustomCompanionsList.Find(
                SaveSystem.Instance.ModSetBattle(ModSetKind.Sentinels, Character.CharacterName).Load()
            );

    private static void DropLostReferences(List<SceneObject> units, string kind)
    {
        if (units.TrueForAll(Life.IsAlive))
            return;
        LogEndOfBattle($"{kind} Companions with null reference when it shouldnt");
        units.RemoveNullObjects();
    }

    private static void LogEndOfBattle(string text) =>
        Debug.Log($"-------------CURRENT COMPANIONS END OF BATTLE INITIALIZE: {text}----------------");

    /// <summary>Asked in every step while the player chooses, so it builds no list.</summary>
    private bool IsAnyUnusedDie(Predicate<DiceInstance> fits)
    {
        foreach (var unit in ActiveCompanions)
        {
            var dice = unit.Sentinel.CompanionAbility;
            if (dice.BasicDiceInstance is not { } basic)
                continue;
            if (
                basic.ActionEnabled && fits(basic)
                || dice is { IsBoosted: true, BoostDiceInstance: { ActionEnabled: true } boost } && fits(boost)
            )
                return true;
        }
        return false;
    }
}
