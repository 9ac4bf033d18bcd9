namespace Ondrel;

/// <summary>On which the stage is asked to shake.</summary>
public sealed class ScreenShake
{
    public static ScreenShake Instance => World.Current.Get<ScreenShake>();

    /// <summary>With a power and for some seconds.</summary>
    public FloatFloatEvent OnScreenShake { get; } = new();

    /// <summary>As hard as the camera shakes when nobody says how hard.</summary>
    public VoidEvent OnScreenShakeDefault { get; } = new();

    /// <summary>As from dice that hit the table.</summary>
    public VoidEvent OnRollDicesScreenShake { get; } = new();
}
