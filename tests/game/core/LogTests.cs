/*
 * Checks what reaches a log's reader: with LogDebug off, plain lines are dropped while mistakes
 * are still written and passed to Mistaken. One test searches the compiled game for calls that a
 * player's build lacks, and another follows drawn debug lines until their time is over.
 */
using System.Numerics;

namespace Ondrel.Tests;

/// <summary>What a player's log tells of a mistake. The tests are built with the debug log, and a player's game without it.</summary>
public sealed class LogTests : GameTest
{
    [Fact]
    public void A_player_reads_of_mistakes_and_not_of_every_step()
    {
        List<string> mistakes = [];
        World.Log.Mistaken += mistakes.Add;
        ZRCore.LogDebug = false;
        Debug.Log("A die is thrown");
        Debug.LogMistake("The die is lost");
        Assert.EndsWith(" ZrDebug - [DEBUG] - The die is lost", Assert.Single(Lines));
        Assert.Equal(Lines, mistakes);
    }

    [Fact]
    public void No_mistake_is_told_in_a_way_that_a_release_build_leaves_out()
    {
        string[] forDevelopersAlone =
        [
            nameof(Debug.LogError),
            nameof(Debug.LogErrorFormat),
            nameof(Debug.LogException),
            nameof(Debug.LogAssertion),
            nameof(Debug.Assert),
        ];
        // Each finding names the calling method, so a new use in the compiled game is easy to
        // trace; Debug itself may call its own methods.
        Expect.None(
            from method in CompiledGame.Methods
            where method.DeclaringType != typeof(Debug)
            from called in CompiledGame.CalledBy(method)
            where called.DeclaringType == typeof(Debug) && forDevelopersAlone.Contains(called.Name)
            select $"{method.DeclaringType}.{method.Name} calls {called.Name}, which no player's game has: use {nameof(Debug.LogMistake)}"
        );
    }

    [Fact]
    public void Debug_lines_show_for_a_picture_or_for_their_time()
    {
        // Without a duration a line is gone after one step. DrawRay takes a direction, so it ends
        // at (2, 2, 2), and its .05 seconds are over within the 6 steps.
        Debug.DrawLine(default, Vector3.One);
        Debug.DrawRay(Vector3.One, Vector3.One, Color.Black, duration: .05f);
        var lines = DebugLines.Instance.Object;
        Assert.Equal(2, lines.AllBelow<LineRenderer>().Count);
        World.Step();
        Assert.Equal([Vector3.One, new Vector3(2)], Assert.Single(lines.AllBelow<LineRenderer>()).Points);
        World.Step(5);
        Assert.Empty(lines.AllBelow<LineRenderer>());
    }
}
