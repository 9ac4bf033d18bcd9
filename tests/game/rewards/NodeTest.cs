using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A run that stands in one node, played with the mouse or a pad. Whatever the game logs as a failure fails the test.</summary>
internal sealed class NodeTest : IDisposable
{
    private const int LongestWait = 60 * 90;

    private readonly World world;
    private readonly World.Scope scope;
    private readonly Referee referee;
    private readonly Gestures gestures;
    private readonly Action enter;
    private bool isEntered;

    public NodeTest(
        string reward,
        bool isAnimated = false,
        Action? prepare = null,
        int seed = 1,
        int area = 0,
        bool withLessons = false,
        bool withMap = false,
        bool withPad = false
    )
    {
        world = Game.NewWorld(seed);
        scope = world.Enter();
        world.Get<View>().IsWatched = false;
        referee = new(world);
        gestures = withPad ? new PadGestures(world) : new Gestures(new Mouse(world));
        enter = () => NodeVisit.Begin(reward, Prepare, area, withMap);
        Enter();

        void Prepare()
        {
            isEntered = true;
            InputManager.Instance.SetIsJoysickBeingUsed(withPad);
            GameplayHandler.Instance.OnDisableRewardAnimationsToggle(!isAnimated);
            GameStateManager.Instance.MapState.OnGoToMap.EventListeners += _ => ReturnsToMap++;
            if (!withLessons)
                NodeVisit.SkipLessons();
            prepare?.Invoke();
        }
    }

    public static DiceRewardPanel? DicePanel => RewardReferences.Instance.DiceRewardPanel.Value?.Get<DiceRewardPanel>();

    public static OmenRewardPanel? BlessingPanel => RewardReferences.Instance.OmenRewardPanel.Value?.Get<OmenRewardPanel>();

    public static int Dice => PlayerDiceHolder.Instance.DicePool.GetDicesAmount();

    public static int Blessings => PlayerCurrentOmens.Instance.RuntimeOmens.Count;

    public int ReturnsToMap { get; private set; }

    public int Steps { get; private set; }

    public void Dispose()
    {
        scope.Dispose();
        world.Dispose();
    }

    /// <summary>Names what the open panel shows.</summary>
    public static List<string> Shown() =>
        DicePanel is { IsOpen: true } dice
            ? [.. dice.Cards.Select(static card => card.Dice!.Name)]
            : [.. BlessingPanel!.Cards.Select(static card => card.OmenData.Name)];

    /// <summary>So that no die can be copied where an epic one won't do.</summary>
    public static void LeaveOnlyEpicDice()
    {
        var pool = PlayerDiceHolder.Instance.DicePool;
        pool.ClearAllDices();
        var epic = AllPlayerDicesList.Instance.Dice.First(static die => die.DiceTier.Name == DiceTier.Epic);
        pool.IncreaseDiceAmount(epic, 6, insertAsFirst: true, updateDicePoolText: true);
    }

    /// <summary>Leaves whatever is going on, and leads a new run into the node without closing the game.</summary>
    public void Enter()
    {
        isEntered = false;
        enter();
        StepUntil(() => isEntered && MapManager.InstanceOrNull is not { MapCanvas.Enabled: true });
    }

    /// <summary>Waits for the next offer, and names what it shows.</summary>
    public List<string> Offer()
    {
        StepUntil(static () => Waiting() is not null);
        return Shown();
    }

    public void Click(Component thing)
    {
        gestures.Click(thing.Object);
        gestures.Wait(2);
        StepUntil(() => gestures.IsIdle);
    }

    public void Play(Action<Gestures> plan)
    {
        plan(gestures);
        StepUntil(() => gestures.IsIdle);
    }

    public void Shuffle() => Click(Waiting()!.Shuffle);

    public void Skip() => Click(Waiting()!.Skip);

    /// <summary>Takes the first card of every offer until the map is there, and stays a while to see that nothing else follows.</summary>
    public void TakeAll()
    {
        while (ReturnsToMap == 0)
        {
            StepUntil(() => ReturnsToMap > 0 || Waiting() is not null || Collect() is not null);
            if (Collect() is { } collect)
                Click(collect);
            else if (Waiting() is { } buttons)
            {
                Click(DicePanel is { IsOpen: true } dice ? dice.Cards.First() : BlessingPanel!.Cards.First());
                Click(buttons.Confirm);
            }
        }
        var end = Steps + 300;
        StepUntil(() => Steps > end);
    }

    /// <summary>A bot plays whatever screens come up, until the map is there.</summary>
    public void LeaveToBot(Skill? skill = null)
    {
        var bot = new Bot(
            world,
            skill ?? Skill.Named("careful", new(1)),
            isHurried: false,
            usesPad: InputManager.Instance.IsJoystickBeingUsed
        );
        StepUntil(() =>
        {
            bot.Step();
            return ReturnsToMap > 0;
        });
    }

    public void StepUntil(Func<bool> isDone)
    {
        while (!isDone())
        {
            Assert.True(++Steps < LongestWait, $"The node stands still in {GameStateManager.InstanceOrNull?.CurrentState}");
            gestures.Step();
            world.Step();
            Assert.True(referee.Failure is null, referee.Failure);
        }
    }

    public static Button? Collect() =>
        RewardReferences.Instance.BattleVictoryPanel.Value?.Get<BattleVictoryPanel>()!.CurrentButton is { IsUsable: true } button
            ? button
            : GateBot.Button;

    private static RewardButtons? Waiting() =>
        (DicePanel is { IsOpen: true } ? DicePanel.Buttons : BlessingPanel?.Buttons)
            is { IsAnswered: false, Confirm.IsActive: true } buttons
            ? buttons
            : null;
}
