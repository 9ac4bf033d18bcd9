/*
 * Keeps the index of the orb in the star and runs what is asked of the ring. Requests for moves
 * and activations become routines in the actions queue, so they play one after another, and each
 * checks IsOver again after its waits. A step tells the old orb that it leaves, changes the index,
 * sweeps the orbs to their new positions and, once they have arrived, tells the new orb that it
 * enters. The index and the reference to the active ability live in the Constellation, which
 * others read, and both have to be kept in step.
 */
using System.Collections;

namespace Ondrel;

/// <summary>
/// The ring on which Duzuv's orbs turn. The orb at position 0 is in the star; each step brings the next one in, which then
/// acts. Nothing goes on once the last enemy is purified.
/// </summary>
public sealed partial class DuzuvZizadudav : ReferenceSingleton<DuzuvZizadudav>
{
    /// <summary>
    /// A full step takes .95 seconds: .45 for the sweep and .5 for this pause.
    /// </summary>
    private const float Pause = .5f,
        LastPause = .25f;

    /// <summary>
    /// Holds for one series only: Activate clears it at its end, even if the series was cut short.
    /// </summary>
    private bool lastStarActivationWithDelay;

    /// <summary>A battle begins with any orb in the star, in place of the first.</summary>
    public bool StartBattleRandomPosition { get; set; }

    /// <summary>The ring is the corrupted Duzuv's: silent, and nothing that it does counts for the player.</summary>
    public bool EvilConstellation { get; set; }

    public IReadOnlyList<StarAbility> StarAbilities { get; set; } = [];

    /// <summary>
    /// Runs parallel to StarAbilities: the orb at an index gets the ability at the same index, so
    /// both lists need the same length and order.
    /// </summary>
    public IReadOnlyList<StarAbilityInstance> StarAbilityInstances { get; set; } = [];

    public Template DuzuvRunicCircleTemplate { get; set; } = null!;

    public int ActiveStarIndex => Constellation.ActiveStarIndexIntReference.Value;

    public StarAbilityInstance ActiveStarAbilityInstance => StarAbilityInstances[ActiveStarIndex];

    private static SoundEvent MoveOrbsSFX => AssetsReference.Asset<SoundEvent>("OrbsMove");

    private static SoundEvent ActivateOrbSFX => AssetsReference.Asset<SoundEvent>("OrbActivated");

    private static AchievementData TheworldgoesroundAchievementData => AssetsReference.Asset<AchievementData>();

    private static GameStateManager States => GameStateManager.Instance;

    private static GameStates.ActionsQueueState Queue => States.ActionsQueueState;

    /// <summary>While a routine waits in the queue, the last enemy may fall, and with the oracle this ring goes too.</summary>
    private bool IsOver => IsDestroyed || !CurrentCorruptedAnimals.Instance.IsAnyEnemyActive();

    private Constellation Constellation => Constellation.Of(EvilConstellation);

    private int Count => StarAbilityInstances.Count;

    /// <summary>A move that is asked for while dice roll or fly waits until the queue runs anyway.</summary>
    public void OnMoveOrbs(int movementAmount) =>
        Queue.EnqueueAction(
            MoveOrbs(movementAmount),
            startsQueue: !States.IsOnRerollDiceState && !States.IsOnDrawDicesState && States.CurrentState != States.NoInteractionState
        );

    public void OnMoveOrbsBackAndForth(int times) => Queue.EnqueueAction(MoveOrbsBackAndForth(times));

    /// <summary>
    /// The active orb is looked up at each activation and not when the request is made, so moves
    /// queued earlier still decide which orb acts.
    /// </summary>
    public void OnActivateStarAbility(int times) =>
        Queue.EnqueueAction(Activate(times, () => ActiveStarAbilityInstance.OnActivateStarAbility()));

    public void OnActivateAllStarsAbilities(int times) => Queue.EnqueueAction(Activate(times, ActivateAllOrbs));

    /// <summary>
    /// Draws anew for each activation, so the same orb may act several times in a series.
    /// </summary>
    public void OnActivateRandomStarAbility(int times) =>
        Queue.EnqueueAction(Activate(times, () => StarAbilityInstances[RandomUtilities.RandomIntWithSeed(Count)].OnActivateStarAbility()));

    public void OnActivateLastStarActivationWithDelay() => lastStarActivationWithDelay = true;

    /// <summary>
    /// Runs at once, outside the queue.
    /// </summary>
    public void OnInitializeDuzuvOrbs() => Run(InitializeDuzuvOrbs());

    public void OnStartPlayerTurn() => ActiveStarAbilityInstance.OnStartTurnStarAbility();

    public void OnEndPlayerTurn() => ActiveStarAbilityInstance.OnEndTurnStarAbility();

    public void OnCorruptedDuzuvPurified() => Object.Parent!.Destroy();

    /// <summary>For an action that waits for a certain orb to act, wherever on the ring that is.</summary>
    public IEnumerator ActivateStarAbility(int activationAmount, StarAbility starAbilityToCast) =>
        Activate(activationAmount, starAbilityToCast.OnActivateStarAbility);

    /// <summary>
    /// The index may already be other than 0, so the orbs are laid out from it. With four orbs and
    /// index 1, orb 1 rests at position 0 and orb 0 at position 3.
    /// </summary>
    protected override void Start()
    {
        DuzuvRunicCircleTemplate.Create(Object.Parent);
        for (var i = 0; i < Count; i++)
        {
            StarAbilityInstances[i].Initialize(StarAbilities[i]);
            Rest(StarAbilityInstances[i], PositionOf(i));
        }
        PointAtActiveOrb();
        var detail = EvilConstellation
            ? AssetsReference.Asset<CorruptedAnimalData>("CorruptedDuzuv").UnitDetailJoystickInput
            : PlayerData.Instance.CurrentCharacter.UnitDetailJoystickInput;
        (detail as DuzuvUnitDetailJoystickInput)?.InitializeZoomableInstance(StarAbilityInstances);
    }

    /// <summary>
    /// Called for each step, in either direction: a move by -3 counts as three.
    /// </summary>
    private static void CountMove()
    {
        var counters = PlayerDiceHolder.Instance;
        counters.OrbsMovedAmount++;
        counters.OrbsMovedWholeBattleAmount++;
        TheworldgoesroundAchievementData.UnlockAt(counters.OrbsMovedWholeBattleAmount);
    }

    private IEnumerator MoveOrbs(int movementAmount)
    {
        // The sign gives only the direction, and a movement of 0 does nothing.
        for (var step = 0; step < Math.Abs(movementAmount); step++)
        {
            if (IsOver)
                yield break;
            if (!EvilConstellation)
                CountMove();
            // Has to come before Turn, which changes the index and with it the orb that this
            // property returns.
            ActiveStarAbilityInstance.OnExitingStar();
            Turn(clockwise: movementAmount > 0);
            if (EvilConstellation)
                PointAtActiveOrb();
            else
            {
                // Called between the turn and the update of the reference: the index already names
                // the new orb, while StarAbilityReference still holds the old one.
                DuzuvOmensHandler.Instance.ShootingStarOmenAction.Call();
                PointAtActiveOrb();
                DuzuvOmensHandler.Instance.HeartFragmentMovingAction.Call();
                SFXHandler.InstanceOrNull?.PlaySFX(MoveOrbsSFX);
            }
            yield return Wait.Seconds(StarAbilityMovementDuration);
            // The battle may have ended during the sweep, and then the arriving orb must not act.
            if (IsOver)
                yield break;
            ActiveStarAbilityInstance.OnEnteringStar();
            yield return Wait.Seconds(Pause);
        }
    }

    private IEnumerator MoveOrbsBackAndForth(int times)
    {
        // Twice 2 makes four moves, +1, -1, +1, -1, and unless the battle ends on the way the ring
        // stops where it began. Each of them is a full move, so the arriving orbs act and the
        // steps count.
        for (var move = 0; move < 2 * times && !IsOver; move++)
            yield return MoveOrbs(move % 2 == 0 ? 1 : -1);
    }

    private IEnumerator Activate(int times, Action activate)
    {
        for (var left = times - 1; left >= 0 && !IsOver; left--)
        {
            activate();
            if (!EvilConstellation)
                SFXHandler.InstanceOrNull?.PlaySFX(ActivateOrbSFX);
            // A series of three waits .5, .5 and .25 seconds, or .5 each time if the longer last
            // pause was asked for.
            yield return Wait.Seconds(left > 0 || lastStarActivationWithDelay ? Pause : LastPause);
        }
        lastStarActivationWithDelay = false;
    }

    private void ActivateAllOrbs()
    {
        // In the order of the list, whichever orb is in the star, and without a pause between
        // them.
        foreach (var orb in StarAbilityInstances)
            orb.OnActivateStarAbility();
    }

    /// <summary>Turns to the orb with which the battle begins. No orb acts on the way.</summary>
    private IEnumerator InitializeDuzuvOrbs()
    {
        var first = 0;
        if (StartBattleRandomPosition)
        {
            // Seeding from the place on the map right before the draw ties the starting orb to
            // that place.
            RandomUtilities.SetEngineRandomSeed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
            first = RandomUtilities.RandomIntWithSeed(Count);
        }
        // Turn changes only the index, so the reference is set here, ahead of the turns, to the
        // orb that will end up in the star.
        Constellation.StarAbilityReference.SetValue(StarAbilities[first]);
        // Always clockwise. With four orbs, from index 3 to orb 1 it takes (4 + 1 - 3) % 4 = 2
        // steps, over 0; if the orb is already there, none.
        for (var steps = (Count + first - ActiveStarIndex) % Count; steps > 0; steps--)
        {
            Turn(clockwise: true);
            yield return Wait.Seconds(StarAbilityMovementDuration);
        }
        Debug.Log($"InitializeDuzuvOrbs - activeStarIndex: {ActiveStarIndex}");
        Debug.Log($"InitializeDuzuvOrbs - activeStarAbilityInstance: {ActiveStarAbilityInstance.StarAbility.Name}");
    }

    private void Turn(bool clockwise)
    {
        // Adding Count keeps the sum from going below zero: back from 0 gives (0 + 4 - 1) % 4 = 3.
        // The new index has to be set before the loop, since PositionOf reads it.
        Constellation.ActiveStarIndexIntReference.SetValue((ActiveStarIndex + Count + (clockwise ? 1 : -1)) % Count);
        for (var i = 0; i < Count; i++)
            Sweep(StarAbilityInstances[i], PositionOf(i), clockwise);
    }

    private void PointAtActiveOrb() => Constellation.StarAbilityReference.SetValue(ActiveStarAbilityInstance.StarAbility);

    /// <summary>
    /// Steps until this orb comes into the star, 0 for the one that is there. With index 3 of four,
    /// orb 0 is at position 1.
    /// </summary>
    private int PositionOf(int orb) => (orb - ActiveStarIndex + Count) % Count;
}
