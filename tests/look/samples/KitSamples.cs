/*
 * Builds two showpiece screens from the kit's parts: a menu page with tabs, a list and a card, and
 * a run screen with a row of cards. Both follow the same order: make the screen, nest the parts by
 * calling methods on their container, and call Open at the end. The parts hold placeholder
 * content, and their buttons do no more than close the screen.
 */
using InputAction = Ondrel.InputConsts.Action;

namespace Ondrel.Look;

/// <summary>All that screens are built from, for whoever works on the kit or looks for a piece of it.</summary>
internal static class KitSamples
{
    /// <summary>The common frame of the menus, with a list and a card.</summary>
    [Sample]
    public static void KitPage()
    {
        var page = Screen.Page("Page", Layers.Menu, header: "Settings");
        page.Tabs("Sound", "Picture", "Game");
        page.Count().Text = "7/48";

        var left = page.ListPanel();
        var filters = left.Row();
        filters.Choice("SpeedNormal", "SpeedFast").Grows();
        filters.Choice("QualitySimple", "QualityFine").Sized(width: 256);
        left.Section("Game");
        var list = left.Scroll();
        // ToArray creates the rows at once and a single time. A bare Select would add none until
        // it was read, and would add them again at each reading.
        var rows = Enumerable.Range(1, 14).Select(number => list.Entry($"Moonbeam {number}", Gallery.Shared.Find("icons/moon"))).ToArray();
        // Indexes start at 0 and the names at 1, so this is Moonbeam 2. The rows picked here show
        // the different states beside plain ones.
        rows[1].State = ListRowState.Forged;
        rows[3].Choose();
        rows[5].State = ListRowState.Unknown;
        rows[6].State = ListRowState.Locked;

        var card = page.Card();
        card.Head("Pause");
        card.Text("BattleBeginsAnew");
        card.Picture("icons/moon", size: 200);
        card.Space();
        // Close is passed as a method, not called, so the page closes on the click.
        card.Row().Button("Done", page.Close, isPrimary: true);

        page.BackButton();
        page.Prompts((InputAction.Select, "Select"), (InputAction.Cancel, "Back"));
        page.Open();
    }

    /// <summary>A screen of a run: a heading, cards to choose from, and buttons below.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void KitCards()
    {
        var screen = Screen.Over("Cards", Layers.Node).Veil(.9f);
        screen.Heading("Select");
        var cards = screen.Around(960, 550, 1400, 680).Row(Gaps.Margin);
        // The cast gives the bracketed list a type, which foreach can't infer by itself.
        foreach (var icon in (ReadOnlySpan<string>)["icons/ward", "icons/flame", "icons/comet"])
        {
            var card = cards.Panel().Sized(412, 680);
            card.Picture(icon, size: 220);
            card.Head("Game");
            card.Row().Gauge(width: 280).FillAmount = .6f;
            var ladder = card.Well().Row();
            // The left arrow is disabled and the right one is not, so both looks can be compared
            // on a card.
            ladder.IconButton("frame/chevron-left", screen.Close).Interactable = false;
            ladder.Value("4", TextSizes.Head).Bold().Sized(width: 80);
            ladder.IconButton("frame/chevron-right", screen.Close);
            card.Space();
            // Only the flame card, the middle one, gets the primary button.
            card.Button("Select", screen.Close, isPrimary: icon == "icons/flame");
        }
        screen.BackButton();
        screen.Open();
    }
}
