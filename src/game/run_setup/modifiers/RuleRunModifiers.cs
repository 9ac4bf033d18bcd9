/*
 * Hands settings to the shared RunModifiersManager, whose InitializeRunModifiers calls Initialize
 * on the active modifiers in list order. The code that reads the manager then acts on them. Flags
 * and references are overwritten, so a later value replaces an earlier one, while the percentage
 * accumulates and the lambdas join hooks that others can share.
 */
namespace Ondrel;

// Modifiers that only switch on a rule of somebody else's.

public sealed class DiceHoarderRunModifier : RunModifier
{
    public override void Initialize() => Hooks.DiceHoarderRunModifierActive = true;
}

public sealed class GoddessTrickeryRunModifier : RunModifier
{
    public override void Initialize() => Hooks.GoddessTrickeryRunModifierActive = true;
}

public sealed class MalfunctioningSentinelsRunModifier : RunModifier
{
    public override void Initialize() => Hooks.MalfunctioningSentinelsRunModifierActive = true;
}

public sealed class StarShowerRunModifier : RunModifier
{
    public override void Initialize() => Hooks.StarShowerRunModifier = true;
}

/// <summary>The amount is in percent.</summary>
public sealed class MonstrousVitalityRunModifier : RunModifier
{
    /// <summary>
    /// Added, not set, so several modifiers sum: 25 and 10 give 0.35. Dividing by 100f keeps the
    /// fraction that integer division would drop.
    /// </summary>
    public override void Initialize() => Hooks.MonstrousVitalityRunModifierAmount += RunModifierVariableAmount / 100f;
}

public sealed class CursedForgingRunModifier : RunModifier
{
    /// <summary>
    /// Shortens the very list it is handed; the count that RemoveAll returns is discarded.
    /// </summary>
    public override void Initialize() =>
        Hooks.CursedForgingRunModifierAction.Add(static dice => dice.RemoveAll(static die => die.DiceHasKeepChangesFlag()));
}

public sealed class DicelessAnomalyRunModifier : RunModifier
{
    public override void Initialize() => Hooks.DicelessAnomalyRunModifierAction.Add(static blessing => blessing.DrawAdditionalDieOmen);
}

public sealed class ReplaceBlessingsRunModifier : RunModifier
{
    public required OmenTier OmenTier { get; init; }

    public override void Initialize() => Hooks.ReplaceBlessingsRunModifierOmenTier = OmenTier;
}

public sealed class BrokenForgeRunModifier : RunModifier
{
    public required ClearingReward StarShardsClearingReward { get; init; }

    public override void Initialize() => Hooks.BrokenForgeRunModifierClearingReward = StarShardsClearingReward;
}

public sealed class TimeDistortionRunModifier : RunModifier
{
    /// <summary>
    /// A fixed key in place of the one built from ID; the base class both reads and checks it.
    /// </summary>
    protected override string DescriptionKey => "PerpetualClock_D";

    public override void Initialize() => Hooks.TimeDistortionRunModifier = true;
}

public sealed class GoddessShowdownRunModifier : RunModifier
{
    protected override string DescriptionKey => "HeartGate_D";

    public override void Initialize() => Hooks.OndrelsHeartActive = true;

    /// <summary>
    /// Bypasses the base method, so a RunModifierVariableAmount would not be filled into this text.
    /// </summary>
    public override string GetLocalizedDescription() => $"{LocalizedDescription}\n{Texts.GetLocalizedString("OndrelMap_D")}";
}
