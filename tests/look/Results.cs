using System.Globalization;

namespace Ondrel.Look;

/// <summary>What was measured: a name and a value a line, for scripts as well.</summary>
internal static class Results
{
    public static void Print(string name, double value) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##}"));
}
