/*
 * Checks the wording that LocalizationManager builds, in each game language or against exact
 * English sentences. The constructor loads the assets, adds the manager and keeps one effect,
 * doom, as the sample that sentences are filled with. Tests with a language parameter call
 * World.Speak first and then ask texts for phrases. Two sources supply the cases: reflection over
 * the public methods, with Sample inventing their arguments, and KeysInCode, which reads the
 * game's source for literal keys. The word "failed" in a result counts as the sign of a missing
 * text.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed partial class FragmentTests : GameTest
{
    /// <summary>
    /// DeclaredOnly leaves out inherited methods such as ToString, which returns a string too and
    /// would otherwise be called as a fragment.
    /// </summary>
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    private readonly LocalizationManager texts;
    private readonly Effect doom;

    public FragmentTests()
    {
        World.Assets.Load(GameContent.Assets);
        texts = Managers.Add<LocalizationManager>();
        World.Step(3);
        doom = World.Assets.Find<Effect>("DoomEffect")!;
        // xUnit builds a new instance for each case, so each one starts in English, and tests that
        // compare whole English sentences need not choose a language.
        World.Speak(LanguagesIndexes.ENGLISH_INDEX);
    }

    public static TheoryData<int> Languages => [.. Enumerable.Range(0, GameContent.Languages.Count)];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_fragment_has_a_text_and_those_that_take_an_effect_come_out_filled(int language)
    {
        World.Speak(language);
        // Methods are picked by return type alone, so a new public method that returns a string is
        // covered without being listed here.
        var fragments = ((Type[])[typeof(LocalizationManager), typeof(SentenceFrames)])
            .SelectMany(static type => type.GetMethods(Declared))
            .Where(static method => method.ReturnType == typeof(string) && method.Name != nameof(texts.List));
        // One flag fills all bool parameters of a call, so a method with two of them is tried with
        // both false and both true, but not with a mixture.
        foreach (var fragment in fragments)
        foreach (var flag in (bool[])[false, true])
        {
            var arguments = fragment.GetParameters().Select(parameter => Sample(parameter, flag)).ToArray();
            // Invoke ignores its target for a static method; one that takes the manager as a
            // parameter gets it from Sample instead.
            var text = (string)fragment.Invoke(texts, arguments)!;
            Assert.DoesNotContain("failed", text);
            if (arguments.Contains(doom))
                Assert.True(text.Contains(doom.GetEffectName()) && !text.Contains('{'), $"{fragment.Name}: {text}");
        }
    }

    /// <summary>Callers cut off the last letter where the phrase stands within a sentence.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void A_phrase_that_opens_a_sentence_ends_in_a_punctuation_mark(int language)
    {
        World.Speak(language);
        string[] openings =
        [
            .. KeysInCode()
                .Where(static key => key.StartsWith("AtThe", StringComparison.Ordinal) && key.EndsWith("Turn", StringComparison.Ordinal)),
            "AtTheStartOfTheBattle",
            "FirstDrawPhaseEachBattle",
        ];
        // Taking [^1] of an empty text throws, so an empty translation fails here as well.
        Assert.All(openings, key => Assert.True(char.IsPunctuation(texts.GetLocalizedString(key)[^1]), key));
    }

    [Fact]
    public void Every_key_that_the_code_names_has_a_text() =>
        Assert.DoesNotContain(KeysInCode(), key => texts.GetLocalizedString(key).Contains("failed", StringComparison.Ordinal));

    /// <summary>The words that join an amount and a name are cut out by a rule that has to fit each translation.</summary>
    [Theory]
    [MemberData(nameof(Languages))]
    public void An_endless_amount_is_one_phrase_with_the_name(int language)
    {
        World.Speak(language);
        // The phrase becomes part of the patterns below: something must stand before and after it,
        // with no brace on either side, no × before it and no 点 or 點 after it.
        var endless = texts.Format("Infinity", doom.GetEffectName());
        Assert.Matches($"^[^{{×]+{endless}[^{{点點]+$", texts.GetLocalizedEffectOwnerReceiveEffectFormatted(doom, EffectsValues.INFINITY));
        Assert.Matches($"^[^{{×]+{endless}[^{{点點]+$", texts.GetLocalizedEnemyEffectOwnerReceiveEffectFormatted(doom, int.MaxValue));
        Assert.DoesNotMatch(@"[{:]|\.$|^\s|\s$", texts.GetLocalizedUnforgeableTagName(tagName: false));
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_tag_comes_out_filled(int language)
    {
        World.Speak(language);
        foreach (var tag in World.Assets.All<Tag>())
            Assert.DoesNotMatch("[{}]|failed", tag.GetTagName() + tag.GetTagDescription());
    }

    /// <summary>
    /// Minus one is a missing amount only for the gain, which reads X; the decrease prints -1 as it
    /// is. NO_VALUE reads X in both.
    /// </summary>
    [Theory]
    [InlineData(EffectsValues.NO_VALUE, "the bearer gains X Doom.", "Decrease your Doom by X.")]
    [InlineData(-1, "the bearer gains X Doom.", "Decrease your Doom by -1.")]
    [InlineData(99999999, "the bearer gains 99999999 Doom.", "Decrease your Doom by 99999999.")]
    public void A_missing_amount_reads_as_X(int amount, string gained, string lost)
    {
        Assert.Equal(gained, texts.GetLocalizedEffectOwnerReceiveEffectFormatted(doom, amount));
        Assert.Equal(lost, texts.GetLocalizedDecreaseEffect(doom, amount, playerEffect: true));
    }

    [Fact]
    public void Frames_take_sentences_in_without_doubled_stops_or_blanks()
    {
        // With the third argument removed the sentence stops at "is" without a blank, and "unused"
        // must not show up.
        Assert.Equal("Hit Y times, where Y is", texts.GetLocalizedWhereXTimes("Hit", y: true, "unused", removeThirdArgument: true));
        Assert.Equal("Hit, where X is two.", texts.GetLocalizedWhereX("Hit", y: false, "two."));
        // An amount with a bonus shows the sum and then its parts, 3(2+1). A base of -1 reads X,
        // and its bonus of 2 is dropped.
        Assert.Equal("Hit 3(2+1) times.", texts.GetLocalizedXTimesFormatted("Hit", new Amount(2, 1)));
        Assert.Equal("Hit X times.", texts.GetLocalizedXTimesFormatted("Hit", new Amount(-1, 2)));
        Assert.Equal(
            "On reaching 5 Doom: Hit, then Doom falls by 4.",
            texts.GetLocalizedWhenReachEffectActivateBaseFormatted("5", doom, "hit.", "4")
        );
    }

    /// <summary>
    /// Muted chapters count from 1, and with none muted the text is empty. In area 3, muting 2
    /// leaves C1C3C4, while muting 3 takes C4 away too and leaves C1C2.
    /// </summary>
    [Theory]
    [InlineData(3, "")]
    [InlineData(0, "C1C3", 2)]
    [InlineData(3, "C1C3C4", 2)]
    [InlineData(3, "C1C2", 3)]
    [InlineData(3, "", 1, 2, 3)]
    public void The_fourth_chapter_is_named_only_in_the_heart(int area, string expected, params int[] muted)
    {
        MapHandler.Instance.MapPlayerTracker.CurrentAreaIndex = area;
        Assert.Equal(expected, texts.GetChapterAppearanceText(muted));
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the sources must still lie where they
    /// were built. The four steps up drop the file name, descriptions, game and tests, which leads
    /// to src/game beside tests.
    /// </summary>
    private static IEnumerable<string> KeysInCode([CallerFilePath] string thisFile = "") =>
        Directory
            .EnumerateFiles(Path.Combine(thisFile, "../../../../src/game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(static file => KeyInCode().Matches(File.ReadAllText(file)))
            .Select(static match => match.Groups[1].Value)
            .Distinct();

    /// <summary>
    /// Only a literal directly after the parenthesis is found, even on the next line; interpolated
    /// or computed keys are not.
    /// </summary>
    [GeneratedRegex("""(?:GetLocalizedString|GetLocalizedOpening|Localized|[Tt]exts\.Format|Instance\.Format)\(\s*"(\w+)""")]
    private static partial Regex KeyInCode();

    /// <summary>
    /// The arm for names must stay first, since an id is looked up as a key and the plain "text"
    /// would find nothing. A parameter of a new type that cannot take an int makes Invoke throw
    /// until it gets an arm of its own.
    /// </summary>
    private object Sample(ParameterInfo parameter, bool flag) =>
        parameter.ParameterType switch
        {
            _ when parameter.Name is "id" or "idToUse" => "DecreaseEffect",
            var type when type == typeof(LocalizationManager) => texts,
            var type when type == typeof(Effect) => doom,
            var type when type == typeof(bool) => flag,
            var type when type == typeof(Amount) => new Amount(2),
            var type when type == typeof(string) => "text",
            var type when type == typeof(object[]) => new object[] { "text", 2 },
            var type when type == typeof(TimeSpan) => TimeSpan.FromMinutes(2),
            _ => 2,
        };
}
