using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The panels of a run with a pad alone.</summary>
public sealed class PanelNavigationTests
{
    private static readonly string[] Nodes =
    [
        "HardBattleReward",
        "BossBattleReward",
        "Draft",
        "Telescope",
        "GoldenChest",
        "Sentinel",
        "SentinelUpgrade",
        "DestroyDice",
        "DuplicateDie",
        "Shrine",
        "BrokenShrine",
        "ForgeShop",
        "SentinelShop",
        "EpicShop",
        "CorruptedChestBattle",
        "VeduzuBattle",
        "DustyAmphitheater",
        "DicesmithStatue",
        "MessageBottle",
        "StraySentinel",
        "HermitsScales",
        "ReefRuins",
        "Crater",
        "AltarOfFractals",
        "AncestralForge",
        "MysteriousFountain",
        "TinkeringLab",
        "OilSpring",
        "TempleOfTheBlindGod",
        "DiceCage",
        "ElderDicesmith",
        "ForgottenWorkshop",
        "OldAssembler",
        "SentinelJunkyard",
        "ForsakenPlanetarium",
    ];

    public static MatrixTheoryData<string, string, int> Visits => new(Nodes, ["ascetic"], [1, 2]);

    [Theory, MemberData(nameof(Visits))]
    public void A_pad_leads_through_every_node(string name, string skill, int seed)
    {
        using var node = new NodeTest(
            name,
            isAnimated: seed == 1,
            static () =>
            {
                NodeVisit.AddSentinels("CogAnt", "VaneHare");
                PlayerData.Instance.ModifyGold(600);
            },
            seed,
            withPad: true
        );
        node.LeaveToBot(Skill.Named(skill, new(seed)));
    }
}
