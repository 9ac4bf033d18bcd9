/*
 * Sets up a small battle that tests drive by hand. The constructor loads the content, adds the
 * managers, resets the run, stands on a normal battle node, and only then creates the player and
 * steps the world once. Tests add enemies with NewBeast, hand out effects with Give, let time go
 * by with Pass, and read the outcome from Amount or a beast's Reactions. Much of the state lives
 * in shared instances such as PlayerData and CurrentCorruptedAnimals, so the order of the setup
 * matters.
 */
using Ondrel.BattleActions;
using Ondrel.GameStates;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A battle without dice or pictures: the player, and beasts that keep a list of what happens to them.</summary>
public abstract class BattleTest : GameTest
{
    protected BattleTest()
    {
        World.Assets.Load(GameContent.Assets);
        Managers.Add<InputManager>();
        Managers.Add<GameplayHandler>();
        Managers.Add<TurnManager>();
        Managers.Add<PlayerDiceManager>();
        Battle = Managers.Add<BattleHandler>();
        States = Managers.Add<GameStateManager>();
        PlayerData.Instance.CurrentCharacter = new();
        PlayerData.Instance.OnResetToStartRunState();
        Whereabouts.StandOn(NodeEnum.BATTLENORMAL);
        PlayerRunData.Instance.InitializeTurnsBattle();
        Player = UnitTemplates.Player.Create();
        PlayerStats.Initialize();
        World.Step();
    }

    protected BattleHandler Battle { get; }

    protected GameStateManager States { get; }

    protected ActionsQueueState Queue => States.ActionsQueueState;

    protected SceneObject Player { get; }

    protected PlayerCorruptionStats PlayerStats => Player.Get<PlayerCorruptionStats>()!;

    protected static EffectsList Shared => EffectsList.Instance;

    protected static PlayerDiceHolder Holder => PlayerDiceHolder.Instance;

    protected static BattleAction Action(string name) => BattleActionsList.Instance.GetBattleAction(name)!;

    /// <summary>
    /// Enters the beast in the shared list of active animals by hand. The world isn't stepped here,
    /// so a test that needs a frame to go by must call Pass.
    /// </summary>
    protected Beast NewBeast(float corruption = 50, float max = 100)
    {
        var thing = new SceneObject("Beast");
        var beast = thing.Add<Beast>();
        UnitTemplates.Assemble(beast, thing.Add<UnitEffects>(), thing.Add<Body>(), TargetEnum.ENEMY);
        beast.Begin(corruption, max);
        CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Add(thing);
        return beast;
    }

    protected static void Give(SceneObject unit, Effect effect, int amount) => unit.Effects.AddEffect(effect, amount);

    protected static int Amount(SceneObject unit, Effect effect) => unit.Effects.IsEffectActiveGetAmount(effect);

    protected sealed class Beast : CorruptionStats
    {
        /// <summary>
        /// Keeps the order in which things happened: a block of 5 adds "blocked 5" at the end.
        /// </summary>
        public List<string> Reactions { get; } = [];

        public void Begin(float corruption, float max) => SetCorruption(corruption, max);

        protected override void CorruptedMoreThanPurified() => Reactions.Add("corrupted");

        protected override void PurifiedMoreThanCorrupted() => Reactions.Add("purified");

        protected override void OnCorruptionBlocked(int corruptionBlockedAmount, SceneObject? source) =>
            Reactions.Add($"blocked {corruptionBlockedAmount}");
    }

    protected sealed class Body : SpriteControl;

    /// <summary>
    /// Runs whole steps until the time is used up, so it can overshoot: with a Delta of 0.3,
    /// Pass(1) makes four steps and lets 1.2 seconds go by. Zero makes no step.
    /// </summary>
    protected void Pass(double gameSeconds)
    {
        for (var passed = 0.0; passed < gameSeconds; passed += World.Clock.Delta)
            World.Step();
    }
}
