namespace Ondrel;

/// <summary>How those who lead keys and pads show and hide the prompts of a screen.</summary>
public sealed class PromptChannels
{
    public static PromptChannels Current => World.Current.Get<PromptChannels>();

    public BoolEvent OnToggleSkipLeaveButtonGlyphs { get; } = new();

    public BoolEvent OnToggleShopRewardGlyphs { get; } = new();

    public BoolEvent OnToggleRingOrbitMenuCompendiumGlyphs { get; } = new();

    /// <summary>True: the developers' overlay opens, which needs the mouse.</summary>
    public BoolEvent OnToggleDebug { get; } = new();
}
