namespace Ondrel;

/// <summary>The run's pool as it is saved: these names stand in the players' files.</summary>
public sealed class DiceInventorySave
{
    public List<DiceSave> DiceSaves { get; init; } = [];
}

public sealed class DiceSave
{
    public string DiceName { get; init; } = "";

    [Range(1, SaveSystem.MostRepeated)]
    public int DiceAmount { get; init; }

    public List<DiceFaceSave> DiceFaceForged { get; init; } = [];
}
