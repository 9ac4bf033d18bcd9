namespace Ondrel;

/// <summary>The player's hearts and meter as menus show them before a run: level, empty, and with the last slot at the left.</summary>
public sealed class StillMeter
{
    private const float SlotStep = 96,
        VirtueRise = 62;

    private readonly HeartRow hearts;
    private readonly RunesPanelInitializer runesPanelInitializer;

    /// <summary>All of it takes 1000 by 140 round the middle of the parent.</summary>
    /// <param name="virtue">What the virtues are made of.</param>
    public StillMeter(SceneObject parent, Template virtue)
    {
        var frame = parent.NewRect("Frame", 0, 0, 1000, 140).Object;
        frame.Add<HitRect>();
        frame.Add<TooltipObstacle>();
        hearts = HeartRow.Add(frame, -380, 4);

        var meter = frame.NewRect("Meter", 144, -38, 0, 0).Object;
        meter.NewPicture("daily/meter").Pivoted();
        for (var slot = 0; slot < Rune.SlotCount; slot++)
            meter.NewLabel($"{slot}", PlaceOf(slot), 1, SlotStep, 34, TextSizes.Text).Bold().Soft();
        var holder = meter.NewRect("Virtues", 0, VirtueRise, 0, 0).Object;
        var panel = meter.Add<RunesPanel>();
        runesPanelInitializer = meter.Add<RunesPanelInitializer>(initializer =>
        {
            initializer.RunesPanel = panel;
            initializer.RunesHolder = holder;
            initializer.RuneInstanceTemplate = virtue;
            initializer.RunePositions = [.. Enumerable.Range(0, Rune.SlotCount).Select(AddPlace)];
        });
        panel.RunesPanelInitializer = runesPanelInitializer;

        Transform AddPlace(int slot) => holder.NewRect($"Slot{slot}", PlaceOf(slot), 0, 0, 0);
    }

    /// <summary>From slot 0 on, without the gaps.</summary>
    public IEnumerable<RuneInstance> Virtues => runesPanelInitializer.Virtues;

    /// <summary>These virtues, and the hearts with which the current character begins under the modifiers.</summary>
    public void Populate(Rune[] runes, IEnumerable<RunModifier> modifiers)
    {
        Store();
        var player = PlayerData.Instance;
        (player.CurrentPlayerHearts, player.CurrentPlayerMaxHearts) = player.CurrentCharacter.CountStartingHearts(modifiers);
        hearts.ShowMaxPlayerHeart();
        runesPanelInitializer.ShowStillPicture(runes);
    }

    public void Store() => runesPanelInitializer.TakeDownStillPicture();

    private static float PlaceOf(int slot) => (Rune.SlotCount / 2 - slot) * SlotStep;
}
