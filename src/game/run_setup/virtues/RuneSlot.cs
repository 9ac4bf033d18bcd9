namespace Ondrel;

/// <summary>The stem on which a virtue stands out from the meter.</summary>
public sealed class RuneSlot : Component
{
    public Image RuneDisabledSprite { get; set; } = null!;

    public Image RuneEnabledSprite { get; set; } = null!;

    public void ToggleRuneSlotSprite(bool on)
    {
        RuneEnabledSprite.Enabled = on;
        RuneDisabledSprite.Enabled = !on;
    }

    public void DisableRuneSlotSprite()
    {
        RuneEnabledSprite.Enabled = false;
        RuneDisabledSprite.Enabled = false;
    }
}
