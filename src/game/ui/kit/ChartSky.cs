namespace Ondrel;

/// <summary>The night with a star chart, behind what a run lays out to be looked at or chosen.</summary>
public static class ChartSky
{
    public static readonly Color Night = Color.Hex("#141C52");

    /// <returns>The plain colour behind the stars.</returns>
    public static Plain Add(Screen screen) => Add(screen, ChartPlace.InTheMiddle);

    /// <inheritdoc cref="Add(Screen)"/>
    public static Plain Add(Screen screen, ChartPlace place)
    {
        var background = screen.Content.NewCover("Background").Add<Plain>(static plain => plain.Color = Night);
        screen.Content.NewPicture("offers/light").Rect.SizeDelta = new(1920, 1080);
        screen.Content.NewPicture("title/stars").Pivoted();
        var chart = screen.Content.NewPicture("title/chart", place.X, place.Y);
        chart.Transform.LocalScale = new(place.Scale);
        chart.SetAlpha(.55f);
        return background;
    }
}

public readonly record struct ChartPlace(float X, float Y, float Scale)
{
    public static readonly ChartPlace InTheMiddle = new(0, -96, 1.3f);
}
