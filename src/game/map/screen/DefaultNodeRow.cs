/*
 * Fits a row to its place whenever it is used: the gaps between its nodes, its windows, its height
 * and its padding. SetSpacingFromNodeCount goes by the first node's kind, the number of nodes, the
 * area and the level. Spacing and height are chosen in two separate lists of cases where the first
 * match wins, so special cases must stay above general ones.
 */
namespace Ondrel;

/// <summary>A row that takes its measures from its nodes and from where it stands in the run.</summary>
public sealed class DefaultNodeRow : NodeRow
{
    public const float DefaultHeight = 200,
        BossHeight = 320,
        CorruptedOracleHeight = 250;

    // The tooltips of a row open all at once, so its nodes stand a tooltip's width apart.
    private const int DefaultSpacing = 210,
        TwoNodeRowSpacing = 290,
        FourNodeRowSpacing = 186,
        FirstLevelBlessingsNodeRowSpacing = 290,
        SecondLevelNodeRowSpacing = 210,
        ThirdLevelNodeRowSpacing = 220,
        CorruptedOracleSpacing = 220,
        ShrinePaddingTop = 20,
        ShrineHeight = 220,
        CorruptedOracleBeforeOndrelPaddingTop = 30,
        CorruptedOracleBeforeOndrelHeight = 290,
        CorruptedOracleOneOracleHeight = 230,
        OndrelPaddingTop = 10,
        OndrelPaddingTopOneOracleBeforeHer = 20,
        OndrelHeightOneOracleBeforeHer = 340,
        LevelZeroCharacterFirstBattlePaddingBottom = 40,
        LevelZeroCharacterFirstBattleHeight = 240,
        FirstRowOndrelLevelHeight = 250,
        FirstRowOndrelLevelPaddingTop = 20;

    private HorizontalLayout Row => Object.Get<HorizontalLayout>()!;

    public void SetSpacingFromNodeCount(int nodeCount, int mapLevelIndex, MapHandler mapHandler)
    {
        var levels = mapHandler.Map.MapLevels;
        // One node speaks for the whole row, so the level has to hold at least one.
        var first = levels[mapLevelIndex].NodeDatas[0].NodeEnum;
        var isOracles = first == NodeEnum.BATTLECORRUPTEDORACLE;
        var area = mapHandler.CurrentAreaIndex;
        // The first row of area 0 gets 290 however many nodes it has, and oracles get 220 before
        // any other area counts. Four nodes, each 110 wide, take 4 * 110 + 3 * 186 = 998 of the
        // row's 1040; at the default 210 they would need 1070.
        Row.Spacing = (area, mapLevelIndex, nodeCount) switch
        {
            (0, 0, _) => FirstLevelBlessingsNodeRowSpacing,
            _ when isOracles => CorruptedOracleSpacing,
            (1, 0, _) => SecondLevelNodeRowSpacing,
            (2, 0, _) => ThirdLevelNodeRowSpacing,
            (MapHandler.OndrelsHeartIndex, 0, _) => CorruptedOracleSpacing,
            (_, _, 4) => FourNodeRowSpacing,
            (_, _, < 3) => TwoNodeRowSpacing,
            _ => DefaultSpacing,
        };

        Windows.SetActive(nodeCount < 3 && first != NodeEnum.BATTLEBOSS && !mapHandler.IsOnOndrelsHeart);

        // True for the second row from the top: of 10 levels, the one with index 8.
        var isBelowBoss = levels.Count == mapLevelIndex + 2;
        // A lone node in the second row from the top gets 220 even if it is an oracle, as that
        // case comes before the oracles' 230. In the Heart a boss is measured by the row beneath
        // it, so it can't stand in row 0.
        if (first == NodeEnum.BATTLEBOSS && !mapHandler.IsOnOndrelsHeart)
            Measure(BossHeight);
        else if (first == NodeEnum.BATTLEBOSS && levels[mapLevelIndex - 1].NodeDatas.Count == 1)
            Measure(OndrelHeightOneOracleBeforeHer, top: OndrelPaddingTopOneOracleBeforeHer);
        else if (first == NodeEnum.BATTLEBOSS)
            Measure(BossHeight, top: OndrelPaddingTop);
        else if (isBelowBoss && nodeCount == 1)
            Measure(ShrineHeight, top: ShrinePaddingTop);
        else if (isBelowBoss && isOracles)
            Measure(CorruptedOracleBeforeOndrelHeight, top: CorruptedOracleBeforeOndrelPaddingTop);
        else if (!isBelowBoss && mapLevelIndex == 0 && mapHandler.IsOnOndrelsHeart)
            Measure(FirstRowOndrelLevelHeight, top: FirstRowOndrelLevelPaddingTop);
        else if (mapLevelIndex == 0 && area == 0 && !PlayerData.Instance.CurrentCharacter.IsStartingStarBlessingAndDiceUnlocked())
            Measure(LevelZeroCharacterFirstBattleHeight, bottom: LevelZeroCharacterFirstBattlePaddingBottom);
        else if (isOracles)
            Measure(nodeCount == 1 ? CorruptedOracleOneOracleHeight : CorruptedOracleHeight);
        else
            Measure(DefaultHeight);
    }

    /// <summary>Sets every measure, for a row from the pool still has those of its last place.</summary>
    private void Measure(float height, float top = 0, float bottom = 0)
    {
        ((RectTransform)Transform).SetSizeDeltaY(height);
        // The padding comes out of the height: 220 with 20 at the top leaves 200 for the nodes.
        Row.Padding = new(Left: 0, Bottom: bottom, Right: 0, Top: top);
    }
}
