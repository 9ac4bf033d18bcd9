namespace Ondrel;

/// <summary>Who is fought in the two battles of the tutorial, and with what.</summary>
[Kind("tutorial")]
public sealed class TutorialBattles : DataAsset
{
    public const int ConvertSlot = 0,
        PurifySlot = 3,
        DrawSlot = 5;

    public static TutorialBattles Instance => AssetsReference.Asset<TutorialBattles>(nameof(TutorialBattles));

    public required CorruptedAnimalData CorruptedAntiquarianCorruptedAnimalData { get; init; }

    /// <summary>Lends the antiquarian of the second battle its corruption and its die.</summary>
    public required CorruptedAnimalData StrongerCorruptedAntiquarian { get; init; }

    public IReadOnlyList<InventoryItem> TutorialDiceInventoryItems { get; init; } = [];

    public IReadOnlyList<InventoryItem> TutorialDiceToDrawOnFirstTurnInventoryItems { get; init; } = [];

    public IReadOnlyList<InventoryItem> TutorialDiceSecondBattleInventoryItems { get; init; } = [];

    public IReadOnlyList<InventoryItem> TutorialDiceToDrawOnFirstTurnSecondBattleInventoryItems { get; init; } = [];

    /// <summary>What the draw virtue brings in the second battle's first turn.</summary>
    public required Dice NonCorruptTutorialDieForDrawFirstTurnSecondBattle { get; init; }

    /// <summary>Lies last in the hand while the free virtue is explained.</summary>
    public required Dice AreaCorruptTutorialDieForLastHandPositionSecondBattle { get; init; }

    /// <summary>Whoever plays the tutorial has these.</summary>
    public required Rune[] Virtues { get; init; }

    /// <summary>One reward for each battle.</summary>
    public required ClearingReward TutorialFakeClearingReward { get; init; }

    public required SoundEvent AntiquarianScreamingSFX { get; init; }

    protected override void Check(AssetCheck check)
    {
        check.That(
            Holds(TutorialDiceInventoryItems, TutorialDiceToDrawOnFirstTurnInventoryItems),
            "The first hand comes out of the pool",
            nameof(TutorialDiceToDrawOnFirstTurnInventoryItems)
        );
        check.That(
            Holds(
                TutorialDiceSecondBattleInventoryItems,
                [.. TutorialDiceToDrawOnFirstTurnSecondBattleInventoryItems, new(NonCorruptTutorialDieForDrawFirstTurnSecondBattle, 1)]
            ),
            "The first hand and the virtue's die come out of the pool",
            nameof(TutorialDiceToDrawOnFirstTurnSecondBattleInventoryItems)
        );
        check.That(
            Virtues.Select(static virtue => virtue.Index).Order().SequenceEqual([ConvertSlot, PurifySlot, DrawSlot]),
            $"The lessons look for virtues in the slots {ConvertSlot}, {PurifySlot} and {DrawSlot}",
            nameof(Virtues)
        );
    }

    private static bool Holds(IReadOnlyList<InventoryItem> pool, IReadOnlyList<InventoryItem> drawn) =>
        drawn.All(item => Count(pool, item.Dice) >= Count(drawn, item.Dice));

    private static int Count(IReadOnlyList<InventoryItem> items, Dice die) => items.Sum(item => item.Dice == die ? item.Amount : 0);
}
