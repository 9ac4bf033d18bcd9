namespace Ondrel;

/// <summary>Asked for the blessings of the ferryman.</summary>
public sealed class VizuvodadOmensHandler
{
    public static VizuvodadOmensHandler Instance => World.Current.Get<VizuvodadOmensHandler>();

    /// <summary>What a gained light shield becomes.</summary>
    public Func<int, int>? DenticleSuitLightShieldOmenAction { get; set; }

    /// <summary>What a gained wave becomes.</summary>
    public Func<int, int>? TridentOfDepthsWaveOmenAction { get; set; }

    /// <summary>How many strikes more a double blow has. It acts when asked to.</summary>
    public Func<bool, int>? RunicOarOmenAction { get; set; }

    public Action? OnPlayerPlayVirtueOmenAction { get; set; }

    public void ActivateAncientHelmOmen(int purifyAmount) { }

    public int OnPlayerCorruptedDenticleSuit(int corruptAmount, SceneObject? source, CorruptionPurifyModifierEnum modifier) =>
        corruptAmount;
}
