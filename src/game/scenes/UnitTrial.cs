/*
 * Sets up a small scene in which buttons purify, corrupt and strike units or give them effects,
 * without the course of a real battle. Build adds the managers and the reef, prepares the player's
 * data, creates the player with his dial and hearts, and last adds the Bench, which relies on all
 * of these. Bench.Start makes the buttons and calls Populate, which brings on a group of enemies
 * and ends in Throw, where their dice are rolled. Clicks on units set the field behind Target,
 * which the buttons and the ring read.
 */
using Ondrel.BattleActions;

namespace Ondrel.Scenes;

/// <summary>The player and those whom he meets, to see how they take whatever is done to them. A click chooses whom it happens to.</summary>
public static class UnitTrial
{
    private static readonly Vector3 PlayerPlace = new(-6.3f, .3f, 0);

    public static void Build()
    {
        var managers = BattleManagers.Add();
        Reef.Add();

        // The character is chosen before the run state is reset, and both come before AddPlayer,
        // so the player unit is created from data that is already in place.
        PlayerData.Instance.CurrentCharacter = managers.World.Assets.Find<Character>("Ravavi")!;
        PlayerData.Instance.OnResetToStartRunState();
        PlayerRunData.Instance.InitializeTurnsBattle();
        AddPlayer();
        var panel = new SceneObject("Enemies").Add<CorruptedAnimalsPanel>();
        // The initializer hands over the panel, which Start needs, since Populate fills it there.
        new SceneObject("Bench").Add<Bench>(bench => bench.Panel = panel);
    }

    private static void AddPlayer()
    {
        var dial = new SceneObject("Dial");
        // The dial shares the player's X but has its own height, so moving PlayerPlace sideways
        // takes the dial along, while moving it up or down does not.
        dial.Transform.Position = new(PlayerPlace.X, 1.12f, 0);
        AddPicture(dial, "battle/dial");
        // The pictures are numbered from 1 while Show counts from 0, so segment1 is the first to
        // light up.
        var meter = dial.Add<Meter>(meter => meter.Segments = [.. Enumerable.Range(1, 7).Select(index => AddPicture(dial, $"battle/segment{index}"))]);

        var player = UnitTemplates.Player.Create();
        player.Transform.Position = PlayerPlace;
        var (stats, sprite) = (player.Get<PlayerCorruptionStats>()!, player.Get<PlayerSpriteControl>()!);
        player.When(stats.OnPlayerPurifiedCorrupted, meter.Show);

        var row = Widgets.NewScreen("Hearts", SortingLayer.Stage, 11);
        var hearts = row.Add<PlayerHearts>(hearts =>
        {
            // Five hearts in a row, 60 apart: the first at -690, the last at -690 + 4 * 60 = -450.
            hearts.Hearts = [.. Enumerable.Range(0, 5).Select(index => row.NewPicture("icons/heal", -690 + index * 60, -170))];
            (hearts.GoodHeart, hearts.BadHeart) = (Gallery.Shared.Find("icons/heal"), Gallery.Shared.Find("icons/heart0"));
        });
        // Events run both ways between the hearts and the player: the row hears from the sprite
        // control that a heart is lost, and the player's components hear from the hearts how that
        // turned out. The row and the player must both exist before either side is wired.
        row.When(sprite.OnPlayerLoseHeart, hearts.OnPlayerLoseHeart);
        player.When(hearts.OnResetPlayerCurrentCorruption, stats.OnResetPlayerCurrentCorruption)
            .When(hearts.OnPlayerLoseHeartAnimation, sprite.OnPlayerLoseHeartAnimation)
            .When(hearts.OnPlayerCompletelyCorruptedAnimation, sprite.OnPlayerCompletelyCorruptedAnimation)
            .When(hearts.OnLoseHeartPrevented, sprite.OnLoseHeartPrevented);
    }

    private static SceneObject AddPicture(SceneObject parent, string picture) =>
        parent.NewChild(picture).Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find(picture)).Object;

    /// <summary>The seven points on the dial round the player.</summary>
    private sealed class Meter : Component
    {
        public SceneObject[] Segments { get; set; } = [];

        /// <summary>
        /// Turns on the segments whose index lies below the value. At 3, indexes 0, 1 and 2 are on;
        /// at 2.5 the same three are, since 2 &lt; 2.5. At 0 or less none is on, and above 6 all
        /// seven are.
        /// </summary>
        public void Show(float corruption)
        {
            foreach (var (index, segment) in Segments.Index()) segment.SetActive(index < corruption);
        }
    }

    private sealed class Bench : Component
    {
        /// <summary>
        /// Copied when the Bench is created, so a later change to the list of packages does not
        /// alter the round that Populate walks through.
        /// </summary>
        private readonly BattleCorruptedAnimals[] battles = [.. BattleCorruptedAnimalsList.Instance.EnemiesPackages];
        private int next;
        /// <summary>
        /// Set by a click and never cleared. While this unit is inactive, Target passes over it and
        /// takes the first active animal, but the unit counts again as soon as it is active. It can
        /// also be the player, who gets a trigger in Start.
        /// </summary>
        private SceneObject? target;
        private SpriteRenderer ring = null!;

        public CorruptedAnimalsPanel Panel { get; set; } = null!;

        private static BattleActionsList Actions => BattleActionsList.Instance;

        private static EffectsList Effects => EffectsList.Instance;

        private static SceneObject Player => CurrentActiveUnits.Instance.PlayerSceneObject!;

        protected override void Start()
        {
            ring = new SceneObject("Ring").Add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Order) = (Gallery.Shared.Find("interface/target"), -1));
            var screen = Widgets.NewScreen("Buttons");
            (string, Action)[] buttons =
            [
                ("Purify 3", () => Purify(3)), ("Purify 9", () => Purify(9)), ("Corrupt 3", () => Corrupt(3)), ("Strike me 3", () => Actions.CorruptAction.CastTargetAmount(Player, 3, Target)),
                ("Reinforced", () => Give(Effects.ReinforcedEffect, 2)), ("Affliction", () => Give(Effects.AfflictionEffect, 3)), ("Light shield", () => Give(Effects.LightShieldEffect, 4)),
                ("Serenity", () => Give(Effects.SerenityEffect, 1)), ("Their turn", () => TurnManager.Instance.SetTurn(TurnManager.Instance.EnemyTurn)), ("New animals", Populate),
            ];
            // Five buttons to a row, 390 apart, with rows 84 apart. Index 7 gives column 2 and row
            // 1, hence x = -780 + 2 * 390 = 0 and y = -395 - 84 = -479.
            foreach (var (index, (text, act)) in buttons.Index())
                screen.NewButton(text, -780 + index % 5 * 390, -395 - index / 5 * 84, 340).OnClick.Add(act);
            AddTrigger(Player);
            Player.Get<PlayerCorruptionStats>()!.Initialize();
            // Wired before Populate. When the player's turn starts again, for example after the
            // enemies' turn, the animals get a new throw.
            Object.When(GameStateManager.Instance.StartPlayerTurnState.OnStateChangeVoid, Throw);
            Populate();
        }

        protected override void Step()
        {
            // The target is looked up anew at each step, so the ring moves on by itself when the
            // chosen unit falls, and is hidden when nobody is left.
            ring.Object.SetActive(Target is not null);
            if (Target is { } chosen) ring.Transform.Position = chosen.Transform.Position + UnitTemplates.Feet * .84f;
        }

        /// <summary>The chosen one, or the first that stands.</summary>
        private SceneObject? Target => target is { IsActive: true } ? target : CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.FirstOrDefault();

        /// <summary>All battles of the game, in their order.</summary>
        private void Populate()
        {
            // The panel reads its enemies from this list, so it is filled before OnPopulateEnemies
            // is called. The spread makes a new collection and leaves the package itself
            // untouched.
            Panel.BattleCorruptedAnimals.CorruptedAnimals = [.. battles[next].CorruptedAnimals];
            // Wraps round after the last battle: with three of them the order is 0, 1, 2, 0. The
            // list must hold at least one.
            next = (next + 1) % battles.Length;
            Panel.OnPopulateEnemies();
            foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            {
                // An animal that already has a trigger keeps it, so that one click is not handled
                // twice.
                if (enemy.Get<PointerTriggers>() is null) AddTrigger(enemy);
                enemy.Get<CorruptedAnimalEffects>()!.OnEndInitializeBattleState();
            }
            Throw();
        }

        /// <summary>What the animals roll now is what they do in their turn.</summary>
        private void Throw()
        {
            TurnManager.Instance.SetTurn(TurnManager.Instance.PlayerTurn);
            foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
            {
                var activation = enemy.Get<CorruptedAnimalActivation>()!;
                // Declared inside the loop, so that each enemy counts down its own dice. With
                // three dice, the first two calls leave 2 and 1 and return; the third reaches 0
                // and starts the animation for all dice of this enemy.
                var left = activation.GetDiceAmount();
                activation.Spawn3DDice(() =>
                {
                    if (--left > 0) return;
                    foreach (var die in activation.GetDiceInstancesToRoll(ignoreDisabledActions: false)) die.PlayAnimationAfterDiceDrawCompanionsAndEnemies(null);
                });
                // Rolled only after Spawn3DDice has been given its callback, with the same filter
                // as in the callback, so that both go over the dice of disabled actions too.
                foreach (var die in activation.GetDiceInstancesToRoll(ignoreDisabledActions: false)) die.DiceRolling.RollDice();
            }
        }

        private void AddTrigger(SceneObject unit) => unit.Add<PointerTriggers>(triggers => triggers.Add(PointerAct.Click, () => target = unit));

        private void Purify(int amount)
        {
            // With no unit to aim at, the whole action is dropped, the player's attack animation
            // included.
            if (Target is not { } chosen) return;
            Player.Get<PlayerSpriteControl>()!.PlayAttackOrSkillAnimation();
            Actions.PurifyAction.CastTargetAmount(chosen, amount, Player);
        }

        private void Corrupt(int amount)
        {
            if (Target is { } chosen) Actions.CorruptAction.CastTargetAmount(chosen, amount, Player);
        }

        private void Give(Effect effect, int amount) => Target?.Get<UnitEffects>()!.AddEffect(effect, amount);
    }
}
