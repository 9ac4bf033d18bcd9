using System.Numerics;

namespace Ondrel.Engine;

/// <summary>What the window shows of a world: how large, and where the stage's camera looks.</summary>
public sealed class View
{
    internal event Action? SceneryChanged;

    /// <summary>The picture's size in pixels, always 16 to 9; a world without a window has 1920 by 1080.</summary>
    public Vector2 PixelSize { get; internal set; } = new(1920, 1080);

    /// <summary>The part of the window that the picture fills, from 0 to 1 each way.</summary>
    public Rect Frame { get; set; } = new(0, 0, 1, 1);

    /// <summary>Pictures that should be seen are still being painted.</summary>
    public bool IsLoading { get; internal set; }

    internal bool HasWindow { get; set; }

    /// <summary>Switched off before its first scene, a world leaves out whatever only the eye would miss.</summary>
    public bool IsWatched { get; set; } = true;

    /// <summary>What text and art are made for. It follows the picture's size once that has been still for a moment.</summary>
    public float PixelsPerUnit { get; internal set; } = 100;

    /// <summary>The camera that glides and shakes. Without one the stage stands still.</summary>
    public Camera? StageCamera { get; internal set; }

    /// <summary>No canvas of this layer is drawn or hit.</summary>
    public SortingLayer? HiddenLayer { get; set; }

    /// <summary>What is drawn besides the picture itself.</summary>
    public List<CRPGrabPass> RendererFeatures { get; } = [];

    /// <summary>Something new is to be seen: only the next picture tells whether all of it is there.</summary>
    public void LookAgain() => IsLoading = HasWindow;

    /// <summary>Waits for whatever is new, before a cover lifts from it.</summary>
    public Wait UntilPainted()
    {
        LookAgain();
        return Wait.Until(() => !IsLoading);
    }

    /// <summary>Most of what has been seen so far won't be seen again, as in a new area.</summary>
    public void ForgetPictures() => SceneryChanged?.Invoke();

    /// <summary>Where something of the stage is seen on the table, which never moves.</summary>
    public Vector3 StageToTable(Vector3 point) => point - new Vector3(Glide(1), 0);

    /// <summary>Moves a place to the nearest whole pixel.</summary>
    internal void Align(ref Matrix4x4 place)
    {
        var middle = PixelSize / 2;
        var unit = PixelSize / new Vector2(Camera.ViewWidth, Camera.ViewHeight);
        place.M41 = (MathF.Round(place.M41 * unit.X + middle.X) - middle.X) / unit.X;
        place.M42 = (MathF.Round(place.M42 * unit.Y + middle.Y) - middle.Y) / unit.Y;
    }

    /// <summary>How far the stage's camera is from rest in a picture between two steps.</summary>
    internal Vector2 Glide(float blend)
    {
        if (StageCamera is not { IsActive: true } camera)
            return default;
        var place = camera.Transform.Drawn(blend);
        return new(place.M41, place.M42);
    }
}
