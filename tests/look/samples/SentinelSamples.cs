/*
 * Puts sentinels into a running battle, either at work beside the player or in the panel where one
 * of them is chosen to leave. Both samples add to the current companions first and then start the
 * panel that shows them.
 */
namespace Ondrel.Look;

internal static class SentinelSamples
{
    /// <summary>A broken sentinel, and beside it one that is boosted and linked.</summary>
    [Sample(In = "BattleScene", After = .5)]
    public static void Sentinels()
    {
        var all = CompanionsListsList.Instance;
        var own = CompanionEffectsList.Instance;
        // The first has nothing but its level. The second also gets two lists of effects, each
        // effect with its amount.
        RuntimeCompanion[] sentinels =
        [
            new(all.GetCompanionData("CometRam")!, 1),
            new(
                all.GetCompanionData("TinBeetle")!,
                3,
                [new(own.AutoTurretEffect, 2)],
                [new(own.BoostEffect, 3), new(own.ThornLinkEffect, 2)]
            ),
        ];
        Array.ForEach(sentinels, CurrentCompanions.Instance.AddCompanion);
        CompanionPanel.Instance.OnInitializeCompanions();
        // Corrupting has to wait until the battle is free, so it happens after this method has
        // returned. The sentinel at index 0 is looked up then, not now.
        RoutineHost.Instance.WaitUntil(
            static () => BattleBot.IsFree,
            static () => CurrentCompanions.Instance.ActiveCompanions[0].Corruption.Corrupt(9)
        );
    }

    /// <summary>The choice of who leaves.</summary>
    [Sample(In = "BattleScene")]
    public static void SentinelChoice()
    {
        var all = CompanionsListsList.Instance;
        CurrentCompanions.Instance.AddCompanion(new(all.GetCompanionData("BurrHedgehog")!, 3));
        CurrentCompanions.Instance.AddCompanion(new(all.GetCompanionData("SextantHeron")!, 1));
        CompanionPreviewPanel.Add().Initialize(CompanionPreviewType.CHANGESENTINEL);
    }
}
