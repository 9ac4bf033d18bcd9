/*
 * Turns the saved names and values of one run into the icons below its banner.
 * LoadRunDataByDateIndex calls InitializeInfos for the run it shows, which fills one section after
 * another: each Fill gets a title, the things found for the saved names, and a method that adds
 * one of them to a line. Virtues come before modifiers, because the modifiers take their line
 * length and title width from whether virtues are shown. The two preview canvases are given the
 * finished lines of sentinels and dice at the end.
 */
using static Ondrel.RunStatsData;
using static Ondrel.RunStatsLines;

namespace Ondrel;

/// <summary>What the run had at its end. Names that the game no longer knows are left out, and the stored run is only read.</summary>
public sealed partial class CanvasRunStats
{
    private const int ModifiersPerLineBesideVirtues = 16,
        SmallestModifierSize = 50;

    private const float ModifiersTitleWidthBesideVirtues = 206,
        VirtueScale = .62f,
        SentinelWidth = 460;

    public RunStatsSection<RuneInstance> Virtues { get; set; } = null!;

    public RunStatsSection<RunModifierZoomableInstance> Modifiers { get; set; } = null!;

    /// <summary>Holds the virtues and the modifiers, side by side.</summary>
    public SceneObject SetupRow { get; set; } = null!;

    public RunStatsSection<PathInstance> Paths { get; set; } = null!;

    public RunStatsSection<OmenInstance> Blessings { get; set; } = null!;

    public RunStatsSection<SentinelItem> Sentinels { get; set; } = null!;

    public RunStatsDice Dice { get; set; } = null!;

    public RunStatsDicePreviewCanvas RunStatsDicePreviewCanvas { get; set; } = null!;

    public RunStatsCompanionPreviewCanvas RunStatsCompanionPreviewCanvas { get; set; } = null!;

    /// <summary>Smaller once there are almost too many for a line.</summary>
    public static float GetModifierIconSize(int count, int maxItemPerLine) =>
        count < maxItemPerLine - 4 ? ITEM_WIDTH_DEFAULT : SmallestModifierSize;

    /// <summary>
    /// Compares slot by slot, by position. A slot whose default is missing or has no action matches
    /// only an empty saved name; otherwise both the action's name and its value must agree. For an
    /// unknown character the defaults are an empty list, so only a run with all its slots empty
    /// counts as default.
    /// </summary>
    private static bool HasDefaultVirtues(RunData run)
    {
        var defaults = CharactersList.Instance.GetCharacter(run.Character)?.CharacterRunes.DefaultRunes ?? [];
        return run.RuneSaves.RuneActionFaceSaves.Index().All(slot => Matches(slot.Item, defaults.ElementAtOrDefault(slot.Index)));

        static bool Matches(RuneActionFaceSave save, Rune? usual) =>
            usual?.BattleAction is { } action
                ? save.BattleActionName == action.Name && save.ActionValue == usual.ActionValue
                : string.IsNullOrEmpty(save.BattleActionName);
    }

    private static string Counted(string format, int count) => Texts.Format(format, count);

    /// <summary>The line places the cell, which leaves the thing inside free to grow and shake.</summary>
    private static SceneObject AddCell(Box line, float size = ITEM_WIDTH_DEFAULT) =>
        line.Area().Sized(size, size).Object.NewRect("Item", 0, 0, size, size).Object;

    private static RuneInstance AddVirtue(Box line, Rune rune)
    {
        var cell = AddCell(line);
        // The cell is scaled, not the virtue, whose own transform serves as its slot.
        cell.Transform.LocalScale = new(VirtueScale);
        var virtue = VirtueTemplates.RuneInstance.Create(cell).Get<RuneInstance>()!;
        virtue.Slot = virtue.Transform;
        virtue.DisableActionDescriptionPanelDescription = true;
        virtue.Initialize(rune, runesPanel: null, noConditionRune: false);
        // Divided by the scale of the cell, which shrinks it again: the number ends up at the size
        // of button text.
        virtue.ActionFaceInstance2D.NumberSize = TextSizes.Button / VirtueScale;
        virtue.SetEnabledPosition(virtue.Transform.LocalPosition);
        virtue.OnToggleActionButton(toggle: true);
        virtue.Object.Hovers(virtue);
        return virtue;
    }

    private static RunModifierZoomableInstance AddModifier(Box line, RunModifier modifier, float size)
    {
        var icon = ModifierLevelIconModifiersPanel.Add(AddCell(line, size));
        icon.Initialize(modifier);
        return icon.ZoomableInstance;
    }

    private static PathInstance AddNode(Box line, NodeViewData view, bool isLinked)
    {
        var cell = AddCell(line);
        // The link lies half a cell and half a gap to the left, midway between this node and the
        // one before. It belongs to the cell's parent and comes first among the siblings, so that
        // it is drawn behind the node. The first node of a line has none before it and gets no
        // link.
        if (isLinked)
            cell.Parent!.NewPicture("records/link", -(ITEM_WIDTH_DEFAULT + Spacing) / 2).Object.SiblingIndex = 0;
        var node = cell.Add<PathInstance>();
        node.Initialize(view);
        cell.Add<HitRect>();
        cell.Hovers(node);
        return node;
    }

    private static OmenInstance AddBlessing(Box line, OmenData blessing)
    {
        var icon = OmenInstance.Template.Create(AddCell(line)).Get<OmenInstance>()!;
        ((RectTransform)icon.Transform).Stretch();
        icon.Initialize(blessing, omenCounter: 0);
        // How far it had counted is not recorded.
        icon.ToggleOmenCounter(toggle: false);
        return icon;
    }

    /// <summary>
    /// Matches the shape that Fill expects, so it is passed directly. The two indexes tell the item
    /// its line and its place in that line.
    /// </summary>
    private static SentinelItem AddSentinel(Box line, RuntimeCompanion sentinel, int lineIndex, int elementIndex)
    {
        var item = SentinelItem.Template.Create(line.Object).Get<SentinelItem>()!.Sized(width: SentinelWidth);
        item.SetSentinel(
            sentinel.CompanionData,
            sentinel.CompanionLevel,
            runStats: true,
            sentinel.StartingEffectsAdded,
            lineIndex,
            elementIndex,
            forceDiscovered: true
        );
        return item;
    }

    private void InitializeInfos(RunData run)
    {
        SetupRow.SetActive(true);
        InitializeVirtues(run);
        InitializeModifiers(run.ModifiersList);
        // Hidden only if both parts are: a run with the usual virtues and no modifiers leaves no
        // empty row.
        SetupRow.SetActive(Virtues.IsShown || Modifiers.IsShown);
        Paths.Fill(
            Texts.GetLocalizedString("RunPath"),
            run.Path.Select(NodeViewFactory.Instance.AllNodeViews.Named).OfType<NodeViewData>(),
            static (line, view, _, column) => AddNode(line, view, isLinked: column > 0)
        );
        // The title counts the saved names, while OfType drops those for which no data is found.
        // The sentinels below are handled alike.
        Blessings.Fill(
            Counted("BlessingsAmount", run.Blessings.Count),
            run.Blessings.Select(OmensListsList.Instance.GetOmenData).OfType<OmenData>(),
            static (line, blessing, _, _) => AddBlessing(line, blessing)
        );
        var sentinels = run.Sentinels.RuntimeCompanions;
        Sentinels.Fill(
            Counted("SentinelsAmount", sentinels.Count),
            sentinels.Select(static save => save.Restore()).OfType<RuntimeCompanion>(),
            AddSentinel
        );
        // Handed over after Fill, so that the preview gets the lines of this run.
        RunStatsCompanionPreviewCanvas.ListSentinelItems = Sentinels.Lines;
        Dice.Fill(run.DiceInventorySave);
        RunStatsDicePreviewCanvas.ListDiceItems = Dice.Lines;
    }

    private void InitializeVirtues(RunData run)
    {
        if (HasDefaultVirtues(run))
        {
            Virtues.Hide();
            return;
        }
        // An empty slot gets a rune with the action for empty slots, so that it keeps its place in
        // the line instead of vanishing. The slots are then shown from last to first.
        var virtues = run
            .RuneSaves.RuneActionFaceSaves.Select(static save => save.Restore(index: -1))
            .Select(rune => rune.BattleAction is null ? new Rune("", -1, RuneInstanceVirtuesPanel.EmptyVirtueSlotAction, index: -1) : rune);
        Virtues.Fill(Texts.GetLocalizedString("Virtues"), virtues.Reverse(), static (line, rune, _, _) => AddVirtue(line, rune));
    }

    private void InitializeModifiers(List<string> names)
    {
        if (names.Count == 0)
        {
            Modifiers.Hide();
            return;
        }
        // Needs InitializeVirtues to have run for this same run; otherwise the width would follow
        // the run shown before.
        var maxItemPerLine = Virtues.IsShown ? ModifiersPerLineBesideVirtues : MAX_ITEM_PER_LINE_DEFAULT;
        // Beside virtues the limit is 16, so 11 modifiers keep the default size, and from 12 on,
        // where 12 < 16 - 4 fails, they shrink to 50. The size is chosen once, from the number of
        // saved names, and is the same for all icons.
        var size = GetModifierIconSize(names.Count, maxItemPerLine);
        Modifiers.Fill(
            Texts.GetLocalizedString("Modifiers"),
            names.Select(RunModifiersHandler.Instance.GetRunModifier).OfType<RunModifier>(),
            (line, modifier, _, _) => AddModifier(line, modifier, size),
            maxItemPerLine,
            Virtues.IsShown ? ModifiersTitleWidthBesideVirtues : TitleWidth
        );
    }
}
