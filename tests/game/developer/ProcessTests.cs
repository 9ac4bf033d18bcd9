/*
 * Checks that running another program hands back its exit code and both output streams, and that a
 * version number can be made from a tag description.
 */
using System.Diagnostics;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>How the tools run other programs.</summary>
public sealed class ProcessTests
{
    [Fact]
    public void Both_streams_are_read_to_their_end()
    {
        using var process = new Process();
        var exitCode = process.Run("dotnet", "--no-such-option", Path.GetTempPath(), out var output, out var errors);
        Assert.NotEqual(0, exitCode);
        Assert.NotEqual("", output + errors);
        // Run hands both texts back already trimmed at the end, so trimming again changes nothing.
        Assert.Equal((output.TrimEnd(), errors.TrimEnd()), (output, errors));
    }

    /// <summary>
    /// The leading v and the hash go, and the commit count becomes the last part, even when it is
    /// 0.
    /// </summary>
    [Theory]
    [InlineData("v1.4-12-g0abc123", "1.4.12")]
    [InlineData("v2.0.1-0-gffffff0", "2.0.1.0")]
    public void A_version_is_its_tag_and_the_commits_since(string described, string version) =>
        Assert.Equal(version, Git.VersionOf(described));
}
