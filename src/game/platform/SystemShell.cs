using System.ComponentModel;
using System.Diagnostics;

namespace Ondrel;

/// <summary>Shows the player a folder, a text or a web page in the program that the system has for it.</summary>
public sealed class SystemShell
{
    private static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(5);

    private readonly Log log = World.Current.Log;
    private readonly Notices notices = World.Current.Get<Notices>();

    public SystemShell() => Start = StartProgram;

    public static SystemShell Current => World.Current.Get<SystemShell>();

    /// <summary>Tests listen here in place of the system.</summary>
    public Action<string> Start { get; set; }

    /// <summary>What can't be shown is named on the screen, so that the player can look for it elsewhere.</summary>
    public void Open(string address)
    {
        try
        {
            Start(address);
        }
        catch (Win32Exception exception)
        {
            Tell(address, exception.Message);
        }
    }

    public void OpenFolder(string path)
    {
        if (Directory.Exists(path))
            Open(path);
        else
            Tell(path, "there is no such folder");
    }

    private void StartProgram(string address)
    {
        var program = Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });
        // Windows finds the program by itself. Elsewhere a helper looks for one, and says only as it ends that there is none.
        if (program is null || OperatingSystem.IsWindows())
            program?.Dispose();
        else
            Task.Run(() => Follow(program, address));
    }

    private void Follow(Process helper, string address)
    {
        using (helper)
            if (helper.WaitForExit(LongestSearch) && helper.ExitCode != 0)
                Tell(address, $"no program was found ({helper.ExitCode})");
    }

    private void Tell(string address, string reason)
    {
        log.WriteOnce($"Nothing could open {address}: {reason}");
        notices.Add(new("NoticeNotOpened", address));
    }
}
