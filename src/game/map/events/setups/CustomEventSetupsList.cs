/*
 * Looks up the event assets, by name for the maps or by a fragment of the name for debugging.
 */
namespace Ondrel;

/// <summary>Finds events by the names that maps hold.</summary>
public sealed class CustomEventSetupsList
{
    public static CustomEventSetupsList Instance => World.Current.Get<CustomEventSetupsList>();

    public IReadOnlyList<CustomEventSetup> CustomEventSetups { get; } = World.Current.Assets.All<CustomEventSetup>();

    public CustomEventSetup? GetCustomEventSetups(string customEventSetupsName) => CustomEventSetups.Named(customEventSetupsName);

    /// <summary>A part of the name is enough.</summary>
    public CustomEventSetup? GetCustomEventSetupsUsingOnlyEventNameDebug(string customEventSetupsName)
    {
        // Event names hold no blanks, so "reef ruins" becomes "reefruins" and finds a name with
        // ReefRuins in it, as case is ignored. The first match wins.
        var part = customEventSetupsName.Replace(" ", "");
        return CustomEventSetups.FirstOrDefault(setup =>
            !setup.MuteForDebug && setup.Name.Contains(part, StringComparison.OrdinalIgnoreCase)
        );
    }
}
