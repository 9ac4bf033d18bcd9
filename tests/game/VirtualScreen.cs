using System.ComponentModel;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Xunit.Sdk;

namespace Ondrel.Tests;

/// <summary>A screen that nobody sees, with a mouse of its own. Windows opened from now on stand on it.</summary>
internal sealed partial class VirtualScreen : IDisposable
{
    private readonly Process server;
    private readonly nint connection;

    private VirtualScreen(Process server)
    {
        this.server = server;
        Name = $":{server.StandardOutput.ReadLine()}";
        connection = XOpenDisplay(Name);
        // The window library asks the system, which .NET doesn't tell about its own variables.
        SetVariable("DISPLAY", Name, overwrite: 1);
    }

    /// <summary>What a program that is to open its window here finds under DISPLAY.</summary>
    public string Name { get; }

    /// <summary>Skips the test where there is no such thing.</summary>
    public static VirtualScreen Open()
    {
        try
        {
            return new(
                Process.Start(
                    new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x720x24 -nolisten tcp")
                    {
                        RedirectStandardOutput = true,
                        RedirectStandardError = true,
                    }
                )!
            );
        }
        catch (Win32Exception)
        {
            throw SkipException.ForSkip("There is no virtual screen: ./test installs it");
        }
    }

    /// <summary>Moves the mouse, in pixels from the upper left.</summary>
    public void MoveTo(Vector2 place) => Send(XTestFakeMotionEvent(connection, -1, (int)place.X, (int)place.Y, 0));

    public void Press(MouseButton button = MouseButton.Left) => Send(XTestFakeButtonEvent(connection, Number(button), 1, 0));

    public void Release(MouseButton button = MouseButton.Left) => Send(XTestFakeButtonEvent(connection, Number(button), 0, 0));

    public void Click(Vector2 place)
    {
        MoveTo(place);
        Press();
        Release();
    }

    public void Dispose()
    {
        XCloseDisplay(connection);
        server.Kill();
        server.Dispose();
    }

    private static uint Number(MouseButton button) => button == MouseButton.Right ? 3u : 1u;

    /// <summary>Once the second answer is here, every window has got what came before the first.</summary>
    private void Send(int _)
    {
        XSync(connection, 0);
        XSync(connection, 0);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isPress, nuint delay);
}
