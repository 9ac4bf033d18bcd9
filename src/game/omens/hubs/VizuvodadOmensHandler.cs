namespace Ondrel;

/// <summary>The hub for Vizuvodad's blessings: waves, virtues and a full meter.</summary>
public sealed class VizuvodadOmensHandler : OmensHandler
{
    public static VizuvodadOmensHandler Instance => OmenHubs.Current.Vizuvodad;

    /// <summary>What a gained wave becomes.</summary>
    public Func<int, int>? TridentOfDepthsWaveOmenAction { get; set; }

    /// <summary>The player has dealt so much purification.</summary>
    public Action<int>? AncientHelmOmenAction { get; set; }

    public Func<int, SceneObject?, CorruptionPurifyModifierEnum, int>? OnPlayerCorruptedDenticleSuitAction { get; set; }

    /// <summary>What a gained light shield becomes.</summary>
    public Func<int, int>? DenticleSuitLightShieldOmenAction { get; set; }

    public Action<int>? TamedRemorasOmenAction { get; set; }

    public Action? OnPlayerPlayVirtueOmenAction { get; set; }

    /// <summary>How many strikes more a double blow has. The blessing shows itself when given true.</summary>
    public Func<bool, int>? RunicOarOmenAction { get; set; }

    public void ActivateAncientHelmOmen(int purifyAmount) => AncientHelmOmenAction?.Invoke(purifyAmount);

    public int OnPlayerCorruptedDenticleSuit(int corruptAmount, SceneObject? source, CorruptionPurifyModifierEnum modifier) =>
        OnPlayerCorruptedDenticleSuitAction?.Invoke(corruptAmount, source, modifier) ?? corruptAmount;

    public void ActivateTamedRemorasOmen(int effectAmount) => TamedRemorasOmenAction?.Invoke(effectAmount);
}
