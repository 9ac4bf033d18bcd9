/*
 * Runs the battle scene step by step and checks what its display does when turns, battles, enemies
 * or the pause change. Each test has a world of its own and, except for the timer's, enters it for
 * its whole length, as managers are reached through static instances. Some tests step until a
 * state or an alpha is reached, others for a fixed number of steps that lets movements end.
 */
using Ondrel.BattleActions;

namespace Ondrel.Tests;

public sealed class BattleHudTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The last row is 90184.9 seconds: 24 of its 25 hours are dropped as a whole day, and .9 is
    /// cut off, not rounded.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(59.9, "00:00:59")]
    [InlineData(25 * 3600 + 3 * 60 + 4.9, "01:03:04")]
    public void The_timer_drops_parts_of_seconds_and_whole_days(double seconds, string shown) =>
        Assert.Equal("\t" + shown, RunTimer.Format(seconds));

    /// <summary>Whoever still reads the old text must not see it change.</summary>
    [Fact]
    public void A_banner_that_is_seen_fades_before_it_says_something_else()
    {
        using var _ = world.Enter();
        world.Scenes.Load("BattleScene");
        world.Step();
        var banner = world.Scenes.FindFirst<TurnPanel>()!;
        // The turn may only change once the banner is fully seen, or the fade measured below would
        // be shorter.
        while (banner.CanvasGroup.Alpha < 1)
            world.Step();
        var begun = banner.TurnText.Text;
        TurnManager.Instance.SetTurnWithNoActivations(TurnManager.Instance.EnemyTurn);
        var steps = 0;
        for (; banner.TurnText.Text == begun; steps++)
        {
            // Ends the test if the text never changes, as the loop would then run forever.
            Assert.True(steps < 20);
            world.Step();
        }
        // A battle's clock can run faster than the steps, so steps are multiplied by its scale: at
        // 1.75, ten steps make 17.5.
        Assert.InRange(steps * world.Clock.TimeScale, 17, 19);
        Assert.InRange(banner.CanvasGroup.Alpha, 0, .1f);
        Assert.Equal(LocalizationManager.Instance.GetLocalizedString("EnemyTurn"), banner.TurnText.Text);
        while (banner.CanvasGroup.Alpha > 0)
            world.Step();
    }

    [Fact]
    public void A_won_battle_has_no_turn_to_end_and_no_bowl_to_open()
    {
        using var _ = world.Enter();
        world.Scenes.Load("BattleScene");
        world.Step();
        var states = GameStateManager.Instance;
        var button = world.Scenes.FindFirst<EndTurnButton>()!;
        while (!states.IsOnChooseActionState)
            world.Step();
        world.Step(2);
        // Clears the hand as a reason for the button to be off, so that only the state of the
        // battle can keep it off below.
        button.OnNoCorruptionOnPlayersHand(true);
        // Walks a copy, since an animal that is purified may leave the list during the loop.
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ToArray())
            BattleActionsList.Instance.PurifyAction.CastTargetAmountPierce(enemy, 99, null);
        while (states.CurrentState != states.EndPlayerTurnState)
            world.Step();
        // From the end of the won turn to the first choice in the next battle, the button is
        // checked in each step, before the world moves on.
        for (; !states.IsOnChooseActionState; world.Step())
        {
            Assert.False(button.Button.Interactable, $"{states.CurrentState?.Name}");
            if (states.CurrentState == states.EndOfBattleState)
                Assert.Equal((false, false), Bowls());
        }
        // In the new battle the dice bag can be opened again, but the discard pool can't yet.
        Assert.Equal((true, false), Bowls());

        static (bool, bool) Bowls() =>
            (IsOpen(BattleReferences.Instance.DiceBagButton), IsOpen(BattleReferences.Instance.DiscardPoolButton));

        static bool IsOpen(TransformReference bowl) => bowl.Value!.Object.Get<Button>()!.Interactable;
    }

    [Fact]
    public void An_enemy_that_leaves_under_the_pointer_is_no_longer_lit_and_comes_back_unnamed()
    {
        using var _ = world.Enter();
        world.Scenes.Load("BattleScene");
        world.Step(60);
        var enemy = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0];
        var name = enemy.Get<TargetInstance>()!.TooltipNameInstance!;
        // Name and outline are switched on directly, as if the pointer were on the enemy, and
        // nothing switches them off again before it is stored.
        name.Fade(true, withDelay: false);
        enemy.Get<SpriteControl>()!.Highlight();
        world.Step(20);
        Assert.Equal(1, name.CanvasGroup.Alpha);
        PoolHandler.Instance.StoreObject(enemy);
        world.Step(20);
        Assert.Equal(0, enemy.Get<SpriteControl>()!.Skeleton!.Figure.Outline.A);
        // The pool must hand out the animal just stored, as the check below looks at the same
        // object.
        PoolHandler.Instance.GetObject(UnitTemplates.CorruptedAnimal);
        world.Step(2);
        Assert.Equal((true, 0f), (enemy.IsActive, name.CanvasGroup.Alpha));
    }

    [Fact]
    public void Escape_stops_the_battle_until_the_next_one_and_the_title_finds_time_and_sound_running()
    {
        using var _ = world.Enter();
        world.Scenes.Load("BattleScene");
        world.Step(120);
        var time = world.Clock;
        var sounds = world.Sounds.Bus("bus:/SFX");
        Escape();
        Assert.Equal((0f, true), (time.TimeScale, sounds.IsPaused));
        var seconds = time.Seconds;
        Escape();
        // The battle's own speed must come back, not a plain 1.
        Assert.Equal((1.75f, false), (time.TimeScale, sounds.IsPaused));
        Assert.True(time.Seconds > seconds);
        // Pauses again, so that the battle is left with its clock stopped and its sounds paused.
        // The title must undo both.
        Escape();
        Press("LeaveBattle");
        Press("LeaveBattle");
        world.Step(60);
        Assert.Equal(
            ("MainMenu", 1f, false, false),
            (world.Scenes.Active.Name, time.TimeScale, sounds.IsPaused, InputManager.Instance.IsPaused)
        );

        void Escape()
        {
            // The key is held for two steps so that the press is noticed. The steps go on while
            // the clock's scale is 0.
            world.Devices.Press(Key.Escape);
            world.Step(2);
            world.Devices.Release(Key.Escape);
            world.Step(30);
        }

        // The question's answer is called like the menu's entry that leads to it.
        void Press(string name)
        {
            // Single fails unless exactly one usable button has the name, so the menu's entry must
            // not be usable while the question is open.
            world
                .Scenes.Active.Objects.SelectMany(static top => top.AllBelow<Button>())
                .Single(button => button.Object.Name == name && button.IsUsable)
                .Click();
            world.Step(30);
        }
    }
}
