/*
 * Runs without end once InitializeTest is called. That method makes a die and throws it with
 * RollDice, which waits for the die to finish and calls OnRollingDiceEnded. There the face is
 * counted, and either the same die is thrown again or the batch is closed and InitializeTest
 * begins the next. Four sets of six counters hold the results; only RolledDiceCounters starts
 * again with each batch.
 */
namespace Ondrel;

/// <summary>How often a face has come up.</summary>
public sealed class RolledDiceCounter(int index)
{
    public int Index => index;

    public int Count { get; set; }
}

/// <summary>
/// Throws one die again and again at high speed, to see whether the throws are fair. A batch ends once a face has come up
/// so many times, and the next one begins.
/// </summary>
public sealed class TestDiceRolling : Component
{
    private const float SpeedOfTest = 100;

    /// <summary>
    /// True from the start of a batch until its first throw is counted.
    /// </summary>
    private bool firstRolling;

    public Template DiceInstanceTemplate { get; set; } = DiceTemplates.DiceInstance3D;

    public Dice DiceSO { get; set; } = null!;

    public TransformReference Dice3DSpawnPosition { get; set; } = new();

    public ActionInstanceData ActionInstanceData { get; set; } = new();

    public FloatReference ZGravityFloatReference { get; set; } = DiceTable.Instance.ZGravity;

    public FloatReference TimeToIncreaseGravityFloatReference { get; set; } = DiceTable.Instance.TimeToIncreaseGravity;

    /// <summary>
    /// How often one face must come up to end a batch. With 500, a batch takes 500 throws at least
    /// and 2995 at most, as six faces can each stand at 499 before the next throw decides.
    /// </summary>
    public int RollingCountLimit { get; set; } = 500;

    /// <summary>The one that is being thrown.</summary>
    public DiceInstance? Die { get; private set; }

    /// <summary>The first throw of each batch.</summary>
    public List<RolledDiceCounter> FirstRolledDiceIndex { get; } = NewCounters();

    /// <summary>The batch that goes on.</summary>
    public List<RolledDiceCounter> RolledDiceCounters { get; private set; } = NewCounters();

    /// <summary>The face that ended each batch.</summary>
    public List<RolledDiceCounter> RolledDiceCountersMacro { get; } = NewCounters();

    /// <summary>All batches together.</summary>
    public List<RolledDiceCounter> RolledDiceCountersSum { get; } = NewCounters();

    /// <summary>
    /// Called for every batch. RolledDiceCounters gets a new list, so a reference to the old one no
    /// longer follows the test.
    /// </summary>
    public void InitializeTest()
    {
        firstRolling = true;
        Debug.Log("InitializeTest()");
        RolledDiceCounters = NewCounters();
        // This is the clock of the whole world, so whatever goes by it speeds up as well.
        World.Clock.TimeScale = SpeedOfTest;
        var copy = DiceSO.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var thing = PoolHandler.Instance.GetObject(DiceInstanceTemplate);
        // Without a spawn transform, the die starts over the origin of the table, at the usual
        // rolling height.
        thing.Transform.Position = Dice3DSpawnPosition.Value?.Position ?? new(0, 0, DiceTable.Instance.DiceRollingZPosition.Value);
        var die = thing.GetBelow<DiceInstance>()!;
        die.SetOriginalDice(copy);
        // Outside a battle there is no BattleHandler, and the die gets null for the player's
        // object.
        die.Initialize(
            copy,
            ActionInstanceData,
            BattleHandler.InstanceOrNull?.PlayerSceneObject,
            DiceOwnerEnum.PLAYER,
            hideDiceFace: false
        );
        Die = die;
        RollDice(die);
    }

    public void RollDice(DiceInstance diceInstance)
    {
        diceInstance.DiceRolling.SetupDiceToRoll();
        diceInstance.DiceRolling.RollDice();
        // Gravity belongs to the whole physics world. It changes only after the delay, so the
        // first part of a throw runs under the gravity that was there before.
        RoutineHost.Instance.Invoke(TimeToIncreaseGravityFloatReference.Value, () =>
            World.Physics.Gravity = new(0, 0, ZGravityFloatReference.Value)
        );
        // Relies on the calls above having taken the die out of FinishedRolling; otherwise the old
        // face would be counted at once.
        this.WaitUntil(() => diceInstance.DiceState == DiceState.FinishedRolling, () => OnRollingDiceEnded(diceInstance));
    }

    public void OnRollingDiceEnded(DiceInstance diceInstance)
    {
        var face = diceInstance.RolledDiceFaceIndex;
        if (firstRolling)
            AddTo(FirstRolledDiceIndex, face);
        firstRolling = false;
        AddTo(RolledDiceCounters, face);
        AddTo(RolledDiceCountersSum, face);
        // Equality is enough: a counter grows by one at a time, and the batch ends as soon as one
        // reaches the limit. The winner is therefore the face just thrown.
        if (RolledDiceCounters.Find(counter => counter.Count == RollingCountLimit) is not { } winner)
        {
            RollDice(diceInstance);
            return;
        }
        AddTo(RolledDiceCountersMacro, winner.Index);
        // The next batch fetches a die of its own, so this one has to leave the table.
        diceInstance.Object.Destroy();
        InitializeTest();
    }

    private static List<RolledDiceCounter> NewCounters() => [.. Enumerable.Range(0, 6).Select(static face => new RolledDiceCounter(face))];

    /// <summary>
    /// Adds one to the counter of that face. A face outside 0 to 5 matches none and is not counted.
    /// </summary>
    private static void AddTo(List<RolledDiceCounter> counters, int face) =>
        counters.InteractThroughItems(counter => counter.Count += counter.Index == face ? 1 : 0);
}
