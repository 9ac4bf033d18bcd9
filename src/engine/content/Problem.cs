using System.Text.Json;

namespace Ondrel.Engine;

/// <summary>Something wrong in a content file, and where to mend it.</summary>
public readonly record struct Problem(string File, int Line, string What)
{
    /// <summary>Nothing of the file could be read, so other problems may only follow from this one.</summary>
    public bool LosesFile { get; init; }

    /// <summary>Each once, by file and line, and causes before what may follow from them.</summary>
    public static List<Problem> InOrder(IEnumerable<Problem> problems) =>
        [
            .. problems
                .Distinct()
                .OrderByDescending(static problem => problem.LosesFile)
                .ThenBy(static problem => problem.File, StringComparer.Ordinal)
                .ThenBy(static problem => problem.Line),
        ];

    public override string ToString() => $"{File}:{Line}: {What}";

    internal static Problem OfSyntax(string file, JsonException exception) =>
        new(file, (int)(exception.LineNumber ?? 0) + 1, exception.Message.Split(" LineNumber:")[0]) { LosesFile = true };
}

/// <summary>A problem that shows only when the content is used, as those of pictures do.</summary>
public sealed class ContentException(Problem problem) : Exception(problem.ToString())
{
    public Problem Problem => problem;
}
