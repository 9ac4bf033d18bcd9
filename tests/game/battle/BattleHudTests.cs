/*
 * Checks what the player sees and touches around a battle: timer, banner, buttons, names, floating
 * texts, panels and the pause. Some tests load the gauntlet into the shared world and feed it
 * mouse and keys through its devices, others build an arena, which brings a world of its own.
 * Fades and delays take time, so nearly every check follows a number of world steps. Tests that
 * use the shared world directly have to enter it before they load a scene, since the game's
 * singletons are read from there.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class BattleHudTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Parts of a second are cut off, not rounded, so 59.9 stays at 59. Hours run on past a day: 25
    /// hours show as 25, not as 1.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(59.9, "00:00:59")]
    [InlineData(25 * 3600 + 3 * 60 + 4.9, "25:03:04")]
    public void The_timer_drops_parts_of_seconds(double seconds, string shown) => Assert.Equal("\t" + shown, RunTimer.Format(seconds));

    /// <summary>Whoever still reads the old text must not see it change.</summary>
    [Fact]
    public void A_banner_that_is_seen_fades_before_it_says_something_else()
    {
        using var _ = world.Enter();
        Look.Gauntlet.Load(world);
        world.Step();
        var banner = world.Scenes.FindFirst<TurnPanel>()!;
        // The rule concerns a banner that can be read, so the test first waits until it is fully
        // visible.
        while (banner.CanvasGroup.Alpha < 1)
            world.Step();
        var begun = banner.TurnText.Text;
        TurnManager.Instance.SetTurnWithNoActivations(TurnManager.Instance.EnemyTurn);
        var steps = 0;
        for (; banner.TurnText.Text == begun; steps++)
        {
            // Gives up after 20 steps, so a text that never changes fails the test instead of
            // hanging it.
            Assert.True(steps < 20);
            world.Step();
        }
        // Steps are multiplied by the time scale, which makes the length of the fade independent
        // of the speed the game runs at.
        Assert.InRange(steps * world.Clock.TimeScale, 17, 19);
        // The text may change when hardly anything of the banner is left to see.
        Assert.InRange(banner.CanvasGroup.Alpha, 0, .1f);
        Assert.Equal(LocalizationManager.Instance.GetLocalizedString("EnemyTurn"), banner.TurnText.Text);
        while (banner.CanvasGroup.Alpha > 0)
            world.Step();
    }

    [Fact]
    public void A_won_battle_has_no_turn_to_end_and_no_bowl_to_open()
    {
        using var _ = world.Enter();
        Look.Gauntlet.Load(world);
        world.Step();
        var states = GameStateManager.Instance;
        var button = world.Scenes.FindFirst<EndTurnButton>()!;
        while (!states.IsOnChooseActionState)
            world.Step();
        world.Step(2);
        // Tells the button that the hand has no corruption left, which would otherwise invite the
        // player to end the turn. It must stay unusable all the same.
        button.OnNoCorruptionOnPlayersHand(true);
        // Walks over a copy, because an enemy that falls may be taken out of the list during the
        // loop.
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ToArray())
            BattleActionsList.Instance.PurifyAction.CastTargetAmountPierce(enemy, 99, null);
        while (states.CurrentState != states.EndPlayerTurnState)
            world.Step();
        // Runs from the end of the won battle until the player may choose again, and checks the
        // button after each step on the way. During the end of the battle both bowls are shut and
        // the bag's counter is off.
        for (; !states.IsOnChooseActionState; world.Step())
        {
            Assert.False(button.Button.Interactable, $"{states.CurrentState?.Name}");
            if (states.CurrentState == states.EndOfBattleState)
                Assert.Equal(((false, false), false), (Bowls(), IsCounted()));
        }
        // In the next battle the bag can be opened again and shows its count, while the discard
        // bowl stays shut.
        Assert.Equal(((true, false), true), (Bowls(), IsCounted()));

        static bool IsCounted() => BattleReferences.Instance.DiceBagButton.Value!.Object.Get<DiceBagDiscardButton>()!.Counter.IsActive;

        static (bool, bool) Bowls() =>
            (IsOpen(BattleReferences.Instance.DiceBagButton), IsOpen(BattleReferences.Instance.DiscardPoolButton));

        static bool IsOpen(TransformReference bowl) => bowl.Value!.Object.Get<Button>()!.Interactable;
    }

    [Fact]
    public void A_bag_that_runs_short_says_so_below_the_draw_and_the_limit_of_the_hand()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var bag = AssetsReference.Asset<DrawPoolDescriptionData>("DiceBagButton");
        const string Always = "Next turn you draw 5 dice from here. You can hold up to 8 dice.";
        battle.Do(() => Assert.Equal(Always, bag.ButtonDescription));
        // Once the draw pool is empty the description gains its second line. The first line, with
        // both numbers, must not change.
        PlayerDiceHolder.Instance.DrawPool.ClearAllDices();
        Assert.Equal($"{Always}\nOnce the bag is empty, the used dice go back into it.", bag.ButtonDescription);
    }

    /// <summary>It would cover the last enemy at the start of every turn.</summary>
    [Fact]
    public void The_button_that_ends_the_turn_explains_itself_to_a_mouse_that_moves_and_not_to_one_left_there_or_held_down()
    {
        using var _ = world.Enter();
        Look.Gauntlet.Load(world);
        world.Step();
        while (!GameStateManager.Instance.IsOnChooseActionState)
            world.Step();
        var button = world.Scenes.FindFirst<EndTurnButton>()!;
        // A unit of the world measures 100 pixels and the middle of the picture lies at 960, 540,
        // so this turns the button's position into a place for the pointer.
        var place = button.Transform.Position * 100;
        world.Devices.MoveTo(960 + place.X, 540 + place.Y);
        world.Step(2);
        // The button is brought up to date while the pointer is already resting on it. The pointer
        // hasn't moved since, so no explanation may appear even after 60 steps.
        button.OnNoCorruptionOnPlayersHand(value: false);
        world.Step(60);
        var hover = button.MouseOverButtons;
        Assert.False(hover.MouseOver);
        // Three pixels are enough to count as a movement, and the pointer is still over the
        // button.
        world.Devices.MoveTo(963 + place.X, 540 + place.Y);
        world.Step(60);
        Assert.True(hover.ActionDescriptionPanel.IsAlive());
        button.OnNoCorruptionOnPlayersHand(value: true);
        world.Step(60);
        // Moves back and then holds the mouse down. After 25 steps the confirmation is at least
        // half filled, so the hold is plainly under way, and by then the explanation must be gone.
        world.Devices.MoveTo(960 + place.X, 540 + place.Y);
        world.Step(2);
        world.Devices.Press(MouseButton.Left);
        world.Step(25);
        Assert.InRange(button.SkipConfirmFilling.FillAmount, .5f, 1);
        Assert.False(hover.ActionDescriptionPanel.IsAlive());
    }

    [Fact]
    public void A_key_that_is_held_on_ends_only_one_turn()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy();
        var ends = 0;
        battle.Do(() => TurnManager.Instance.EnemyTurn.OnStartTurnEvent.EventListeners += _ => ends++);
        // The key is pressed and never released. The count must still be 1 after another 120
        // steps, with the player free to choose.
        battle.World.Devices.Press(Key.Space);
        battle.Until(() => ends == 1).Do(static () => { });
        battle.World.Step(120);
        Assert.Equal((1, true), (ends, GameStateManager.Instance.IsOnChooseActionState));
    }

    [Fact]
    public void An_enemy_that_leaves_under_the_pointer_is_no_longer_lit_and_comes_back_unnamed()
    {
        using var _ = world.Enter();
        Look.Gauntlet.Load(world);
        world.Step(60);
        var enemy = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0];
        var name = enemy.Get<TargetInstance>()!.TooltipNameInstance!;
        // Name and outline are switched on as the pointer would do it. The name is checked to be
        // visible first, or its absence later would prove nothing.
        name.Fade(true, withDelay: false);
        enemy.Get<SpriteControl>()!.Highlight();
        world.Step(20);
        Assert.Equal(1, name.CanvasGroup.Alpha);
        PoolHandler.Instance.StoreObject(enemy);
        world.Step(20);
        Assert.Equal(0, enemy.Get<SpriteControl>()!.Skeleton!.Figure.Outline.A);
        // The pool hands out the enemy that was just stored, as its being active again confirms. A
        // name left visible from its former life would show up here.
        PoolHandler.Instance.GetObject(UnitTemplates.CorruptedAnimal);
        world.Step(2);
        Assert.Equal((true, 0f), (enemy.IsActive, name.CanvasGroup.Alpha));
    }

    /// <summary>Over the unit's die, which isn't the unit itself, the pointer has never come to the unit and can't leave it.</summary>
    [Fact]
    public void No_name_stays_over_a_unit_across_whose_die_a_purifying_one_was_dragged()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("TinBeetle").AgainstDummy();
        var beetle = battle.Sentinels[0];
        var name = beetle.Get<TargetInstance>()!.TooltipNameInstance!;
        var mouse = new Mouse(battle.World);
        var die = battle.Show(battle.Hand[0], new("Purify", 2));
        mouse.MoveTo(Gestures.PlaceOf(die.Object));
        // The button stays pressed to the end, so all that follows belongs to a single drag.
        mouse.Press();
        battle.World.Step();
        Hold(battle.Player);
        // The pointer goes to the sentinel's die and not to the sentinel, yet the name of the
        // sentinel appears with the reason why purifying is pointless. Moving on to the enemy has
        // to take it away again.
        Hold(battle.DieOf(beetle).Object);
        Assert.Equal((1, "Already pure"), (name.CanvasGroup.Alpha, name.NameTooltipText.Text));
        Hold(battle.Enemy);
        Assert.Equal(0, name.CanvasGroup.Alpha);

        // The 60 steps give names time to fade in or out before they are checked.
        void Hold(SceneObject over)
        {
            mouse.MoveTo(Gestures.PlaceOf(over));
            battle.World.Step(60);
        }
    }

    /// <summary>Else they would hang in the air over a body that has burst.</summary>
    [Fact]
    public void The_effects_of_a_fallen_enemy_go_with_its_gauge_and_those_of_its_successor_are_seen()
    {
        // The second dummy keeps the battle going after the first has fallen.
        using var battle = Arena.With("Vevuvu").AgainstDummy(corruption: 1).AgainstDummy();
        var fallen = battle.Enemy;
        // Read before the fall, to dress the successor in the same data.
        var data = fallen.Get<CorruptedAnimalInitializer>()!.CorruptedAnimalData;
        battle.Cast("Purify", 5, on: fallen);
        Assert.True(fallen.Effects.Tray!.Object.IsHidden);
        PoolHandler
            .Instance.GetObject(UnitTemplates.CorruptedAnimal)
            .Get<CorruptedAnimalInitializer>()!
            .Initialize(data, startBattleInitialize: false);
        // That the fallen enemy is active again shows that the pool reused this very object. Its
        // tray, hidden by the fall, must therefore be shown again.
        Assert.Equal((true, false), (fallen.IsActive, fallen.Effects.Tray!.Object.IsHidden));
    }

    [Fact]
    public void The_name_of_an_enemy_makes_way_for_what_rises_from_it()
    {
        using var battle = Arena.With("Vevuvu").Against("TideCrab", 50);
        var name = battle.Enemy.Get<TargetInstance>()!.TooltipNameInstance!;
        name.Fade(value: true, withDelay: false);
        battle.World.Step(60);
        Assert.Equal(1, name.CanvasGroup.Alpha);
        battle.Give(battle.Enemy, "AfflictionEffect", 2);
        ExpectHiddenBy<OmenEffectFeedback>();
        var stats = battle.Enemy.EnemyCorruption;
        // Adds as much as the upper bound of over-corruption, which is enough to raise the alarm
        // from any starting value.
        stats.Corrupt((int)stats.MaxOverCorruption);
        ExpectHiddenBy<OverCorruptedFeedback>();

        void ExpectHiddenBy<T>()
            where T : FeedbackInstance
        {
            // Waits for the text to appear, at most 600 steps, and names the missing kind if none
            // comes.
            for (var steps = 0; FeedbackCanvas.Instance.Object.GetBelow<T>() is null; steps++)
            {
                Assert.True(steps < 600, $"No {typeof(T).Name} rose");
                battle.World.Step();
            }
            // For one second of game time the name has to be gone at every step, not just at the
            // end. After 300 further steps it must be back by itself.
            for (var risen = battle.World.Clock.Seconds; battle.World.Clock.Seconds < risen + 1; battle.World.Step())
                Assert.Equal(0, name.CanvasGroup.Alpha);
            battle.World.Step(300);
            Assert.Equal(1, name.CanvasGroup.Alpha);
        }
    }

    /// <summary>Names, effects and alarms, over the last of three enemies.</summary>
    [Fact]
    public void All_that_is_written_over_a_unit_stays_on_the_picture()
    {
        using var battle = Arena.With("Vevuvu").AgainstDummy().AgainstDummy().AgainstDummy();
        // The enemy furthest to the right is the one whose texts could run over the edge.
        var last = battle.Enemies.MaxBy(static enemy => enemy.Transform.Position.X)!;
        var name = last.Get<TargetInstance>()!.TooltipNameInstance!;
        name.UnitName = static () => "The Very Last Beast of the Reef";
        name.Fade(value: true, withDelay: false);
        var alarm = PoolHandler.Instance.GetObject(UnitTemplates.OverCorruptedFeedback);
        alarm.Get<OverCorruptedFeedback>()!.PlayOverCorruptedFeedback(last.Transform.Position);
        var effect = OmenEffectFeedback.Take();
        effect.PlayEffectFeedback(EffectsList.Instance.AfflictionEffect, 99, last.Transform.Position);
        battle.World.Step(30);
        // The picture is 1920 pixels wide, so its right edge lies 9.6 units from the middle. A
        // label's centre plus half its scaled width must not pass that, which is why a long name
        // and a two-digit amount are used.
        foreach (var label in (ReadOnlySpan<Label>)[name.NameTooltipText, alarm.GetBelow<Label>()!, effect.ValueText])
            Assert.True(
                label.Transform.Position.X + label.PreferredSize().X / 2 * label.Transform.WorldScale.X <= 9.6f,
                $"{label.Text} leaves the picture"
            );
    }

    [Fact]
    public void Escape_stops_the_battle_until_the_next_one_and_the_title_finds_time_and_sound_running()
    {
        using var _ = world.Enter();
        Look.Gauntlet.Load(world);
        world.Step(120);
        var time = world.Clock;
        // The same bus is read before, during and after the pause and again at the title, where a
        // pause carried over would leave the menu silent.
        var sounds = world.Sounds.Bus("bus:/SFX");
        Tap(Key.Escape);
        Assert.Equal((0f, true), (time.TimeScale, sounds.IsPaused));
        // Taken while time stands still. After the second Escape the clock must have gone on from
        // here, at the battle's own speed and not simply at 1.
        var seconds = time.Seconds;
        Tap(Key.Escape);
        Assert.Equal((GameplayHandler.Instance.GetTimeScaleSpeed(), false), (time.TimeScale, sounds.IsPaused));
        Assert.True(time.Seconds > seconds);
        // The battle is left from the pause menu, the one way in which a stopped clock could reach
        // the title.
        Tap(Key.Escape);
        Press("LeaveBattle");
        Press("LeaveBattle");
        world.Step(60);
        Assert.Equal(
            ("MainMenu", 1f, false, false),
            (world.Scenes.Active.Name, time.TimeScale, sounds.IsPaused, InputManager.Instance.IsPaused)
        );

        // The question's answer is called like the menu's entry that leads to it.
        void Press(string name)
        {
            world
                .Scenes.Active.Objects.SelectMany(static top => top.AllBelow<Button>())
                .Single(button => button.Object.Name == name && button.IsUsable)
                .Click();
            world.Step(30);
        }
    }

    /// <summary>
    /// Two of the keys open a panel and the third picks up a die. In either case the first Escape
    /// undoes just that, and the next one pauses.
    /// </summary>
    [Theory]
    [InlineData(Key.P)]
    [InlineData(Key.Q)]
    [InlineData(Key.Alpha1)]
    public void Escape_closes_a_panel_or_puts_a_die_back_and_only_the_next_one_pauses(Key opening)
    {
        using var _ = world.Enter();
        Look.Gauntlet.Load(world);
        world.Step();
        while (!GameStateManager.Instance.IsOnChooseActionState)
            world.Step();
        var input = InputManager.Instance;
        Tap(opening);
        Assert.True(IsBusy());
        Tap(Key.Escape);
        Assert.Equal((false, false), (IsBusy(), input.IsPaused));
        Tap(Key.Escape);
        Assert.True(input.IsPaused);

        // A panel leaves an action that closes it, a die in use leaves a current action, so this
        // covers both.
        bool IsBusy() => input.OpenedUICloseItAction is not null || BattleHandler.Instance.CurrentActionInstance is not null;
    }

    [Fact]
    public void Escape_closes_the_dice_that_lie_over_a_screen_and_not_the_screen_with_them()
    {
        using var _ = world.Enter();
        Look.Gauntlet.Load(world);
        world.Step(120);
        // The screen is opened first and the dice are shown over it, so two things are waiting to
        // be closed.
        var screen = Screen.Over("Reward", Layers.Node);
        screen.BackButton();
        screen.Open();
        world.Scenes.FindFirst<AllDiceButton>()!.ShowAllDiceButtonPressed();
        world.Step(30);
        Tap(Key.Escape);
        // The first Escape takes the dice away and leaves the screen open. The second closes the
        // screen, still without pausing the game.
        Assert.Equal((null, true), (InputManager.Instance.OpenedUICloseItAction, screen.IsOpen));
        Tap(Key.Escape);
        Assert.Equal((false, false), (screen.IsOpen, InputManager.Instance.IsPaused));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void The_timer_waits_for_the_end_of_the_tutorial(bool isPlayed, float alpha)
    {
        using var _ = world.Enter();
        // The timer is switched on in both cases, so the tutorial alone decides. Both values are
        // saved before the scene loads, as the timer may look at them when it starts.
        SaveSystem.Instance.RunTimerSetting.Save(value: true);
        SaveSystem.Instance.PlayedTutorial.Save(isPlayed);
        world.Scenes.Load(GameScenesUtils.BATTLE_SCENE_NAME);
        world.Step(60);
        Assert.Equal(alpha, world.Scenes.FindFirst<RunTimer>()!.FadeCanvasGroup.CanvasGroupAlpha);
    }

    /// <summary>
    /// Releases the key so that the next tap counts as a new press, and then waits for panels and
    /// fades to follow. It counts steps and not seconds, because game time stands still during a
    /// pause.
    /// </summary>
    private void Tap(Key key)
    {
        world.Devices.Press(key);
        world.Step(2);
        world.Devices.Release(key);
        world.Step(40);
    }
}
