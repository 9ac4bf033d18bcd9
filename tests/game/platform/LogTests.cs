/*
 * Guards the line between messages for developers and those that reach a player. One test turns
 * ZRCore.LogDebug off and compares the written lines with what World.Log.Mistaken raises; the
 * other searches the calls in the compiled game for Debug methods that a player's game lacks.
 */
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
        // The event must carry the whole line as it was logged, prefix included.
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
        // Debug may call its own methods. The others are matched by name alone, so overloads count
        // too.
        Expect.None(
            from method in CompiledGame.Methods
            where method.DeclaringType != typeof(Debug)
            from called in CompiledGame.CalledBy(method)
            where called.DeclaringType == typeof(Debug) && forDevelopersAlone.Contains(called.Name)
            select $"{method.DeclaringType}.{method.Name} calls {called.Name}, which no player's game has: use {nameof(Debug.LogMistake)}"
        );
    }
}
