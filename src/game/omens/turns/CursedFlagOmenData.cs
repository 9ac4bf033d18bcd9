namespace Ondrel;

/// <summary>A curse that grows with the chapters.</summary>
public sealed class CursedFlagOmenData : OnStartOfTurnOmenData
{
    /// <summary>One value for each area.</summary>
    public IReadOnlyList<int> ValuesBasedOnChapter { get; init; } = [];

    public override void ActivateOmen(SceneObject? target) =>
        ActivateOmen(ValuesBasedOnChapter[MapHandler.Instance.CurrentAreaIndex], target);

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(ValuesBasedOnChapter.Count >= 4, "Each of the four areas needs its value", nameof(ValuesBasedOnChapter));
    }
}
