namespace Ondrel;

/// <summary>What happens besides when a unit gets an effect, or more of it.</summary>
public enum EffectGain
{
    /// <summary>The effect's name rises over the unit, and the gain is seen and heard.</summary>
    Usual,

    /// <summary>The name rises, and that is all: it comes from another unit, or with an action that shows itself.</summary>
    NameOnly,

    /// <summary>The gain is seen, but no name rises.</summary>
    Unnamed,

    /// <summary>Nothing is seen or heard.</summary>
    Unnoticed,

    /// <summary>The unit has it back. The name rises, but the effect goes on as if it had never been less.</summary>
    Renewed,

    /// <summary>There is only the icon, to be looked at. The effect doesn't act.</summary>
    IconOnly,
}

public static class EffectGainExtensions
{
    extension(EffectGain gain)
    {
        public bool IsNamed => gain is EffectGain.Usual or EffectGain.NameOnly or EffectGain.Renewed;

        public bool IsSeenAndHeard => gain is EffectGain.Usual or EffectGain.Unnamed or EffectGain.Renewed;

        /// <summary>The effect is told that there is more of it.</summary>
        public bool IsToldToEffect => gain is not (EffectGain.Renewed or EffectGain.IconOnly);
    }
}
