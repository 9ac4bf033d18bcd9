namespace Ondrel;

/// <summary>What kind of target a unit is.</summary>
public enum TargetEnum { PLAYER, COMPANION, COMPANIONFAINTED, ENEMY }

/// <summary>Marks a unit as a target, and lights it up while the pointer is over it.</summary>
public sealed class TargetInstance : Component, IPointerHover, IPointerClick
{
    public TargetEnum TargetEnum { get; set; }

    public SpriteControl SpriteControl { get; set; } = null!;

    public TooltipNameInstance? TooltipNameInstance { get; set; }

    public void FadeTooltipName(bool value, bool withDelay) => TooltipNameInstance?.Fade(value, withDelay);

    public void OnPointerEnter(PointerEvent pointer)
    {
        SpriteControl.BeginHover();
        FadeTooltipName(true, withDelay: true);
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        SpriteControl.ResetOutlineBrightness();
        FadeTooltipName(false, withDelay: false);
    }

    public void OnPointerClick(PointerEvent pointer) => SpriteControl.ResetOutlineBrightness();
}
