/*
 * Checks which pictures and texts the button prompts show for a given device, and when a row of
 * them is hidden. The first test asks JoystickGlyphs directly, while the other two load the main
 * menu, put a row on a screen of their own and step the world, so that the row can react to a
 * question or to a change of device. Each test case gets its own world and has to enter it before
 * it uses any of the Instance properties.
 */
using Ondrel.Scenes;
using static Ondrel.InputStringEnum;

namespace Ondrel.Tests;

/// <summary>What keys and pads are told to press.</summary>
public sealed class PromptRowTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("Xbox Wireless Controller", PadButton.South, "pads/green-a")]
    [InlineData("Sony Interactive Entertainment Wireless Controller", PadButton.South, "pads/cross")]
    [InlineData("Nintendo Switch Pro Controller", PadButton.RightTrigger, "pads/right-trigger:ZR")]
    [InlineData("Flight Desk 3000", PadButton.South, "pads/place:0:15")]
    public void A_pad_shows_the_print_of_its_maker_and_an_unknown_one_the_place(string name, PadButton button, string picture)
    {
        using var _ = world.Enter();
        // The ?.Name turns a missing glyph into null, so the case fails with a readable comparison
        // instead of an exception.
        Assert.Equal(picture, JoystickGlyphs.Instance.GetGlyph(name, (int)button, AxisRange.Positive)?.Name);
    }

    [Fact]
    public void Only_the_prompts_of_a_question_are_seen_while_it_is_asked()
    {
        using var _ = world.Enter();
        world.Scenes.Load("MainMenu");
        world.Step(10);
        var page = Screen.Over("Row", Layers.Menu);
        var row = page.PanelPrompts(x: 960).Object;
        page.Open();
        var question = Questions.AddQuit().Screen;
        question.Open();
        world.Step(2);
        // The first value is the row of the page below, the second that of the question. Single
        // also demands that the question has exactly one row of its own.
        Assert.Equal((true, false), (row.IsHidden, question.Content.AllBelow<PromptsUnderQuestion>().Single().Object.IsHidden));
        question.Close();
        world.Step(2);
        Assert.False(row.IsHidden);
    }

    [Fact]
    public void A_row_follows_the_controller_in_use_and_leaves_out_what_it_has_no_place_for()
    {
        using var _ = world.Enter();
        world.Scenes.Load("MainMenu");
        world.Step(10);
        var input = InputManager.Instance;
        input.ChangeToKeyboardOrJoystick();
        var pad = new Pad("PS5 Controller");
        world.Devices.Connect(pad);
        var screen = Screen.Over("Row", Layers.Menu);
        screen.Open();
        var row = screen.PanelPrompts(x: 960);
        world.Step(2);

        // Before anything is pressed, a pad that is there counts.
        row.PopulateJoystickKeyboardGlyphPanel([Select, CancelBack]);
        Assert.Equal(["pads/cross Select", "pads/circle Back"], Read());
        // The arrow is pressed only to make the keyboard the device last used. It is released
        // again before the row is read, and the row must change without being populated anew.
        world.Devices.Press(Key.LeftArrow);
        world.Step(2);
        world.Devices.Release(Key.LeftArrow);
        world.Step(2);
        Assert.Equal(["keys/enter Select", "keys/backspace Back"], Read());
        pad.Press(PadButton.Left);
        world.Step(2);
        pad.Release(PadButton.Left);
        world.Step(2);
        Assert.Equal(["pads/cross Select", "pads/circle Back"], Read());
        // Five inputs give four prompts: Unhide is the one left out. ShowDiceOrSentinel takes its
        // text from the second argument, and Inspect and InspectCancel share one button under
        // different texts.
        row.PopulateJoystickKeyboardGlyphPanel([Inspect, ShowDiceOrSentinel, Hide, InspectCancel, Unhide], "ShowDice");
        Assert.Equal(["pads/square Inspect", "pads/triangle ShowDice", "pads/circle Hide", "pads/square Cancel"], Read());
        // Each way has its own button, also when the pad is gone.
        row.PopulateJoystickKeyboardGlyphPanel([AimLeft, AimRight]);
        Assert.Equal(["pads/left Aim", "pads/right Aim"], Read());
        world.Devices.Disconnect(pad);
        row.PopulateJoystickKeyboardGlyphPanel([AimLeft, AimRight]);
        Assert.Equal(["pads/left Aim", "pads/right Aim"], Read());

        // Gives the active prompts in the row's order as picture and text key. A prompt draws its
        // picture in one of two images, so the key image is read when the other is inactive.
        IEnumerable<string> Read() =>
            row
                .JoystickKeyboardGlyphs.Where(static prompt => prompt.GlyphFrame.IsActive)
                .Select(static prompt =>
                    $"{(prompt.GlyphImage.IsActive ? prompt.GlyphImage : prompt.KeyGlyphImage).Sprite!.Name} {prompt.GlyphText!.Key}"
                );
    }
}
