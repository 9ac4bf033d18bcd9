using System.Globalization;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// All of the player's dice in a run: the bags, the hand, what changes their values and how often things have happened
/// to them.
/// </summary>
public sealed class PlayerDiceHolder
{
    private static readonly string[] CountedTiers = [.. DiceTier.OfPlayers, DiceTier.Hex, DiceTier.Debug];

    private readonly List<DiceInstance> handDices = [];
    private readonly List<ActionValueModifier> actionValueModifiers = [];
    private readonly List<RerolledDiceInstance> rerolledDiceInstances = [];
    private int drawDicesAmount,
        drawDicesAmountModifier;

    public static PlayerDiceHolder Instance => World.Current.Get<PlayerDiceHolder>();

    /// <summary>All dice that the player owns.</summary>
    public PlayerDiceInventoryData DicePool => field ??= AssetsReference.State<PlayerDiceInventoryData>();

    /// <summary>What is still to be drawn in this battle.</summary>
    public PlayerDiceInventoryData DrawPool => field ??= AssetsReference.State<PlayerDiceInventoryData>();

    public PlayerDiceInventoryData Discard => field ??= AssetsReference.State<PlayerDiceInventoryData>();

    /// <summary>Used up until the battle ends.</summary>
    public PlayerDiceInventoryData OncePerBattleDice => field ??= AssetsReference.State<PlayerDiceInventoryData>();

    /// <summary>For the goal of rolling the same die again and again in one turn.</summary>
    public AchievementData DenyingDestinyAchievementData => field ??= AssetsReference.Asset<AchievementData>();

    /// <summary>How many dice the next draw brings, as "+5".</summary>
    public StringEvent OnUpdateDrawAmountText { get; } = new();

    /// <summary>Writes to the log what the hand still allows.</summary>
    public bool Verbose { get; set; }

    /// <summary>The dice in the hand, from the left.</summary>
    public IReadOnlyList<DiceInstance> HandDices => handDices;

    /// <summary>The battle's own copies of the dice in the hand; whoever changes the hand changes both.</summary>
    public List<Dice> HandDicePreview { get; } = [];

    /// <summary>What currently changes the values of the player's dice, one for each kind.</summary>
    public IReadOnlyList<ActionValueModifier> ActionValueModifiers => actionValueModifiers;

    /// <summary>Dice rolled again in this turn.</summary>
    public IReadOnlyList<RerolledDiceInstance> RerolledDiceInstances => rerolledDiceInstances;

    public int DefaultDrawDicesAmount => PlayerData.Instance.CurrentCharacter.DefaultDrawDiceAmount;

    [Lasts(Span.Battle)]
    public int EnhancedDiceAmount { get; set; }

    [Lasts(Span.Battle)]
    public int ConvertedDiceAmount { get; set; }

    [Lasts(Span.Battle)]
    public int CorruptedTimesAmount { get; set; }

    [Lasts(Span.Battle)]
    public int RearmedSentinelAmount { get; set; }

    [Lasts(Span.Battle)]
    public int RepairedSentinelAmount { get; set; }

    [Lasts(Span.Battle)]
    public int BrokenSentinelAmount { get; set; }

    [Lasts(Span.Battle)]
    public int RecycledSentinelAmount { get; set; }

    [Lasts(Span.Battle)]
    public int DodgeInARowAmount { get; set; }

    [Lasts(Span.Battle)]
    public int CosmicOrbCastedAmount { get; set; }

    [Lasts(Span.Battle)]
    public int OrbsMovedWholeBattleAmount { get; set; }

    [Lasts(Span.Battle)]
    public int RerolledDiceAmount { get; set; }

    [Lasts(Span.Battle)]
    public int ShuffledPoolAmount { get; set; }

    /// <summary>Dice that have left this battle without coming to any pile.</summary>
    [Lasts(Span.Battle)]
    public int VanishedDiceAmount { get; set; }

    [Lasts(Span.Turn)]
    public int VirtuesUsedAmount { get; set; }

    [Lasts(Span.Turn)]
    public int ApianSkyFallAmount { get; set; }

    [Lasts(Span.Turn)]
    public int OrbsMovedAmount { get; set; }

    [Lasts(Span.Turn)]
    public int GoddessVerdictAmount { get; set; }

    [Lasts(Span.Turn)]
    public int AstriumActivatedAmount { get; set; }

    [Lasts(Span.Turn)]
    public int DiceUsedAmount { get; set; }

    public int RearmedAndRepairedSentinelAmount => RearmedSentinelAmount + RepairedSentinelAmount;

    public void InitializeBattle()
    {
        SetDefaultDrawDicesAmount();
        actionValueModifiers.Clear();
        UpdateLinkEmpower();
        handDices.Clear();
        HandDicePreview.Clear();
        State.Begin(Span.Battle, this);
    }

    /// <summary>A turn of the player begins.</summary>
    public void RestartEffectsPerTurnCounters()
    {
        State.Begin(Span.Turn, this);
        rerolledDiceInstances.Clear();
    }

    public void AddDiceInstanceToHand(DiceInstance instance) => handDices.Add(instance);

    public void SwitchWithLastInHand(DiceInstance instance) => handDices.SwitchPlaces(handDices.IndexOf(instance), handDices.Count - 1);

    public void RemoveDiceFromHand(DiceInstance instance) => handDices.Remove(instance);

    public void SetDefaultDrawDicesAmount()
    {
        drawDicesAmount = DefaultDrawDicesAmount;
        drawDicesAmountModifier = 0;
    }

    public void ModifyDrawDicesAmountModifier(int amount) => drawDicesAmountModifier += amount;

    public void UpdateDrawDicesAmount(int amount)
    {
        drawDicesAmount += amount;
        ShowDrawAmount();
    }

    /// <summary>Something has changed how many dice the next draw brings.</summary>
    public void ShowDrawAmount() => GetDrawDiceAmountWithOmensModifiers();

    /// <summary>How many dice the next draw brings, with everything that helps or hinders it. The screen shows it from now on.</summary>
    public int GetDrawDiceAmountWithOmensModifiers()
    {
        var amount =
            drawDicesAmount + drawDicesAmountModifier + StartBattleStartEndTurnOmensHandler.Instance.DrawAdditionalDieOmenActions.Sum();
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.TakeWhile(Life.IsAlive))
            if (enemy.Get<CorruptedAnimalEffects>()?.IsParalyzingAuraActive() == true)
                amount--;
        foreach (var unit in CurrentCompanions.Instance.ActiveCompanions.TakeWhile(Life.IsAlive))
            amount += unit.Sentinel.CompanionEffects.IsBoostLinkEffectActiveGetAmount();
        amount = Math.Max(amount, 0);
        OnUpdateDrawAmountText.Raise("+" + amount.ToString(CultureInfo.InvariantCulture));
        return amount;
    }

    public int GetTotalDiceAmount() => DicePool.GetDicesAmount();

    /// <summary>Sets what a kind of action gains, on the dice in the hand and on those drawn later.</summary>
    public void TogglePlayerActionValueModifier(ActionValueModifier modifier)
    {
        actionValueModifiers.Set(modifier);
        UpdateActionValueModifier();
    }

    public void UpdateActionValueModifier()
    {
        foreach (var die in handDices)
        {
            die.Dice.ToggleActionValueModifier(actionValueModifiers);
            die.UpdateDiceFace(updateOutline: false);
        }
    }

    public int GetDiceByNameAmount(string name, bool exactName) =>
        DiceInScope()
            .Count(die =>
                exactName
                    ? die.DiceName.Equals(name, StringComparison.OrdinalIgnoreCase)
                    : die.DiceName.Contains(name, StringComparison.OrdinalIgnoreCase)
            );

    /// <summary>By the names of the tiers.</summary>
    public Dictionary<string, int> GetDiceByTypeAmount(bool onlyFromHand = false, bool onlyFromDicePool = false) =>
        CountTiers(DiceInScope(onlyFromHand, onlyFromDicePool));

    /// <summary>How many faces have the action as their first.</summary>
    public int GetAmountOfActions(BattleAction action, bool onlyFromHand, bool onlyFromDicePool) =>
        DiceInScope(onlyFromHand, onlyFromDicePool).Sum(die => die.GetDiceFaces().Count(face => face.BattleAction == action));

    public bool IsAnyPurifyCorruptAction(bool corrupt) => handDices.Exists(die => die.ActionFace.IsPurifyCorruptAction(corrupt));

    public bool IsAnyMustUseDice() =>
        Say(
            handDices.Exists(static die => die.ActionFace.MustUse),
            "Player hand has at least 1 must use action",
            "Player hand has no must use action"
        );

    public bool IsAnyNonMustUseDice() =>
        Say(
            handDices.Exists(static die => !die.ActionFace.MustUse),
            "Player hand has at least 1 non must use action",
            "Player hand has no non must use action"
        );

    public bool IsAtLeastTwoNonMustUseDice() => handDices.Count(static die => !die.ActionFace.MustUse) >= 2;

    public bool IsAnyPlayableNonMustUseActions() =>
        Say(
            handDices.Exists(static die => !die.ActionFace.MustUse && die.ActionFace.CanBeCasted(playerHand: true, DiceOwnerEnum.PLAYER)),
            "Player hand has at least 1 Playable Non Must Use use action",
            "Player hand has no Playable Non Must Use use action"
        );

    public void AddReroledDiceAmount(int amount) => RerolledDiceAmount += amount;

    public void AddEnhancedDiceAmount(int amount) => EnhancedDiceAmount += amount;

    public void AddConvertedDiceAmount(int amount) => ConvertedDiceAmount += amount;

    public void DiceInstanceRerolledListAndCheckAchievement(IReadOnlyList<DiceInstance> instances)
    {
        foreach (var instance in instances)
            IncreaseDiceInstanceRerolledAndCheckAchievement(instance);
    }

    public void RemoveDiceRerolledFromRerolledDiceInstances(DiceInstance instance) =>
        rerolledDiceInstances.RemoveAll(rerolled => rerolled.DiceInstance == instance);

    public void UpdateLinkEmpower() => BattleHandler.InstanceOrNull?.PlayerEffects?.UpdateLinkEmpower();

    private void IncreaseDiceInstanceRerolledAndCheckAchievement(DiceInstance instance)
    {
        if (DenyingDestinyAchievementData.IsUnlocked())
            return;
        if (rerolledDiceInstances.Find(rerolled => rerolled.DiceInstance == instance) is not { } known)
        {
            rerolledDiceInstances.Add(new(1, instance));
            return;
        }
        known.RerolledAmount++;
        if (known.RerolledAmount < DenyingDestinyAchievementData.AchievementVariableAmount)
            return;
        DenyingDestinyAchievementData.Unlock();
        rerolledDiceInstances.Clear();
    }

    /// <summary>The dice that a count is about: those in play, and between battles those of the run.</summary>
    private IEnumerable<Dice> DiceInScope(bool onlyFromHand = false, bool onlyFromDicePool = false)
    {
        var states = GameStateManager.InstanceOrNull;
        if (onlyFromDicePool || states?.CurrentState is { } state && (state == states.PlayerRewardState || state == states.MapState))
            return DicePool.GetAllDices();
        return onlyFromHand ? HandDicePreview : [.. DrawPool.GetAllDices(), .. Discard.GetAllDices(), .. HandDicePreview];
    }

    private static Dictionary<string, int> CountTiers(IEnumerable<Dice> dice)
    {
        var counts = CountedTiers.ToDictionary(static name => name, static _ => 0);
        foreach (var die in dice)
            if (counts.ContainsKey(die.DiceTier.Name))
                counts[die.DiceTier.Name]++;
        return counts;
    }

    private bool Say(bool answer, string yes, string no)
    {
        if (Verbose)
            Debug.Log(answer ? yes : no);
        return answer;
    }
}

/// <summary>How often a die was rolled again.</summary>
public sealed class RerolledDiceInstance(int rerolledAmount, DiceInstance diceInstance)
{
    public int RerolledAmount { get; set; } = rerolledAmount;

    public DiceInstance DiceInstance => diceInstance;
}
