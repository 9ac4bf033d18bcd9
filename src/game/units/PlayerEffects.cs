namespace Ondrel;

/// <summary>The player's effects.</summary>
public sealed class PlayerEffects : UnitEffects
{
    public void UpdateLinkEmpower() { }
}
