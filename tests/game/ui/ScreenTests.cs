/*
 * Checks rules that hold across screens: texts fit and can be read, what a menu opens has a
 * sample, and going back closes only the screen on top. The text checks run through
 * Screens.ExpectNoneInAnyLanguage, which calls them once per language with a settled world and
 * fails on any finding they return. The other tests make their own world and step it after every
 * click or key, since ScreenStack and the focus are read only once a change has played out.
 */
using Ondrel.Look;
using Ondrel.Scenes;
using Tallbrook;

namespace Ondrel.Tests;

/// <summary>What holds for every screen.</summary>
public sealed class ScreenTests
{
    /// <summary>Shown smaller than in the game so that all fit on one picture, or written for developers.</summary>
    private static readonly string[] InSmallPrint = ["DeveloperConsole", "DeveloperStates", "DiceCards", "SentinelCards"];

    /// <summary>Digits of this size are 20 high in a picture of 1080.</summary>
    private const float LeastOnCards = 29;

    public static TheoryData<string> Samples => [.. Sample.All.Select(static sample => sample.Name)];

    [Theory]
    [MemberData(nameof(Samples))]
    public void A_screen_opens_without_a_failure_and_its_texts_fit_and_can_be_read_in_every_language(string name)
    {
        Screens.ExpectNoneInAnyLanguage(name, world =>
        {
            // Checked first, because a failure while opening could leave texts missing, and
            // missing texts would pass the checks below.
            Assert.Null(world.Log.FirstFailure);
            List<Label> labels = [.. world.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<Label>())];
            var cut = labels.Where(static label => !label.HasRoom).Select(static label => $"'{label.PlainText}' doesn't fit");
            // The samples in small print are excused from the size only. Their texts still have to
            // fit.
            var tiny = InSmallPrint.Contains(name) ? [] : labels.Where(IsTooSmall);
            return cut.Concat(tiny.Select(static label => $"'{label.PlainText}' is too small to be read"));
        });
    }

    [Theory]
    [InlineData("VeteranTitle")]
    [InlineData("Settings")]
    [InlineData("SettingsGeneral")]
    [InlineData("Pause")]
    public void Whatever_a_button_of_the_menus_opens_is_opened_by_a_sample_of_that_name(string menu)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Sample.Open(world, menu);
        world.Step(90);
        // A title may have no screen on the stack yet. Its start button opens the one whose
        // buttons are tried.
        if (ScreenStack.Current.Top is null)
            world.Scenes.FindFirst<StartButton>()!.Object.Get<Button>()!.Click();
        world.Step(90);
        var screen = ScreenStack.Current.Top!;
        List<string> opened = [];
        // The Back button is left out because it would close the very screen that is being tried.
        foreach (var button in screen.Content.AllBelow<Button>().Where(button => button != screen.Back))
        {
            button.Click();
            world.Step(90);
            // A button that opens no other screen, such as a switch, is passed over.
            if (ScreenStack.Current.Top is not { } next || next == screen)
                continue;
            opened.Add(next.Object.Name);
            // Closed again before the next click, so that each button is pressed with its own menu
            // on top.
            next.Close();
            world.Step(90);
        }
        // Without this, a menu whose buttons open nothing would pass with an empty list.
        Assert.NotEmpty(opened);
        // A sample covers a screen if its name begins with the screen's name, so SettingsGeneral
        // is enough for a screen named Settings.
        Expect.None(
            opened
                .Where(static name => !Sample.All.Any(sample => sample.Name.StartsWith(name)))
                .Select(static name =>
                    $"Nobody looks at the screen {name}: open it in a method {name}, marked [Sample], in tests/look/samples"
                )
        );
    }

    /// <summary>Side by side, a smaller text looks like a mistake.</summary>
    [Fact]
    public void Every_sentinel_is_described_in_the_same_size() =>
        Screens.ExpectNoneInAnyLanguage("SentinelCards", static world =>
            from card in world.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<CompanionRewardInstance>())
            let text = card.DescriptionText
            where text.ShownFontSize < text.MaximumFontSize
            select $"'{text.PlainText}' has {text.ShownFontSize} of {text.MaximumFontSize}"
        );

    /// <summary>What has no size at all waits for its moment.</summary>
    private static bool IsTooSmall(Label label)
    {
        // Labels that are switched off, inactive or blank can't be read at any size, so they don't
        // count as too small.
        if (label is not { Enabled: true, Object.IsActive: true } || string.IsNullOrWhiteSpace(label.PlainText))
            return false;
        // The size as it appears in the picture: the font size times the scale of all parents, in
        // units of PixelSize. A font of 40 at a world scale of half a PixelSize counts as 20.
        var size = label.ShownFontSize * label.Transform.WorldScale.Y / UnitTemplates.PixelSize;
        // Text such as "3/6" or "+2" on a card or a ware is held to LeastOnCards, all other text
        // to TextSizes.Least. The tenth allows for rounding: with a limit of 29, a size of 28.95
        // passes and 28.8 doesn't.
        return size > 1 && size < (IsWeighed(label) ? LeastOnCards : TextSizes.Least) - .1f;
    }

    /// <summary>A price, or a number on the card of a die or a sentinel. The die that turns there repeats what its faces say.</summary>
    private static bool IsWeighed(Label label) =>
        label.Object.GetAbove<TurningDie>() is null
        && label.PlainText.All(static character => character is '/' or ' ' or '+' || char.IsAsciiDigit(character))
        && (label.Object.GetAbove<DicePreview>() is not null || label.Object.GetAbove<ShopItemInstance>() is not null);

    [Fact]
    public void Only_the_screen_on_top_goes_back_and_the_one_below_gets_its_focus_again()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Managers.Add();
        var page = Screen.Page("Page", Layers.Menu, header: "Settings");
        var question = Questions.AddQuit().Screen;
        var entries = page.WholePanel();
        entries.Button("Resume", page.Close);
        var quit = entries.Button("Quit", question.Open);
        page.BackButton();
        page.Open();
        // Opened after the page, so the question lies on top and the first Escape must close it
        // alone.
        question.Open();
        world.Step(30);
        Tap(Key.Escape);
        Assert.Equal((true, false), (page.IsOpen, question.IsOpen));

        InputManager.Instance.ChangeToKeyboardOrJoystick();
        world.Step();
        // Moves from Resume to Quit, so that the question is now opened by a button which can get
        // the focus back.
        Tap(Key.S);
        Tap(Key.Return);
        Assert.Equal("Stay", world.Focus.Current!.Object.Name);
        Tap(Key.Escape);
        // The focus has to be the same Quit button that opened the question, not the first entry
        // of the page.
        Assert.Equal((true, false, quit), (page.IsOpen, question.IsOpen, world.Focus.Current));
        Tap(Key.Backspace);
        Assert.False(page.IsOpen);

        // Holds the key for two steps so that the press is noticed, then waits 30 steps for the
        // screens to settle before the next key or check.
        void Tap(Key key)
        {
            world.Devices.Press(key);
            world.Step(2);
            world.Devices.Release(key);
            world.Step(30);
        }
    }
}
