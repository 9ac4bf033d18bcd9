using System.ComponentModel;
using System.Diagnostics;

namespace Ondrel;

/// <summary>Shows the player a folder, a text or a web page in the program that the system has for it.</summary>
public sealed class SystemShell
{
    public static SystemShell Current => World.Current.Get<SystemShell>();

    /// <summary>Tests listen here in place of the system.</summary>
    public Action<string> Start { get; set; } =
        static address => Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();

    public void Open(string address)
    {
        try
        {
            Start(address);
        }
        catch (Win32Exception exception)
        {
            World.Current.Log.Write($"Nothing could open {address}: {exception.Message}");
        }
    }
}
