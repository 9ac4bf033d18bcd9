namespace Ondrel;

/// <summary>What kind of target a unit is.</summary>
public enum TargetEnum { PLAYER, COMPANION, COMPANIONFAINTED, ENEMY }

/// <summary>Marks a unit as a target and shows its name to whoever points at it.</summary>
public sealed class TargetInstance : Component
{
    public TargetEnum TargetEnum { get; set; }

    public TooltipNameInstance? TooltipNameInstance { get; set; }

    public void FadeTooltipName(bool value, bool withDelay) => TooltipNameInstance?.Fade(value, withDelay);
}
