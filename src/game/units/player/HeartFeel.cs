namespace Ondrel;

/// <summary>How long the loss of a heart takes.</summary>
public sealed class HeartFeel
{
    public static HeartFeel Current => World.Current.Get<HeartFeel>();

    /// <summary>Until the emptied meter is shown.</summary>
    public FloatReference DelayToUpdateCorruptionMeter { get; } = new(.6f);

    /// <summary>While the heart is seen to break.</summary>
    public FloatReference LoseHeartLoseGameVFXDelay { get; } = new(.9f);
}
