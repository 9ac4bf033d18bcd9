/*
 * Add builds a hidden tray and an icon grid, and gives the grid to an OmensPanel that the omen
 * channels drive. The panel reports its count through OnAmountChanged, and Arrange then sets the
 * spacing, the grid's place and the tray's size. TrayHeight uses the same line count, but takes
 * the amount from the held omens.
 */
namespace Ondrel.Scenes;

/// <summary>The held blessings in the upper bar: twelve to a line, and further lines on a tray below it.</summary>
public static class BlessingBar
{
    private const int PerLine = 12;

    private const float Left = 400,
        Width = 660,
        FirstLineY = 33,
        LineHeight = 64,
        TrayMargin = 14;

    /// <summary>How far further lines hang below the upper bar.</summary>
    public static float TrayHeight => CountLinesOnTray(PlayerCurrentOmens.Instance.ActiveOmens.Count) * LineHeight;

    public static void Add(SceneObject bar, BattleHandler battle, BattleSceneInitializer initializer)
    {
        var screen = bar.NewRect("Blessings", 0, 0, 1920, 1080).Object;
        var tray = FromTopLeft("Tray", Left - TrayMargin, FirstLineY + LineHeight / 2);
        tray.Object.NewPlate("interface/panel-small").IsPointerTarget = false;
        tray.Object.SetActive(false);
        var icons = FromTopLeft("Icons", Left, 0);
        icons.SizeDelta = new(Width, LineHeight);
        var grid = icons.Object.Add<GridLayout>(static grid =>
        {
            grid.Columns = PerLine;
            grid.ChildAlignment = new(0, 1);
        });
        var panel = screen.Add<OmensPanel>(panel => panel.FlexibleGridLayout = grid);
        panel.OnAmountChanged += Arrange;

        var channels = OmenChannels.Current;
        screen
            .When(initializer.OnInitializeOmensPanel, panel.OnInitializeOmensPanel)
            .When(battle.OnEndOfBattleInitialize, panel.OnEndOfBattleInitialize)
            .When(channels.OnOmenRewardChosen, panel.OnOmenRewardChosen)
            .When(channels.OnOmenRewardChosenShop, panel.OnOmenRewardChosenShop)
            .When(channels.OnOmenRewardChosenEvent, panel.OnOmenRewardChosenEvent)
            .When(channels.OnDebugOmenRewardChosen, panel.OnOmenRewardChosen)
            .When(channels.OnReceiveRandomOmenReward, panel.OnOmenRewardChosen)
            .When(channels.OnDestroyRandomOmen, panel.OnDestroyRandomOmen)
            .When(channels.OnDestroyOmen, panel.OnDestroyOmen);

        // Turns a distance from the upper left corner into one from the centre with y upwards: the
        // tray's 386, 65 becomes -574, 475. The pivot lets the rect grow right and down from
        // there.
        RectTransform FromTopLeft(string name, float x, float y)
        {
            var rect = screen.NewRect(name, x - 960, 540 - y);
            rect.Pivot = new(0, 1);
            return rect;
        }

        // The lines keep their places whatever the size of the cells.
        void Arrange(int amount)
        {
            var cell = grid.CellSize.Y;
            grid.Spacing = new(0, LineHeight - cell);
            icons.AnchoredPosition = icons.AnchoredPosition with { Y = 540 - FirstLineY + cell / 2 };
            var onTray = amount - PerLine;
            tray.Object.SetActive(onTray > 0);
            // With cells of 50, 13 blessings give 78 by 71; 30 give the full twelve cells and two
            // lines, 628 by 135.
            tray.SizeDelta = new(
                Math.Clamp(onTray, 0, PerLine) * cell + 2 * TrayMargin,
                CountLinesOnTray(amount) * LineHeight + TrayMargin / 2
            );
        }
    }

    /// <summary>
    /// 12 gives 0, 13 and 24 give 1, 25 gives 2.
    /// </summary>
    private static int CountLinesOnTray(int amount) => Math.Max(0, amount - 1) / PerLine;
}
