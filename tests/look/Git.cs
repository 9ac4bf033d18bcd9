using System.Diagnostics;

namespace Ondrel.Look;

internal sealed class GitException(int exitCode, string errors) : InvalidOperationException(errors)
{
    public int ExitCode => exitCode;
}

/// <summary>What the working copy, in which the tools were built, says of itself.</summary>
internal static class Git
{
    /// <summary>The last version's tag and the commits since: 1.4.12.</summary>
    public static string BuildVersion => VersionOf(Run("describe --tags --long --match \"v[0-9]*\""));

    public static string Branch => Run("rev-parse --abbrev-ref HEAD");

    /// <summary>The changed files, in the form that is made for programs.</summary>
    public static string Status => Run("status --porcelain");

    public static string Run(string arguments)
    {
        using var process = new Process();
        var exitCode = process.Run("git", arguments, AppContext.BaseDirectory, out var output, out var errors);
        return exitCode == 0 ? output : throw new GitException(exitCode, errors);
    }

    /// <param name="described">As "v1.4-12-g0abc123".</param>
    public static string VersionOf(string described)
    {
        var version = described.Replace('-', '.');
        return version[1..version.LastIndexOf('.')];
    }
}
