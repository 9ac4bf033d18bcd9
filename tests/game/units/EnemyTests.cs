/*
 * Checks the enemies of a battle from spawn to departure: their strength, their strikes, their
 * minions, their gauges and how they run off. Kind builds the data of an enemy, Meet spawns it
 * through the shared panel, and Stats gives its meter. For an attack, Throw lays out dice with
 * known values and TakeTurn plays the activations one by one. Blows, fades and arrivals take time,
 * so tests step the world before they look at the outcome.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class EnemyTests : BattleTest
{
    private const int Endless = CorruptedAnimalCorruptionStats.INFINITY_CORRUPTION_VALUE;

    /// <summary>
    /// Its BattleCorruptedAnimals is the plan of the battle. Meet spawns without touching that
    /// plan, so a test can make the plan differ from the enemies on the field.
    /// </summary>
    private readonly CorruptedAnimalsPanel panel;

    public EnemyTests() => panel = new SceneObject("Enemies").Add<CorruptedAnimalsPanel>();

    /// <summary>The battles of an area lie on the levels 0, 2 and 5.</summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(2, 15)]
    [InlineData(5, 20)]
    [InlineData(4, 10)]
    [InlineData(5, 10, true)]
    public void Enemies_are_the_stronger_the_further_the_player_has_come(int level, int corruption, bool isAmbush = false)
    {
        // The range is shared out by the place of the level among the battles, not by the level
        // itself: first, second and third of three give 10, 15 and 20. Level 4 is not in the list
        // and gets the lower bound, and so does an ambush, even on level 5.
        MapHandler.Instance.BattleIndexes.AddRange([0, 2, 5]);
        Whereabouts.StandOn(NodeEnum.BATTLENORMAL, level: level);
        TurnManager.Instance.AmbushBattle = isAmbush;
        Assert.Equal(corruption, Stats(Meet(new(10, 20))).MaxCorruption);
    }

    [Fact]
    public void The_only_battle_of_an_area_is_as_easy_as_its_first()
    {
        // With a single battle there is no distance between first and last to share the range
        // over, so the lower bound has to come out.
        MapHandler.Instance.BattleIndexes.AddRange([3]);
        Assert.Equal(10, Stats(Meet(new(10, 20))).MaxCorruption);
    }

    [Fact]
    public void A_grim_exchange_rounds_its_share_down_and_spares_the_endless_and_those_who_come_later()
    {
        RunModifiersManager.Instance.GrimExchangeRunModifier = new() { OmenLogicActionFaces = [], LoseCorruptionPercentage = 30 };
        // The share is rounded down, not the result: 30 percent of 45 is 13.5, so 13 are lost and
        // 32 remain.
        Assert.Equal(32, Stats(Meet(new(45, 45))).MaxCorruption);
        Assert.Equal(Endless, Stats(Meet(new(Endless, Endless))).MaxCorruption);
        // Minions come by another way than Meet and keep their full 45.
        panel.OnSpawnMinions([Kind(new(45, 45))]);
        World.Step(300);
        Assert.Equal(45, Stats(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[^1]).MaxCorruption);
    }

    [Fact]
    public void A_vengeful_one_acts_at_once_when_the_player_has_purified_it_often_enough()
    {
        var enemy = Meet(new(50, 50));
        var vengeance = CorruptedAnimalEffectsList.Instance.VengefulStabEffect;
        // The die is thrown beforehand so that the enemy has its 2 ready when vengeance comes due
        // in the player's turn.
        Throw(enemy, isBoosted: false);
        Give(enemy, vengeance, 2);
        Purify(Player);
        Purify(enemy);
        // The blow that came from the enemy itself does not count, so 2 has only gone down to 1.
        // The player's next one completes the count: the 2 of the die lands on him, and the effect
        // is back at 2.
        Assert.Equal((0, 1), (PlayerStats.CurrentCorruption, Amount(enemy, vengeance)));
        Purify(Player);
        Assert.Equal((2, 2), (PlayerStats.CurrentCorruption, Amount(enemy, vengeance)));

        void Purify(SceneObject source)
        {
            Stats(enemy).Purify(1, source);
            World.Step(200);
        }
    }

    [Fact]
    public void Some_can_not_be_purified()
    {
        var enemy = Meet(new(999, 999));
        var gauge = Stats(enemy).CorruptedAnimalCorruptionGauge;
        // An enemy with 999 shows the endless sign, and neither a plain 50 nor the endless amount
        // moves its meter.
        Assert.Equal(("∞", 999f), (gauge.CorruptionAmountText.Text, Stats(enemy).CurrentCorruption));
        Stats(enemy).Purify(50);
        Stats(enemy).Purify(EffectsValues.INFINITY_PURIFY);
        World.Step(60);
        Assert.Equal(("∞", 999f), (gauge.CorruptionAmountText.Text, Stats(enemy).CurrentCorruption));
    }

    [Fact]
    public void Too_much_corruption_makes_an_enemy_strike_out_of_turn_once()
    {
        var enemy = Meet(new(50, 50), overCorruption: 10);
        // The enemy is already full at 50, so what is added goes to its over-corruption. The 8
        // stay below the limit of 10, and nothing happens yet.
        Stats(enemy).Corrupt(8);
        World.Step(60);
        Assert.Equal((8, 0), (Stats(enemy).CurrentOverCorruption, PlayerStats.CurrentCorruption));
        // The first 5 pass the limit with 8 + 5 = 13 and call for the strike. The other two must
        // neither call for a second one nor be left over for later: the meter ends at 0 and the
        // player at 2, the amount that Kind gives this action.
        Stats(enemy).Corrupt(5);
        Stats(enemy).Corrupt(5);
        World.Step(60);
        Stats(enemy).Corrupt(5);
        World.Step(400);
        Assert.Equal((0, 2), (Stats(enemy).CurrentOverCorruption, PlayerStats.CurrentCorruption));
    }

    /// <summary>Also where the battle goes on without that enemy.</summary>
    [Fact]
    public void Minions_whose_master_is_gone_no_longer_strike_out_of_turn()
    {
        // The plan names a source that is never put on the field, so the enemy that Meet spawns is
        // a minion without a master. Its over-corruption gets to the limit of 10, yet the player
        // must still stand at 0 after 400 steps.
        panel.BattleCorruptedAnimals.CorruptedAnimals = [Kind(new(5, 5), isSource: true)];
        Stats(Meet(new(50, 50), overCorruption: 10)).Corrupt(10);
        World.Step(400);
        Assert.Equal(0, PlayerStats.CurrentCorruption);
    }

    /// <summary>Bodies without a clip for it lunge instead, so the battle always goes on.</summary>
    [Theory]
    [InlineData(true, true, "2 3")]
    [InlineData(false, true, "2")]
    [InlineData(true, false, "2 3")]
    public void What_the_dice_show_is_cast_in_order_when_the_blow_lands(bool isBoosted, bool hasClips, string blows)
    {
        var enemy = Meet(new(20, 20), hasClips: hasClips);
        var activation = Throw(enemy, isBoosted);
        var cast = new List<string>();
        // The player's meter tells only the sum, so each entry is what it holds beyond the blows
        // already listed: 2 - 0 = 2, then 5 - 2 = 3. The listener has to be in place before the
        // turn starts.
        Player.When(PlayerStats.OnPlayerPurifiedCorrupted, _ => cast.Add($"{PlayerStats.CurrentCorruption - cast.Sum(int.Parse)}"));
        TakeTurn(activation);
        Assert.Equal(blows, string.Join(' ', cast));
    }

    [Fact]
    public void An_enemy_that_falls_by_its_first_blow_does_not_strike_again()
    {
        var enemy = Meet(new(3, 3));
        // The plate answers the first blow of 2 and purifies the enemy, which has only 3. Had the
        // second die been cast as well, the player would stand at 5 and not at 2.
        Give(Player, Shared.VorpalPlateEffect, 5);
        TakeTurn(Throw(enemy, isBoosted: true));
        Assert.Equal((2, false), (PlayerStats.CurrentCorruption, CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Contains(enemy)));
    }

    [Theory]
    [InlineData(NodeEnum.BATTLEBOSS, false)]
    [InlineData(NodeEnum.BATTLENORMAL, true)]
    public void A_boss_s_battle_ends_with_him_whoever_else_still_stands(NodeEnum kind, bool goesOn)
    {
        Whereabouts.StandOn(kind);
        var boss = Meet(new(5, 5), isSource: true);
        // This second enemy is left untouched. On a normal node it keeps the battle going; on a
        // boss node the fall of the source is enough to end it.
        Meet(new(5, 5));
        Assert.True(CurrentCorruptedAnimals.Instance.IsAnyEnemyActive());
        Stats(boss).Purify(5);
        World.Step(30);
        Assert.Equal(goesOn, CurrentCorruptedAnimals.Instance.IsAnyEnemyActive());
    }

    [Fact]
    public void A_purified_animal_turns_and_runs_off_while_its_unit_waits_for_the_next_battle()
    {
        var enemy = Meet(new(5, 5));
        // Another enemy stays on the field, so the battle does not end with the first one.
        Meet(new(50, 50));
        var body = enemy.Get<SpriteControl>()!.Skeleton!;
        var scale = body.Transform.LocalScale;
        Stats(enemy).Purify(5);
        // Waits for the unit to be switched off, and fails after 600 steps instead of running
        // forever.
        for (var step = 0; enemy.IsActive; step++, World.Step())
            Assert.True(step < 600);
        // The body outlives its unit: it is still active, and already clean, when the unit is
        // gone.
        Assert.Equal((true, 0f), (body.Object.IsActive, body.Figure.Blight));
        World.Step(120);
        // It runs to the right, and the negated X scale shows that it has turned round.
        Assert.True(body.Transform.Position.X > enemy.Transform.Position.X);
        Assert.Equal(-scale.X, body.Transform.LocalScale.X);

        // The unit is used again for the next enemy, so all that the run-off changed has to be
        // undone: the blight is back at once, and later the body stands at its unit's place,
        // undissolved and facing the old way.
        Assert.Same(enemy, Meet(new(7, 7)));
        Assert.Equal((1f, 7f), (body.Figure.Blight, Stats(enemy).CurrentCorruption));
        World.Step(300);
        Assert.Equal((true, 0f, enemy.Transform.Position), (body.Object.IsActive, body.Figure.Dissolved, body.Transform.Position));
        Assert.Equal(scale, body.Transform.LocalScale);
    }

    [Fact]
    public void A_freed_animal_runs_off_once_it_has_spoken()
    {
        Managers.Add<LocalizationManager>();
        World.Step(3);
        var enemy = Meet(new(5, 5));
        Meet(new(50, 50));
        var body = enemy.Get<SpriteControl>()!.Skeleton!;
        var speaker = enemy.Get<UnitDialogue>()!;
        speaker.Initialize(AssetsReference.Asset<DialogueData>("ReefWhale"));
        Stats(enemy).Purify(5);
        var spoken = 0;
        for (var step = 0; step < 1200; step++, World.Step())
        {
            if (!speaker.IsSpeakingInPassing)
                continue;
            spoken++;
            // As long as it speaks, the body must not leave the place of its unit.
            Assert.Equal(enemy.Transform.Position.X, body.Transform.Position.X);
        }
        // Without this the test would also pass if the animal never said a word, since the check
        // in the loop would not run.
        Assert.True(spoken > 0);
        Assert.False(body.Object.IsActive);
    }

    [Fact]
    public void Each_blow_shakes_the_screen_alike_and_one_that_is_held_off_does_not()
    {
        List<(float Power, float Seconds)> shakes = [];
        Managers.When(ScreenShake.Instance.OnScreenShake, (power, seconds) => shakes.Add((power, seconds)));
        var enemy = Meet(new(50, 50));
        Give(enemy, Shared.ReinforcedEffect, 3);
        foreach (var amount in (ReadOnlySpan<int>)[5, 1, 12])
        {
            Stats(enemy).Purify(amount);
            World.Step(30);
        }
        // Three blows give two shakes, because the effect holds one off. Those that land differ in
        // amount but share power and length.
        Assert.Equal([(.13f, .2f), (.13f, .2f)], shakes);
    }

    /// <summary>A blow that frees is great, however small.</summary>
    [Theory]
    [InlineData(7, true, false)]
    [InlineData(8, true, true)]
    [InlineData(8, false, false)]
    [InlineData(3, true, true, 3)]
    public void The_picture_stands_still_at_great_blows_if_the_player_likes_effects(
        int amount,
        bool hasEffects,
        bool isHeld,
        int corruption = 50
    )
    {
        var effects = Managers.Add<VFXHandler>();
        World.Step();
        effects.SetVFXDisabled(!hasEffects);
        Stats(Meet(new(corruption, corruption))).Purify(amount);
        // A step in which the seen time does not move is one in which the picture stands still. Of
        // 50, a blow of 7 is too small for that and 8 is enough; 3 of 3 frees the animal and
        // counts as great.
        var heldSteps = 0;
        for (var step = 0; step < 60; step++, World.Step())
            if (World.Clock.SeenDelta == 0)
                heldSteps++;
        Assert.Equal(isHeld, heldSteps > 0);
        // The hold must be over within the 60 steps, with seen time running at its full pace
        // again.
        Assert.Equal(World.Clock.Delta, World.Clock.SeenDelta);
    }

    [Fact]
    public void A_unit_of_a_mod_shows_its_pictures()
    {
        var idle = Gallery.Shared.Find("sentinels/turtle");
        var broken = Gallery.Shared.Find("icons/gear");
        var kind = Kind(new(5, 5));
        // The pictures go into the data before the spawn: the first shows while the enemy stands,
        // the second once it is purified.
        kind.AnimationData.SetupModded(idle, broken);
        panel.SpawnCorruptedAnimal(kind, 0);
        var enemy = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0];
        var figure = enemy.Get<SpriteControl>()!.Skeleton!.Figure;
        Assert.Same(idle, figure.Still);
        Stats(enemy).Purify(5);
        World.Step(100);
        Assert.Same(broken, figure.Still);
    }

    [Fact]
    public void Called_minions_stand_on_both_sides_of_their_master()
    {
        var minion = Kind(new(5, 5));
        var boss = Kind(new(20, 20), isSource: true, minion: minion);
        panel.BattleCorruptedAnimals.CorruptedAnimals = [boss];
        panel.OnPopulateEnemies();
        TurnManager.Instance.SetTurn(TurnManager.Instance.PlayerTurn);
        World.Step();
        var row = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;
        new CreateAnomalyAction().Cast(row[0]);
        World.Step(300);
        // The first minion has taken place 0 and pushed the boss to place 1, so the second call
        // has to come from there. The row ends as minion, boss, minion.
        new CreateAnomalyAction().Cast(row[1]);
        World.Step(300);
        Assert.Equal(3, row.Count);
        Assert.Equal([minion, boss], row.Select(static enemy => enemy.EnemyData).Take(2));
        // The order in the list must match the order on the screen from left to right.
        Assert.Equal(
            row.Select(static enemy => enemy.Transform.Position.X).Order(),
            row.Select(static enemy => enemy.Transform.Position.X)
        );
    }

    [Fact]
    public void The_same_place_meets_the_player_in_the_same_order_again()
    {
        panel.BattleCorruptedAnimals.CorruptedAnimals = [Kind(new(20, 20), isSource: true), Kind(new(5, 5)), Kind(new(6, 6))];
        panel.OnPopulateEnemies();
        SceneObject[] before = [.. CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals];
        panel.OnPopulateEnemies();
        var row = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;
        // The plan names the source first, but it stands in the middle: 20, 5, 6 becomes 5, 20, 6.
        Assert.Equal([5, 20, 6], row.Select(static enemy => Stats(enemy).MaxCorruption));
        // Filling the row again takes the same units as before, so none may be left over from the
        // first time.
        Assert.All(before, enemy => Assert.Contains(enemy, row));
    }

    [Fact]
    public void One_or_two_animals_are_larger_than_each_of_three()
    {
        var ofThree = Meet(3)[0];
        Assert.All(Meet(3), size => Assert.Equal(ofThree, size));
        Assert.All([.. Meet(2), .. Meet(1)], size => Assert.True(size > ofThree));

        // Hides the outer Meet within this test. It fills the whole row from the plan and gives
        // the height of each figure; Y is used because turning round changes the sign of X.
        float[] Meet(int amount)
        {
            panel.BattleCorruptedAnimals.CorruptedAnimals = [.. Enumerable.Repeat(Kind(new(5, 5)), amount)];
            panel.OnPopulateEnemies();
            return
            [
                .. CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Select(static enemy =>
                    enemy.Get<SpriteControl>()!.Skeleton!.Figure.Transform.LocalScale.Y
                ),
            ];
        }
    }

    [Theory]
    [InlineData(false, "12 / 20")]
    [InlineData(true, "8 / 20")]
    public void The_gauge_ends_at_its_latest_value(bool tellsWhatIsPurified, string number)
    {
        var enemy = Meet(new(10, 10));
        var gauge = Stats(enemy).CorruptedAnimalCorruptionGauge;
        gauge.PurifyIncreasing = tellsWhatIsPurified;
        // The refill to 20 of 20 takes 2 seconds and is still under way when the purify of 8
        // arrives. The bar must end at 12 / 20 = .6 and not where the older fill was heading. The
        // flag changes only the number, which then counts the 8 purified and not the 12 left.
        Stats(enemy).ModifyMaxCorruption(20, 20, extraFillDuration: 2, changingToInfinityCorruption: false);
        Stats(enemy).Purify(8);
        World.Step(300);
        Assert.Equal((.6f, number), (gauge.GaugeFill.FillAmount, gauge.CorruptionAmountText.Text));
    }

    [Fact]
    public void A_purified_enemy_shows_zero_and_a_late_blow_does_not_raise_it()
    {
        var stats = Stats(Meet(new(5, 5)));
        // Nine is more than the 5 there are. The meter may go below zero, but the gauge has to
        // stop at "0 / 5".
        stats.Purify(9);
        World.Step(20);
        stats.Corrupt(3);
        Assert.True(stats.CurrentCorruption <= 0);
        Assert.Equal("0 / 5", stats.CorruptedAnimalCorruptionGauge.CorruptionAmountText.Text);
    }

    [Fact]
    public void A_refill_to_no_end_changes_the_gauge_and_leaves_the_meter_s_own_flag_alone()
    {
        var stats = Stats(Meet(new(5, 5)));
        // The change is told by the last argument. It gives the gauge its sign and tooltip, but
        // InfinityCorruption stays false, so that flag can not be used to recognise such a refill.
        stats.ModifyMaxCorruption(Endless, Endless, extraFillDuration: 0, changingToInfinityCorruption: true);
        World.Step(60);
        var gauge = stats.CorruptedAnimalCorruptionGauge;
        Assert.Equal(("∞", false), (gauge.CorruptionAmountText.Text, stats.InfinityCorruption));
        Assert.Equal("EndlessEnemyGauge", gauge.Object.Get<MouseOverButtons>()!.ButtonDescriptionData!.Name);
    }

    [Theory, InlineData(false, "EnemyGauge"), InlineData(true, "LedEnemyGauge")]
    public void The_gauge_says_whom_to_free(bool hasSource, string tooltip)
    {
        // The tooltip follows the plan of the battle: the enemy met below is no source itself in
        // either case.
        panel.BattleCorruptedAnimals.CorruptedAnimals = [Kind(new(5, 5), isSource: hasSource)];
        var gauge = Stats(Meet(new(5, 5))).CorruptedAnimalCorruptionGauge;
        Assert.Equal(tooltip, gauge.Object.Get<MouseOverButtons>()!.ButtonDescriptionData!.Name);
    }

    [Fact]
    public void Two_calls_for_minions_fill_the_free_places_and_no_more()
    {
        Meet(new(50, 50), isSource: true);
        panel.OnSpawnMinions([Kind(new(5, 5))]);
        // The second call comes before any step has passed, so it must reckon with the minion
        // already called. The master and one minion from each call make 3.
        panel.OnSpawnMinions([Kind(new(5, 5))]);
        World.Step(600);
        Assert.Equal(3, CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count);
    }

    [Fact]
    public void Pop_ups_keep_their_pace_when_the_queue_is_started_twice()
    {
        var feedbacks = Meet(new(50, 50)).Effects.UnitFeedbackHandler;
        List<int> shownAt = [];
        // The pop-ups capture this variable and not its value, so each one notes the step at which
        // it is shown. It therefore has to be declared outside the loop that counts it up.
        var step = 0;
        for (var i = 0; i < 3; i++)
            feedbacks.EnqueueOmenFeedbackAndPlay(() => shownAt.Add(step));
        // A second start must not set off a second run through the queue, which would bring the
        // pop-ups closer together than 19 steps.
        feedbacks.EnqueueStartFeedbacksRoutineActionsQueueState();
        for (; step < 200; step++)
            World.Step();
        Assert.Equal([19, 19], [shownAt[1] - shownAt[0], shownAt[2] - shownAt[1]]);
    }

    [Fact]
    public void A_held_pose_outlasts_a_flinch()
    {
        var body = Meet(new(50, 50)).Get<SpriteControl>()!;
        body.PlayAnimationForced(AnimationType.Skill, AnimationChangeType.StayInTheNewAnimationNotLooping);
        World.Step(60);
        // The flinch takes over for a moment. Afterwards the body must go back to the held skill
        // pose and not to idle.
        body.OnReceivePurify();
        Assert.True(body.IsAnimationPlaying(AnimationType.ReceiveDamage));
        World.Step(120);
        Assert.True(body.IsAnimationPlaying(AnimationType.Skill));
    }

    [Fact]
    public void Freezing_costs_as_many_dice_as_there_is_of_it()
    {
        var enemy = Meet(new(20, 20));
        var activation = Throw(enemy, isBoosted: true);
        // The enemy has a 2 and a 3 on its dice, and one stack of freezing takes the first of
        // them. Only the 3 lands, where both would make 5.
        Give(enemy, CorruptedAnimalEffectsList.Instance.FreezeEnemyEffect, 1);
        TakeTurn(activation);
        Assert.Equal(3, PlayerStats.CurrentCorruption);
    }

    private SceneObject Meet(RangedInt corruption, int overCorruption = 50, bool isSource = false, bool hasClips = true)
    {
        // The enemy just spawned is taken to be the last in the row.
        panel.SpawnCorruptedAnimal(Kind(corruption, overCorruption, isSource, hasClips), 0);
        return CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[^1];
    }

    private CorruptedAnimalData Kind(
        RangedInt corruption,
        int overCorruption = 50,
        bool isSource = false,
        bool hasClips = true,
        CorruptedAnimalData? minion = null
    )
    {
        // Dice and over-corruption use the same action, so whatever the enemy does can be read off
        // the player's meter.
        var corrupt = World.Assets.Find<CorruptAction>("CorruptAction")!;
        var body = World.Assets.Find<AnimationData>("Crab")!;
        // Without clips the body keeps its figure but knows only the idle state, so a strike finds
        // no clip of its own.
        return new()
        {
            CorruptedAnimalName = "Beast",
            AnimationData = hasClips
                ? body
                : new() { Figure = body.Figure, AnimationStates = [body.GetAnimationByType(AnimationType.Idle)!] },
            StartingCorruptionList = [corruption],
            MaxOverCorruptionList = [overCorruption],
            OverCorruptionActionList = [new(corrupt, 2)],
            StartingEffectsList = [new()],
            DiceList =
            [
                new CorruptedAnimalDice
                {
                    // The six faces carry the values 2 to 7, so a face's value is its index plus
                    // 2.
                    DiceTier = World.Assets.Find<DiceTier>("Enemy")!,
                    DiceFaces = [.. Enumerable.Range(2, 6).Select(value => new DiceFace("", value, corrupt))],
                },
            ],
            CorruptionSource = isSource,
            Minions = minion is null ? [] : [new() { MinionData = minion }],
        };
    }

    /// <summary>The enemy's first die shows 2, its second 3.</summary>
    private static CorruptedAnimalActivation Throw(SceneObject enemy, bool isBoosted)
    {
        var activation = enemy.EnemyActivation;
        // The boost has to be set before the dice are spawned, so that the second die comes with
        // them. Without it there may be no second die, and setting its face is skipped. Index 1 is
        // the face with the value 3.
        if (isBoosted)
            activation.Boosted(boost: true);
        activation.Spawn3DDice();
        activation.BoostDiceInstance?.SetDiceFaceIndex(1);
        return activation;
    }

    private void TakeTurn(CorruptedAnimalActivation activation)
    {
        // Each activation runs to its end before the next begins, so blows land in the order of
        // the dice. A routine that does not end within 600 steps fails the test. The 30 steps
        // afterwards let the effects of a blow, such as the fall of the enemy, take hold before
        // the next one.
        foreach (var step in activation.GetActivations())
        {
            var routine = RoutineHost.Instance.Run(step);
            for (var steps = 0; !routine.HasEnded; steps++, World.Step())
                Assert.True(steps < 600);
            World.Step(30);
        }
    }

    private static CorruptedAnimalCorruptionStats Stats(SceneObject enemy) => enemy.Get<CorruptedAnimalCorruptionStats>()!;
}
