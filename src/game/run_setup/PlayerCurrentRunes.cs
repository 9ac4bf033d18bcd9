namespace Ondrel;

/// <summary>The virtues on the player's meter.</summary>
public sealed class PlayerCurrentRunes
{
    public static PlayerCurrentRunes Instance => World.Current.Get<PlayerCurrentRunes>();

    public void ResetUsedActiveAndRefreshedRunes() { }
}
