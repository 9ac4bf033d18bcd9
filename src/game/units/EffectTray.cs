using Hollowlantern.Core;

namespace Ondrel;

/// <summary>
/// The dark tray below a unit. It fits the grid of effects into the unit's room, with plates and numbers that stay readable.
/// </summary>
public sealed class EffectTray : Component
{
    private const float WidestPitch = 62,
        LargestPlate = 54,
        SmallestNumber = 36,
        LargestNumber = 40,
        Margin = 6;

    /// <summary>From the middle of a unit, in pixels: no tray reaches over the table.</summary>
    private const float TableRim = -372;

    private const float SecondsAside = .2f;

    /// <summary>Of the screen, less a margin, where the table is seen.</summary>
    private const float LeftEdge = -9.5f;

    private RectTransform plate = null!;
    private Vector3? home;
    private float usualScale,
        room;

    public GridLayout Grid { get; private set; } = null!;

    /// <param name="top">The upper edge, in pixels from the parent's middle.</param>
    /// <param name="width">Of the grid, before it is scaled.</param>
    public static EffectTray Add(SceneObject parent, Vector2 top, float width, float scale)
    {
        var thing = parent.NewRect("Effects", top.X, top.Y, 0, 0).Object;
        return thing.Add<EffectTray>(tray =>
        {
            tray.usualScale = scale;
            tray.room = top.Y - TableRim;
            tray.plate = thing.NewPicture("battle/tray").Rect;
            tray.plate.Pivot = new(.5f, 1);
            tray.plate.Object.SetActive(false);
            var icons = thing.NewRect("Icons", 0, 0, width, 0);
            icons.Pivot = new(.5f, 1);
            tray.Grid = icons.Object.Add<GridLayout>(static grid => grid.ChildAlignment = new(.5f, 1));
        });
    }

    /// <summary>Steps to the left of what would cover it, as far as the screen allows.</summary>
    public void MakeWay(Rect cover)
    {
        var seen = plate.Object.GetDrawnOutline();
        if (!plate.Object.IsActive || !seen.Intersects(cover))
            return;
        home ??= Transform.LocalPosition;
        var way = Math.Min(seen.XMax - cover.X, seen.X - LeftEdge);
        MoveTo(Transform.LocalPosition - new Vector3(way / Transform.WorldScale.X, 0, 0));
    }

    public void ComeBack()
    {
        if (home is { } place && Transform.LocalPosition != place)
            MoveTo(place);
    }

    /// <summary>Called once the grid has the cells for that many effects.</summary>
    public void Arrange(IReadOnlyList<EffectInstance> effects)
    {
        var icons = (RectTransform)Grid.Transform;
        var pitch = Grid.CellSize + Grid.Spacing;
        var columns = Math.Clamp(effects.Count, 1, (int)((icons.SizeDelta.X + Grid.Spacing.X) / pitch.X));
        var rows = (effects.Count + columns - 1) / columns;
        var scale = Math.Min(usualScale, Math.Min(WidestPitch / pitch.X, room / (Math.Max(rows, 1) * pitch.Y)));
        icons.LocalScale = new(scale);
        // The numbers stand out on the right.
        icons.AnchoredPosition = new(-Margin / 2, Grid.Padding.Top * scale - Margin / 2);
        plate.Object.SetActive(effects.Count > 0);
        plate.SizeDelta = new Vector2(columns, rows) * pitch * scale + new Vector2(2 * Margin);
        var cell = Grid.CellSize.X * scale;
        var icon = Math.Min(cell, LargestPlate);
        var number = Math.Clamp(icon * .8f, SmallestNumber, LargestNumber);
        foreach (var effect in effects)
        {
            effect.EffectImage!.Transform.LocalScale = new(icon / cell);
            effect.EffectAmountText!.Transform.LocalScale = new(number / (effect.AmountFontSize * scale));
        }
    }

    private void MoveTo(Vector3 place)
    {
        World.Tweens.Kill(Transform);
        World.Tweens.To(Transform, () => Transform.LocalPosition, at => Transform.LocalPosition = at, place, SecondsAside);
    }
}
