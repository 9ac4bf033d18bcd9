namespace Ondrel.Look;

internal static class SentinelSamples
{
    /// <summary>The choice of who leaves.</summary>
    [Sample]
    public static void SentinelChoice()
    {
        var all = CompanionsListsList.Instance;
        CurrentCompanions.Instance.AddCompanion(new(all.GetCompanionData("BurrHedgehog")!, 3));
        CurrentCompanions.Instance.AddCompanion(new(all.GetCompanionData("SextantHeron")!, 1));
        CompanionPreviewPanel.Add().Initialize(CompanionPreviewType.CHANGESENTINEL);
    }
}
