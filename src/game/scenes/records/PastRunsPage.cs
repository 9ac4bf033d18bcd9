/*
 * Builds the tab of past runs and gives its parts to a CanvasRunStats, which loads the runs and
 * fills them in. Add places the filters and arrows at the top, then the note for an empty history
 * and the panel with the details of one run. The banner stays fixed in that panel, while the
 * sections below it scroll. Changing a filter calls straight back into the CanvasRunStats.
 */
namespace Ondrel.Scenes;

/// <summary>The tab of past runs: the filters, a banner that stays, and the rest of the run scrolling below it.</summary>
public static class PastRunsPage
{
    private const float Left = 28,
        Width = 1768,
        BannerHeight = 128;

    public static CanvasRunStats Add(Box page) =>
        page.Object.Add<CanvasRunStats>(history =>
        {
            AddFilters(page, history);
            // The arrows stand around a point level with the middle of the filters: 24 + 56 / 2 =
            // 52.
            history.Arrows = PagingArrows.Add(page.At(1662, 52, 0, 0).Object, reach: 38, history.PreviousRunButton, history.NextRunButton);
            // The note, from 360 to 440, lies inside the area of the detail panel, from 104 to
            // 764. The two would overlap if shown together.
            history.NoRunsNote = page.At(Left, 360, Width, 80).Text("NoPastRuns", TextSizes.Head).Soft().Object;
            var details = page.At(Left, 104, Width, 660);
            history.DetailPanel = details.Object;
            history.Banner = AddBanner(details.At(0, 0, Width, BannerHeight));
            // The banner ends at 128 and the sections start at 140, which leaves a gap of 12. With
            // their height of 520 they end at 660, the height of the panel.
            AddSections(details.At(0, 140, Width, 520).Column().Scroll(gap: 4), history);
            history.RunStatsDicePreviewCanvas = RunPreviews.AddDice<RunStatsDicePreviewCanvas>(page.Object);
            history.RunStatsCompanionPreviewCanvas = RunPreviews.AddSentinel<RunStatsCompanionPreviewCanvas>(page.Object);
        });

    private static void AddFilters(Box page, CanvasRunStats history)
    {
        var filters = page.At(Left + 4, 24, 1200, 56).Row().Aligned(0, .5f);
        // This list can grow with the number of runs, so it scrolls beyond 12 rows.
        history.DateDropdown = filters.Choice().Sized(width: 380).Scrolling(mostRows: 12);
        history.CharactersDropdown = filters.Choice().Sized(width: 380);
        history.WinLoseDropdown = filters.Choice().Sized(width: 260);
        // A date picks one run by its index. The other two filters change which runs are listed,
        // so their own values are dropped and the first matching run is loaded.
        history.DateDropdown.OnValueChanged.Add(history.LoadRunDataByDateIndex);
        history.CharactersDropdown.OnValueChanged.Add(_ => history.OnFilterAndLoadFirstRunData());
        history.WinLoseDropdown.OnValueChanged.Add(_ => history.OnFilterAndLoadFirstRunData());
    }

    private static RunStatsBanner AddBanner(Box banner)
    {
        // Made before everything else on the banner, so that portrait, texts and badges lie over
        // it.
        var backdrop = banner.Object.NewPicture("records/victory");
        var name = banner.At(164, 18, 900, 56).Row().Aligned(0, .5f);
        var facts = banner.At(164, 78, 900, 38).Row(Gaps.Padding).Aligned(0, .5f);
        var time = facts.Row(10);
        time.Picture("icons/clock", size: 32);
        var badges = banner.At(1060, 16, 300, 96).Row(Gaps.Tight).Aligned(1, .5f);
        // Initializers run from top to bottom, and those that add to a shared row set its order:
        // the character before the outcome, the anomaly badge before the other. Reordering the
        // lines would reorder the banner.
        return new()
        {
            Backdrop = backdrop,
            Avatar = banner.At(28, 8, 112, 112).Portrait(112),
            CharacterText = name.Value(size: 40).Bold().Inked(),
            OutcomeText = name.Value(size: 40).Bold().Inked(),
            TimeText = time.Value().Bold(),
            RunKindText = facts.Value().Bold().Gold(),
            ScoreTitle = banner.At(1468, 14, 260, 36).Text("Score").Bold(),
            ScoreText = banner.At(1468, 42, 260, 82).Value(size: 64).Bold(),
            AnomalyLevelPanel = AddBadge(badges, DifficultyLevels.Instance.AnomalyLevel),
            OndrelLevelPanel = AddBadge(badges, DifficultyLevels.Instance.OndrelLevel),
        };
    }

    private static DifficultyLevelIconAndLevelPanelRunStats AddBadge(Box row, DifficultyLevel ladder)
    {
        // An area doesn't line up its children as a row does, so the level can lie over the
        // laurel.
        var badge = row.Area().Sized(96, 96);
        return badge.Object.Add<DifficultyLevelIconAndLevelPanelRunStats>(panel =>
        {
            panel.DifficultyLevel = ladder;
            panel.DifficultyLevelImage = badge.Picture("clans/laurel");
            panel.DifficultyLevelText = badge.Value(size: TextSizes.Head).Bold().Inked();
        });
    }

    private static void AddSections(Box sections, CanvasRunStats history)
    {
        // The box is the content that Scroll returned, and the view must sit on its direct parent.
        history.ScrollView = sections.Object.Parent!.Get<ScrollView>()!;
        var setup = sections.Row(0).Aligned(0, 1);
        history.SetupRow = setup.Object;
        // The virtues take 718 of the 1768, and the modifiers grow into the remaining 1050.
        history.Virtues = new(setup.Column(0).Sized(width: 718));
        history.Modifiers = new(setup.Column(RunStatsLines.Spacing).Grows());
        // From here on the order of the lines is the order on the page, as each section is added
        // below the last.
        history.Paths = new(sections.Column(RunStatsLines.Spacing).OnParchment("records/leaf", new(0, 12, 0, 12)));
        history.Blessings = new(sections.Column(RunStatsLines.Spacing));
        history.Sentinels = new(sections.Column(RunStatsLines.Spacing));
        history.Dice = new(sections.Column(0));
    }
}
