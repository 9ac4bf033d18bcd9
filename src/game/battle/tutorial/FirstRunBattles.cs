namespace Ondrel;

/// <summary>The battles that a new player meets first; the third brings only beasts of the first two. An empty name leaves the map's battle.</summary>
public sealed class FirstRunBattles
{
    public static FirstRunBattles Instance => World.Current.Get<FirstRunBattles>();

    public string FirstBattleOverrideCorruptedAnimalPackageName { get; set; } = "SandyCove";

    public string SecondBattleOverrideCorruptedAnimalPackageName { get; set; } = "KelpForest";

    public string ThirdBattleOverrideCorruptedAnimalPackageName { get; set; } = "ReefShallows";

    /// <summary>The map's, which never brings a hard battle twice, and can't know of one that took another's place.</summary>
    public string ThirdBattleHardOverrideCorruptedAnimalPackageName { get; set; } = "";

    /// <summary>On the map's current node.</summary>
    public string GetPackageName()
    {
        var map = MapHandler.Instance;
        return map.CurrentAreaLevelIndex switch
        {
            0 => FirstBattleOverrideCorruptedAnimalPackageName,
            2 => SecondBattleOverrideCorruptedAnimalPackageName,
            5 when map.CurrentNodeData.NodeEnum == NodeEnum.BATTLEHARD => ThirdBattleHardOverrideCorruptedAnimalPackageName,
            5 => ThirdBattleOverrideCorruptedAnimalPackageName,
            _ => "",
        };
    }
}
