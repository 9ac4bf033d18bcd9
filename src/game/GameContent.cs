namespace Ondrel;

/// <summary>What lies in the content folder, read once for all worlds.</summary>
public static class GameContent
{
    /// <summary>Beside the program, unless ONDREL_CONTENT names another: an author's own, which then needs no build.</summary>
    public static string Folder { get; } = Environment.GetEnvironmentVariable("ONDREL_CONTENT") ?? Path.Combine(AppContext.BaseDirectory, "content");

    private static readonly Lazy<Content> assets = new(static () => Content.Read(Folder, typeof(Content).Assembly, typeof(GameContent).Assembly));

    public static Content Assets => assets.Value;

    public static TextTables Texts { get; } = new(Path.Combine(Folder, "text"));

    /// <summary>Everything that is wrong with what a world has loaded.</summary>
    public static List<Problem> Check(World world)
    {
        using var _ = world.Enter();
        return [.. world.Get<LocalizationSettings>().SelectedTable.Problems, .. world.Assets.Check(static key => Texts[LanguagesIndexes.ENGLISH_INDEX].Find(key) is not null)];
    }
}
