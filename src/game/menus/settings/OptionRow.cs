namespace Ondrel;

/// <summary>A line of the settings. Keys and pads are on the whole of it, and press or move what can be set there.</summary>
public sealed class OptionRow : Control
{
    private (Label Label, Color Color)[] texts = [];

    public Slider? Slider { get; private set; }

    /// <summary>Explains the line, for whoever has no pointer to reach it.</summary>
    public TextTooltipComponent? TextTooltip => Object.GetBelow<TextTooltipComponent>();

    public static OptionRow Add(SceneObject line)
    {
        foreach (var control in line.AllBelow<Control>(withInactive: true))
            control.IsFocusable = false;
        line.Get<LayoutGroup>()?.Padding = new(Gaps.Tight, 0, Gaps.Tight, 0);
        return line.Add<OptionRow>();
    }

    /// <summary>While keys or a pad lead, only the line with the focus has its full colour.</summary>
    public void ShowTexts(bool isDimmed)
    {
        foreach (var (label, color) in texts)
            label.Color = isDimmed ? SettingsMenuPlatformSpecific.InactiveTextColor : color;
    }

    protected override void Wake()
    {
        Slider = Object.GetBelow<Slider>(withInactive: true);
        texts =
        [
            .. Object
                .AllBelow<Label>(withInactive: true)
                .Where(static label => label.Object.Get<StateLook>() is null)
                .Select(static label => (label, label.Color)),
        ];
    }
}
