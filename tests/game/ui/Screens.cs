using Ondrel.Look;

namespace Ondrel.Tests;

public static class Screens
{
    /// <summary>Shops and events show their last part after some seconds.</summary>
    private const int LongestArrival = 7 * Clock.StepsPerSecond;

    /// <summary>Opens a sample anew in each language, for some texts are written once, in the language that is spoken then.</summary>
    /// <param name="findWrong">Is asked once the screen stands still.</param>
    public static void ExpectNoneInAnyLanguage(string sample, Func<World, IEnumerable<string>> findWrong)
    {
        Expect.None(GameContent.Languages.AsParallel().AsOrdered().SelectMany(FindIn));

        string[] FindIn(string code)
        {
            using var world = Game.NewWorld(1);
            using var _ = world.Enter();
            Workshop.Speak(world, code);
            Sample.Open(world, sample);
            world.Step(LongestArrival);
            return [.. findWrong(world).Select(finding => $"{code}: {finding}")];
        }
    }
}
