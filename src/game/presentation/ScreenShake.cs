namespace Ondrel;

/// <summary>Asks for the stage to shake, with a power and for some seconds.</summary>
public sealed class ScreenShake
{
    public static ScreenShake Instance => World.Current.Get<ScreenShake>();

    public FloatFloatEvent OnScreenShake { get; } = new();
}
