/*
 * Checks where the action tooltip stands on the screen and which blocks of text it shows. Most
 * placement tests set hints such as Surroundings or obstacles on the shared panel, then call Open,
 * which names the subject, fills the panel, fades it in and lets the world run. Columns then
 * measures the result in world coordinates. Tests of the texts fill the panel directly and read it
 * through Blocks and Names. The hints have to be in place before the panel is opened, because the
 * world is stepped inside Open.
 */
using Hollowlantern.Core;
using Ondrel.BattleActions;

namespace Ondrel.Tests;

public sealed class TooltipTests : GameTest
{
    /// <summary>
    /// Every helper below reads this one panel. xUnit creates the class anew for each case, so the
    /// constructor runs before each of them.
    /// </summary>
    private readonly ActionDescriptionPanel panel;

    public TooltipTests()
    {
        // The template and the localized texts depend on what is loaded here, so the panel is
        // taken last, after a few steps of the world.
        World.Assets.Load(GameContent.Assets);
        Managers.Add<LocalizationManager>();
        World.Step(3);
        panel = Pool.GetObject(TooltipTemplates.Panel).Get<ActionDescriptionPanel>()!;
    }

    /// <summary>Small icons and whole panels, everywhere: the tooltip is whole, and what it is about can still be seen.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(3, true)]
    [InlineData(3, false)]
    [InlineData(9, true)]
    public void It_stays_on_the_screen_at_every_edge(int words, bool upwards)
    {
        // The subject is moved over a grid that reaches the edges. At size 1.2 and x = -9.4 it
        // spans -10 to -8.8 and so sticks out past the limit of -9.6 that the columns must keep.
        foreach (var size in (ReadOnlySpan<float>)[.4f, 1.2f])
            for (var x = -9.4f; x <= 9.4f; x += 1.88f)
            for (var y = -5.2f; y <= 5.2f; y += 1.04f)
            {
                var about = new Rect(x - size / 2, y - size / 2, size, size);
                Open(about, words, upwards);
                foreach (var column in Columns())
                {
                    Assert.True(column is { X: >= -9.6f, XMax: <= 9.6f, Y: >= -5.4f, YMax: <= 5.4f }, $"{column} for {about}");
                    // The comparisons are strict, so a column may touch the subject's edge but may
                    // not share any area with it.
                    Assert.False(
                        column.X < about.XMax && column.XMax > about.X && column.Y < about.YMax && column.YMax > about.Y,
                        $"{column} hides {about}"
                    );
                }
            }
    }

    /// <summary>
    /// Up is 1 if the first column lies wholly above the subject's centre, -1 if wholly below, and
    /// 0 if it spans that height. Right is the side on which the second column stands, or 0 without
    /// one. With nine words at x = 0 the second column goes right; at x = 8 there is no room for
    /// that and it goes left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 0)]
    [InlineData(0, 5, 0, -1, 0)]
    [InlineData(0, 0, 9, 0, 1)]
    [InlineData(8, 0, 9, 0, -1)]
    public void It_opens_above_or_below_or_beside_and_a_second_column_stands_where_there_is_room(
        float x,
        float y,
        int words,
        int up,
        int right
    )
    {
        // Takes half the size off, so that x and y are the centre of a subject one unit wide and
        // high.
        Open(new(x - .5f, y - .5f, 1, 1), words);
        Rect[] columns = [.. Columns()];
        Assert.Equal(
            up,
            columns[0].Y > y ? 1
                : columns[0].YMax < y ? -1
                : 0
        );
        Assert.Equal(right, columns.Length == 1 ? 0 : Math.Sign(columns[1].X - columns[0].X));
    }

    /// <summary>
    /// The subject lies inside the unit, yet the column must clear the whole unit. At x = -6 it
    /// stands to the right, at 3 and 8 to the left, which is each time the side of the screen's
    /// middle.
    /// </summary>
    [Theory]
    [InlineData(-6, 1)]
    [InlineData(3, -1)]
    [InlineData(8, -1)]
    public void What_belongs_to_a_unit_is_explained_beside_the_unit_towards_the_middle(float x, int side)
    {
        var unit = new Rect(x - 1.3f, -2.6f, 2.6f, 5);
        panel.ActionDescriptionInstancePositioner.Surroundings = unit;
        Open(new(x, -2.5f, .4f, .4f), words: 1);
        var column = Assert.Single(Columns());
        Assert.False(column.Intersects(unit));
        Assert.Equal(side, Math.Sign(column.Center.X - x));
    }

    /// <summary>Above the head of the last enemy it would seem to be about something else.</summary>
    [Fact]
    public void With_a_neighbour_beside_the_unit_it_stands_before_the_body_near_its_subject()
    {
        // The effect is at the foot of the unit, from y = -2.5 to -2.1, with the gauge just above
        // it from -2 to -1.4. The body begins at -1.2.
        var effect = new Rect(7, -2.5f, .4f, .4f);
        var gauge = new Rect(6, -2, 2.6f, .6f);
        var positioner = panel.ActionDescriptionInstancePositioner;
        positioner.Surroundings = new Rect(5.7f, -2.6f, 3, 5.5f);
        positioner.Body = new Rect(5.7f, -1.2f, 3, 4);
        NewObstacle(gauge);
        // This neighbour closes the left side up to x = 5.5, and the next obstacle closes the
        // space below y = -2.7 across nearly the whole width.
        NewObstacle(new(1, -2.6f, 4.5f, 5));
        NewObstacle(new(-9, -5.4f, 18.5f, 2.7f));
        Open(effect, words: 0);
        var column = Assert.Single(Columns());
        Assert.False(column.Intersects(gauge));
        // The column's lower edge must be between -1.4 and -1.1, so it covers part of the body but
        // leaves the gauge in sight.
        Assert.InRange(column.Y, gauge.YMax, gauge.YMax + .3f);
    }

    /// <summary>Beside a thing that is described already.</summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 0)]
    public void Without_its_description_it_explains_the_words_of_that_or_is_empty(int words, int blocks)
    {
        // One block describes the action and each word adds another. With two words there are
        // three blocks, and two remain once the description is left out. With none, nothing
        // remains and the panel counts as empty.
        Open(new(0, 0, 1, 1), words);
        Assert.Equal(1 + words, Blocks().Count);
        panel.LeaveOutDescription();
        Assert.Equal((blocks, blocks == 0), (Blocks().Count, panel.IsEmpty));
        // Opening again must bring the description back: leaving it out holds only until the panel
        // is next filled.
        Open(new(0, 0, 1, 1), words);
        Assert.Equal((1 + words, false), (Blocks().Count, panel.IsEmpty));
    }

    /// <summary>
    /// The subject is a single face that ends at y = -2.5, but the column has to begin at -1.3 or
    /// just above, the top of all the faces. Surroundings decides that height, not the subject.
    /// </summary>
    [Fact]
    public void A_face_on_a_card_is_explained_above_the_six_faces()
    {
        var faces = new Rect(-1.5f, -3.3f, 3, 2);
        panel.ActionDescriptionInstancePositioner.Surroundings = faces;
        panel.ActionDescriptionInstancePositioner.SparesNeighbours = true;
        Open(new(-.4f, -3.3f, .8f, .8f), words: 1);
        Assert.InRange(Assert.Single(Columns()).Y, faces.YMax, faces.YMax + .2f);
    }

    /// <summary>In short lines, the text would be too high to stand there.</summary>
    [Fact]
    public void Between_other_cards_a_longer_one_has_long_lines_and_stands_below_the_faces()
    {
        // The cards on both sides leave a gap only from x = -2 to 2, and below the faces there are
        // 1.9 units down to the screen's edge at -5.4.
        var faces = new Rect(-1.5f, -3.5f, 3, 2);
        NewObstacle(new(-5.5f, -3.5f, 3.5f, 3.5f));
        NewObstacle(new(2, -3.5f, 3.5f, 3.5f));
        // The label stands above the faces as a heading between the cards. The world is stepped
        // before the panel opens, so that the label is there by then.
        Widgets.NewScreen("Names", Layers.Menu).NewLabel("Starlight++", 0, -110, 300, 50);
        panel.ActionDescriptionInstancePositioner.Surroundings = faces;
        panel.ActionDescriptionInstancePositioner.SparesNeighbours = true;
        World.Step(2);
        Open(new(-.4f, -2.3f, .8f, .8f), words: 0);
        var column = Assert.Single(Columns());
        Assert.True(column.YMax < faces.Y, $"{column}");
        // At least one and a half times the usual width proves that the lines were made longer;
        // the text would otherwise need more height than there is.
        Assert.InRange(column.Width, 1.5f * TooltipTemplates.Width * TooltipTemplates.Scale, 9);
    }

    /// <summary>As tall as the screen, and no wider than the room beside a page.</summary>
    [Fact]
    public void A_long_list_stands_in_one_column_of_long_lines()
    {
        // This fills the panel without Open, because it needs a plain text of thirty lines instead
        // of an action with tags. No subject is given either.
        panel.InitializeButtonDescription(
            new()
            {
                NameWithoutLocalization = "List",
                DescriptionWithoutLocalization = string.Concat(Enumerable.Repeat("- One line of many.\n", 30)),
            }
        );
        panel.Fade(fadeIn: true, null, 0);
        World.Step(14);
        var column = Assert.Single(Columns());
        // The screen is 10.8 units high, so the upper limit leaves a little room at its edges; the
        // lower one makes sure that the list really is tall.
        Assert.InRange(column.Height, 5, 10.4f);
        Assert.Equal(TooltipTemplates.WidthOfList * TooltipTemplates.Scale, column.Width, .01f);
    }

    /// <summary>
    /// Three words make four blocks, too many for one column here. Both columns must keep clear of
    /// the faces and of both neighbouring cards.
    /// </summary>
    [Fact]
    public void Between_other_cards_what_is_too_high_for_one_column_stands_above_the_faces_in_two()
    {
        var faces = new Rect(-1.5f, -3.3f, 3, 2);
        Rect[] others = [new(-5.5f, -5, 3.5f, 3.5f), new(2, -5, 3.5f, 3.5f)];
        foreach (var other in others)
            NewObstacle(other);
        panel.ActionDescriptionInstancePositioner.Surroundings = faces;
        panel.ActionDescriptionInstancePositioner.SparesNeighbours = true;
        Open(new(-.4f, -3.3f, .8f, .8f), words: 3);
        List<Rect> columns = [.. Columns()];
        Assert.Equal(2, columns.Count);
        Assert.DoesNotContain(columns, column => column.Intersects(faces) || others.Any(other => other.Intersects(column)));
    }

    /// <summary>What is too high for that stands beside them, as low as it can, and rather in two columns than far up.</summary>
    [Theory]
    [InlineData(0, false, -2.3f)]
    [InlineData(2, true, -5.2f)]
    public void A_page_can_have_its_things_explained_below_all_of_them(int words, bool isBeside, float edge)
    {
        // The row covers x from 0 to 9 and y from -2.2 to 3.8, so there is free space below it and
        // to its left.
        var row = new Rect(0, -2.2f, 9, 6);
        panel.ActionDescriptionInstancePositioner.Surroundings = row;
        panel.ActionDescriptionInstancePositioner.StandsBelow = true;
        Open(new(4, 1, 1, 1), words);
        List<Rect> columns = [.. Columns()];
        Assert.DoesNotContain(columns, column => column.Intersects(row) || column.YMax > -1);
        Assert.Equal(isBeside, columns[0].XMax < row.X);
        // A single block fits below, with its top at -2.3, a tenth under the row. Three blocks go
        // beside it and are measured at the bottom instead: -5.2 is 0.2 above the screen's edge.
        Assert.Equal(edge, isBeside ? columns[0].Y : columns[0].YMax, .01f);
    }

    /// <summary>
    /// While the slots are shown, the column may not cover them. Once they are inactive, the same
    /// subject gets its column right above itself, at -3.5 to -3.3, where it reaches over the place
    /// of the slots.
    /// </summary>
    [Fact]
    public void An_obstacle_is_left_in_sight_for_as_long_as_it_is_shown()
    {
        var die = new Rect(-.5f, -4.5f, 1, 1);
        var slots = new Rect(-2, -3.2f, 4, 2);
        var obstacle = NewObstacle(slots);
        Open(die, words: 0);
        Assert.False(Columns().Single().Intersects(slots));
        obstacle.SetActive(false);
        Open(die, words: 0);
        Assert.InRange(Columns().Single().Y, die.YMax, die.YMax + .2f);
    }

    /// <summary>
    /// Both actions get the same flag, but only the first one's blocks change places. Those of the
    /// second come as effect, tag and further action in both cases.
    /// </summary>
    [Theory]
    [InlineData(true, "Affliction", "Convert", "Reroll")]
    [InlineData(false, "Reroll", "Affliction", "Convert")]
    public void Only_the_first_action_chooses_the_order_of_its_blocks(bool effectsFirst, params string[] firstBlocks)
    {
        var first = NewAction("AfflictionEffect", "ConvertTag", "RerollAction");
        var second = NewAction("DoomEffect", "ExhaustTag", "DrawAction");
        panel.Initialize(TwoActions(first, second), "", null, upAlignment: true);
        // The first two names are the blocks of the actions themselves. A third "Convert" comes
        // from the tag, which has the same name but still gets its own block.
        Assert.Equal(["Convert", "Convert", .. firstBlocks, "Doom", "Exhaust", "Draw"], Names());

        BattleAction NewAction(string effect, string tag, string further) =>
            new ConvertAction
            {
                BaseBattleActionData = new()
                {
                    ActionID = "Convert",
                    Effects = [World.Assets.Find<Effect>(effect)!],
                    Tags = [World.Assets.Find<Tag>(tag)!],
                    ActionFaceForDescriptions = [new() { BattleAction = World.Assets.Find<BattleAction>(further)! }],
                    ShowEffectsAndTagsBeforeActionFaceForDescriptions = effectsFirst,
                },
            };
    }

    /// <summary>
    /// The first two names are the actions' own blocks, and explanations follow. Light Shield is
    /// explained only in the last case, where neither action has that name; in the others its own
    /// block already tells of it.
    /// </summary>
    [Theory]
    [InlineData("PlayerSelfLightShield", "PlayerSelfLightShield", "Light Shield", "Light Shield")]
    [InlineData("PlayerSelfSafeguard", "PlayerSelfLightShield", "Safeguard", "Light Shield")]
    [InlineData("PlayerSelfSafeguard", "ShieldBash", "Safeguard", "Shield Bash", "Light Shield")]
    public void What_a_face_gives_is_told_in_its_own_block_and_nothing_is_explained_twice(
        string first,
        string second,
        params string[] names
    )
    {
        panel.Initialize(TwoActions(Find(first), Find(second)), "", null, upAlignment: true);
        Assert.Equal(names, Names());

        BattleAction Find(string name) => World.Assets.Find<BattleAction>(name + "Action")!;
    }

    /// <summary>An enemy needs no telling, and neither does a player who can let such dice wait.</summary>
    [Fact]
    public void Who_must_use_a_die_is_told_so_whether_it_lies_in_the_hand_or_before_a_sentinel()
    {
        Assert.Equal(["Corrupt", "Must be used"], Told(new PlayerDice()));
        Assert.Equal(["Corrupt", "Must be used"], Told(new CompanionDice()));
        Assert.Equal(["Corrupt"], Told(new CorruptedAnimalDice()));
        // The handler is a shared instance and nothing here takes the entry out again, so this
        // case must come after those that expect the second block.
        StartBattleStartEndTurnOmensHandler.Instance.PerpetualClockOmenAction.Add(new PerpetualClockOmenData());
        Assert.Equal(["Corrupt"], Told(new PlayerDice()));

        IEnumerable<string> Told(Dice dice)
        {
            // The kind of die passed here is the only thing that differs between the calls, so it
            // alone decides whether the second block appears.
            panel.Initialize(new("", 2, World.Assets.Find<BattleAction>("CorruptAction")!), "", dice, upAlignment: true);
            return Names().Select(static name => new RichText(name).Plain);
        }
    }

    /// <summary>A second action hits the player, whoever casts it.</summary>
    [Fact]
    public void A_sentinel_that_corrupts_itself_takes_the_corruption_and_not_the_player()
    {
        var corrupt = World.Assets.Find<BattleAction>("SelfCorruptAction")!;
        // TwoActions gives the face the value 2 and sets none for its second action, which is why
        // the second sentence speaks of 0.
        Assert.Equal(["You take 2 corruption.", "You take 0 corruption."], Told(new PlayerDice()));
        Assert.Equal(["This sentinel takes 2 corruption itself.", "You take 0 corruption."], Told(new CompanionDice()));

        IEnumerable<string> Told(Dice dice)
        {
            panel.Initialize(TwoActions(corrupt, corrupt), "", dice, upAlignment: true);
            // Only the first two blocks belong to the actions; whatever is explained after them is
            // left aside.
            return Blocks().Take(2).Select(static block => new RichText(block.ActionDescriptionText.Text).Plain);
        }
    }

    [Fact]
    public void An_option_that_gives_a_certain_die_shows_its_faces()
    {
        // The option fills the panel by itself. The six faces are expected in one block, grouped
        // by action: four that purify and two that corrupt.
        var option = World.Assets.Find<EventAction>("BottleDie")!;
        Assert.True(option.EventActionWithTooltip);
        option.InitializeActionDescriptionPanel(panel);
        var block = Assert.Single(Blocks());
        Assert.Equal("Starlight++", block.ActionNameText.Text);
        Assert.Equal("Purify 8, 8, 8, 7\nCorrupt 2, 2", new RichText(block.ActionDescriptionText.Text).Plain);
    }

    /// <summary>
    /// Each case sets other fields of the data and compares name and description together. The text
    /// "Chapter {0}" shows what fills its gap: the given value, the shards' amount, the word for a
    /// click, or nothing, in which case the braces stay.
    /// </summary>
    [Fact]
    public void A_button_takes_its_texts_from_where_its_data_says()
    {
        var shards = new StarShardsCustomButtonDescriptionData { StarShards = new() { GoldAmount = 7 } };
        Assert.Equal("Dice bag: Chapter 4", Shown(new() { ButtonName = "DiceBag", DifferentIDForDescription = "Chapter" }, firstValue: 4));
        Assert.Equal(
            "Chapter {0}: Chapter {0}",
            Shown(
                new()
                {
                    ButtonName = "Chapter",
                    IgnoreName_NEnding = true,
                    IgnoreDescription_DEnding = true,
                }
            )
        );
        Assert.Equal(
            "Y: Chapter 7",
            Shown(
                new()
                {
                    DifferentIDForName = "Y",
                    DifferentIDForDescription = "Chapter",
                    CustomButtonDescriptionData = shards,
                }
            )
        );
        Assert.Equal(
            "Y: Chapter Click",
            Shown(
                new()
                {
                    DifferentIDForName = "Y",
                    DifferentIDForDescription = "Chapter",
                    EnableCustomJoystickAndMountFormat = true,
                }
            )
        );
        // A name of several words is broken after the first one unless the data forbids it, as the
        // next case does.
        Assert.Equal("Old\nMark II: a", Shown(new() { NameWithoutLocalization = "Old Mark II", DescriptionWithoutLocalization = "a" }));
        Assert.Equal(
            "Old Mark II: a",
            Shown(
                new()
                {
                    NameWithoutLocalization = "Old Mark II",
                    DescriptionWithoutLocalization = "a",
                    IgnoreNameLineBreakCheck = true,
                }
            )
        );

        string Shown(ButtonDescriptionData data, int firstValue = -1)
        {
            // The same panel is filled again for every case. That just one block is found also
            // proves that the one before has gone.
            panel.InitializeButtonDescription(data, firstValue);
            var block = Assert.Single(Blocks());
            return $"{block.ActionNameText.Text}: {block.ActionDescriptionText.Text}";
        }
    }

    /// <summary>
    /// The sentences are compared whole. They share their beginning but differ in what is taken and
    /// when, so a change to a common fragment can break several cases at once.
    /// </summary>
    [Theory]
    [InlineData("AfflictionTag", "Any unit with X Affliction takes X corruption at the end of its turn.")]
    [InlineData("RuinTag", "Any unit with X Ruin takes X corruption at the start of its turn, then Ruin falls by 1.")]
    [InlineData("TwilightSigilTag", "Any unit with X Twilight Sigil takes X purification whenever you convert a die.")]
    public void Tags_are_put_together_from_fragments(string tag, string description) =>
        Assert.Equal(description, World.Assets.Find<Tag>(tag)!.GetTagDescription());

    /// <summary>
    /// Places an obstacle by world coordinates. A Rect starts at its lower left corner while the
    /// object is placed by its centre, hence the conversion. The object is returned so that a test
    /// can switch it off.
    /// </summary>
    private static SceneObject NewObstacle(Rect place)
    {
        var obstacle = SceneObject.NewRect("Obstacle");
        obstacle.Transform.Position = new(place.Center, 0);
        ((RectTransform)obstacle.Transform).SizeDelta = place.Size;
        // The pointer needn't hit it: a heading is in the way too.
        obstacle.Add<Plain>(static area => area.IsPointerTarget = false);
        obstacle.Add<TooltipObstacle>();
        return obstacle;
    }

    private List<ActionDescriptionInstance> Blocks() => panel.Object.AllBelow<ActionDescriptionInstance>();

    /// <summary>
    /// The texts are read only when the sequence is enumerated, so a result must be used up before
    /// the panel is filled again.
    /// </summary>
    private IEnumerable<string> Names() => Blocks().Select(static block => block.ActionNameText.Text);

    private static ActionFace TwoActions(BattleAction first, BattleAction second) =>
        new("", 2, first) { SecondBattleAction = second, EnableSecondAction = true };

    /// <summary>
    /// Shows the panel for a subject with one description and as many explained words as asked for.
    /// The steps at the end let fading and placing take effect before anything is measured.
    /// </summary>
    private void Open(Rect about, int words, bool upwards = true)
    {
        var action = new ConvertAction
        {
            BaseBattleActionData = new()
            {
                ActionID = "Reroll",
                Tags = [.. Enumerable.Range(0, words).Select(static number => new Word { TagID = $"{number}" })],
            },
        };
        panel.ActionDescriptionInstancePositioner.Subject = about;
        panel.Initialize(new ActionFace("", 2, action), "", null, upwards);
        panel.Fade(fadeIn: true, null, 0);
        World.Step(14);
    }

    private IEnumerable<Rect> Columns()
    {
        // The main column comes first, which the tests rely on when they take columns[0].
        // Measuring happens during enumeration, so a list is made where several checks need the
        // same state.
        foreach (var column in new[] { panel.Column, panel.ExtraColumn })
        {
            if (!column.Object.IsActive)
                continue;
            // Both corners are converted to world coordinates, so the size includes the panel's
            // scale and can be compared with the subject's rectangle.
            var low = column.PointToWorld(new(column.Rect.Position, 0));
            var high = column.PointToWorld(new(column.Rect.Position + column.Rect.Size, 0));
            yield return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    /// <summary>One of many that are explained alike.</summary>
    private sealed class Word : Tag
    {
        /// <summary>
        /// Borrows a localized text that exists already. All words therefore look alike and have
        /// equal height, and only their number changes the layout.
        /// </summary>
        protected override string NameKey => "Convert_N";

        public override string GetTagDescription() => Texts.GetLocalizedString("Convert_T");
    }
}
