namespace Ondrel.Tests;

public static class Expect
{
    /// <summary>Fails with every finding on a line of its own, where <c>Assert.Empty</c> would show the first five.</summary>
    public static void None<T>(IEnumerable<T> findings)
    {
        T[] all = [.. findings];
        if (all.Length > 0)
            Assert.Fail($"{all.Length} found:\n{string.Join('\n', all)}");
    }
}
