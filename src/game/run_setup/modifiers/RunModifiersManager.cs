using System.Collections;

namespace Ondrel;

/// <summary>
/// The hooks that the run's modifiers have joined or set, for as long as the scene lasts. Without them it changes nothing.
/// Any number can join a <see cref="Hook{T}"/>. Of two that set the same reference the last would win, so those exclude each
/// other by their <see cref="RunModifier.RunModifiersToMute"/>.
/// </summary>
public sealed class RunModifiersManager : ReferenceSingleton<RunModifiersManager>
{
    public Hook<Action> StartOfBattleRunModifierActions { get; } = new();

    public Hook<Action> StartOfTurnRunModifierActions { get; } = new();

    /// <summary>An offer of dice can't be skipped.</summary>
    public bool DiceHoarderRunModifierActive { get; set; }

    /// <summary>The share by which enemies begin with more corruption. Each modifier adds its own.</summary>
    public float MonstrousVitalityRunModifierAmount { get; set; }

    public GrimExchangeRunModifier? GrimExchangeRunModifier { get; set; }

    public OnlySpecificChestRunModifier? OnlySpecificChestRunModifier { get; set; }

    /// <summary>Nothing has to be used before a turn ends.</summary>
    public bool GoddessTrickeryRunModifierActive { get; set; }

    /// <summary>The hand stays from turn to turn.</summary>
    public bool TimeDistortionRunModifier { get; set; }

    /// <summary>Every gain of star shards is doubled.</summary>
    public bool StarShowerRunModifier { get; set; }

    public Hook<DiceRewardForgeModifier> FatalJinxDiceRewardForgeModifier { get; } = new();

    public Hook<DiceRewardForgeModifier> DicesmithFeverDiceRewardForgeModifier { get; } = new();

    /// <summary>Every sentinel that is gained starts its battles with these.</summary>
    public Hook<StartingEffect> SentinelStartingEffectsRunModifiers { get; } = new();

    /// <summary>Each time the discard pile is shuffled back into the bag.</summary>
    public Hook<Action> OnShuffleDicePoolRunModifierActions { get; } = new();

    public StellarParadoxRunModifier? StellarParadoxRunModifier { get; set; }

    public StellarHeritageRunModifier? StellarHeritageRunModifier { get; set; }

    /// <summary>Change the dice that are offered for duplication.</summary>
    public Hook<Action<List<Dice>>> CursedForgingRunModifierAction { get; } = new();

    /// <summary>Stands on the map in place of every forge.</summary>
    public ClearingReward? BrokenForgeRunModifierClearingReward { get; set; }

    public Hook<Func<int, int>> ForgeShopShopsAreMoreExpensiveRunModifierAction { get; } = new();

    public Hook<Func<int, int>> SentinelShopShopsAreMoreExpensiveRunModifierAction { get; } = new();

    public Hook<Func<int, int>> EpicShopShopsAreMoreExpensiveRunModifierAction { get; } = new();

    /// <summary>Pick the blessings that are not offered.</summary>
    public Hook<Predicate<OmenData>> DicelessAnomalyRunModifierAction { get; } = new();

    /// <summary>Every reward offers blessings of this tier in place of its own.</summary>
    public OmenTier? ReplaceBlessingsRunModifierOmenTier { get; set; }

    public HeartModificationRunModifier? HeartModificationRunModifier { get; set; }

    public RestlessJourneyRunModifier? RestlessJourneyRunModifier { get; set; }

    public Hook<BlessedPathRunModifier> BlessedPathRunModifier { get; } = new();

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
            foreach (var forge in FatalJinxDiceRewardForgeModifier.Concat(DicesmithFeverDiceRewardForgeModifier))
                dice[i] = forge.GetModifiedDice(dice[i]);
        return dice;
    }

    public List<Dice> CheckStellarParadoxRunModifierAddAdditionalDiceToList(List<Dice> dice) =>
        StellarParadoxRunModifier?.AddAdditionalDiceToList(dice) ?? dice;

    public void CheckStellarParadoxRunModifierGainAdditionalDiceOnDiceRewardInstance(
        Vector3 position,
        Dice die,
        PlayerDiceInventoryData pool
    ) => StellarParadoxRunModifier?.GainAdditionalDiceOnDiceRewardInstance(position, die, pool);

    /// <summary>What they make of star shards that the player gains.</summary>
    public int GetModifiedEarnings(int amount) =>
        StellarHeritageRunModifier is not null ? 0
        : StarShowerRunModifier ? amount * 2
        : amount;

    public int GetForgeShopShopsAreMoreExpensiveRunModifierModifiedCost(int cost) =>
        ForgeShopShopsAreMoreExpensiveRunModifierAction.Change(cost);

    public int GetSentinelShopShopsAreMoreExpensiveRunModifierModifiedCost(int cost) =>
        SentinelShopShopsAreMoreExpensiveRunModifierAction.Change(cost);

    public int GetEpicShopShopsAreMoreExpensiveRunModifierModifiedCost(int cost) =>
        EpicShopShopsAreMoreExpensiveRunModifierAction.Change(cost);

    private static IEnumerator Activate(Hook<Action> actions, float pauseBefore)
    {
        if (actions.IsHeld && pauseBefore > 0)
            yield return Wait.Seconds(pauseBefore);
        foreach (var act in actions)
        {
            act();
            yield return Wait.Seconds(Pause);
        }
    }
}
