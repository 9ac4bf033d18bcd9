using System.Diagnostics;

namespace Ondrel;

public static class BuildUtilsRuntime
{
    /// <summary>Runs a tool to its end.</summary>
    /// <param name="workingDirectory">None is the folder of the game.</param>
    /// <returns>What it has written to its standard output.</returns>
    public static string RunCommand(string tool, string arguments, string? workingDirectory = null)
    {
        var start = new ProcessStartInfo(tool, arguments)
        {
            WorkingDirectory = workingDirectory ?? Path.GetFullPath(Path.Combine(Content.Folder, "..")),
            CreateNoWindow = true,
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var process = Process.Start(start)!;
        process.StandardInput.Close();
        // A tool that fills one of the two stops until somebody reads it, so both are read at once.
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException(
                $"Failed running command:\"{tool}\" {arguments}.\n Stdout: \"{output}\"\nexitCode:{process.ExitCode}\nErrorStream:{errors.Result}"
            );
        return output;
    }
}
