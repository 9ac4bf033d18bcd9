namespace Ondrel;

/// <summary>Lines through the scene for those who work on it, over everything else.</summary>
public sealed class DebugLines : ZRSingletonComponent<DebugLines>
{
    private const float Width = .02f;

    private SceneObject canvas = null!;

    /// <param name="color">White if none is given.</param>
    /// <param name="seconds">None shows it in one picture only.</param>
    public static void Add(Vector3 from, Vector3 to, Color? color, float seconds) => InstanceOrNull?.Show(from, to, color, seconds);

    protected override void SingletonAwake()
    {
        base.SingletonAwake();
        canvas = Object.NewChild("Lines");
        canvas.Add<Canvas>(Layers.Notices.ApplyTo);
    }

    private void Show(Vector3 from, Vector3 to, Color? color, float seconds)
    {
        var line = canvas
            .NewChild("Line")
            .Add<LineRenderer>(line =>
            {
                line.Points.AddRange(from, to);
                line.Width = Width;
                line.IsInScene = true;
                line.Gradient = new() { ColorKeys = [(0, color ?? Color.White)] };
            });
        if (seconds > 0)
            this.Invoke(seconds, line.Object.Destroy);
        else
            line.Object.Destroy();
    }
}
