using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel.GameStates;

/// <summary>Closes the player's turn, and leads to the enemies' turn, to a boss's next phase, or to the end of the battle.</summary>
public sealed class EndPlayerTurnState() : ActivationsState("End Turn")
{
    private bool nextTurn = true;
    private bool isPlannedForNextTurn;
    private bool calmTriggered;
    private bool ondrelFirstPhaseDefeated;
    private bool hiddenAnomalyLevelFirstBossDefeated;

    public VoidEvent OnPlayerBattleVictory { get; } = new();

    public SoundEvent? EndTurnButtonSFX { get; set; }

    /// <summary>The hand is swept off the table.</summary>
    public SoundEvent? DiscardDiceEndTurnSFX { get; set; }

    /// <summary>In this run, dice stay in the hand from turn to turn.</summary>
    public static bool IsHandKept => RunModifiersManager.Instance.TimeDistortionRunModifier || Omens.PerpetualClockOmenAction.IsHeld;

    protected override float SecondsBeforeHandingOver => ondrelFirstPhaseDefeated ? 0 : .2f;

    /// <summary>A battle that is won as the turn ends is over, as it is in the middle of a turn.</summary>
    protected override bool IsOutdated => isPlannedForNextTurn && !LeadsToNextTurn;

    private bool LeadsToNextTurn => nextTurn && IsAnyEnemyActive;

    private static bool IsAnyEnemyActive => CurrentCorruptedAnimals.Instance.IsAnyEnemyActive();

    private static SeaRequiemAction SeaRequiemAction => AssetsReference.Asset<SeaRequiemAction>();

    private static MapHandler Map => MapHandler.Instance;

    private bool IsEndOfBattle => !IsAnyEnemyActive || ondrelFirstPhaseDefeated;

    public void OndrelFirstPhaseDefeated() => ondrelFirstPhaseDefeated = true;

    public void OnCorruptionSourcePurged()
    {
        nextTurn = false;
        hiddenAnomalyLevelFirstBossDefeated |= SecondStage.IsSecondBossToCome;
    }

    /// <summary>The player keeps the hand this time.</summary>
    public void SetCalmTriggered() => calmTriggered = true;

    public override void OnReset()
    {
        base.OnReset();
        nextTurn = true;
        isPlannedForNextTurn = false;
        calmTriggered = false;
        ondrelFirstPhaseDefeated = false;
        hiddenAnomalyLevelFirstBossDefeated = false;
    }

    /// <summary>Timeless dice stay until the battle is over. Tells whether any die went.</summary>
    public bool DiscardAllDiceFromHand()
    {
        if (IsEndOfBattle)
        {
            DiscardWholeHand();
            return true;
        }
        var isKept = IsHandKept || calmTriggered;
        calmTriggered = false;
        var dice = PlayerDiceManager.Instance.GetAllDicesFromHand().FindAll(static die => !die.DisableDiscard);
        if (isKept || dice.Count == 0)
            return false;
        CheckSeaRequiemAction(dice);
        SFXHandler.InstanceOrNull?.PlaySFX(DiscardDiceEndTurnSFX);
        DiceChannels.Current.OnDiscardUsedDicesWithoutExhaustEndOfTurn.Raise(dice);
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
        return true;
    }

    protected override IEnumerator Prepare()
    {
        GameplayHandler.Instance.SetTimeScaleSpeedBasedOnBattleSpeed();
        Debug.Log("============================== END PLAYER TURN ==================================");
        yield return Wait.EndOfStep;
        Activations.Add(ActivateEndOfTurnOmenActionsAndDiscardDice());
        isPlannedForNextTurn = LeadsToNextTurn;
        if (isPlannedForNextTurn)
        {
            Activations.Add(React(EndTurnEffects, Player, Sentinels, Enemies));
            if (!Map.IsOnOndrelsHeart && DifficultyLevels.Instance.AnomalyLevel.IsTargetsReceivesCorruptionDifficultyLevelActive())
                Activations.Add(ActivateAnomalyCorruption());
            Activations.Add(DecreaseEffects());
        }
        else if (ondrelFirstPhaseDefeated || hiddenAnomalyLevelFirstBossDefeated)
            Activations.Add(ActivateEndOfBattleEffects());
        // Minions that outlast their purged source are left standing, and nobody cheers.
        else if (nextTurn || CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count == 0)
            Activations.Add(WinBattle());
    }

    protected override void HandOver()
    {
        if (ondrelFirstPhaseDefeated)
            ClearTable(then: () => RoutineHost.Instance.Run(ChangeToSecondPhase()));
        else if (hiddenAnomalyLevelFirstBossDefeated)
            ClearTable(then: ChangeToSecondBoss);
        else if (IsAnyEnemyActive && (nextTurn || !Map.CorruptionSourceBattle))
        {
            var hasSkippedEnemies = BattleHandler.Instance.PlayerEffects?.IsHourglassMirageTurnActive() == true;
            if (!hasSkippedEnemies)
                TurnManager.Instance.StartNextTurn();
        }
        else
            ClearTable(then: States.TryEnterEndOfBattleStateFirstTimeOnly);
    }

    private static bool EndTurnEffects(UnitEffects unit) =>
        unit is CorruptedAnimalEffects enemy ? enemy.EndPlayerTurnEffects() : unit.OnEndTurnEffects();

    private static void DiscardWholeHand() =>
        DiceChannels.Current.OnDiscardUsedDicesWithoutExhaustEndOfTurn.Raise(PlayerDiceManager.Instance.GetAllDicesFromHand());

    /// <summary>The requiem swells with every die that could have sung it and was left unused.</summary>
    private static void CheckSeaRequiemAction(List<DiceInstance> discarded)
    {
        var requiem = SeaRequiemAction;
        var sentinels = CurrentCompanions.Instance.ActiveCompanions;
        var amount =
            sentinels.Sum(unit => unit.Sentinel.CompanionAbility.GetSeaRequiemAmount(requiem))
            + discarded.Count(die => die.Dice.DiceHasAction(requiem));
        if (amount > 0)
            requiem.AddSeaRequiem(amount);
    }

    private static IEnumerator ActivateAnomalyCorruption()
    {
        yield return Wait.Seconds(SecondsToSeeEffects);
        DifficultyLevels.Instance.AnomalyLevel.ActivateTargetsReceivesCorruptionDifficultyLevel();
    }

    /// <summary>Only what the player loses is waited for.</summary>
    private static IEnumerator DecreaseEffects()
    {
        foreach (var sentinel in Sentinels.ToArray())
            sentinel.OnEndTurnDecreaseEffects();
        yield return React(static player => player.OnEndTurnDecreaseEffects(), Player);
    }

    private static IEnumerator ActivateEndOfBattleEffects()
    {
        BattleHandler.Instance.PlayerEffects?.OnEndOfBattleEffects();
        yield return Wait.Seconds(.5);
    }

    /// <summary>No die outlives a battle or a boss's stage, not even one that was kept before the last blow fell.</summary>
    private static void ClearTable(System.Action then)
    {
        if (
            States.IsCurrentGameStateNonBattleStateAndUnlockablesStateOrEndOfBattleStateHasAlreadyBeingCalled()
            || PlayerDiceHolder.Instance.HandDices.Count == 0
        )
        {
            then();
            return;
        }
        DiscardWholeHand();
        RoutineHost.Instance.Invoke(.3f, then);
    }

    /// <summary>Blessings come next, as an activation of their own, and act on the hand before it goes.</summary>
    private IEnumerator ActivateEndOfTurnOmenActionsAndDiscardDice()
    {
        var hasDice = PlayerDiceHolder.Instance.HandDices.Count > 0;
        // A calm that found no dice to keep must not keep those of a later turn.
        calmTriggered &= hasDice;
        if (!IsEndOfBattle)
            SFXHandler.InstanceOrNull?.PlaySFX(EndTurnButtonSFX);
        if (!IsEndOfBattle && Omens.EndOfTurnOmenCheckActivateActions.IsHeld)
        {
            Activations.Insert(0, Omens.ActivateEndOfTurnOmenActions(hasDice ? () => DiscardAllDiceFromHand() : null));
            yield break;
        }
        var hasDiscarded = hasDice && DiscardAllDiceFromHand();
        if (hasDiscarded)
            yield return Wait.Seconds(.1);
    }

    private IEnumerator WinBattle()
    {
        OnPlayerBattleVictory.Raise();
        yield return ActivateEndOfBattleEffects();
    }

    private void ChangeToSecondBoss()
    {
        var transition = PoolHandler.Instance.GetObject(HiddenAnomalyLevelTransitionBetweenBosses.Template);
        transition.Get<HiddenAnomalyLevelTransitionBetweenBosses>()!.Initialize();
        hiddenAnomalyLevelFirstBossDefeated = false;
    }

    private IEnumerator ChangeToSecondPhase()
    {
        yield return OndrelFirstPhaseToSecondPhaseHandler.Instance.OndrelFirstPhaseToSecondPhaseAnimation();
        ondrelFirstPhaseDefeated = false;
    }
}
