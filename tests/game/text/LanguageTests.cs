/*
 * Checks the texts of all languages and the code that fills, spells and selects them. The tests of
 * whole tables gather their findings and hand them to Expect.None, while the others run single
 * texts through SmartText, LanguagesIndexes or LocalizationManager. Each test has its own World,
 * whose log lines land in a list that the tests read. The current language in LanguagesIndexes is
 * static and outlives a test, so a test whose result depends on it sets it first.
 */
using System.Globalization;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Ondrel.Tests;

public sealed partial class LanguageTests : IDisposable
{
    /// <summary>The settings of the mouse, who plays in its place, and the words that fill texts which have both forms themselves.</summary>
    private static readonly string[] AboutTheMouse =
    [
        "Mouse",
        "NoticeOtherDevice_Pad",
        "VerticalSync_D",
        "Click",
        "ClickOr",
        "TouchHold",
        "TouchHoldWithUpperCaseAndImperative",
    ];

    /// <summary>Russian can't decline the name of a die that is put in, and has it in the text.</summary>
    private const string NamesItself = "IfYouHaveNoSpecificDie";

    private readonly World world = new();
    private readonly List<string> log = [];

    /// <summary>
    /// SmartText reports a broken text through the log and not by an exception, so the lines must
    /// be caught here.
    /// </summary>
    public LanguageTests() => world.Log.Sink = log.Add;

    public void Dispose() => world.Dispose();

    /// <summary>Texts that neither code nor content mentions are no fault, but perhaps forgotten: the test warns of them.</summary>
    [Fact]
    public void Every_text_is_there_and_well_formed_in_all_languages()
    {
        var english = GameContent.Texts[LanguagesIndexes.ENGLISH_INDEX];
        // Starts with the problems that the tables already carry, so that they fail the test along
        // with those found below.
        List<Problem> problems = [.. GameContent.Texts.Problems];
        for (var language = 0; language < GameContent.Languages.Count; language++)
        {
            var table = GameContent.Texts[language];
            foreach (var key in table.Keys)
            {
                var text = table.Find(key)!;
                // The chain reports just the first fault that applies to a text. Places are
                // compared as sets, so a translation may repeat {0} or move it, but may neither
                // add nor drop one.
                if (english.Find(key) is not { } original)
                    problems.Add(table.Problem(key, $"{key} has no English text"));
                else if (Places(text).Except(Places(original)).FirstOrDefault() is { } extra)
                    problems.Add(table.Problem(key, $"The English text has no {{{extra}}}"));
                else if (Places(original).Except(Places(text)).FirstOrDefault() is { } lost && key != NamesItself)
                    problems.Add(table.Problem(key, $"{key} has lost its {{{lost}}} in {GameContent.Languages[language]}"));
                else if (Typewritten().Match(text) is { Success: true } slip)
                    problems.Add(table.Problem(key, $"The signs of print are ’ “ ” … and a single blank, not {slip}"));
                // Called without values and only for what it logs: a malformed text leaves a line
                // there, whatever the chain above has found.
                SmartText.Format(text);
                if (log.Count > 0)
                    problems.Add(table.Problem(key, log[0]));
                // Otherwise the next text would be blamed for this one's line.
                log.Clear();
            }
        }
        Expect.None(problems);
        if (Unused(english) is { Count: > 0 } unused)
            TestContext.Current.AddWarning($"Nothing mentions {string.Join(", ", unused)}");
    }

    /// <summary>Whoever plays with keys or a pad has no use for a click.</summary>
    [Fact]
    public void A_text_that_names_the_mouse_has_a_form_for_keys_and_pads()
    {
        var english = GameContent.Texts[LanguagesIndexes.ENGLISH_INDEX];
        // A text "Roll" that says "Click to roll" needs a "Roll_Pad". A "Roll_Pad" that still says
        // "click" is caught as well, since it would need a "Roll_Pad_Pad".
        Expect.None(
            from key in english.Keys
            where !key.EndsWith("_N") && !key.StartsWith("Remap") && !AboutTheMouse.Contains(key)
            let named = NamedGesture().Match(english.Find(key)!)
            where named.Success && english.Find(key + "_Pad") is null
            select english.Problem(key, $"{key} says '{named}' to keys and pads too: give it a second text, {key}_Pad, that doesn't")
        );
    }

    /// <summary>A player looks for the thing by the name that a text gives it. German and Russian decline names.</summary>
    [Fact]
    public void A_text_calls_a_thing_by_its_name_in_every_language()
    {
        var english = GameContent.Texts[LanguagesIndexes.ENGLISH_INDEX];
        // Names are the "_N" texts of several words with a capital on the first and the last. A
        // single word is left out: "Shield" at the start of a sentence would look like a name.
        var names = english.Keys.Where(key => key.EndsWith("_N") && ProperName().IsMatch(english.Find(key)!)).ToArray();
        // The English search minds capitals and word boundaries, so "light shield" doesn't count
        // as the name "Light Shield". In the translation the name may stand in any case and inside
        // a longer word.
        Expect.None(
            from key in english.Keys.Except(names)
            from name in names
            where Regex.IsMatch(english.Find(key)!, $@"\b{Regex.Escape(english.Find(name)!)}\b")
            from language in Enumerable.Range(0, GameContent.Languages.Count)
            where language is not (LanguagesIndexes.GERMAN_INDEX or LanguagesIndexes.RUSSIAN_INDEX)
            let table = GameContent.Texts[language]
            where !Plain(table.Find(key)!).Contains(Plain(table.Find(name)!), StringComparison.OrdinalIgnoreCase)
            select $"{GameContent.Languages[language]}, {key}: '{table.Find(key)}' doesn't name {table.Find(name)}"
        );

        // Both sides pass through here, as a text may have a no-break blank where the name has a
        // plain one.
        static string Plain(string text) => text.Replace('\u00A0', ' ');
    }

    /// <summary>
    /// French treats 0 like 1. Russian goes by the last digits: 21 takes the first form, 3 the
    /// second, 12 and 0 the third. Japanese has a single form, and the {0} nested in it is filled
    /// too.
    /// </summary>
    [Theory]
    [InlineData(LanguagesIndexes.ENGLISH_INDEX, "{0} {0:plural:die|dice}", "1 die", "0 dice", "99999999 dice")]
    [InlineData(LanguagesIndexes.FRENCH_INDEX, "{0} {0:plural:dé|dés}", "0 dé", "1 dé", "2 dés")]
    [InlineData(LanguagesIndexes.RUSSIAN_INDEX, "{0} {0:plural:кость|кости|костей}", "21 кость", "3 кости", "12 костей", "0 костей")]
    [InlineData(LanguagesIndexes.JAPANESE_INDEX, "{0:plural:{0}個}", "1個", "5個")]
    public void Words_take_the_form_that_goes_with_the_number(int language, string text, params string[] results)
    {
        world.Get<LocalizationSettings>().Select(language);
        // The value is read out of the expected result: "12 костей" passes 12 to Format and must
        // come back whole, without separators in large numbers.
        foreach (var result in results)
            Assert.Equal(result, SmartText.Format(text, int.Parse(Digits().Match(result).Value)));
    }

    /// <summary>
    /// The second value is itself "{2}": it goes in without being filled again, and the text's own
    /// {2}, for which there is no value, stays as it is without a log line. In choose, 1234567
    /// equals the second option and so takes "many". A brace that is never closed returns the whole
    /// text untouched and logs once.
    /// </summary>
    [Theory]
    [InlineData("nothing to fill", "nothing to fill")]
    [InlineData("{0} {1} {2}", "1234567 {2} {2}")]
    [InlineData("{0:choose(1|1234567):one|many|none}", "many")]
    [InlineData("a brace {0 too few", "a brace {0 too few", 1)]
    public void Values_go_in_as_they_are_and_a_broken_text_is_shown_unfilled(string text, string result, int logged = 0)
    {
        Assert.Equal(result, SmartText.Format(text, 1234567, "{2}"));
        Assert.Equal(logged, log.Count);
    }

    /// <summary>
    /// The region decides for Portuguese, where only Brazil's has a table, and for Chinese, where
    /// SG gets the simplified and TW the traditional one. French is taken from any region. A
    /// language without a table, like Dutch, falls back to English at 0.
    /// </summary>
    [Theory]
    [InlineData("pt-PT", 0)]
    [InlineData("pt-BR", 1)]
    [InlineData("zh-SG", 2)]
    [InlineData("zh-Hans-CN", 2)]
    [InlineData("zh-TW", 3)]
    [InlineData("fr-CA", 4)]
    [InlineData("nl-NL", 0)]
    [InlineData("fr-CA", 0, LanguagesIndexes.FRENCH_INDEX)]
    public void Without_a_choice_the_game_speaks_the_language_of_the_system(string culture, int language, int inactive = -1)
    {
        var before = CultureInfo.CurrentUICulture;
        CultureInfo.CurrentUICulture = new(culture);
        // The default of -1 matches no language. In the last row French is made inactive, so a
        // French system gets English and the log says why.
        LanguagesIndexes.InactiveLanguages.Add(inactive);
        // Neither is the index of a language, so both must count as no choice made.
        foreach (var saved in (int[])[-1, 10])
        {
            LanguagesIndexes.LoadLanguage(saved);
            Assert.Equal(language, LanguagesIndexes.CurrentLanguageIndex);
        }
        Assert.Equal(inactive >= 0, log.Exists(static line => line.Contains("No font on this computer")));
        // A valid saved index wins over the language of the system.
        LanguagesIndexes.LoadLanguage(LanguagesIndexes.KOREAN_INDEX);
        Assert.Equal(LanguagesIndexes.KOREAN_INDEX, LanguagesIndexes.CurrentLanguageIndex);
        CultureInfo.CurrentUICulture = before;
    }

    [Fact]
    public void Sentences_lose_their_stop_before_they_are_put_into_others()
    {
        string[] texts = ["", "Stop.", "Stop。", "Stop!"];
        // Here only a full stop goes, Western or Japanese, and "Stop!" keeps its sign. The empty
        // text must pass through without an error.
        Assert.Equal(["", "Stop", "Stop", "Stop!"], texts.Select(LanguagesIndexes.RemoveLastIfDotOrComma));
        LanguagesIndexes.LanguageIndex = LanguagesIndexes.GERMAN_INDEX;
        // This one takes the last sign whatever it is, so "Stop!" loses its mark too.
        Assert.Equal(["", "Stop", "Stop", "Stop"], texts.Select(LanguagesIndexes.RemoveLastIfNotJapaneseNorKorean));
        LanguagesIndexes.LanguageIndex = LanguagesIndexes.CHINESE_TRADITIONAL_INDEX;
        Assert.Equal(["", "Stop", "Stop", "Stop"], texts.Select(LanguagesIndexes.RemoveLastIfNotJapaneseNorKorean));
        // Traditional Chinese is still selected, so this variant returns each text unchanged where
        // the one before cut it.
        Assert.Equal(texts, texts.Select(LanguagesIndexes.RemoveLastIfNotJapaneseNorKoreanNorTraditionalChinese));
        Assert.Equal("Stop。", LanguagesIndexes.AddDotIfJapaneseOrKoreanOrTraditionalChinese("Stop"));
    }

    /// <summary>
    /// French elides before the vowel of the name that is put in: "de" becomes "d’" and "que"
    /// becomes "qu’". After a colon German goes on with a capital and Spanish with a small letter,
    /// but the lone X stays large. Korean picks the particle by the sound before it: 방벽 ends in a
    /// consonant and takes 을, 망토 in a vowel and takes 가.
    /// </summary>
    [Theory]
    [InlineData(LanguagesIndexes.FRENCH_INDEX, "Chaque point de {0} : que {0} agisse.", "Chaque point d’Élan : qu’Élan agisse.")]
    [InlineData(LanguagesIndexes.GERMAN_INDEX, "Immer wenn {0} wirkt: ziehe einen Würfel.", "Immer wenn Élan wirkt: Ziehe einen Würfel.")]
    [InlineData(LanguagesIndexes.SPANISH_INDEX, "Cada punto de {0}: Roba X. Eso: X.", "Cada punto de Élan: roba X. Eso: X.")]
    [InlineData(LanguagesIndexes.KOREAN_INDEX, "방벽을(를) 7(으)로, 망토이(가) ∞(으)로.", "방벽을 7로, 망토가 ∞으로.")]
    public void A_sentence_is_spelt_as_its_language_wants_it_once_it_is_whole(int language, string text, string result)
    {
        // The language is set in the static index and in the world's settings, so that filling and
        // spelling work with the same one.
        LanguagesIndexes.LanguageIndex = language;
        world.Get<LocalizationSettings>().Select(language);
        // ContinueAfterColon gets the sentence only after the values are in, so that it sees the
        // text as the player will.
        Assert.Equal(result, RuleSpelling.ContinueAfterColon(SmartText.Format(text, "Élan")));
    }

    [Fact]
    public void The_first_manager_keeps_its_texts_through_every_scene_and_follows_the_language()
    {
        LanguagesIndexes.LanguageIndex = LanguagesIndexes.ENGLISH_INDEX;
        // Each load of the scene builds another manager, which is what puts the first one to the
        // test below.
        world.Scenes.Register("Menu", static () => new SceneObject("Texts").Add<LocalizationManager>());
        world.Scenes.Load("Menu");
        world.Step();
        var manager = LocalizationManager.Instance;
        // One step is too early for the table. A request then returns a text that names the
        // missing key, and logs it, instead of failing.
        Assert.Equal("GetLocalizedString failed. -> ID: AutoDetect", manager.GetLocalizedString("AutoDetect"));
        Assert.Contains(log, static line => line.Contains("GetLocalizedString failed. -> ID: AutoDetect"));

        List<string> heard = [];
        // The listener must already get real texts although LocalizationTableLoaded is still
        // false: the flag is set only after the event, hence "Automatic, False".
        manager.OnLocalizedTableLoaded.EventListeners += _ =>
            heard.Add($"{manager.GetLocalizedString("AutoDetect")}, {manager.LocalizationTableLoaded}");
        manager.OnLanguageChanged += () => heard.Add(manager.GetLocalizedString("AutoDetect"));
        world.Step(3);
        world.Scenes.Load("Menu");
        world.Step(3);
        Assert.Same(manager, LocalizationManager.Instance);
        // The second manager is gone from the new scene, and the first, still the Instance,
        // doesn't live in it.
        Assert.Empty(world.Scenes.Active.Objects);
        world.Get<LocalizationSettings>().Select(LanguagesIndexes.GERMAN_INDEX);
        // One entry for the table shows that the second load raised no further event.
        // "Automatisch" is there without a step in between, so the change of language is announced
        // within Select, with the German texts in place.
        Assert.Equal(["Automatic, False", "Automatisch"], heard);
        Assert.True(manager.LocalizationTableLoaded);
    }

    /// <summary>
    /// Collects every string that the assets or the code mention and returns the keys left over. A
    /// key that is only put together at run time, such as one with "_Pad" added, is never found
    /// whole and is listed as well.
    /// </summary>
    private static List<string> Unused(TextTable table)
    {
        HashSet<string> used = [];
        using var world = Game.NewWorld(1);
        world.Assets.Check(used.Add);
        using var code = new PEReader(File.OpenRead(typeof(GameContent).Assembly.Location));
        var metadata = code.GetMetadataReader();
        // Walks the string literals in the compiled assembly that holds GameContent. Offset 0 of
        // that heap is its empty entry, so the walk begins at 1 and ends when the next handle is
        // nil.
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = metadata.GetNextHandle(text))
            used.Add(metadata.GetUserString(text));
        return [.. table.Keys.Except(used)];
    }

    /// <summary>
    /// Gives the name or number after each opening brace, nested ones included: "{0:plural:{0}個}"
    /// yields "0" twice.
    /// </summary>
    private static IEnumerable<string> Places(string text) => Place().Matches(text).Select(static match => match.Groups[1].Value);

    /// <summary>Outside of tags.</summary>
    [GeneratedRegex(@"\b(click|drag|dragged|dropped on|point at|hover|mouse)\b", RegexOptions.IgnoreCase)]
    private static partial Regex NamedGesture();

    /// <summary>
    /// A straight double quote is let through after = or before &gt;, where it encloses a value in
    /// a tag. Apostrophes, three single dots and two blanks in a row are caught everywhere.
    /// </summary>
    [GeneratedRegex("""(?<!=)"(?!>)|'|\.\.\.|  """)]
    private static partial Regex Typewritten();

    /// <summary>Two words or more, as in "Light Shield".</summary>
    [GeneratedRegex(@"^\p{Lu}\S*( \S+)* \p{Lu}\S*$")]
    private static partial Regex ProperName();

    [GeneratedRegex(@"\{(\w*)")]
    private static partial Regex Place();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
