using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>
/// Shows a world in a window and runs it in steps of a sixtieth of a second, whatever the display does. One at a time
/// per process. The window appears with its first picture, in the size that the settings have by then. Without a display it says
/// so and stays closed.
/// </summary>
public sealed class GameWindow : IDisposable
{
    private const double StepSeconds = 1.0 / Clock.StepsPerSecond,
        MostToCatchUp = .25,
        StillSeconds = .3;

    /// <summary>From this many pictures a second on, things glide between steps.</summary>
    private const int FastDisplay = 70;

    private readonly World world;
    private readonly WindowSettings settings;
    private readonly DrawList list;
    private readonly Renderer? renderer;
    private readonly WindowDevices devices;
    private readonly PictureSource? pictures;
    private readonly FrameTimes times = new();
    private bool isInStep,
        hasAppeared,
        hasLitter;
    private int settingsVersion;
    private long resizedAt;
    private Rect viewport;
    private Rect fittedFrame;

    public GameWindow(World world, string title, int width = 1280, int height = 720, PictureSource? pictures = null)
    {
        this.world = world;
        this.pictures = pictures;
        settings = world.Get<WindowSettings>();
        devices = new(world.Devices, world.Log);
        list = new(Atlas, pictures);
        if (!Displays.Any())
        {
            world.Log.Write("There is no display, so no window opens.");
            return;
        }
        NativeHeap.ReturnLargeBlocks();
        using var _ = world.Enter();
        LibraryReports.Read();
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            return;
        Raylib.SetExitKey(KeyboardKey.Null);
        world.Devices.PrintedKeys = KeyboardLayout.Read();
        renderer = new();
        var screen = Raylib.GetCurrentMonitor();
        settings.ScreenSize = (Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
        if (Raylib.GetMonitorRefreshRate(screen) is > 0 and var rate)
            settings.ScreenPicturesPerSecond = rate;
        world.Get<View>().HasWindow = true;
        world.Get<View>().LookAgain();
        world.Get<View>().SceneryChanged += Forget;
        world.Scenes.Loaded += scene => ForgetAll();
        Fit();
        Repaint();
        renderer.KeepSpares(Atlas);
        AddTo(world.Get<Profiler>());
    }

    public Atlas Atlas { get; } = new();

    /// <summary>Open until the world ends.</summary>
    public bool IsOpen => renderer is not null && !world.HasEnded;

    /// <summary>Some pictures are still being painted.</summary>
    public bool IsLoading => list.IsLoading;

    public int DrawCalls => renderer?.DrawCalls ?? 0;

    /// <summary>What all textures take on the graphics card.</summary>
    public double Megabytes => Atlas.Megabytes + (renderer?.SpareMegabytes ?? 0);

    /// <summary>How the system shows the window in its lists.</summary>
    /// <param name="pictures">Square ones of several sizes: RGBA, rows from the top.</param>
    public unsafe void SetIcon(IReadOnlyCollection<byte[]> pictures)
    {
        if (!IsOpen)
            return;
        var images = new List<Raylib_cs.Image>();
        fixed (byte* start = pictures.SelectMany(static pixels => pixels).ToArray())
        {
            var place = start;
            foreach (var pixels in pictures)
            {
                var size = (int)Math.Sqrt(pixels.Length / 4);
                images.Add(
                    new()
                    {
                        Data = place,
                        Width = size,
                        Height = size,
                        Mipmaps = 1,
                        Format = PixelFormat.UncompressedR8G8B8A8,
                    }
                );
                place += pixels.Length;
            }
            fixed (Raylib_cs.Image* first = images.ToArray())
                Raylib.SetWindowIcons(first, images.Count);
        }
    }

    /// <summary>Runs the world until the window is closed.</summary>
    public void Run()
    {
        var debt = StepSeconds;
        var last = Stopwatch.GetTimestamp();
        while (IsOpen)
        {
            var rate = settings.PicturesPerSecond > 0 ? settings.PicturesPerSecond : settings.ScreenPicturesPerSecond;
            var isFast = world.Clock.BlendsPictures = rate >= FastDisplay;
            for (; debt >= StepSeconds; debt -= StepSeconds)
                Step();
            Show(isFast ? (float)(debt / StepSeconds) : 1);
            // A picture for each step is smoother than nearly as many.
            var pictureSeconds = Math.Abs(rate - Clock.StepsPerSecond) < 10 ? StepSeconds : 1.0 / rate;
            var rest = Math.Max(0, pictureSeconds - Stopwatch.GetElapsedTime(last).TotalSeconds);
            if (rest > 0)
                Raylib.WaitTime(rest);
            times.Waiting = TimeSpan.FromSeconds(rest);
            var now = Stopwatch.GetTimestamp();
            debt += Math.Min(MostToCatchUp, Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
        }
        FinishStep();
    }

    /// <summary>One step of the world up to its picture, which <see cref="Show"/> puts on the screen.</summary>
    public void Step()
    {
        using var _ = world.Enter();
        FinishStep();
        world.BeginStep();
        isInStep = true;
    }

    /// <summary>Draws the world as it is, or as it was on the way from the step before, and puts it on the screen.</summary>
    public void Show(float blend = 1)
    {
        if (renderer is null)
            return;
        if (settings.Version != settingsVersion)
            Follow();
        if (Raylib.IsWindowResized() || world.Get<View>().Frame != fittedFrame)
        {
            Fit();
            resizedAt = Stopwatch.GetTimestamp();
        }
        else if (resizedAt != 0 && Stopwatch.GetElapsedTime(resizedAt).TotalSeconds >= StillSeconds)
            Repaint();
        times.Next();
        var began = Stopwatch.GetTimestamp();
        Draw(blend);
        times.Drawing = Stopwatch.GetElapsedTime(began);
        if (hasLitter && !IsLoading)
            TidyUp();
        if (!hasAppeared)
            Appear();
        began = Stopwatch.GetTimestamp();
        Raylib.SwapScreenBuffer();
        times.Presenting = Stopwatch.GetElapsedTime(began);
        devices.Read();
        if (!Raylib.WindowShouldClose())
            return;
        using var _ = world.Enter();
        world.AskToClose();
    }

    public void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    /// <summary>What <see cref="Show"/> has drawn last, to be drawn without the game.</summary>
    public BarePicture CopyPicture() => new(list);

    /// <summary>Saves what is on the screen as a PNG file.</summary>
    public void Screenshot(string path)
    {
        if (renderer is null)
            return;
        Draw();
        var image = Raylib.LoadImageFromScreen();
        Raylib.ExportImage(image, path);
        Raylib.UnloadImage(image);
    }

    public void Dispose()
    {
        if (renderer is null)
            return;
        renderer.Dispose();
        Raylib.CloseWindow();
    }

    private void AddTo(Profiler profiler)
    {
        times.AddTo(profiler);
        profiler.Add("Graphics", "Draw Calls Count", CounterUnit.Count, () => DrawCalls);
        profiler.Add("Graphics", "Render Texture Changes Count", CounterUnit.Count, () => world.Get<View>().RendererFeatures.Count);
        profiler.Add("Graphics", "Video Used Memory", CounterUnit.Bytes, () => (long)(Atlas.Megabytes * (1 << 20)));
        profiler.Add("Graphics", "Video Reserved Memory", CounterUnit.Bytes, () => (long)(Megabytes * (1 << 20)));
    }

    private void FinishStep()
    {
        if (!isInStep)
            return;
        using var _ = world.Enter();
        isInStep = false;
        world.FinishStep();
    }

    private void Draw(float blend = 1)
    {
        using (world.Enter())
            list.Draw(world, blend);
        var view = world.Get<View>();
        view.IsLoading = list.IsLoading;
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        renderer!.Draw(list);
        if (view.RendererFeatures.Count == 0)
            return;
        renderer.Grab(list, view, world.Get<Profiler>());
        ShowInFrame();
    }

    private void Appear()
    {
        hasAppeared = true;
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    /// <summary>Whatever is seen from now on comes anew from the cache, and the rest no longer takes any memory.</summary>
    private void Forget()
    {
        Atlas.Renew();
        pictures?.Forget();
        hasLitter = true;
    }

    /// <summary>The curtain is closed until the new scene has its pictures.</summary>
    private void ForgetAll()
    {
        Forget();
        Atlas.DropOld();
    }

    /// <summary>
    /// What a scene or an area leaves behind is much, and old enough to lie there for minutes. It is collected in the background.
    /// </summary>
    private void TidyUp()
    {
        hasLitter = false;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Task.Run(NativeHeap.ReturnFreeRoom);
    }

    /// <summary>Brings the window in line with what the player wants.</summary>
    private void Follow()
    {
        settingsVersion = settings.Version;
        var isWhole = settings.Mode == WindowMode.FullScreen;
        var isDesktop = settings.Mode == WindowMode.FullScreenWindow;
        if (!isDesktop && Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            Raylib.ToggleBorderlessWindowed();
        if (!isWhole && Raylib.IsWindowFullscreen())
            Raylib.ToggleFullscreen();
        // A window that has its size already stays where the player has put it.
        if (!isDesktop && settings.Size is { Width: > 0 } size && (isWhole || size != (Raylib.GetScreenWidth(), Raylib.GetScreenHeight())))
        {
            Raylib.SetWindowSize(size.Width, size.Height);
            if (!isWhole)
                Raylib.SetWindowPosition((settings.ScreenSize.Width - size.Width) / 2, (settings.ScreenSize.Height - size.Height) / 2);
        }
        if (isDesktop && !Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            Raylib.ToggleBorderlessWindowed();
        if (isWhole && !Raylib.IsWindowFullscreen())
            Raylib.ToggleFullscreen();
        // The library leaves full screen unless the call names it too.
        if (settings.WaitsForScreen)
            Raylib.SetWindowState(ConfigFlags.VSyncHint | (isWhole ? ConfigFlags.FullscreenMode : 0));
        else
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        if (list.HasFinePictures != settings.HasFinePictures)
            Forget();
        list.HasFinePictures = settings.HasFinePictures;
        Fit();
        Repaint();
    }

    /// <summary>Has everything made for the window's size. What there is stays until then, stretched.</summary>
    private void Repaint()
    {
        resizedAt = 0;
        var view = world.Get<View>();
        var wanted = view.PixelSize.X / Camera.ViewWidth;
        if (view.PixelsPerUnit == wanted)
            return;
        view.PixelsPerUnit = wanted;
        Atlas.FitPages(wanted);
        Forget();
    }

    private void ShowInFrame() => Rlgl.Viewport((int)viewport.X, (int)viewport.Y, (int)viewport.Width, (int)viewport.Height);

    /// <summary>The largest picture of 16 to 9 in the middle of the window.</summary>
    private void Fit()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (width == 0 || height == 0)
            return;
        var scale = Math.Min(width / 16f, height / 9f);
        var whole = new Vector2(16, 9) * scale;
        var view = world.Get<View>();
        fittedFrame = view.Frame;
        var size = Round(whole * fittedFrame.Size);
        var corner = Round((new Vector2(width, height) - whole) / 2 + whole * fittedFrame.Position);
        view.PixelSize = size;
        if (settings.Mode == WindowMode.Windowed && settings.Version == settingsVersion)
            settings.Notice((Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        // A screen that lacks the wanted size takes another one for the picture, but the library goes on naming the first.
        var mouse = Raylib.IsWindowFullscreen() ? 1 : (float)Raylib.GetScreenWidth() / width;
        // The mouse counts from the upper edge.
        world.Devices.Viewport = new(corner.X * mouse, (height - corner.Y - size.Y) * mouse, size.X * mouse, size.Y * mouse);
        viewport = new(corner.X, corner.Y, size.X, size.Y);
        ShowInFrame();

        static Vector2 Round(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
    }
}
