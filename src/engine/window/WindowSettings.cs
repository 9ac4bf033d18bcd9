namespace Ondrel.Engine;

/// <summary>The whole screen in a mode of its own, the whole desktop, or a part of it.</summary>
public enum WindowMode
{
    FullScreen,
    FullScreenWindow,
    Windowed,
}

/// <summary>How the player wants the window, which follows at the next picture.</summary>
public sealed class WindowSettings
{
    public WindowMode Mode
    {
        get;
        set => Change(ref field, value);
    } = WindowMode.Windowed;

    /// <summary>
    /// In pixels; a size that the player gives the window by hand is found here too. A window over the whole desktop ignores it.
    /// </summary>
    public (int Width, int Height) Size
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>0 for as many as the screen shows.</summary>
    public int PicturesPerSecond
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Each picture waits until the screen has shown the one before, so that none is torn.</summary>
    public bool WaitsForScreen
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Off, pictures are made half as fine: quicker to make, and smaller.</summary>
    public bool HasFinePictures
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>
    /// Called while a window is being opened that can't be drawn in, since the system has no OpenGL 3.3. It must end the
    /// process, which would crash otherwise.
    /// </summary>
    public Action? CannotDraw { get; set; }

    /// <summary>What the screen has to offer.</summary>
    public (int Width, int Height) ScreenSize { get; internal set; } = (1920, 1080);

    public int ScreenPicturesPerSecond { get; set; } = 60;

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    /// <summary>The window has this size already: there is nothing to follow.</summary>
    internal void Notice((int Width, int Height) size)
    {
        var version = Version;
        Size = size;
        Version = version;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Version++;
    }
}
