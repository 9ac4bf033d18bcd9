namespace Ondrel;

/// <summary>More dice, and those that the hand can't hold purify every enemy.</summary>
public sealed class PlayerBoostEffect : Effect
{
    public void ActivatePlayerBoostPurification(int diceDiscardedAmount, SceneObject effectOwner, bool removeBoost) { }
}

/// <summary>Random purifying that hits the player goes on to the enemies.</summary>
public sealed class ResonantBuzzEffect : Effect
{
    public void DealPurification(int purificationAmount) { }
}

/// <summary>Purifies the player; what is too much for him hits an enemy.</summary>
public sealed class HealbotEffect : Effect
{
    public void PurificationExceedDealRandomEnemyPurification(int purificationAmount) { }
}

/// <summary>Sends corruption on to a sentinel.</summary>
public sealed class NegativeFieldEffect : Effect
{
    public bool RedirectCorruption(UnitEffects unitEffects, int corruptAmount, SceneObject? source) => false;
}

/// <summary>The chance that a purifying is worth a multiple.</summary>
public sealed class CriticalEffect : Effect
{
    /// <summary>The cast at hand is critical for certain.</summary>
    public bool CriticalIridescentLight { get; set; }

    /// <summary>The player confuses: what makes such casts stronger counts.</summary>
    public bool CriticalMultiplierConfuseAction { get; set; }

    public void CheckConfuseCriticalAndRemoveCriticalMultiplierConfuseEffect() => CriticalMultiplierConfuseAction = false;

    public int GetPurifyAmount(
        int chanceAmount,
        int purifyAmount,
        PlayerEffects playerEffects,
        bool fierceSquall,
        bool sentPur,
        SceneObject? source
    ) => purifyAmount;
}

/// <summary>Confusing casts are critical.</summary>
public sealed class IridescentLightEffect : Effect
{
    public int PurifyPercentage { get; init; }
}

/// <summary>Answers every die that is thrown again.</summary>
public sealed class OnDiceRerollEffect : Effect
{
    public void ActivateAction(SceneObject effectOwner, int diceRerolledAmount, int effectAmount) { }
}

/// <summary>Whom a meteor strikes learns to dodge.</summary>
public sealed class ChargingAntennasEffect : Effect
{
    public void ApplyDodge(int effectAmount, SceneObject target) { }
}

/// <summary>Whom the player purifies is relieved as well.</summary>
public sealed class FlammableChakramEffect : Effect
{
    public void ApplyRelief(SceneObject target, int effectAmount) { }
}

/// <summary>Adds to purifying while the soul is hot enough.</summary>
public sealed class FireBreathEffect : Effect
{
    public bool IsSoulHeatOnMinimunToActivate() => false;
}

/// <summary>Virtues purify more.</summary>
public sealed class ReefSongEffect : Effect
{
    public int IncreaseVirtuesPurificationAmount { get; init; }

    public void ToggleActionValueModifierOnRunes(ActionValueModifier modifier) { }
}

/// <summary>The chance that a used die comes back.</summary>
public sealed class SandsOfTimeEffect : Effect
{
    /// <summary>The last check kept its die in play.</summary>
    public bool SandsOfTimeTriggered => false;

    public void ResetVariablesBeforeCheckSandsOfTime() { }

    public void CheckSandsOfTime(int chanceAmount, UnitEffects unitEffects) { }

    public bool IsSandsOfTimeTriggeredTriggerIt(DiceInstance diceInstance, UnitEffects unitEffects) => false;
}

/// <summary>Rises with every purifying of the one who has it.</summary>
public sealed class SoulHeat : Effect
{
    public void ModifySoulHeat(int amount) { }

    public void ResetSoulHeat(bool decreaseInnerWarmth, bool noSFXResetSoulHeat) { }
}
