/*
 * Lays out one page of sample controls with fixed values, in three panels side by side over a sky
 * on its own background screen. The first panel holds the controls of a settings page, the second
 * a scrolling list, the third buttons and gauges in particular states. No button gets an action
 * here, so the page shows looks and not behaviour.
 */
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>All that screens are built from, on one page: for whoever works on their look.</summary>
internal static class WidgetGallery
{
    public static void Build()
    {
        Managers.Add();
        Widgets.NewScreen("Sky", SortingLayer.Background).NewPicture("title/sky").Rect.SetSize(new(1920, 1080));
        var screen = Widgets.NewScreen("Gallery");

        var settings = screen.NewPanel("Settings", -600, 120, 560, 680, "Settings");
        settings.NewLabel("Music", -180, 190, 140, 40).Align = TextAlign.Left;
        settings.NewSlider(70, 190, 280).Value = .7f;
        settings.NewLabel("Effects", -180, 130, 140, 40).Align = TextAlign.Left;
        settings.NewSlider(70, 130, 280).Value = .4f;
        settings.NewToggle("Shake the picture", -20, 60, 460).Value = true;
        settings.NewToggle("Short animations", -20, 4, 460);
        settings.NewLabel("Language", -160, -70, 180, 40).Align = TextAlign.Left;
        // The names need accented Latin, Japanese and Korean letters, so a font that lacks some of
        // them shows it here.
        settings.NewDropDown(90, -70, 280).SetOptions(["English", "Português", "Deutsch", "日本語", "한국어"]);
        settings.NewButton("Back", -120, -250, 200);
        settings.NewButton("Keep", 120, -250, 200, isPrimary: true);

        var list = screen.NewPanel("Blessings", 20, 120, 560, 680, "Blessings");
        // Rows go into the scroll view's content and not into the panel, or they would not scroll.
        // All twelve are given the position 0, 0; nothing here spaces them out.
        var rows = list.NewScrollView(-16, -40, 440, 500).Content!.Object;
        for (var i = 1; i <= 12; i++)
            rows.NewButton($"Blessing {i}", 0, 0, 420);

        var states = screen.NewPanel("States", 620, 120, 480, 680, "States");
        states.NewButton("Ready", 0, 180, 320);
        states.NewButton("Not now", 0, 90, 320).Interactable = false;
        var ring = states.NewPicture("controls/ring", 0, -60);
        // A child of the ring, so it moves with it and needs no position of its own.
        var fill = ring.Object.NewPicture("controls/ring-fill");
        fill.Fill = FillMethod.Round;
        fill.FillAmount = .7f;
        var tube = states.NewRect("Tube", 0, -190, 320, 20).Object;
        tube.NewPlate("interface/gauge", new(-5, -5, -5, -5));
        // Gauge and level are both children of the tube, and the level is added second so that it
        // comes after the gauge among them.
        var level = tube.NewPlate("interface/gauge-fill", new(2, 4, 2, 4));
        level.Fill = FillMethod.Horizontal;
        level.FillAmount = .6f;
        Widgets.AddFocusFrame();
    }
}
