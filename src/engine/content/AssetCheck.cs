namespace Ondrel.Engine;

/// <summary>Takes what an asset finds wrong with itself.</summary>
public sealed class AssetCheck
{
    private readonly Node node;
    private readonly Predicate<string> hasText;
    private readonly List<Problem> problems;

    internal AssetCheck(Node node, Predicate<string> hasText, List<Problem> problems)
    {
        this.node = node;
        this.hasText = hasText;
        this.problems = problems;
    }

    /// <summary>A rule of the game's: where it does not hold, the field's line is reported with what should be.</summary>
    public void That(bool holds, string rule, string field = "")
    {
        if (holds)
            return;
        var place = node.Fields.GetValueOrDefault(field, node);
        problems.Add(new(place.File, place.Line, rule));
    }

    /// <summary>For rules that say themselves what is wrong.</summary>
    public void ThatNone(string? mistake, string field = "") => That(mistake is null, mistake ?? "", field);

    /// <summary>For keys that are put together, or needed only sometimes; plain ones carry a <see cref="TextKeyAttribute"/>.</summary>
    public void HasText(string key, string field = "") => That(hasText(key), $"There is no text {key}", field);

    internal void Run(DataAsset asset)
    {
        try
        {
            asset.Check(this);
        }
        catch (ContentException mistake)
        {
            problems.Add(mistake.Problem);
        }
        catch (Exception exception)
        {
            That(holds: false, $"{asset.Name} can't be checked: {exception.Message}");
        }
    }
}
