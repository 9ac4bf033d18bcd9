namespace Ondrel;

/// <summary>Whom the player purifies is relieved as well.</summary>
public sealed class FlammableChakramEffect : StandInEffect
{
    public void ApplyRelief(SceneObject target, int effectAmount) { }
}

/// <summary>Adds to purifying while the soul is hot enough.</summary>
public sealed class FireBreathEffect : StandInEffect
{
    public bool IsSoulHeatOnMinimunToActivate() => false;
}

/// <summary>The chance that a used die comes back.</summary>
public sealed class SandsOfTimeEffect : StandInEffect
{
    /// <summary>The last check kept its die in play.</summary>
    public bool SandsOfTimeTriggered => false;

    public bool PrecisionActionPlayed { get; set; }

    public void ResetVariablesBeforeCheckSandsOfTime() { }

    public void CheckSandsOfTime(int chanceAmount, UnitEffects unitEffects) { }

    public bool IsSandsOfTimeTriggeredTriggerIt(DiceInstance diceInstance, UnitEffects unitEffects) => false;
}

/// <summary>Rises with every purifying of the one who has it.</summary>
public sealed class SoulHeat : StandInEffect
{
    public int SoulHeatCounter => 0;

    public void ModifySoulHeat(int amount) { }

    public void ResetSoulHeat(bool decreaseInnerWarmth, bool noSFXResetSoulHeat) { }
}

public sealed class ConcentrationEffect : StandInEffect;

public sealed class SilencedEffect : StandInEffect;

public sealed class ChantingEffect : StandInEffect;

public sealed class HourglassMirageEffect : StandInEffect;

public sealed class SoulStigmaEffect : StandInEffect;

public sealed class AstriumEffect : StandInEffect;

public sealed class CatalystEffect : StandInEffect;
