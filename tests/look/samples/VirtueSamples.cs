namespace Ondrel.Look;

internal static class VirtueSamples
{
    /// <summary>A full row at corruption 4: virtues that are ready, used, out of reach, and one that must be used.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void Virtues()
    {
        var meter = RunesPanelInitializer.Instance;
        ShownFace[] faces =
        [
            new("Reroll", 1),
            new("PlayerSelfLightShield", 2),
            new("Purify", 2),
            new("Corrupt", 1),
            new("Draw", 1),
            new("PlayerSelfDodge", 10),
            new("SeaRequiem", 8),
        ];
        foreach (var (slot, face) in faces.Index())
            meter.AddNewRune(face.Create().BattleAction!, face.Value, slot);
        PlayerCurrentRunes.Instance.UsedRuneIndexes.Add(2);
        BattleHandler.Instance.PlayerSceneObject!.Corruption.Corrupt(4);
    }
}
