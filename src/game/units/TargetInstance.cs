namespace Ondrel;

/// <summary>What kind of target a unit is.</summary>
public enum TargetEnum
{
    PLAYER,
    COMPANION,
    COMPANIONFAINTED,
    ENEMY,
}

/// <summary>
/// Marks a unit as a target. It is named and softly lit while the pointer is over it, softly lit while the held die could
/// hit it, and strongly while it would.
/// </summary>
public sealed class TargetInstance : Component, IPointerHover
{
    public TargetEnum TargetEnum { get; set; }

    public SpriteControl SpriteControl { get; set; } = null!;

    public TooltipNameInstance? TooltipNameInstance { get; set; }

    /// <summary>The unit that the pointer hits, also by the die that lies before it.</summary>
    public static TargetInstance? At(SceneObject hit) =>
        hit.Get<TargetInstance>()
        ?? (
            hit.GetAbove<DiceInstance>() is { DiceOwnerEnum: not DiceOwnerEnum.PLAYER } die ? die.ActionOwner?.Get<TargetInstance>() : null
        );

    public void FadeTooltipName(bool value, bool withDelay = false) => TooltipNameInstance?.Fade(value, withDelay);

    public void OnPointerEnter(PointerEvent pointer)
    {
        FadeTooltipName(value: true, withDelay: true);
        // While a die is held, light tells whom it could hit.
        if (BattleHandler.InstanceOrNull?.CurrentActionInstance is null)
            SpriteControl.Highlight();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        FadeTooltipName(value: false);
        OnMouseExit();
    }

    public void ToggleWithinReach(bool value) => SpriteControl.ToggleWithinReach(value);

    public void OnMouseOver() => SpriteControl.BeginHover();

    public void OnClick() => SpriteControl.OnClick();

    public void OnMouseExit() => SpriteControl.ResetOutlineBrightness();

    /// <summary>A purified animal runs off without the light of the pointer that has lost its unit.</summary>
    protected override void OnDeactivated() => OnMouseExit();
}
