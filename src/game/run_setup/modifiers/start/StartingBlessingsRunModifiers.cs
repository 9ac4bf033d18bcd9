/*
 * Gives a new run its extra blessings. The base class fixes the steps of setting, marking as
 * discovered and saving, while each subclass only supplies the blessings through GetBlessings: a
 * single one, a whole list or one drawn at random.
 */
namespace Ondrel;

/// <summary>A new run begins with blessings beside the character's own.</summary>
public abstract class StartingBlessingsRunModifier : RunModifier
{
    public sealed override void InitializeNewRun()
    {
        // Copied into a list once, so that the blessings set and those marked as discovered are
        // the same ones.
        List<OmenData> blessings = [.. GetBlessings()];
        PlayerCurrentOmens.Instance.SetOmens(blessings);
        OmensListsList.Instance.BlessingsDiscovered(blessings);
        // Saved only after the blessings are set, and the cached file is stored last so that it
        // includes them.
        SaveSystem.Instance.SaveOmen();
        SaveSystem.Instance.StoreCachedFile();
    }

    protected abstract IEnumerable<OmenData> GetBlessings();
}

public sealed class StartRunWithBlessingRunModifier : StartingBlessingsRunModifier
{
    public required OmenData OmenData { get; init; }

    protected override IEnumerable<OmenData> GetBlessings() => [OmenData];
}

public sealed class StartRunWithMultipleBlessingsRunModifier : StartingBlessingsRunModifier
{
    public required IReadOnlyList<OmenData> OmenDatas { get; init; }

    /// <summary>The blessings bring virtues, for which a daily run leaves room.</summary>
    public bool MaskSalesmanRunModifier { get; init; }

    public override string GetLocalizedDescription() => SmartText.Format(LocalizedDescription, OmenDatas.Count);

    protected override IEnumerable<OmenData> GetBlessings() => OmenDatas;
}

public sealed class StartRunWithRandomBlessingRunModifier : StartingBlessingsRunModifier
{
    public required IReadOnlyList<OmenData> OmenDatas { get; init; }

    protected override IEnumerable<OmenData> GetBlessings()
    {
        // Seeded from the run right before the draw, so the same seed and list give the same
        // blessing.
        RandomUtilities.SetEngineRandomSeed(PlayerRunData.Instance.GetSeed());
        return [OmenDatas.PickRandom(seeded: true)];
    }
}
