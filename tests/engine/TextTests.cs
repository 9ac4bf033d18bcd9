/*
 * Covers the way of a text to the screen: RichText splits tags into spans, LineBreaks says where
 * lines may end, Label lays out and draws, and Typewriter reveals the characters over time. Tests
 * of layout get their labels from NewLabel, which hangs them under one canvas in a world made for
 * each test case. Expected widths are mostly not written as numbers but measured from a second
 * label that holds just the expected line. Time passes by world.Step, sixty steps to the second.
 */
using System.Numerics;
using System.Text;

namespace Ondrel.Tests;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// Fields are initialised from top to bottom, so the world exists before the canvas is made.
    /// </summary>
    private readonly World world = new();
    private readonly SceneObject canvas = SceneObject.NewRect("Canvas");

    public TextTests() => canvas.Transform.LocalScale = new(.01f);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The expected text shows each span as braces holding its icon, style and colour, placed where
    /// the span begins. A regular, white and opaque span is just "{}". An alpha of #80 turns
    /// 112233FF into 11223380, and text with alpha #00 is left out altogether. A sprite takes up
    /// one character, U+FFFC.
    /// </summary>
    [Theory]
    [InlineData("5 < 6 > 4 <", "{}5 < 6 > 4 <")]
    [InlineData("<b>a</b>b", "{Bold}a{}b")]
    [InlineData(
        "<b><color=#112233>a <b><color=#445566>b</color></b> c</color></b> d",
        "{Bold 112233FF}a {Bold 445566FF}b{Bold 112233FF} c{} d"
    )]
    [InlineData("a</b></color><i>b", "{}a{Italic}b")]
    [InlineData("<color=#112233>a<alpha=#80>b<alpha=#00>c", "{ 112233FF}a{ 11223380}b")]
    [InlineData("<color=red>a</colour><u>", "{}<color=red>a</colour><u>")]
    [InlineData("x<sprite name=\"Moon\">y\nz", "{}x{Moon}\uFFFC{}y\nz")]
    [InlineData("<sprite name=Moon><sprite name=\"Moon", "{}<sprite name=Moon><sprite name=\"Moon")]
    public void Tags_change_the_look_and_broken_ones_are_text(string source, string expected)
    {
        var text = new RichText(source);
        var shown = new StringBuilder(text.Plain);
        // Inserting from the last span to the first keeps the Start of the remaining spans valid,
        // since text grows only behind them.
        foreach (var span in text.Spans.Reverse())
        {
            var color = span.Color ?? Color.White;
            shown.Insert(
                span.Start,
                $"{{{span.Icon}{span.Style} {color.WithAlpha(color.A * span.Alpha).ToHex()}}}"
                    .Replace("Regular", "")
                    .Replace(" FFFFFFFF", "")
            );
        }
        Assert.Equal(expected, shown.ToString());
    }

    /// <summary>
    /// A bar stands before each character that may begin a new line. Spaces stay at the end of the
    /// line before, and a no-break space allows no break.
    /// </summary>
    [Theory]
    [InlineData("The reef, 5 × 3 …", "The |reef, |5 |× |3 |…")]
    [InlineData("well-known -5 1-2", "well-|known |-5 |1-2")]
    [InlineData("Quoi ? 5 % 10\u00A0%", "Quoi ? |5 % |10\u00A0%")]
    [InlineData("Dites « Bonjour ! » au roi", "Dites |« Bonjour ! » |au |roi")]
    [InlineData("获得3点“护甲”……好。", "获|得|3点|“护|甲”……好。")]
    [InlineData("「サンゴ」ってキャー！", "「サンゴ」って|キャー！")]
    [InlineData("4以上の浄化で泡が1つ弾け、さらに2浄化される。", "4以上の|浄化で|泡が|1つ|弾け、|さらに|2浄化される。")]
    [InlineData("砂時計モジュール・ゼロ", "砂|時|計|モジュール・|ゼロ")]
    [InlineData("防ぎ、その後加護が1減る。", "防ぎ、|その後加護が|1減る。")]
    [InlineData("番人1体（可）を選ぶ。", "番人1体|（可）を|選ぶ。")]
    [InlineData("방어를 얻고", "방어를 |얻고")]
    [InlineData("選択か、待ち伏せか。受け口に流し込む", "選択か、|待ち伏せか。|受け口に|流し込む")]
    [InlineData("突っ込む前に捨て山を混ぜ直す", "突っ込む|前に|捨て山を|混ぜ直す")]
    [InlineData("a \uFFFCb和\uFFFCc", "a |\uFFFCb|和|\uFFFCc")]
    public void Lines_end_only_where_the_writing_allows_it(string text, string expected)
    {
        var shown = string.Concat(text.Select((character, at) => LineBreaks.MayBreak(text, at) ? $"|{character}" : $"{character}"));
        Assert.Equal(expected, shown);
    }

    [Theory]
    [InlineData("Corruption 18 / 24", 26)]
    [InlineData("AVATAR office <b>“fluffy”</b> – well, well", 33.3f)]
    [InlineData("获得3点<b>护甲</b>，并净化", 21.7f)]
    public void A_rectangle_as_wide_as_its_text_holds_it_in_one_line(string text, float size)
    {
        // The rectangle is far wider than the text, so RenderedWidth is the text's natural width
        // in one line.
        var label = NewLabel(10_000, 100, text);
        label.FontSize = size;
        label.Rect.SizeDelta = new(label.RenderedWidth, 100);
        Assert.Equal(1, label.LineCount);
        // One unit less than the exact width must already break the line. This catches rounding
        // that leaves slack, as the check above catches rounding that takes some away.
        label.Rect.SizeDelta -= new Vector2(1, 0);
        Assert.Equal(2, label.LineCount);
        Assert.Equal(label.PreferredSize(label.Rect.Size.X), new(label.RenderedWidth, 2 * label.PreferredSize().Y));
    }

    /// <summary>
    /// Both expected lines are the widest of their paragraphs, since RenderedWidth reports the
    /// widest. In the first case "settings" ends the left-aligned line so that "kept." does not
    /// stand alone, while centring also moves "settings" down to even the lines out. "Stay" may
    /// stand alone because it is a paragraph of its own.
    /// </summary>
    [Theory]
    [InlineData(2, "Audio and graphics settings are kept.", "Audio and graphics settings", "Audio and graphics")]
    [InlineData(2, "Audio and graphics settings are kept as ever.", "Audio and graphics settings are", "settings are kept as ever.")]
    [InlineData(2, "Audio, graphics and settings\nStay", "Audio, graphics and settings", "Audio, graphics and settings")]
    [InlineData(3, "Audio and graphics settings are kept.\nThe rest goes", "Audio and graphics settings", "Audio and graphics")]
    public void No_word_stands_alone_on_a_paragraphs_last_line_and_centred_lines_are_even(
        int lines,
        string text,
        string leftLine,
        string centredLine
    )
    {
        var label = NewLabel(370, 100, text);
        Assert.Equal((lines, WidthOf(leftLine)), (label.LineCount, label.RenderedWidth));
        label.Align = TextAlign.Center;
        Assert.Equal((lines, WidthOf(centredLine)), (label.LineCount, label.RenderedWidth));
        Assert.Equal(label.RenderedWidth, label.PreferredSize(370).X);

        float WidthOf(string line) => NewLabel(1000, 100, line).RenderedWidth;
    }

    /// <summary>
    /// The last argument is the widest line. In the first case the break comes after the comma,
    /// giving lines of eight and seven characters, though the clause is not the most that would
    /// fit.
    /// </summary>
    [Theory]
    [InlineData(2, "每当你净化敌人，获得一点闪避。", "每当你净化敌人，")]
    [InlineData(2, "敌人攻击后受到一点新的伤害", "敌人攻击后受到")]
    [InlineData(3, "敌人受到攻击，就会失去一点护甲，并且获得一点力量。", "就会失去一点护甲，")]
    public void A_Chinese_line_rather_ends_with_a_clause_than_within_a_word(int lines, string text, string longest)
    {
        var label = NewLabel(300, 100, text);
        label.Align = TextAlign.Center;
        Assert.Equal((lines, NewLabel(1000, 100, longest).RenderedWidth), (label.LineCount, label.RenderedWidth));
    }

    [Fact]
    public void Worlds_on_all_threads_measure_alike()
    {
        const string text = "Gain <b>3</b> 护甲 <i>가</i> →";
        var width = NewLabel(1000, 100, text).RenderedWidth;
        Parallel.For(0, 300, _ =>
        {
            // Each round makes and enters its own world on whichever thread runs it. Anything the
            // worlds share while measuring would be used from several threads at once and could
            // show as a different width.
            using var other = new World();
            using var scope = other.Enter();
            var label = SceneObject
                .NewRect("Label")
                .Add<Label>(label =>
                {
                    label.Text = text;
                    label.Wraps = false;
                });
            Assert.Equal(width, label.RenderedWidth);
        });
    }

    [Fact]
    public void A_text_shrinks_until_it_fits_and_grows_again()
    {
        var label = NewLabel(300, 60, "The Whale That Carries the Reef");
        label.MinimumFontSize = 10;
        label.MaximumFontSize = 50;
        label.AutoSize = true;
        Assert.InRange(label.ShownFontSize, 20, 30);
        // The hundredth allows for rounding in the float arithmetic.
        Assert.True(label.RenderedWidth <= 300.01f && label.LineCount * label.ShownFontSize <= 60);
        label.Text = "Reef";
        Assert.Equal(50, label.ShownFontSize);
        // A single long word has to shrink and may not be broken to keep a larger size.
        label.Text = "Donaudampfschifffahrtsgesellschaft";
        Assert.Equal(1, label.LineCount);
        // A player's own word may be too long for any size. It is seen whole, but had no room.
        label.Rect.SizeDelta = new(40, 20);
        Assert.Equal((1, false), (label.LineCount, label.HasRoom));
        // The size goes below the MinimumFontSize of 10 here, and HasRoom is what tells the caller
        // so.
        Assert.InRange(label.ShownFontSize, 1, 9);
        Assert.True(label.RenderedWidth <= 40.01f);
    }

    [Fact]
    public void Every_character_of_the_games_languages_has_a_shape()
    {
        const string characters =
            "AZaz09∞^?+/×…%–—„“”‘’«»¡¿áàâãäåæçéèêëíîïñóôõöøœßúùûüÿŒЁЙЖЩЪЫЭЮЯёйжщъыэюя、。，！？「」『』（）・ー々直返骨灵靈あんアン가힣";
        // U+E123 is a private-use character, and its outline serves as the picture of a missing
        // glyph. A character fails when its outline is empty or equals that picture.
        foreach (var writing in Enum.GetValues<Writing>())
        foreach (var style in new[] { FontStyle.Regular, FontStyle.Bold, FontStyle.Italic })
        foreach (var character in characters)
            Assert.True(
                Outline(character, style, writing) is not "" and var shape && shape != Outline('\uE123', style, writing),
                $"{character} in {style}, {writing}"
            );
        // Both writings share this code point but draw it differently, so equal outlines would
        // mean that the writing is ignored.
        Assert.NotEqual(
            Outline('骨', FontStyle.Regular, Writing.SimplifiedChinese),
            Outline('骨', FontStyle.Regular, Writing.TraditionalChinese)
        );

        static string Outline(char character, FontStyle style, Writing writing)
        {
            using var path = TextShape.Path($"{character}", style, 100, 0, writing);
            return path.ToSvgPathData();
        }
    }

    [Fact]
    public void Glyphs_are_made_once_for_a_size_that_lasts_and_again_when_the_atlas_begins_anew()
    {
        var label = NewLabel(300, 60, "Gain <b>3</b> <color=#8CC4FF>guard</color>");
        label.AutoSize = true;
        label.Outline = new(Color.Black, .2f);
        // One list serves the whole test, because its atlas holds the glyphs made so far.
        var list = new DrawList(new());
        Assert.True(MakesGlyphs(steps: 10));
        Assert.False(MakesGlyphs(steps: 10));
        // The scale grows from 1.02 to 1.2 with a new value at every step. While it keeps
        // changing, the glyphs at hand must do.
        for (var i = 1; i <= 10; i++)
        {
            label.Transform.LocalScale = new(1 + i * .02f);
            Assert.False(MakesGlyphs(steps: 1));
        }
        // The scale now rests at 1.2, so within these ten steps glyphs of the new size are made.
        Assert.True(MakesGlyphs(steps: 10));
        list.Atlas.Renew();
        Assert.True(MakesGlyphs(steps: 1));
        Assert.False(MakesGlyphs(steps: 10));

        // Nothing else about drawing a text takes memory.
        bool MakesGlyphs(int steps)
        {
            // Allocated memory stands in for making glyphs. The world's step lies outside the
            // measured stretch, so what it allocates is not counted.
            var bytes = 0L;
            for (; steps > 0; steps--)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                label.Draw(list);
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
                world.Step();
            }
            return bytes > 0;
        }
    }

    [Theory]
    [InlineData("Ab. <b>Cd</b>, e!", 1.01)]
    [InlineData("1.5…” x", .75)]
    [InlineData("好。\n好", .66)]
    [InlineData("", 0)]
    public void Typing_rests_after_sentences_and_clauses(string text, double seconds)
    {
        var label = NewLabel(300, 60, text);
        var typewriter = label.Object.Add<Typewriter>();
        var steps = 0;
        // The limit of 1000 steps, nearly 17 seconds, ends the loop should the typewriter never
        // finish.
        for (; !typewriter.IsFinished && steps < 1000; steps++)
            world.Step();
        // One step lasts about .017 seconds, so the margin is one to two steps.
        Assert.InRange(steps / 60.0, seconds - .02, seconds + .03);
    }

    [Fact]
    public void A_new_text_is_hidden_before_it_is_seen_and_skipping_shows_it_all()
    {
        var label = NewLabel(300, 60, "First");
        var typewriter = label.Object.Add<Typewriter>(typewriter => typewriter.StartsByItself = false);
        var finished = 0;
        typewriter.Finished += () => finished++;
        // Without Play the text stays hidden however long one waits, and hidden does not count as
        // finished.
        world.Step(50);
        Assert.Equal((0, 0, false), (label.VisibleCharacters, finished, typewriter.IsFinished));
        typewriter.Play();
        world.Step(5);
        Assert.InRange(label.VisibleCharacters, 2, 4);
        typewriter.Skip();
        // The second Skip must not raise Finished again.
        typewriter.Skip();
        Assert.True(label.VisibleCharacters >= 5 && finished == 1 && typewriter.IsFinished);
        // A new text takes back IsFinished at once, but the characters are hidden with the next
        // step.
        label.Text = "Second";
        Assert.False(typewriter.IsFinished);
        world.Step();
        Assert.Equal(0, label.VisibleCharacters);
    }

    /// <summary>
    /// Size is set before the label is added and the text inside Add, so both are there when Add
    /// returns.
    /// </summary>
    private Label NewLabel(float width, float height, string text)
    {
        var rect = (RectTransform)canvas.NewChild("Label").Transform;
        rect.SizeDelta = new(width, height);
        return rect.Object.Add<Label>(label => label.Text = text);
    }
}
