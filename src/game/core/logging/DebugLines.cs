namespace Ondrel;

/// <summary>Lines through the scene for those who work on it, over everything else.</summary>
public sealed class DebugLines : AutomatedSingleton<DebugLines>
{
    private const float Width = .02f;

    private SceneObject canvas = null!;

    /// <param name="color">White if none is given.</param>
    /// <param name="seconds">None shows it in one picture only.</param>
    public static void Add(Vector3 from, Vector3 to, Color? color, float seconds) => Instance.Show(from, to, color, seconds);

    protected override void Wake()
    {
        base.Wake();
        canvas = Object.NewChild("Lines");
        canvas.Add<Canvas>(static canvas => (canvas.SortingLayer, canvas.Order) = (SortingLayer.Overlay, int.MaxValue));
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
