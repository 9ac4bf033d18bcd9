namespace Ondrel;

/// <summary>A row of virtues, slot by slot.</summary>
public sealed class RuneSaves;

/// <summary>The virtues on the player's meter.</summary>
public sealed partial class SaveSystem
{
    public void SaveRunes() { }

    public void LoadRunes() { }
}
