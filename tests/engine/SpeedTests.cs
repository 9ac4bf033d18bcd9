/*
 * Guards the cost of drawing: draw calls, memory allocated per step and the size of the textures
 * in the Atlas. The tests step a World, draw it into a DrawList with BlankPictures in place of
 * painted ones, and read the counters of the list and its atlas after each Draw. Numbers that
 * depend on the speed of the machine are left out.
 */
namespace Ondrel.Tests;

public sealed class SpeedTests
{
    /// <summary>What ./look --bench measures as well, without the times, which hang on the machine.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_battle_takes_few_draw_calls_and_no_memory(bool withPad)
    {
        using var world = Game.NewWorld(1);
        Look.Gauntlet.Load(world);
        world.Step();
        if (withPad)
            using (world.Enter())
                InputManager.Instance.ChangeToKeyboardOrJoystick();
        // 15 seconds of game time pass first, so that what is set up at the beginning is not
        // measured.
        world.Step(900);
        world.Scenes.Find("Debug")?.SetActive(false);
        var list = new DrawList(new(), new BlankPictures());
        var bytes = new List<long>();
        for (var step = 0; step < 240; step++)
        {
            // Counts this thread only, so tests that run beside this one do not disturb it. The
            // growth of the list bytes falls outside too: its Add runs after the second reading.
            var before = GC.GetAllocatedBytesForCurrentThread();
            world.Step();
            using (world.Enter())
                list.Draw(world);
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.InRange(list.DrawCalls, 1, 40);
        // What begins may take some; a step in which nothing does may not.
        Assert.Equal(0, bytes.Order().ElementAt(bytes.Count / 4));
    }

    [Fact]
    public void Large_pictures_that_are_ready_together_come_one_a_frame_and_count_as_loading_until_then()
    {
        using var world = new World();
        using var _ = world.Enter();
        var screen = Widgets.NewScreen("Skies", Layers.Backdrop);
        foreach (var sky in (string[])["title/sky", "map/nebula", "daily/sky"])
            screen.NewPicture(sky);
        world.Step();
        var list = new DrawList(new(), new BlankPictures());
        List<(int Pictures, bool IsLoading)> frames = [];
        for (var frame = 0; frame < 3; frame++)
        {
            // Three draws without a step between them: each lets one more large picture in, and
            // IsLoading stays true until the last is there.
            list.Draw(world);
            frames.Add((list.DrawCalls, list.IsLoading));
        }
        Assert.Equal([(1, true), (2, true), (3, false)], frames);
    }

    [Fact]
    public void A_few_pictures_of_every_size_do_not_begin_a_second_shared_page()
    {
        var atlas = new Atlas();
        // Grows by a quarter, rounded down: 16, 20, 25, 31 and so on up to 828, which makes 19
        // pictures.
        for (var size = 16; size <= 1024; size += size / 4)
            atlas.Add(size, size, new PixelMemory(size * size * 4));
        // One shared page takes 64 megabytes, so this leaves up to 16 for pictures kept outside
        // it, but no room for a second page.
        Assert.InRange(atlas.Megabytes, 64, 80);
    }

    /// <summary>A new page's texture takes as long as ten frames.</summary>
    [Fact]
    public void However_much_is_seen_in_turn_two_shared_pages_are_enough_and_what_stays_moves_on_with_the_rest()
    {
        using var world = new World();
        using var _ = world.Enter();
        var screen = Widgets.NewScreen("Slides", Layers.Backdrop);
        screen.NewPicture("icons/star");
        var slide = screen.NewPicture("icons/star");
        slide.Rect.SizeDelta = new(1000, 500);
        var list = new DrawList(new(), new BlankPictures());
        // 120 slides of 1000 by 500 at four bytes a pixel come to about 229 megabytes, more than
        // two pages hold, so the room of old slides has to be used again.
        for (var number = 0; number < 120; number++)
        {
            slide.Sprite = new($"slide {number}", new(1000, 500));
            world.Step();
            list.Draw(world);
            Assert.False(list.IsLoading);
            Assert.InRange(list.Atlas.Megabytes, 64, 128);
            // Drawn once more without a step: by now the star, which stays in view, must share a
            // page with the newest slide, as a single draw call shows.
            list.Draw(world);
            Assert.Equal(1, list.DrawCalls);
        }
    }

    [Theory]
    [InlineData("run-end/dawn", 1200)]
    [InlineData("title/chart", 1046)]
    public void A_large_picture_that_has_grown_leaves_nothing_behind_and_scenery_is_only_stretched(string name, int size)
    {
        using var world = new World();
        using var _ = world.Enter();
        var picture = Widgets.NewScreen("Growth", Layers.Backdrop).NewPicture(name);
        var list = new DrawList(new(), new BlankPictures());
        // The second 2 adds a frame in which the size no longer changes.
        foreach (var scale in (float[])[1, 1.4f, 2, 2])
        {
            picture.Transform.LocalScale = new(scale);
            world.Step();
            list.Draw(world);
        }
        // Exactly one texture of size by size may be left: 1200 gives 5.49 megabytes and 1046
        // gives 4.17. A leftover of a smaller size or a shared page would go far beyond the
        // tolerance.
        Assert.Equal(4.0 * size * size / (1 << 20), list.Atlas.Megabytes, tolerance: .02);
    }
}
