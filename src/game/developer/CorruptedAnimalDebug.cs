namespace Ondrel;

/// <summary>An enemy in the list of battles, as large as its place allows.</summary>
public sealed class CorruptedAnimalDebug : Component
{
    private const float Width = 126,
        Height = 100;

    private FigureRenderer figure = null!;

    public static CorruptedAnimalDebug Add(SceneObject card)
    {
        var feet = card.NewRect("Enemy", 0, -36, Width, Height).Object;
        return feet.Add<CorruptedAnimalDebug>(enemy => enemy.figure = feet.NewFigure());
    }

    public void Initialize(CorruptedAnimalData enemy)
    {
        var look = enemy.AnimationData;
        var painted = Gallery.Shared.Picture(look.Figure).Box;
        figure.Transform.LocalScale = new(100 * Math.Min(Width / painted.Width, Height / painted.Height));
        look.ShowIdle(figure);
    }

    /// <summary>Whatever is drawn must be painted first, and most enemies of the list are out of sight.</summary>
    protected override void LateStep() => figure.Enabled = Math.Abs(Transform.Position.Y) < Camera.ViewHeight / 2;
}
