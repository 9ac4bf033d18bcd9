using System.Collections;

namespace Ondrel;

/// <summary>
/// The hooks that the run's modifiers have registered, for as long as the scene lasts. A hook that nobody has set
/// changes nothing.
/// </summary>
public sealed class RunModifiersManager : ReferenceSingleton<RunModifiersManager>
{
    public List<Action> StartOfBattleRunModifierActions { get; } = [];

    public List<Action> StartOfTurnRunModifierActions { get; } = [];

    /// <summary>An offer of dice can't be skipped.</summary>
    public bool DiceHoarderRunModifierActive { get; set; }

    /// <summary>The share by which enemies begin with more corruption.</summary>
    public float MonstrousVitalityRunModifierAmount { get; set; }

    public GrimExchangeRunModifier? GrimExchangeRunModifier { get; set; }

    public OnlySpecificChestRunModifier? OnlySpecificChestRunModifier { get; set; }

    /// <summary>Nothing has to be used before a turn ends.</summary>
    public bool GoddessTrickeryRunModifierActive { get; set; }

    /// <summary>The hand stays from turn to turn.</summary>
    public bool TimeDistortionRunModifier { get; set; }

    /// <summary>Every gain of star shards is doubled.</summary>
    public bool StarShowerRunModifier { get; set; }

    public DiceRewardForgeModifier? FatalJinxDiceRewardForgeModifier { get; set; }

    public DiceRewardForgeModifier? DicesmithFeverDiceRewardForgeModifier { get; set; }

    /// <summary>Every sentinel that is gained starts its battles with these.</summary>
    public List<StartingEffect> SentinelStartingEffectsRunModifiers { get; } = [];

    /// <summary>Each time the discard pile is shuffled back into the bag.</summary>
    public List<Action> OnShuffleDicePoolRunModifierActions { get; } = [];

    public StellarParadoxRunModifier? StellarParadoxRunModifier { get; set; }

    public StellarHeritageRunModifier? StellarHeritageRunModifier { get; set; }

    /// <summary>Changes the dice that are offered for duplication.</summary>
    public Action<List<Dice>>? CursedForgingRunModifierAction { get; set; }

    /// <summary>Stands on the map in place of every forge.</summary>
    public ClearingReward? BrokenForgeRunModifierClearingReward { get; set; }

    public Func<int, int>? ForgeShopShopsAreMoreExpensiveRunModifierAction { get; set; }

    public Func<int, int>? SentinelShopShopsAreMoreExpensiveRunModifierAction { get; set; }

    public Func<int, int>? EpicShopShopsAreMoreExpensiveRunModifierAction { get; set; }

    /// <summary>Picks the blessings that are not offered.</summary>
    public Predicate<OmenData>? DicelessAnomalyRunModifierAction { get; set; }

    /// <summary>Every reward offers blessings of this tier in place of its own.</summary>
    public OmenTier? ReplaceBlessingsRunModifierOmenTier { get; set; }

    public HeartModificationRunModifier? HeartModificationRunModifier { get; set; }

    public RestlessJourneyRunModifier? RestlessJourneyRunModifier { get; set; }

    public BlessedPathRunModifier? BlessedPathRunModifier { get; set; }

    public DraftDiceRunModifier? DraftDiceRunModifier { get; set; }

    /// <summary>The draft, if it is the kind after which the run gets no more dice.</summary>
    public DraftDiceRunModifier? TheChosenPool => DraftDiceRunModifier is { IsTheChosenPool: true } draft ? draft : null;

    public MysteriousAdventureRunModifier? MysteriousAdventureRunModifier { get; set; }

    /// <summary>Broken sentinels don't repair themselves.</summary>
    public bool MalfunctioningSentinelsRunModifierActive { get; set; }

    public ReliableEightRunModifier? ReliableEightRunModifier { get; set; }

    /// <summary>A daily run goes on into Ondrel's Heart.</summary>
    public bool OndrelsHeartActive { get; set; }

    public VirtuelessRunModifier? VirtuelessRunModifier { get; set; }

    private static List<RunModifier> Active => RunModifiersHandler.Instance.ActiveRunModifiers;

    private static float Pause => StartBattleStartEndTurnOmensHandler.Instance.TimeBetweenOmenFeedback;

    public void InitializeRunModifiers() => Active.ForEach(static modifier => modifier.Initialize());

    public void InitializeRunModifiersNewRunBeforeResetAssetsToDefaultState() =>
        Active.ForEach(static modifier => modifier.InitializeNewRunBeforeResetAssetsToDefaultState());

    public void InitializeRunModifiersNewRun() => Active.ForEach(static modifier => modifier.InitializeNewRun());

    public void EndOfBattleInitialize() => Active.ForEach(static modifier => modifier.EndOfBattleInitialize());

    public IEnumerator ActivateStartOfBattleRunModifierActions() => Activate(StartOfBattleRunModifierActions, pauseBefore: 0);

    public IEnumerator ActivateStartOfTurnRunModifierActions() => Activate(StartOfTurnRunModifierActions, pauseBefore: Pause / 2);

    /// <summary>Every reward that hands out new dice passes them through here. The list itself is changed.</summary>
    public List<Dice> GetModifiedDiceRunModifier(List<Dice> dice)
    {
        for (var i = 0; i < dice.Count; i++)
        {
            dice[i] = FatalJinxDiceRewardForgeModifier?.GetModifiedDice(dice[i]) ?? dice[i];
            dice[i] = DicesmithFeverDiceRewardForgeModifier?.GetModifiedDice(dice[i]) ?? dice[i];
        }
        return dice;
    }

    public List<Dice> CheckStellarParadoxRunModifierAddAdditionalDiceToList(List<Dice> dice) =>
        StellarParadoxRunModifier?.AddAdditionalDiceToList(dice) ?? dice;

    public void CheckStellarParadoxRunModifierGainAdditionalDiceOnDiceRewardInstance(
        Vector3 position,
        Dice die,
        PlayerDiceInventoryData pool
    ) => StellarParadoxRunModifier?.GainAdditionalDiceOnDiceRewardInstance(position, die, pool);

    public int GetForgeShopShopsAreMoreExpensiveRunModifierModifiedCost(int cost) =>
        ForgeShopShopsAreMoreExpensiveRunModifierAction?.Invoke(cost) ?? cost;

    public int GetSentinelShopShopsAreMoreExpensiveRunModifierModifiedCost(int cost) =>
        SentinelShopShopsAreMoreExpensiveRunModifierAction?.Invoke(cost) ?? cost;

    public int GetEpicShopShopsAreMoreExpensiveRunModifierModifiedCost(int cost) =>
        EpicShopShopsAreMoreExpensiveRunModifierAction?.Invoke(cost) ?? cost;

    /// <summary>An action may change the list while it is walked.</summary>
    private static IEnumerator Activate(List<Action> actions, float pauseBefore)
    {
        if (actions.Count > 0 && pauseBefore > 0)
            yield return Wait.Seconds(pauseBefore);
        for (var i = 0; i < actions.Count; i++)
        {
            actions[i]();
            yield return Wait.Seconds(Pause);
        }
    }
}
