/*
 * Feeds key, wheel, text and mouse events into a world's devices and reads what they tell
 * afterwards. Events wait for the next step: a test sends them, calls Step and only then compares.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class DevicesTests : IDisposable
{
    private readonly World world = new();

    private Devices Devices => world.Devices;

    public void Dispose() => world.Dispose();

    /// <summary>Several pictures may fall into one step: the tap still has to be seen, held before it is released.</summary>
    [Fact]
    public void Two_taps_within_one_step_are_told_apart()
    {
        for (var tap = 0; tap < 2; tap++)
        {
            Devices.Press(Key.Space);
            // A second press with no release between changes nothing, as when a held key repeats.
            Devices.Press(Key.Space);
            Devices.Release(Key.Space);
        }
        var seen = "";
        for (var step = 0; step < 6; step++)
        {
            world.Step();
            seen +=
                Devices.WasPressed(Key.Space) ? 'p'
                : Devices.WasReleased(Key.Space) ? 'r'
                : Devices.IsHeld(Key.Space) ? 'h'
                : '-';
        }
        // A step shows one change of the key: the four changes take four steps, and the last two
        // find nothing left.
        Assert.Equal("prpr--", seen);
    }

    [Fact]
    public void Wheel_and_text_add_up_between_steps_and_count_once()
    {
        Devices.Scroll(1);
        Devices.Scroll(.5f);
        Devices.Type("ö");
        Devices.Type("k");
        world.Step();
        Assert.Equal((1.5f, "ök"), (Devices.Wheel, Devices.Text));
        world.Step();
        Assert.Equal((0f, ""), (Devices.Wheel, Devices.Text));
    }

    [Theory]
    [InlineData(0, 0, 0, 1080)]
    [InlineData(1280, 720, 1920, 0)]
    [InlineData(640, 360, 960, 540)]
    public void A_window_with_black_bars_still_points_at_the_same_things(float x, float y, float canvasX, float canvasY)
    {
        Devices.Viewport = new(100, 50, 1280, 720);
        // The offset of the viewport is added here and has to fall away again. 1280 by 720 is
        // stretched by 1.5 to 1920 by 1080, with y turned upwards: (640, 360) gives 960 and 1080 -
        // 540 = 540.
        Devices.MoveInWindow(new Vector2(x, y) + Devices.Viewport.Position);
        world.Step();
        Assert.Equal(new(canvasX, canvasY), Devices.MousePosition);
    }
}
