/*
 * Runs a program to its end and hands back its exit code, with its output and its errors as two
 * separate texts. Both are gathered line by line through events while it runs.
 */
using System.Diagnostics;
using System.Text;

namespace Ondrel.Look;

internal static class ProcessExtensions
{
    /// <summary>Runs a program to its end, without a shell or a window.</summary>
    /// <returns>The program's exit code.</returns>
    public static int Run(
        this Process process,
        string application,
        string arguments,
        string workingDirectory,
        out string output,
        out string errors
    )
    {
        process.StartInfo = new(application, arguments)
        {
            WorkingDirectory = workingDirectory,
            UseShellExecute = false,
            CreateNoWindow = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        StringBuilder told = new(),
            complained = new();
        // Both streams are read at once: a program blocks when the pipe that nobody reads is full,
        // and would then never exit.
        process.OutputDataReceived += (_, line) => Add(told, line.Data);
        process.ErrorDataReceived += (_, line) => Add(complained, line.Data);
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        // Without a time limit, this also waits for the end of both streams, so the texts are
        // complete.
        process.WaitForExit();
        output = told.ToString().TrimEnd();
        errors = complained.ToString().TrimEnd();
        return process.ExitCode;

        static void Add(StringBuilder text, string? line)
        {
            // Null marks the end of a stream, while an empty line is kept.
            if (line is not null)
                text.AppendLine(line);
        }
    }
}
