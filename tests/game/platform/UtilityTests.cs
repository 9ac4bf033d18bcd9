/*
 * Checks small helpers on their own: the writing of sizes, names and paths, a limited search, the
 * finding of objects across scenes, the running of a tool and the timing of template copies. Each
 * test sets up what it needs, and those on scenes and timing move the world on with World.Step.
 */
using System.Diagnostics;
using System.Globalization;

namespace Ondrel.Tests;

public sealed class UtilityTests : GameTest
{
    [Theory]
    [InlineData(0, "0 B")]
    [InlineData(1023, "1023 B")]
    [InlineData(1536, "1.5 KB")]
    [InlineData(1048576, "1 MB")]
    [InlineData(1L << 50, "1024 TB")]
    public void Sizes_are_written_in_the_largest_unit_that_fills(long bytes, string text)
    {
        // The decimal sign follows the current culture, so 1536 / 1024 would read "1,5 KB" under
        // some of them.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal(text, bytes.ToHumanReadable());
    }

    [Fact]
    public void Names_paths_and_texts_are_taken_apart_and_put_together()
    {
        var inner = new SceneObject("Root").NewChild("Middle").NewChild("Leaf");
        Assert.Equal("Root/Middle/Leaf", inner.Transform.GetFullHierarchyName());
        // Only the last extension goes, and a path without one stays whole.
        Assert.Equal("a/b.c", "a/b.c.d".GetFullPathWithoutExtension());
        Assert.Equal("a/b", "a/b".GetFullPathWithoutExtension());
        Assert.Equal("Vévuvu 龍", "Vévuvu 龍".Base64Encode().Base64Decode());
    }

    /// <summary>
    /// "c" stands third, so a limit of 2 misses it and 3 finds it. A limit beyond the end does no
    /// harm.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(9, true)]
    public void A_search_stops_at_its_limit(int limit, bool isFound) => Assert.Equal(isFound, new[] { "a", "b", "c" }.Contains("c", limit));

    [Fact]
    public void Everything_loaded_is_found_in_play_or_not()
    {
        var hidden = new SceneObject("Hidden");
        hidden.SetActive(false);
        var actor = hidden.NewChild("Inner").Add<Actor>();
        var kept = new SceneObject("Kept");
        kept.Add<ZRKeepAcrossScenes>();
        var other = kept.Add<Actor>();
        Assert.Equal([actor, other], actor.FindAllObjectsLikeRuntime<Actor>());
        World.Scenes.Register("Next", static () => { });
        World.Scenes.Load("Next");
        World.Step();
        // The load and the step drop what isn't kept, so the actor below the inactive object is
        // gone.
        Assert.Equal([other], ZRExtensions.FindAllObjectsLikeRuntimeR<Actor>());
        Assert.Equal("Next", Assert.Single(ZRExtensions.GetAllOpenScenes()).Name);
    }

    /// <summary>More than a pipe holds: whoever reads one stream to its end before the other would wait for ever.</summary>
    [Fact]
    public void A_tool_that_writes_much_to_its_errors_runs_to_its_end()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "The tool is a shell.");
        var errors =
            "i=0; while [ $i -lt 3000 ]; do echo 0123456789012345678901234567890123456789012345678901234567890123456789 >&2; i=$((i+1)); done";
        // The cat ends only when its input does, so an input left open would hang the tool. Only
        // standard output is returned, with its line break.
        Assert.Equal("done\n", BuildUtilsRuntime.RunCommand("sh", $"-c \"{errors}; cat; echo done\""));
        var failure = Assert.Throws<InvalidOperationException>(() =>
            BuildUtilsRuntime.RunCommand("sh", "-c \"echo out; echo bad >&2; exit 3\"", "/")
        );
        Assert.Equal(
            "Failed running command:\"sh\" -c \"echo out; echo bad >&2; exit 3\".\n Stdout: \"out\n\"\nexitCode:3\nErrorStream:bad\n",
            failure.Message
        );
    }

    /// <summary>A copy that makes another while it wakes isn't counted twice.</summary>
    [Fact]
    public void What_copies_cost_is_told_for_the_picture_in_which_they_were_made()
    {
        var inner = new Template("Inner", static _ => Thread.Sleep(20));
        var outer = new Template("Outer", _ => inner.Create());
        var cost = World.Get<Profiler>().Counters.Single(static counter => counter.Name == "Instantiate");
        var watch = Stopwatch.StartNew();
        outer.Create();
        var whole = (long)watch.Elapsed.TotalNanoseconds;
        World.Step();
        // In nanoseconds. Counting the inner copy's 20 ms again within the outer would give at
        // least 40 ms, more than the watch saw.
        Assert.InRange(cost.Read(), 20_000_000, whole);
        World.Step();
        Assert.Equal(0, cost.Read());
    }
}
