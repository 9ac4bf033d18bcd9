/*
 * Runs the goddess's single-body fight. Initialize starts her in state one and casts the hexes,
 * ActivateEffect adds decay at a fixed interval of turns, and ActivateEffectWithSource takes one
 * off the counter for a virtue. At the last count it queues a routine that swaps her state effect,
 * second bar, animations and dice, flips StateOne and then removes this effect.
 * ChangingOndrelState is set at queuing and cleared at the routine's end, so virtues used in
 * between are not counted.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// The goddess in one body. She curses the player as the battle begins, decays as it goes on, and counts the player's
/// virtues down to her next change between sun and moon.
/// </summary>
public sealed class SingularityGoddessEffect : EnemyEffect
{
    /// <summary>Where a state's own effect stands among the starting effects of its definition.</summary>
    private const int StateEffectIndex = 1;

    private const int DecayGained = 1,
        FramesAroundChange = 3;

    [Stored]
    public CorruptedAnimalData StateOneOndrelCorruptedAnimalData { get; set; } = null!;

    [Stored]
    public CorruptedAnimalData StateTwoOndrelCorruptedAnimalData { get; set; } = null!;

    public RerollAction RerollAction { get; init; } = null!;

    /// <summary>The player gets one die from each, in this order.</summary>
    public IReadOnlyList<HexAction> HexActions { get; init; } = [];

    /// <summary>
    /// Divides the turn counter in ActivateEffect, where a zero would throw.
    /// </summary>
    [Range(1)]
    public int TurnsToGainDecay { get; init; } = 1;

    public DecayEffect DecayEffect { get; init; } = null!;

    /// <summary>The goddess is the sun.</summary>
    public bool StateOne { get; private set; }

    /// <summary>A change is queued or running.</summary>
    public bool ChangingOndrelState { get; private set; }

    public override bool BeginsAnew => true;

    private static int Level => DifficultyLevels.Instance.OndrelLevel.GetDifficultyLevelModifyEnemiesHighestIndex();

    public override string GetEffectDescription(int amount, SceneObject? owner) =>
        Describe(
            Texts.GetLocalizedString("AtTheStartOfTheBattle"),
            Texts.Format("EveryXTurns", TurnsToGainDecay),
            DecayGained,
            DecayEffect.GetEffectName(),
            InText(StartingAmountOf(owner, EffectsValues.NO_VALUE)),
            InText(amount)
        );

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source)
    {
        StateOne = true;
        ChangingOndrelState = false;
        foreach (var hex in HexActions)
            hex.CastAmount(1, owner);
    }

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        // With TurnsToGainDecay at 3, decay comes on turns 3, 6 and 9. Without a current battle
        // the remainder is null, which also differs from 0, so nothing is gained.
        if (PlayerRunData.Instance.CurrentBattle?.BattleTurnCounter % TurnsToGainDecay != 0)
            return UNCHANGED;
        PopUp(owner);
        owner.Effects.AddEffect(DecayEffect, DecayGained);
        return UNCHANGED;
    }

    /// <summary>The player has used a virtue.</summary>
    public override int ActivateEffectWithSource(int effectAmount, SceneObject owner, SceneObject? source)
    {
        if (ChangingOndrelState)
            return UNCHANGED;
        // The amount is the count before this virtue is taken off. At 2 it drops to 1 and the icon
        // blinks, a warning that the next virtue brings the change; at 1 it drops to 0 and the
        // change is queued.
        if (effectAmount == 1)
        {
            ChangingOndrelState = true;
            Queue.EnqueueAfterAction(ChangeOndrelStateAfterActivatingHerDice(owner));
        }
        var icon = owner.Effects.IsEffectActiveGetEffectInstance(this)!;
        // The effect has to outlive its zero, because the queued routine still works for it and
        // removes it itself at the end.
        owner.Effects.DecreaseEffect(icon, 1, removeOnZero: false);
        if (effectAmount == 2)
            icon.PlayBlinkingFeedback();
        return UNCHANGED;
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(HasStateEffects(StateOneOndrelCorruptedAnimalData), "A state has its effect", nameof(StateOneOndrelCorruptedAnimalData));
        check.That(HasStateEffects(StateTwoOndrelCorruptedAnimalData), "A state has its effect", nameof(StateTwoOndrelCorruptedAnimalData));

        // StateEffectOf indexes the list without a test of its own, so at every difficulty level a
        // state needs at least two starting effects.
        static bool HasStateEffects(CorruptedAnimalData state) =>
            state.StartingEffectsList.All(static level => level.StartingEffects.Count > StateEffectIndex);
    }

    private static StartingEffect StateEffectOf(CorruptedAnimalData state) =>
        CorruptedAnimalData.AtLevel(state.StartingEffectsList, Level).StartingEffects[StateEffectIndex];

    private IEnumerator ChangeOndrelStateAfterActivatingHerDice(SceneObject owner)
    {
        yield return Wait.Frames(FramesAroundChange);
        // She may have fallen since the change was queued. ChangingOndrelState then stays true,
        // and further virtues are ignored until Initialize.
        if (!owner.IsActive)
            yield break;
        ShowActivation(owner);
        var ondrel = owner.Enemy;
        // StateOne names the state being left until it is flipped further down; ShowChange reads
        // it in the same sense, so the flip has to stay behind that call.
        var left = StateOne ? StateOneOndrelCorruptedAnimalData : StateTwoOndrelCorruptedAnimalData;
        var entered = StateOne ? StateTwoOndrelCorruptedAnimalData : StateOneOndrelCorruptedAnimalData;
        var gained = StateEffectOf(entered);
        owner.Effects.RemoveEffect(StateEffectOf(left).Effect!);
        owner.Effects.AddEffect(gained.Effect!, gained.EffectAmount);
        ondrel.CorruptedAnimalOverCorruption.Initialize(entered);
        ShowChange(ondrel.CorruptedAnimalSpriteControl);
        ChangeDice(ondrel.CorruptedAnimalActivation, CorruptedAnimalData.AtLevel(entered.DiceList, Level));
        StateOne = !StateOne;
        yield return Wait.Frames(FramesAroundChange);
        owner.Effects.RemoveEffect(this, activateFeedback: false);
        ChangingOndrelState = false;
    }

    /// <summary>The new rest is set first, so that the goddess finds it even if a blow cuts the change short.</summary>
    private void ShowChange(CorruptedAnimalSpriteControl body)
    {
        // Leaving state one makes Idle1 the new rest and plays Skill1 over it; leaving state two
        // uses Idle and Skill.
        body.PlayAnimationForced(StateOne ? AnimationType.Idle1 : AnimationType.Idle, AnimationChangeType.StayInTheNewAnimationLooping);
        body.PlayAnimationForced(StateOne ? AnimationType.Skill1 : AnimationType.Skill, AnimationChangeType.ReturnToPrevious);
    }

    private void ChangeDice(CorruptedAnimalActivation activation, Dice die)
    {
        // Fetched before the new die is set. Dice with disabled actions are included, so they are
        // thrown again as well.
        var dice = activation.GetDiceInstancesToRoll(ignoreDisabledActions: false);
        activation.InitializeWithoutStoreDiceWithoutResettingEmpowerAndHideDiceface(die);
        activation.UpdateActionValueModifier();
        activation.UpdateDiceInstances();
        // While dice are still being drawn, hers join that throw; in any other state the reroll
        // action has to throw them again.
        if (States.IsOnDrawDicesState)
            dice.ForEach(States.DrawDiceState.JoinThrowAtOnce);
        else
            RerollAction.ExternalCast(dice, RollDiceActionType.REARM, source: null);
    }
}
