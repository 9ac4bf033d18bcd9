/*
 * Sets up battles and reward pages, opens tooltips by mouse or pad and checks that they leave
 * visible what the player needs beside them. Begin builds a crowded battle and BeginPlain a sparse
 * one; both make the world that the static World property then returns. A test hovers or focuses,
 * steps the world until the tooltip has opened, and only then measures outlines. FindTooltips
 * supplies the open panels, FindNeeded, FindKeys and FindRead the things to keep clear, and
 * ShareOf the covered part. Hovers are ended and given steps to close before the next one starts.
 */
using Hollowlantern.Core;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Whoever reads about one thing in a battle still sees the others with which it is played.</summary>
public sealed class SightTests
{
    private const int StepsToOpen = 45,
        StepsToClose = 20,
        StepsToSettle = 120;

    /// <summary>So much of a thing may be covered.</summary>
    private const float Sliver = .25f;

    /// <summary>Both a key and a tooltip are drawn a little larger than they measure.</summary>
    private const float Rim = .1f;

    /// <summary>From the picture on a die to its edges.</summary>
    private const float AroundFace = .5f;

    private static World World => World.Current;

    [Theory]
    [InlineData("en", false)]
    [InlineData("en", true)]
    [InlineData("de", false)]
    [InlineData("de", true)]
    [InlineData("ja", true)]
    public void Tooltips_hide_no_dice_bars_virtues_or_keys(string language, bool withPad)
    {
        using var battle = Begin(withPad);
        Workshop.Speak(World, language);
        List<string> findings = [];
        // FindAll fixes the list before the first hover, so things that come or go while tooltips
        // open do not disturb the loop.
        foreach (var thing in AllOf<ZoomableInstance>().FindAll(thing => CanBeRead(thing, withPad)))
        {
            // Something may already have the focus, and its tooltip would otherwise be measured
            // along with the new one.
            InputManager.Instance.CurrentZoomableInstance?.EndHover();
            if (withPad)
                InputManager.Instance.GoToZoomableInstance(thing);
            else
                thing.BeginHover();
            World.Step(StepsToOpen);
            // AddRange draws the lazy findings while the tooltip is open; after EndHover there
            // would be nothing left to measure.
            findings.AddRange(FindCovered(thing).Select(covered => $"That of {Name(thing.Object)} hides {covered}"));
            thing.EndHover();
            World.Step(StepsToClose);
        }
        Expect.None(findings);
    }

    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    [InlineData("ja")]
    public void The_tooltip_of_a_virtue_that_finds_no_die_still_points_at_it(string language)
    {
        // The dice here all show the plain face, which gives this virtue nothing to work on.
        using var battle = BeginPlain("Convert");
        Workshop.Speak(World, language);
        Focus(battle.Virtue(0));
        World.Step(StepsToOpen);
        // Assert.Single also proves that exactly one tooltip is open, so the pointer that is
        // checked belongs to the focused virtue.
        Assert.True(Assert.Single(FindTooltips()).ActionDescriptionInstancePositioner.Pointer.Object.IsActive);
        Assert.Empty(FindCovered(battle.Virtue(0)));
    }

    [Fact]
    public void With_a_full_hand_the_tooltip_of_the_end_of_the_turn_still_points_at_its_button()
    {
        using var world = Workshop.NewWorld(1);
        using var _ = world.Enter();
        BattleSamples.FullestBattle();
        // Hovering directly, without the InputManager, stands for the mouse; tests with a pad go
        // through Focus.
        Assert.Single(AllOf<EndTurnButton>()).Object.Get<ZoomableInstance>()!.BeginHover();
        World.Step(StepsToOpen);
        Assert.True(Assert.Single(FindTooltips()).ActionDescriptionInstancePositioner.Pointer.Object.IsActive);
    }

    /// <summary>While a die has to be used, nothing stands between the two that would send the tooltip elsewhere.</summary>
    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    [InlineData("ja")]
    public void The_tooltip_of_the_end_of_the_turn_leaves_an_enemy_above_it_its_effects(string language)
    {
        using var battle = Arena.With("Vevuvu").Against("TideCrab", 20).Against("TideCrab", 20);
        Workshop.Speak(World, language);
        // The shown face is what forces a die to be used; the steps after it let the battle come
        // to rest before the hover.
        battle.Show(battle.Hand[0], new("Corrupt", 2));
        World.Step(StepsToSettle);
        Assert.Single(AllOf<EndTurnButton>()).Object.Get<ZoomableInstance>()!.BeginHover();
        World.Step(StepsToOpen);
        var tooltip = Assert.Single(FindTooltips()).Column.Object.GetDrawnOutline();
        // Effects may be touched at the edge: only one covered by more than a quarter fails.
        Assert.DoesNotContain(AllOf<EffectInstance>(), effect => ShareOf(effect.Object.GetOutline(), tooltip) > Sliver);
    }

    /// <summary>The first speaks of many words, and the last has a long rule, which stands below their explanations.</summary>
    [Theory]
    [InlineData("en", false, "BalanceOfReckoning", "PyramidalAnomaly", "SingingUrn")]
    [InlineData("en", true, "BalanceOfReckoning", "PyramidalAnomaly", "SingingUrn")]
    [InlineData("de", false, "BalanceOfReckoning", "PyramidalAnomaly", "SingingUrn")]
    [InlineData("de", true, "BalanceOfReckoning", "PyramidalAnomaly", "SingingUrn")]
    [InlineData("ja", true, "BalanceOfReckoning", "PyramidalAnomaly", "SingingUrn")]
    [InlineData("fr", true, "BalanceOfReckoning", "PyramidalAnomaly", "SingingUrn")]
    [InlineData("ru", true, "TridentofDepths", "TridentofDepths", "GlowingReactor")]
    public void The_words_of_an_offered_blessing_are_explained_beside_all_rules_names_and_buttons(
        string language,
        bool withPad,
        params string[] names
    )
    {
        using var node = new NodeTest("Telescope", withPad: withPad);
        Workshop.Speak(World, language);
        node.Offer();
        var offer = NodeTest.BlessingPanel!;
        // Replaces the blessings on offer with the named ones, so that the lengths of the texts
        // are known. A name may occur twice, as in the Russian case.
        offer.OnOmenRewardsGenerated([.. names.Select(static name => AssetsReference.Asset<OmenData>($"{name}OmenData"))]);
        World.Step(StepsToSettle);
        // Checked before any hover: each rule must fit its own box, apart from where the
        // explanations stand.
        Assert.All(offer.Object.AllBelow<ActionDescriptionInstance>(), static rule => Assert.True(rule.ActionDescriptionText.HasRoom));
        foreach (var card in offer.Cards)
        {
            if (withPad)
                Focus(card.Zoomable);
            else
                card.Zoomable.BeginHover();
            World.Step(StepsToOpen);
            var tooltip = Assert.Single(FindTooltips()).Column.Object.GetDrawnOutline();
            // Stricter than the share used in battle: a tooltip may not touch any of these
            // outlines at all.
            Assert.DoesNotContain(FindRead(), needed => needed.Intersects(tooltip));
            card.Zoomable.EndHover();
            World.Step(StepsToClose);
        }
    }

    /// <summary>The question follows the picked card, but not out of the picture.</summary>
    [Theory, InlineData(0), InlineData(4)]
    public void The_question_where_to_forge_hides_neither_heading_nor_cards(int card)
    {
        // The reward is changed in prepare, so that the page already opens with this single
        // forging reward.
        using var node = new NodeTest("DestroyDice", prepare: static () =>
            AssetsReference.Asset<ClearingReward>("DestroyDice").Rewards = [AssetsReference.Asset<Reward>("ForgePurify9Reward")]
        );
        var panel = node.EditPanel();
        node.Click(panel.DicePreviews[card].Object.GetBelow<DiceFaceInstance2DForge>()!);
        World.Step(StepsToOpen);
        var question = PoolEditBot.Question!.Screen.FirstFocus!.Object.Parent!.GetDrawnOutline();
        // The view is centred on zero, so the left edge may run from minus half the view to half
        // the view less the question's own width. In a view 16 wide, a question 6 wide may begin
        // between -8 and 2.
        Assert.InRange(question.X, -Camera.ViewWidth / 2, Camera.ViewWidth / 2 - question.Width);
        // Inactive and empty labels have outlines too, but nothing that could be hidden.
        var words = panel.Object.AllBelow<Label>().FindAll(static label => label.Object.IsActive && label.Text != "");
        Assert.DoesNotContain(words.Concat<Component>(panel.DicePreviews), part => part.Object.GetDrawnOutline().Intersects(question));
    }

    [Fact]
    public void While_dice_are_chosen_no_tooltip_touches_a_key()
    {
        using var battle = BeginPlain("Reroll");
        Focus(battle.Virtue(0));
        battle.Play(static hand => hand.Tap(Key.Return));
        World.Step(StepsToSettle);
        // Makes sure that Return really led to choosing dice; otherwise the check below would pass
        // or fail for another state.
        Assert.True(GameStateManager.Instance.IsOnChooseDiceState);
        var tooltip = Assert.Single(FindTooltips()).Column.Object.GetDrawnOutline();
        // The key is widened by Rim because it is drawn larger than its measured outline.
        Assert.DoesNotContain(FindKeys(), key => key.GetDrawnOutline().Expand(Rim).Intersects(tooltip));
    }

    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    [InlineData("ja")]
    public void A_tooltip_makes_way_for_the_line_that_says_why_something_cannot_be_used(string language)
    {
        using var battle = BeginPlain("Purify");
        Workshop.Speak(World, language);
        Focus(battle.Show(battle.Hand[0], new("Insight", 2)));
        World.Step(StepsToOpen);
        // Using the die is refused here, which brings up the line with the reason. The tooltip has
        // to move after it was already open, hence the second wait.
        battle.Play(static hand => hand.Tap(Key.Return));
        World.Step(StepsToOpen);
        var tooltip = Assert.Single(FindTooltips()).Column.Object.GetDrawnOutline();
        Assert.DoesNotContain(TooltipObstacle.GetOutlines(), obstacle => obstacle.Intersects(tooltip));
    }

    /// <summary>Whoever has picked something up has read about it, and now looks for a target.</summary>
    [Fact]
    public void What_is_held_has_no_tooltip()
    {
        using var battle = Begin(withPad: false);
        // One virtue and one die, since both can be picked up but lie in different places.
        foreach (var thing in (ActionInstance[])[battle.Virtue(0), battle.Hand[3]])
        {
            thing.BeginHover();
            World.Step(StepsToOpen);
            // Shows first that the thing does have a tooltip, without which the two checks for
            // none would prove nothing.
            Assert.Single(FindTooltips());
            Assert.True(thing.StartFollowingMouse());
            World.Step(StepsToClose);
            Assert.Empty(FindTooltips());
            thing.EndHover();
            World.Step(StepsToClose);
            // A second hover while the thing is still held must not bring the tooltip back.
            thing.BeginHover();
            World.Step(StepsToOpen);
            Assert.Empty(FindTooltips());
            // Letting go and settling returns the thing to its place, so that the next one starts
            // from a battle at rest.
            thing.StopFollowingMouse();
            World.Step(StepsToSettle);
        }
    }

    [Fact]
    public void What_keys_aim_hides_the_name_of_no_target()
    {
        using var battle = Begin(withPad: true);
        // The fourth die shows Purify, as dealt out in Begin, and can be aimed at the player as
        // well.
        var held = battle.Hand[3];
        Focus(held);
        battle.Play(static hand => hand.Tap(Key.Return));
        HashSet<TargetInstance> targets = [];
        // Each round measures the current target and then moves left. Eight moves may come round
        // to the same target again, which the set absorbs.
        for (var moves = 0; moves < 8; moves++)
        {
            World.Step(StepsToOpen);
            var target = InputManager.Instance.CurrentTargetInstance!;
            targets.Add(target);
            var name = target.TooltipNameInstance!.NameTooltipText;
            // The picture on the die may not reach the name either, so its outline is widened by
            // half a unit before the check.
            Assert.False(name.Object.OnScreen(name.TextArea).Intersects(held.Object.GetOutline().Expand(AroundFace)), Name(target.Object));
            battle.Play(static hand => hand.Tap(Key.LeftArrow));
        }
        // Guards the loop itself: had the arrow moved nothing, the same name would have been
        // checked eight times.
        Assert.Contains(targets, target => target.Object == battle.Player);
    }

    /// <summary>A player who reads small letters badly sees at most a window of 1280 by 720.</summary>
    [Fact]
    public void In_the_fullest_battle_every_digit_is_at_least_20_of_1080_high()
    {
        // The share of the font size that a digit fills. A size of 40 pixels gives digits 27.1
        // high, and anything below about 29.5 falls under the limit of 20. In a window 720 high,
        // 20 of 1080 are still about 13 pixels.
        const float HeightOfDigit = .677f;
        using var world = Workshop.NewWorld(1);
        using var _ = world.Enter();
        BattleSamples.PadBattle();
        Expect.None(
            from label in AllOf<Label>()
            where label is { Enabled: true, Object.IsActive: true } && label.PlainText.Any(char.IsDigit) && !IsSentence(label)
            let height = label.ShownFontSize * label.Transform.WorldScale.Y / UnitTemplates.PixelSize * HeightOfDigit
            where height < 20
            select $"{Name(label.Object)} shows '{label.PlainText}' {height:0.0} high"
        );

        // Texts with more than ten letters count as prose and are exempt; a label with exactly ten
        // is still measured.
        static bool IsSentence(Label label) => label.PlainText.Count(char.IsLetter) > 10;
    }

    /// <summary>As crowded as an ordinary battle gets, with dice that need many words.</summary>
    private static Arena Begin(bool withPad)
    {
        // The virtue at place 3 is left unset, and tests address the others by these numbers.
        var battle = Arena
            .With("Vevuvu")
            .WithVirtue(0, "Draw", 1)
            .WithVirtue(1, "Purify", 2)
            .WithVirtue(2, "Convert", 1)
            .WithVirtue(4, "Reroll", 2)
            .WithSentinel("TinBeetle", rolls: new("PlayerSelfLightShield", 2))
            .WithSentinel("VaneHare")
            .Against("TideCrab", 20)
            .Against("TideCrab", 20)
            .Against("TideCrab", 20)
            .Corrupted(2);
        if (withPad)
            battle.WithPad();
        // The order matters, because tests pick dice by place: the fourth is Purify. Zip stops at
        // the shorter side, so a smaller hand simply shows fewer of these faces.
        ShownFace[] faces = [new("Reroll", 2), new("Affliction", 3), new("Convert", 1), new("Purify", 2), new("SeaRequiem", 4)];
        foreach (var (die, face) in battle.Hand.Zip(faces))
            battle.Show(die, face);
        battle
            .Give(battle.Enemy, "BoostEffect", 2)
            .Give(battle.Enemy, "AfflictionEffect", 2)
            .Give(battle.Player, "LightShieldEffect", 3)
            .Give(battle.Player, "EmpowerEffect", 2);
        // Faces and effects come in over several steps; without the wait, outlines would be taken
        // in mid-movement.
        World.Step(StepsToSettle);
        return battle;
    }

    /// <summary>All dice purify, and one virtue can always be used.</summary>
    private static Arena BeginPlain(string virtue)
    {
        // The pad is part of this battle, so tests that use it can call Focus and press Return.
        var battle = Arena
            .With("Vevuvu")
            .WithPad()
            .WithVirtue(0, virtue, 1)
            .WithSentinel("TinBeetle", rolls: Arena.PlainFace)
            .WithSentinel("VaneHare", rolls: Arena.PlainFace)
            .Against("TideCrab", 20);
        // Hand dice get their face here, while those of the sentinels got it through rolls above.
        foreach (var die in battle.Hand)
            battle.Show(die, Arena.PlainFace);
        return battle;
    }

    /// <summary>
    /// Ends the old hover first, since callers go on to expect a single open tooltip.
    /// </summary>
    private static void Focus(ZoomableInstance thing)
    {
        InputManager.Instance.CurrentZoomableInstance?.EndHover();
        InputManager.Instance.GoToZoomableInstance(thing);
    }

    /// <summary>
    /// With a pad, only things that its navigation can reach are of interest; the mouse reaches
    /// each active one that explains itself.
    /// </summary>
    private static bool CanBeRead(ZoomableInstance thing, bool withPad) =>
        thing is { EnableActionDescriptionPanel: true, Object.IsActive: true }
        && (!withPad || InputManager.Instance.IsInVerticalList(thing));

    /// <summary>
    /// Dice share names, so they are told apart by owner, action and place. Other things are named
    /// by their two nearest parents, which may be missing and then leave a blank.
    /// </summary>
    private static string Name(SceneObject thing) =>
        thing.GetAbove<DiceInstance>() is { } die
            ? $"die {die.DiceOwnerEnum} {die.ActionFace.BattleAction?.Name} at {Gestures.PlaceOf(thing)}"
            : $"{thing.Parent?.Parent?.Name}/{thing.Parent?.Name}/{thing.Name} at {thing.GetOutline().Center}";

    private static IEnumerable<string> FindCovered(ZoomableInstance about)
    {
        // A tooltip can have a second column. Each is measured alone, since one box around both
        // would also take in the space between them.
        List<Rect> columns =
        [
            .. FindTooltips()
                .SelectMany(static tooltip => new[] { tooltip.Column, tooltip.ExtraColumn })
                .Where(static column => column.Object.IsActive)
                .Select(static column => column.Object.GetDrawnOutline()),
        ];
        // The thing being read about comes first, as it has to stay visible even if FindNeeded
        // does not list it.
        foreach (var thing in FindNeeded().Prepend(about.Object))
        foreach (var column in columns)
            if (ShareOf(thing.GetOutline(), column) is > Sliver and var share)
                yield return $"{share:p0} of {Name(thing)}";
    }

    /// <summary>Headings, names, rules, buttons and keys.</summary>
    private static IEnumerable<Rect> FindRead() =>
        AllOf<Button>()
            .Concat<Component>(AllOf<JoystickKeyboardGlyph>())
            .Where(static thing => thing.Object.IsActive)
            .Select(static thing => thing.Object.GetDrawnOutline())
            .Concat(TooltipObstacle.GetOutlines());

    /// <summary>
    /// A panel counts as open once it is more than half opaque, so one that is fading out is
    /// ignored after the closing steps.
    /// </summary>
    private static List<ActionDescriptionPanel> FindTooltips() =>
        AllOf<ActionDescriptionPanel>().FindAll(static tooltip => tooltip.CanvasGroup.Alpha > .5f);

    private static IEnumerable<SceneObject> FindNeeded() =>
        [
            .. AllOf<DiceInstance>().Select(static die => die.Object),
            .. AllOf<RuneInstance>().Select(static die => die.Object),
            .. AllOf<CorruptedAnimalCorruptionGauge>().Select(static gauge => gauge.Object),
            .. AllOf<CompanionCorruptionGauge>().Select(static gauge => gauge.Object),
            .. AllOf<PlayerHearts>().Select(static hearts => hearts.Object),
            .. AllOf<EndTurnButton>().Select(static button => button.Object),
            .. FindKeys(),
        ];

    /// <summary>
    /// A row counts as soon as it is faintly visible, whereas single prompts within it may be
    /// switched off and are dropped.
    /// </summary>
    private static IEnumerable<SceneObject> FindKeys() =>
        AllOf<BattleJoystickKeyboardGlyphPanel>()
            .Where(static row => row.FadeCanvasGroup.CanvasGroupAlpha > 0)
            .SelectMany(static row => row.JoystickKeyboardGlyphs)
            .Select(static prompt => prompt.GlyphFrame)
            .Where(static prompt => prompt.IsActive);

    /// <summary>
    /// Gives the part of thing that cover hides, from 0 to 1, measured against thing and not
    /// against cover. A thing 2 by 2 whose right half unit lies under a tall cover gives .5 * 2 / 4
    /// = .25, which is not yet more than Sliver.
    /// </summary>
    private static float ShareOf(Rect thing, Rect cover)
    {
        var width = Math.Min(thing.XMax, cover.XMax) - Math.Max(thing.X, cover.X);
        var height = Math.Min(thing.YMax, cover.YMax) - Math.Max(thing.Y, cover.Y);
        // Each side is clamped on its own, because two negative sides would multiply to a positive
        // area for things that lie apart diagonally. A thing without area gives 0 instead of a
        // division by zero.
        return thing.Width * thing.Height == 0 ? 0 : Math.Max(width, 0) * Math.Max(height, 0) / (thing.Width * thing.Height);
    }

    /// <summary>
    /// Builds a new list at each call, so a result must be fetched again after stepping the world.
    /// Callers that care whether an object is active have to ask for that themselves.
    /// </summary>
    private static List<T> AllOf<T>()
        where T : Component => [.. World.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<T>())];
}
