using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ondrel.Engine;

/// <summary>A line in a box of the system's own, for when the game can draw nothing any more, and may have no terminal.</summary>
public static partial class MessageBox
{
    private const uint ErrorSign = 0x10;

    public static void Show(string title, string line)
    {
        if (OperatingSystem.IsWindows())
            MessageBoxW(0, line, title, ErrorSign);
        else if (OperatingSystem.IsLinux())
            _ =
                TryRun("zenity", "--error", "--title", title, "--text", line)
                || TryRun("kdialog", "--title", title, "--error", line)
                || TryRun("xmessage", "-center", line);
    }

    /// <summary>Which of these programs there is depends on the desktop. The box outlives the game.</summary>
    private static bool TryRun(string program, params string[] words)
    {
        try
        {
            Process.Start(program, words);
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
