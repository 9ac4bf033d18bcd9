namespace Ondrel;

/// <summary>Open and close the title's screens for special runs. The channels are there before the screens are built.</summary>
public sealed class RunSetupChannels
{
    public static RunSetupChannels Current => World.Current.Get<RunSetupChannels>();

    public VoidEvent OnShowDailyRunCanvas { get; } = new();

    public VoidEvent OnHideDailyRunCanvas { get; } = new();

    public VoidEvent OnShowRunCustomizationCanvas { get; } = new();

    public VoidEvent OnHideRunCustomizationCanvas { get; } = new();
}
