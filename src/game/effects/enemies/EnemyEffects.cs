namespace Ondrel;

/// <summary>The goddess in several bodies.</summary>
public sealed class OmniSoulEffect : StandInEffect
{
    public void ShareEffectWithOtherOndrels(SceneObject? source, Effect effect, int effectAmount, SceneObject owner) { }

    public void SetForcedCurrentBattleCorruptedAnimalsToOndrelSecondPhase() { }

    public void OneOndrelDefeatedTurnIntoBall(SceneObject owner, IReadOnlyList<EffectInstance> effects) { }
}

/// <summary>The goddess is sun and moon in turn.</summary>
public sealed class SingularityGoddessEffect : StandInEffect
{
    /// <summary>The goddess is the sun.</summary>
    public bool StateOne { get; private set; }

    public bool ChangingState { get; private set; }
}

public sealed class DecayEffect : StandInEffect;

public sealed class CollapsedSunEffect : StandInEffect;

public sealed class CrimsonEquinoxEffect : StandInEffect;
