/*
 * Picks the omen's value by the area the player is in, and words its text around the single point
 * where that value changes.
 */
namespace Ondrel;

/// <summary>A curse that grows with the chapters.</summary>
public sealed class CursedFlagOmenData : OnStartOfTurnOmenData
{
    /// <summary>One value for each area.</summary>
    public IReadOnlyList<int> ValuesBasedOnChapter { get; init; } = [];

    public override string OmenConvertedDescription()
    {
        var first = ValuesBasedOnChapter[0];
        // Finds the first area whose value differs from the first one. With values 1, 1, 2, 2 it
        // yields index 2 and value 2, and the text says area 3, since areas are shown from one.
        var (area, later) = ValuesBasedOnChapter.Index().First(value => value.Item != first);
        return Join(Texts.Format("EveryXTurns", TriggerAmount), Texts.Format(OmenIDDescription, first, area + 1, later));
    }

    public override void ActivateOmen(SceneObject? target) =>
        ActivateOmen(ValuesBasedOnChapter[MapHandler.Instance.CurrentAreaIndex], target);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(ValuesBasedOnChapter.Count >= 4, "Each of the four areas needs its value", nameof(ValuesBasedOnChapter));
        // With equal values throughout, the search in the description would find nothing and
        // throw.
        check.That(ValuesBasedOnChapter.Distinct().Count() == 2, "The text tells of one rise", nameof(ValuesBasedOnChapter));
    }
}
