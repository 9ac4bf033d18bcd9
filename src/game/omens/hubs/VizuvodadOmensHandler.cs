namespace Ondrel;

/// <summary>The hub for Vizuvodad's blessings: waves, virtues and a full meter.</summary>
public sealed class VizuvodadOmensHandler
{
    public static VizuvodadOmensHandler Instance => OmenHubs.Current.Vizuvodad;

    /// <summary>Whenever an enemy gains a wave.</summary>
    public Hook<Func<int, int>> TridentOfDepthsWaveOmenAction { get; } = new();

    /// <summary>An enemy's wave breaks with so much left of it.</summary>
    public Hook<Action<int>> TamedRemorasOmenAction { get; } = new();

    /// <summary>Once for each target, with the purification that the player has dealt.</summary>
    public Hook<Action<int>> AncientHelmOmenAction { get; } = new();

    /// <summary>With who corrupts the player and how, before anything else changes the amount.</summary>
    public Hook<Func<int, SceneObject?, CorruptionPurifyModifierEnum, int>> OnPlayerCorruptedDenticleSuit { get; } = new();

    /// <summary>Whenever a unit gains a light shield.</summary>
    public Hook<Func<int, int>> DenticleSuitLightShieldOmenAction { get; } = new();

    public Hook<Action> OnPlayerPlayVirtueOmenAction { get; } = new();

    /// <summary>How many strikes more a purifying twin smash has.</summary>
    public Hook<int> RunicOarOmenAction { get; } = new();

    /// <summary>The player casts one.</summary>
    public Hook<Action> RunicOarFeedbackAction { get; } = new();
}
