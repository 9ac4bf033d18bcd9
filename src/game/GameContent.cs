namespace Ondrel;

/// <summary>What lies in the content folder, read once for all worlds.</summary>
public static class GameContent
{
    private static readonly Lazy<Content> assets = new(static () => Content.Read(Content.Folder, [typeof(Content).Assembly, typeof(GameContent).Assembly], Find));

    public static Content Assets => assets.Value;

    public static TextTables Texts { get; } = new(Path.Combine(Content.Folder, "text"));

    /// <summary>Everything that is wrong with what a world has loaded.</summary>
    public static List<Problem> Check(World world)
    {
        using var _ = world.Enter();
        return [.. world.Get<LocalizationSettings>().SelectedTable.Problems, .. world.Assets.Check(static key => Texts[LanguagesIndexes.ENGLISH_INDEX].Find(key) is not null)];
    }

    private static object? Find(Type type, string name) => type == typeof(Sprite) ? Gallery.Shared.TryFind(name) : null;
}
