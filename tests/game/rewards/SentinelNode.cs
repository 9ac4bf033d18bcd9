/*
 * Plays one sentinel reward the way a player would, in a game world of its own. The constructor
 * builds the world, hands out sentinels, loads a battle scene and stands the player on a reward
 * node; Give then starts a reward, and Click and Choose act on what it shows. All of them let time
 * pass through Wait, which steps gestures and world together. Ends and ReturnsToEvent count the
 * two ways in which a reward can finish.
 */
using Ondrel.Look;
using Ondrel.Scenes;

namespace Ondrel.Tests;

/// <summary>A node of the map that gives one reward about sentinels, played with the mouse.</summary>
internal sealed class SentinelNode : IDisposable
{
    private readonly World world;
    private readonly World.Scope scope;
    private readonly Gestures gestures;

    /// <summary>Two more rewards follow that never end: a reward that ends twice reaches the second.</summary>
    private readonly Waiting[] followers = [new(), new()];

    /// <param name="levels">Of the sentinels that the player has: first a turtle, then a wren.</param>
    public SentinelNode(int[] levels, bool isAnimated = true)
    {
        world = Game.NewWorld(1);
        scope = world.Enter();
        world.Get<View>().IsWatched = false;
        gestures = new(new Mouse(world));
        PlayerData.Instance.CurrentCharacter = Find<Character>("Vevuvu");
        Current.DebugCompanions = true;
        // Zip stops at the shorter list, so [] adds no sentinel, [3] adds only a turtle at level
        // 3, and a third level would be ignored.
        foreach (var (name, level) in ((string[])["BastionTurtle", "DartWren"]).Zip(levels))
            Current.DebugCompanionsList.Add(new(Find<CompanionData>(name), level));
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Register("BattleScene", static () => BattleScene.AddBattle());
        world.Scenes.Load("BattleScene");
        Wait(3);
        GameplayHandler.Instance.OnDisableRewardAnimationsToggle(!isAnimated);
        Whereabouts.StandOn(NodeEnum.REWARD);
        MapHandler.Instance.SetBattleScene();
        MapChannels.Current.OnAfterRewardFadeInCanvasAndUpdateEventsPanel.EventListeners += _ => ReturnsToEvent++;
    }

    public CurrentCompanions Current => CurrentCompanions.Instance;

    public CompanionRewardPanel Panel => CompanionRewardBot.Panel!;

    public List<CompanionRewardInstance> Cards => [.. Panel.Cards];

    public List<CompanionData> Offer => Cards.ConvertAll(static card => card.RuntimeCompanion!.CompanionData);

    public int[] Levels => [.. Current.RuntimeCompanions.Select(static companion => companion.CompanionLevel)];

    /// <summary>The sentinels that are seen beside the player, from left to right.</summary>
    public IEnumerable<RuntimeCompanion> Standing =>
        CompanionPanel.Instance.FindCompanions().Select(static unit => unit.Sentinel.RuntimeCompanion);

    /// <summary>
    /// A follower never ends by itself, so the queue halts at the first one: 1 means that the
    /// reward ended once, 2 that it ended twice, and 0 that it has not ended or went back to an
    /// event instead.
    /// </summary>
    public int Ends => followers.Sum(static reward => reward.Gives);

    public int ReturnsToEvent { get; private set; }

    public int Visits
    {
        get => PlayerData.Instance.SentinelShopOrRewardTimesVisitedCounter;
        set => PlayerData.Instance.SentinelShopOrRewardTimesVisitedCounter = value;
    }

    public T Find<T>(string name)
        where T : DataAsset => world.Assets.Find<T>(name)!;

    public SentinelNode Give(string reward = nameof(CompanionReward))
    {
        MapHandler.Instance.SetClearingReward(new() { Rewards = [Find<Reward>(reward), .. followers] }, goToEndOfBattleState: true);
        return Wait(1);
    }

    public SentinelNode Click(params Component[] things)
    {
        foreach (var thing in things)
        {
            gestures.Click(thing.Object);
            Wait(.6);
        }
        return this;
    }

    /// <summary>One of the player's own sentinels, when the game asks which.</summary>
    public SentinelNode Choose(int place)
    {
        CompanionPreviewBot.Choose(gestures, CompanionPreviewPanel.Instance.CompanionRewardInstances.ElementAt(place));
        return Wait(1);
    }

    public SentinelNode Wait(double seconds = 10)
    {
        for (var step = 0; step < seconds * Clock.StepsPerSecond; step++)
        {
            gestures.Step();
            world.Step();
        }
        // A failure that the world merely logs would not stop a test by itself, so each wait
        // checks the log, and the test breaks close to the cause.
        Assert.Null(world.Log.FirstFailure);
        return this;
    }

    public void Dispose()
    {
        // The scope was entered on this world, so it is left before the world goes.
        scope.Dispose();
        world.Dispose();
    }

    private sealed class Waiting : Reward
    {
        public int Gives { get; private set; }

        public override void GetReward() => Gives++;
    }
}
