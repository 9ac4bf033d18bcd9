/*
 * Lays out one line of a counter display as three labels: name, value and unit. Wake builds the
 * labels, so it must have run before Setup, which fills in the name and unit. The value is left to
 * whoever holds the line, through FieldData.
 */
namespace Ondrel;

/// <summary>The line of one counter.</summary>
public sealed class ZRGamePerfStatsField : Component
{
    public const float Height = 30;

    public Label FieldName { get; private set; } = null!;

    public Label FieldData { get; private set; } = null!;

    public Label FieldMetric { get; private set; } = null!;

    public void Setup(Counter stat)
    {
        FieldName.Text = stat.Name;
        // Only the unit's text is chosen here. The number written to FieldData must already be
        // scaled to match it, so 2,000,000 ns belongs there as 2.
        FieldMetric.Text = stat.Unit switch
        {
            CounterUnit.TimeNanoseconds => "ms",
            CounterUnit.Bytes => "MB",
            _ => $"{stat.Unit}",
        };
    }

    protected override void Wake()
    {
        FieldName = AddText(-95, 350).Left().Shrinking();
        FieldData = AddText(120, 80).Right();
        FieldMetric = AddText(206, 72).Left();
    }

    private Label AddText(float x, float width) => Object.NewLabel("", x, 0, width, Height, TextSizes.Small).Inked();
}
