/*
 * Reads the texts that players see and looks for faults in them. The broad tests walk over the
 * game's assets, many of them in every language, and hand their findings to Expect.None together,
 * so that one run tells of them all; the narrow ones compare single sentences word for word. The
 * constructor sets up the localization, and Speak has to pick a language before a text is asked
 * for in it. Tests in battle begin a FurnishedBattle or load the battle scene. Flaw is the common
 * measure of a broken sentence.
 */
using System.Text.RegularExpressions;
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What players read about dice, effects and words, in every language.</summary>
public sealed partial class DescriptionTests : WholeGameTest
{
    /// <summary>
    /// xUnit runs this before each case. The sink throws the log's lines away, and the localization
    /// gets three steps before a test asks for a language.
    /// </summary>
    public DescriptionTests()
    {
        world.Log.Sink = static _ => { };
        new SceneObject("Localization").Add<LocalizationManager>();
        world.Step(3);
    }

    /// <summary>
    /// One case for each language, so a failure names the language it is about.
    /// </summary>
    public static TheoryData<string> Languages => [.. GameContent.Languages];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_sentence_is_whole(string language)
    {
        Speak(language);
        // 1 and 3 try singular and plural, 7 with a bonus of 2 tries the form 9(7+2), and the
        // special values go through the same sentences, which have to hold with them too.
        Amount[] amounts = [1, 3, new(7, 2), EffectsValues.UNLOCKABLES_VALUE, EffectsValues.NO_VALUE, EffectsValues.INFINITY];
        List<string> broken = [];
        foreach (var action in world.Assets.All<BattleAction>().Where(static action => action.BaseBattleActionData is not null))
        {
            // A name has no full stop, and Flaw rejects a text that ends without one, so the test
            // adds it.
            Look(action, action.GetActionName() + ".");
            foreach (var amount in amounts)
                Look(
                    action,
                    action.BaseBattleActionData!.GetActionDescription(new(action, amount) { AddTimelessTag = true, ForgeDiceFace = true })
                );
        }
        // Name and description go in as one text. Only its end needs a full stop, so the name may
        // stand bare, but an empty name shows as a line break at the start. The bonus is dropped
        // here: Base alone is passed, 7 for the third amount.
        foreach (var effect in world.Assets.All<Effect>().Where(static effect => effect.EffectID.Length > 0))
        foreach (var amount in amounts)
            Look(effect, effect.GetEffectName() + "\n" + effect.GetEffectDescription(amount.Base, null));
        foreach (var tag in world.Assets.All<Tag>())
            Look(tag, tag.GetTagName() + "\n" + tag.GetTagDescription());
        foreach (var omen in world.Assets.All<OmenData>().Where(static omen => !omen.DifficultyLevelOmenData))
            Look(omen, omen.GetOmenName() + "\n" + omen.OmenConvertedDescription());
        Expect.None(broken);

        void Look(DataAsset about, string text)
        {
            // An empty text matches no part of Flaw, as each part needs a character, so it is
            // caught by its length.
            if (text.Length == 0 || Flaw().IsMatch(text))
                broken.Add($"{about}: {text}");
        }
    }

    /// <summary>No word is cut, and nothing shrinks until it can't be read.</summary>
    [Fact]
    public void Every_tooltip_has_room_for_its_texts_in_every_language()
    {
        const float smallest = 40;
        using var battle = FurnishedBattle.Begin("Vevuvu");
        var assets = battle.World.Assets;
        var panel = PoolHandler.Instance.GetObject(TooltipTemplates.Panel).Get<ActionDescriptionPanel>()!;
        List<string> findings = [];
        // The languages are a loop here, not cases, so that the battle is begun once.
        foreach (var language in GameContent.Languages)
        {
            Speak(language);
            foreach (var action in assets.All<BattleAction>().Where(static action => action.BaseBattleActionData is not null))
                Open(action, () => panel.Initialize(new ActionFace("", 5, action), "", null, upAlignment: true));
            foreach (var blessing in assets.All<OmenData>().Where(static blessing => !blessing.DifficultyLevelOmenData))
                Open(blessing, () => panel.InitializeOmenRewardInstance(blessing));
            foreach (var modifier in assets.All<RunModifier>())
                Open(modifier, () => panel.InitializeRunModifier(modifier));
            foreach (var ability in assets.All<StarAbility>())
                Open(ability, () => panel.InitializeStarAbility(ability));
            foreach (var button in assets.All<ButtonDescriptionData>())
                Open(button, () => panel.InitializeButtonDescription(button, firstValue: 99));

            void Open(DataAsset about, Action fill)
            {
                fill();
                // One panel is filled again and again, so its labels have to be judged before the
                // next fill overwrites them. AddRange sees to that by running the query at once.
                findings.AddRange(
                    from label in panel.Object.AllBelow<Label>()
                    where !label.HasRoom || label.ShownFontSize < smallest
                    select $"{about}, {language}: {label.PlainText}"
                );
            }
        }
        Expect.None(findings);
    }

    /// <summary>Some effects learn how far they count only when a unit gains them.</summary>
    [Fact]
    public void An_effect_that_nobody_has_gained_counts_to_no_zero()
    {
        Speak("en");
        Expect.None(
            from effect in world.Assets.All<Effect>()
            where effect is EveryXActionsCorruptActionEffect or SingularityGoddessEffect or CrimsonEquinoxEffect
            let text = effect.GetEffectDescription(EffectsValues.NO_VALUE, owner: null)
            where text.Contains(" 0 ")
            select $"{effect}: {text}"
        );
    }

    /// <summary>A player who meets two effects of one name takes them for the same.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Effects_that_English_tells_apart_have_names_of_their_own(string language)
    {
        Speak("en");
        // The spread runs the query while English is still spoken. Left as a query, it would run
        // after the change and drop repeated names in the tested language itself, so the test
        // could not fail.
        Effect[] effects =
        [
            .. world.Assets.All<Effect>().Where(static effect => effect.EffectID.Length > 0).DistinctBy(static e => e.GetEffectName()),
        ];
        Speak(language);
        Assert.Distinct(effects.Select(static effect => effect.GetEffectName()));
    }

    /// <summary>"Erhalte 2 Kosmischer Staub" is no German.</summary>
    [Fact]
    public void An_effect_has_a_German_name_that_an_amount_can_stand_before()
    {
        Speak("de");
        // Goes by shape alone: a first word that ends in -er, then a word with a capital. A single
        // noun in -er passes, as nothing follows it.
        Expect.None(
            from effect in world.Assets.All<Effect>()
            where effect.EffectID.Length > 0 && Regex.IsMatch(effect.GetEffectName(), @"^\w+er \p{Lu}")
            select $"{effect.Name}: 'Erhalte 2 {effect.GetEffectName()}' is no German, take a name without an adjective"
        );
    }

    /// <summary>Effects and blessings put these sentences into theirs, by codes that no face has.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void A_sentence_that_others_quote_is_whole(string language)
    {
        Speak(language);
        // With such a code a sentence can keep {0} for the one that quotes it, as in "Gain {0}
        // Light Shield." It is filled with 2 first, since Flaw takes a brace for a fault.
        Expect.None(
            from action in world.Assets.All<BattleAction>()
            where action.Description is PurifyCorruptCustomDescription or EffectCustomDescription
            from code in new[] { Amount.Open, Amount.Future, Amount.Y }
            let text = action.GetActionDescription(code).Replace("{0}", "2")
            where Flaw().IsMatch(text)
            select $"{action}, {code}: {text}"
        );
    }

    /// <summary>Previews and bold tiers are told in battle alone.</summary>
    [Theory]
    [InlineData("Ravavi")]
    [InlineData("Duzuv")]
    public void Every_sentence_is_whole_in_battle(string character)
    {
        using var battle = FurnishedBattle.Begin(character);
        List<string> broken = [];
        foreach (var language in GameContent.Languages)
        {
            Speak(language);
            // The markup is taken off first: a tag behind the full stop would look like a sentence
            // without an end, and a tag between two blanks would hide them.
            broken.AddRange(
                from action in battle.World.Assets.All<BattleAction>()
                where action.BaseBattleActionData is not null
                from amount in new Amount[] { 1, new(7, 2), EffectsValues.UNLOCKABLES_VALUE, EffectsValues.NO_VALUE }
                let text = new RichText(action.GetActionDescription(amount)).Plain
                where Flaw().IsMatch(text)
                select $"{action}, {language}: {text}"
            );
            broken.AddRange(
                from omen in battle.World.Assets.All<OmenData>()
                let text = new RichText(omen.OmenConvertedDescription()).Plain
                where Flaw().IsMatch(text)
                select $"{omen}, {language}: {text}"
            );
        }
        Expect.None(broken);
    }

    /// <summary>An action for a group names it. One for a single unit names none, unless it consists of other actions.</summary>
    [Fact]
    public void A_sentence_names_those_whom_each_logic_of_its_action_hits()
    {
        Speak("en");
        (string Logic, string Words)[] groups =
        [
            ("_AllEnemies", "all (your )?enemies"),
            ("_AllTargets", "everyone"),
            ("_AllCompanions", "(all|your)( broken)? sentinels"),
            ("_RandomCompanion", "random sentinel"),
            ("_RandomEnemy", "random enemy"),
            ("_RandomTarget", "random (target|unit)"),
        ];
        // Up to three logics are held against one sentence: that of the die at amount 2, its
        // second one and the enemy's. A sentence shared by die and enemy must therefore suit both.
        Expect.None(
            from action in world.Assets.All<BattleAction>()
            from logic in new ActionLogic?[] { action.GetDiceActionLogic(2), action.DiceSecondActionLogic, action.EnemyActionLogic }
            where logic is not null && !Fits(action, logic)
            select $"{logic}, {action}: {action.GetActionDescription(2)}"
        );

        bool Fits(BattleAction action, ActionLogic logic)
        {
            // Without a match, FirstOrDefault gives a tuple whose Words is null; the pattern then
            // fails and leads on to the rule for single units.
            if (groups.FirstOrDefault(group => logic.Name.Contains(group.Logic)).Words is { } words)
                return Says(words);
            // There are three ways to pass: the logic doesn't aim at a unit, the description is of
            // none of the kinds in IsOneBlow, or no group is named. A purifying action aimed at
            // one unit would fail if its sentence said "random enemy".
            return logic.Aim != CastAim.Unit || !IsOneBlow(action) || !groups.Any(group => Says(group.Words));

            bool Says(string words) => Regex.IsMatch(action.GetActionDescription(2), words, RegexOptions.IgnoreCase);
        }

        // Only for these kinds of description does a named group count against a logic that aims
        // at a unit. A new kind goes unchecked in that respect until it is added here.
        static bool IsOneBlow(BattleAction action) =>
            action.Description
                is PurifyCorruptCustomDescription
                    or EffectCustomDescription
                    or ConfuseCustomDescription
                    or LightningCustomDescription
                    or PurifyEffectBasedCustomDescription
                    or PurifyCorruptWithMultiplierCustomDescription;
    }

    /// <summary>Which words an action takes doesn't depend on the language, so a language only has to tell them apart.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_language_tells_the_targets_apart(string language)
    {
        Speak(language);
        // Puts together names such as Purify, AreaPurify and EnemySelfDoom, eight of one family
        // and six of the other. All fourteen sentences must differ, so the families are held apart
        // as well as the targets.
        string[] actions =
        [
            .. new[] { "", "Self", "Area", "AllTargets", "Random", "RandomEnemy", "RandomSentinel", "WeakestEnemy" }.Select(static whom =>
                whom + "Purify"
            ),
            .. new[] { "PlayerSelf", "EnemySelf", "Area", "AreaSentinel", "RandomSentinel", "RandomUnit" }.Select(static whom =>
                whom + "Doom"
            ),
        ];
        Assert.Distinct(actions.Select(static name => BattleActionsList.Instance.GetBattleAction(name)!.GetActionDescription(2)));
    }

    /// <summary>The player finds the words that are explained beside a text, whatever form a language gives them there.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void What_a_text_explains_shines_in_it(string language)
    {
        Speak(language);
        List<string> dark = [];
        foreach (var action in world.Assets.All<BattleAction>().Where(static action => action.BaseBattleActionData is not null))
            Look(
                action.GetActionDescription(3),
                action.GetEffects(),
                action.BaseBattleActionData!.GetTags(addTimelessTag: true, battleAction: action)
            );
        foreach (var effect in world.Assets.All<Effect>().Where(static effect => effect.EffectID.Length > 0))
            Look(effect.GetEffectDescription(3, null), effect.ExtraEffects, effect.Tags);
        foreach (var omen in world.Assets.All<OmenData>().Where(static omen => !omen.DifficultyLevelOmenData))
            Look(omen.OmenConvertedDescription(), omen.Effects, omen.Tags);
        foreach (var modifier in world.Assets.All<RunModifier>())
            Look(modifier.GetLocalizedDescription(), modifier.Effects, modifier.Tags);
        foreach (var orb in world.Assets.All<StarAbility>())
            Look(orb.GetLocalizedDescription(), orb.Effects, orb.Tags);
        Expect.None(dark);

        void Look(string text, IEnumerable<Effect> effects, IEnumerable<Tag> tags)
        {
            // Each effect and tag is tinted alone, so one word that is found can't cover for
            // another that is missing. A text that comes back unchanged didn't hold the word in a
            // form that the tinting knows.
            foreach (var effect in effects)
                if (TintWordHandler.GetTintedDescriptionWithTags(text, [effect], []) == text)
                    dark.Add($"{effect}: {text}");
            // Overcorruption has the colour of corruption.
            foreach (var tag in tags.Where(static tag => tag.TagID != "OverCorruption"))
                if (TintWordHandler.GetTintedDescriptionWithTags(text, [], [tag]) == text)
                    dark.Add($"{tag}: {text}");
        }
    }

    /// <summary>
    /// The first word after a colon loses its capital unless it begins a name, as Light Shield and
    /// Duzuv do. A sentence after a full stop keeps its own, as Odd and Depois show.
    /// </summary>
    [Theory]
    [InlineData("en", "Even: Draw a die. Odd: Light Shield falls.", "Even: draw a die. Odd: Light Shield falls.")]
    [InlineData("ru", "Сейчас: Возьми кость. Раз в 3 хода: Ондрел ждёт.", "Сейчас: возьми кость. Раз в 3 хода: Ондрел ждёт.")]
    [InlineData("pt-BR", "Agora: Compre um dado. Depois: Duzuv age.", "Agora: compre um dado. Depois: Duzuv age.")]
    public void After_a_colon_only_names_keep_their_capital(string language, string text, string result)
    {
        Speak(language);
        Assert.Equal(result, RuleSpelling.ContinueAfterColon(text));
    }

    /// <summary>
    /// Square brackets stand for the tint: [+ for purification, [- for corruption, a bare [ for the
    /// keyword given as name. Brackets within brackets are one tint inside another: Purifying Light
    /// is tinted as a name, then Purifying within it again. In the sprite case the Orb inside the
    /// tag is left alone and only the word after it shines.
    /// </summary>
    [Theory]
    [InlineData("en", "Deal 9(7+2) purification.", "Deal 9(7+2) [+purification].")]
    [InlineData("en", "Overcorruption, and corrupted dice!", "[-Overcorruption], and [-corrupted] dice!")]
    [InlineData("en", "Gain 3 Light Shield.", "Gain 3 [Light Shield].", "Light Shield")]
    [InlineData("en", "Barriers are no barricade.", "[Barriers] are no barricade.", "Barrier")]
    [InlineData("en", "Purifying Light purifies.", "[[+Purifying] Light] [+purifies].", "Purifying Light")]
    [InlineData("en", "A $1 Coin-Toss. Then toss.", "A $1 [Coin-Toss]. Then toss.", "Coin-Toss")]
    [InlineData(
        "fr",
        "Gagnez 3 de bouclier de lumière et corrompez.",
        "Gagnez 3 de [bouclier de lumière] et [-corrompez].",
        "Bouclier de lumière"
    )]
    [InlineData("de", "Bewirke 3 Läuterung, danach Verderbnis.", "Bewirke 3 [+Läuterung], danach [-Verderbnis].")]
    [InlineData("de", "Verdorbene Gegner werden geläutert.", "[-Verdorbene] Gegner werden [+geläutert].")]
    [InlineData("ja", "敵を穢すたび、穢れ2。", "敵を[-穢す]たび、[-穢れ]2。")]
    [InlineData("en", "<sprite name=\"Orb\">Orbs.", "<sprite name=\"Orb\">[Orbs].", "Orb")]
    [InlineData("de", "Qual und Qualm.", "[Qual] und [[Qual]m].", "Qual")]
    [InlineData("de", "Qual und Qualm.", "[Qual] und [Qualm].", "Qual", true)]
    [InlineData("pt-BR", "Aplique 2 de purificação (ou corrompa).", "Aplique 2 de [+purificação] (ou [-corrompa]).")]
    [InlineData("ru", "Очистить и осквернить: скверна ×2.", "[+Очистить] и [-осквернить:] [-скверна] ×2.")]
    [InlineData("ja", "光の盾3を得る。穢れ2、浄化2。", "[光の盾]3を得る。[-穢れ]2、[+浄化]2。", "光の盾")]
    [InlineData("zh-Hans", "腐化过载后净化5点。", "[-[-腐化]过载]后[+净化]5点。")]
    public void Keywords_shine_in_their_colours(string language, string text, string expected, string? name = null, bool wholeWords = false)
    {
        Speak(language);
        // The named keyword comes first, and the second pass then works on a text that already
        // carries its tags. The expected nesting depends on this order.
        if (name is not null)
            text = TintWordHandler.GetTintedDescription(text, name, wholeWords);
        var tinted = TintWordHandler.GetTintedDescriptionPurifyCorrupt(text);
        // Turns the colour markup into the brackets of the cases. The hex text is cut to six
        // digits to match the tags; a colour that isn't listed here would stay in the text and
        // fail the comparison.
        foreach (var (color, mark) in (ReadOnlySpan<(Color, string)>)[(Colors.Pure, "+"), (Colors.BlightLight, "-"), (Colors.Boon, "")])
            tinted = tinted.Replace($"<b><color=#{color.ToHex()[..6]}>", "[" + mark);
        Assert.Equal(expected, tinted.Replace("</color></b>", "]"));
    }

    /// <summary>
    /// A bonus is added and the sum spelled out, 7 and 2 as 9(7+2). A modifier of 0 or below leaves
    /// the plain 7.
    /// </summary>
    [Theory]
    [InlineData(2, "Deal 9(7+2) purification.")]
    [InlineData(0, "Deal 7 purification.")]
    [InlineData(-1, "Deal 7 purification.")]
    public void A_face_tells_what_it_gains(int modifier, string text)
    {
        Speak("en");
        Assert.Equal(text, BattleActionsList.Instance.PurifyAction.GetActionDescription(new(7, modifier)));
    }

    /// <summary>
    /// The amount is either a real number or a code that changes the words around it: Purify reads
    /// "Deal purification." with Open, and AreaCorrupt puts a Y where the number would be. A bonus
    /// doesn't reach each action: with 2 and 1, TwinSmash tells of 3 purification,
    /// PurifiedLightning still of 1.
    /// </summary>
    [Theory]
    [InlineData("en", "Purify", Amount.Open, 0, "Deal purification.")]
    [InlineData("en", "AreaCorrupt", Amount.Y, 0, "Deal Y corruption to all enemies.")]
    [InlineData("es", "Purify", Amount.Future, 0, "Aplicarás purificación.")]
    [InlineData("fr", "Purify", Amount.Open, 0, "Infligez de la purification.")]
    [InlineData("ru", "Purify", Amount.Open, 0, "Очищение.")]
    [InlineData("zh-Hans", "Purify", Amount.Open, 0, "净化。")]
    [InlineData("en", "PlayerSelfLightShield", Amount.Open, 0, "Gain {0} Light Shield.")]
    [InlineData("pt-BR", "PlayerSelfLightShield", Amount.Future, 0, "Você ganhará Escudo de luz.")]
    [InlineData("en", "SelfCorrupt", Amount.Future, 0, "You take {0} corruption.")]
    [InlineData("en", "EnemySelfCorrupt", 2, 0, "This enemy takes 2 corruption itself.")]
    [InlineData(
        "en",
        "PurifiedLightning",
        2,
        1,
        "Deal 1 purification 2 times.\nEffects that raise the purification of dice don’t work here."
    )]
    [InlineData("en", "TwinSmash", 2, 1, "Deal 3 purification 2 times.")]
    [InlineData(
        "en",
        "Forge",
        EffectsValues.NO_VALUE,
        0,
        "Choose a die in your hand. The face it shows becomes Purify for the rest of the run.\nExhaust."
    )]
    [InlineData(
        "en",
        "Wildfire",
        EffectsValues.NO_VALUE,
        0,
        "Double an enemy’s Affliction. If it has none, that enemy gains 1 Affliction."
    )]
    [InlineData(
        "en",
        "SharedPain",
        2,
        0,
        "Give all your enemies 1 Affliction.\n"
            + "Deal 2 purification to all enemies for each point of their own Affliction.\n"
            + "Deal 2 purification to all enemies for each point of Affliction your sentinels have.\n"
            + "Effects that raise the purification of dice don’t work here."
    )]
    [InlineData(
        "en",
        "BloodyMoonStorm",
        2,
        0,
        "Deal 1 purification 2 times.\n"
            + "Put 1 Plague die into your dice bag.\n"
            + "Effects that raise the purification of dice don’t work here."
    )]
    public void Codes_and_bonuses_read_as_each_sentence_wants_them(string language, string action, int amount, int bonus, string text)
    {
        Speak(language);
        Assert.Equal(text, BattleActionsList.Instance.GetBattleAction(action)!.GetActionDescription(new(amount, bonus)));
    }

    [Fact]
    public void The_content_chooses_the_wording_whatever_the_class()
    {
        Speak("en");
        var dodge = world.Assets.Find<Effect>("DodgeEffect")!;
        var star = new StarAbility { StarAbilityID = "Purify" };
        Assert.Equal("Give the target 2 Dodge.", Describe(new()));
        // Both lead to the sentence for drawing, one by a custom ID, the other by ActionID with
        // the custom description switched off. The Dodge that the action carries isn't mentioned
        // then.
        Assert.Equal("Draw 2 dice.", Describe(new() { CustomActionIDDescription = "Draw_D" }));
        Assert.Equal("Draw 2 dice.", Describe(new() { ActionID = "Draw", EnableCustomDescription = false }));
        Assert.Equal(
            dodge.GetEffectDescription(2, null),
            Describe(new() { CustomBattleActionDescription = new DefaultEffectAsDescriptionCustomDescription { UseAmount = true } })
        );
        Assert.Equal(
            dodge.GetEffectDescription(2, null),
            Describe(new() { CustomBattleActionDescription = new UseEffectAsDescriptionCustomDescription { Effect = dodge } })
        );
        var soul = new IndigoSoulCustomDescription { RefreshAction = world.Assets.Find<RefreshAction>("RefreshAction")! };
        Assert.Contains(
            "You can use all your virtues again, whatever your corruption is.",
            Describe(new() { ActionID = "IndigoSoul", CustomBattleActionDescription = soul })
        );
        // The condition goes on a line of its own above the usual sentence.
        Assert.Equal(
            "Only while <sprite name=\"Purify\">Purify is in the star.\nGive the target 2 Dodge.",
            Describe(new BaseStarRequirementBattleActionData { StarAbility = star })
        );

        // Class, effect and amount stay the same in each call, so the wording can differ only
        // through the data passed in.
        string Describe(BaseBattleActionData data) =>
            new DefaultEffectAction { Effect = dodge, BaseBattleActionData = data }.GetActionDescription(2);
    }

    /// <summary>
    /// FourThreeTimes answers 4 for the amount and 3 for the times, so each line shows which of
    /// them its kind uses: NORMALCORRUPT the 4, TIMESPURIFY the 3 beside the action's own 9(7+2),
    /// OTHERACTION the 4 within the other action's sentence. ApplyEffectOnAnyTarget turns that one
    /// into its short form.
    /// </summary>
    [Theory]
    [InlineData(PreviewDescriptionType.NORMALCORRUPT, false, "Now: Deal 4 corruption.")]
    [InlineData(PreviewDescriptionType.TIMESPURIFY, false, "Now: Deal 9(7+2) purification 3 times.")]
    [InlineData(PreviewDescriptionType.OTHERACTION, false, "Now: Gain 4 Dodge.")]
    [InlineData(PreviewDescriptionType.OTHERACTION, true, "Now: 4 Dodge.")]
    public void A_preview_takes_the_form_of_its_kind(PreviewDescriptionType kind, bool isShort, string line)
    {
        Speak("en");
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load("BattleScene");
        world.Step(3);
        var action = new DrawAction
        {
            BaseBattleActionData = new()
            {
                ActionID = "Draw",
                PreviewDescription = new FourThreeTimes(),
                PreviewDescriptionType = kind,
                OtherAction = BattleActionsList.Instance.GetBattleAction("PlayerSelfDodge"),
                ApplyEffectOnAnyTarget = isShort,
                ShowPreviewDescriptionEvenOutsideOfBattles = true,
            },
        };
        Assert.Equal(line, action.GetActionDescription(new(7, 2)).Split('\n')[1]);
    }

    /// <summary>What it would do now is known in battle alone.</summary>
    [Fact]
    public void Lines_follow_one_another_in_their_order()
    {
        Speak("en");
        // Carries several extra lines at once, so that their order can be seen. The properties are
        // set in another order than the lines appear in, so the order is the description's own.
        var action = new CorruptAction
        {
            BaseBattleActionData = new()
            {
                ActionID = "Corrupt",
                PreviewDescription = new FourThreeTimes(),
                PreviewDescriptionType = PreviewDescriptionType.NORMALCORRUPT,
            },
            OncePerBattle = true,
            NonForgeable = true,
            ToDrawPoolOnDisposeAction = true,
        };
        string[] lines =
        [
            "Deal 3 corruption.",
            "Returns to the dice bag after use.",
            "Effects that raise the corruption of dice don’t work here.",
            "Unforgeable.",
            "Now: Deal 4 corruption.",
            "Exhaust.",
        ];
        // Has to be read before the battle scene is loaded. The same action is read again
        // afterwards, and then the preview stands in fifth place, between the other lines.
        Assert.Equal(
            lines.Where(static line => !line.StartsWith("Now")),
            action.BaseBattleActionData!.GetActionDescription(new(action, 3)).Split('\n')
        );
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        world.Scenes.Load("BattleScene");
        world.Step(3);
        Assert.Equal(lines, action.BaseBattleActionData!.GetActionDescription(new(action, 3)).Split('\n'));
    }

    /// <summary>
    /// Passes on the place of the code in GameContent.Languages, so the order of that list has to
    /// agree with the numbers that World.Speak goes by. It turns to World.Current rather than to
    /// the field, as some tests begin a battle that has a world of its own.
    /// </summary>
    private static void Speak(string language) => World.Current.Speak(GameContent.Languages.ToList().IndexOf(language));

    /// <summary>A verse's own block tells of Chanting, and a line tells what Empower and Doom raise.</summary>
    [Fact]
    public void Whatever_a_tooltip_names_it_explains()
    {
        using var battle = FurnishedBattle.Begin("Vevuvu");
        var assets = battle.World.Assets;
        // Longest first matters to Open, which strikes out each name it has found: a long name has
        // to go before a shorter one inside it. Distinct is there because an effect and a tag can
        // share a name.
        var names = assets
            .All<Effect>()
            .Where(static effect => effect.EffectID.Length > 0)
            .Select(static effect => effect.GetEffectName())
            .Concat(assets.All<Tag>().Select(static tag => tag.GetTagName()))
            .Except(["Orb", "Chanting"])
            .Distinct()
            .OrderByDescending(static name => name.Length)
            .ToList();
        // What is done to dice is a plain word in a sentence, in whatever form: "for each die you enhanced". Who does it says how.
        string[] deeds = [.. new[] { "EnhanceTag", "ConvertTag" }.Select(name => assets.Find<Tag>(name)!.GetTagName())];
        var panel = PoolHandler.Instance.GetObject(TooltipTemplates.Panel).Get<ActionDescriptionPanel>()!;
        List<string> findings = [];
        foreach (var action in assets.All<BattleAction>().Where(static action => action.GetDiceActionLogic(2) is not null))
            Open(action, () => panel.Initialize(new ActionFace("", 5, action), "", null, upAlignment: true));
        foreach (var blessing in assets.All<OmenData>().Where(static blessing => !blessing.DifficultyLevelOmenData))
            Open(blessing, () => panel.InitializeOmenRewardInstance(blessing));
        foreach (var modifier in assets.All<RunModifier>())
            Open(modifier, () => panel.InitializeRunModifier(modifier));
        foreach (var orb in assets.All<StarAbility>())
            Open(orb, () => panel.InitializeStarAbility(orb));
        // The panel shows an effect through an icon, so one that the player already has is
        // borrowed and filled anew for each effect. The furnished battle has to give the player at
        // least one, or the index fails.
        var icon = battle.Player.Effects.ActiveEffectsList[0];
        foreach (var effect in assets.All<Effect>().Where(static effect => effect.EffectID.Length > 0))
            Open(effect, () =>
            {
                icon.Initialize(effect, 5, battle.Player);
                panel.Initialize(icon, effectOwner: null!, upAlignment: true);
            });
        Expect.None(findings);

        void Open(DataAsset about, Action fill)
        {
            fill();
            var block = panel.ActionDescriptionInstance;
            // The sentence about effects that raise something is taken out first, so the words in
            // it ask for no explanation.
            var text = Unraised().Replace(block.ActionDescriptionText.PlainText, "");
            var explained = panel.Object.AllBelow<ActionDescriptionInstance>().Select(static it => Flat(it.ActionNameText)).ToList();
            if (about is BattleAction action && action.BaseBattleActionData!.GetToldEffect(action) is { } told)
                explained.Add(told.GetEffectName());
            foreach (var deed in deeds.Where(deed => text.Contains(deed, StringComparison.OrdinalIgnoreCase)))
                if (!explained.Contains(deed) && about is not EnhanceAction)
                    findings.Add($"{about} names {deed}: {Flat(block.ActionDescriptionText)}");
            // Where tests name after name as the loop runs and reads text anew each time, so a
            // name struck out below no longer counts for those after it. Running the query
            // beforehand, as with ToList, would test them all on the full text.
            foreach (var name in names.Where(name => text.Contains(name)))
            {
                // A longer name may hold a shorter one.
                text = text.Replace(name, "");
                if (!explained.Exists(title => title.Contains(name)))
                    findings.Add($"{about} names {name}: {Flat(block.ActionDescriptionText)}");
            }
        }

        // A title broken over two lines would not match a name written with a blank.
        static string Flat(Label label) => label.PlainText.Replace('\n', ' ');
    }

    [GeneratedRegex("Effects that raise the .* don’t work (here|on it)")]
    private static partial Regex Unraised();

    /// <summary>
    /// What counts as broken: "failed.", a leftover brace, two blanks, a blank at either end or
    /// beside a line break, two marks in a row, a blank before a mark, five digits in a row, a lone
    /// -1 to -5, and an end without a full stop or exclamation mark. In "Gain -1 Dodge." the minus
    /// counts, in "D-1" or "-12" it doesn't. Start and end are those of the whole text, so lines
    /// within it may end without a mark.
    /// </summary>
    [GeneratedRegex(@"failed\.|[{}]|  |^\s|\s$| \n|\n |[.。,，、]\s?[.。,，、]|\s[.,。]|\d{5}|(?<![A-Za-z0-9])-[1-5](?!\d)|[^.!。]$")]
    private static partial Regex Flaw();

    /// <summary>
    /// Gives fixed answers whatever amount and action are passed. They differ from each other, so a
    /// number in a preview shows which method it came from.
    /// </summary>
    private sealed class FourThreeTimes : PreviewDescription<BattleAction>
    {
        protected override int AmountOf(Amount amount, BattleAction action) => 4;

        protected override int TimesOf(Amount amount, BattleAction action) => 3;
    }
}
