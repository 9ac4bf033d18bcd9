namespace Ondrel;

/// <summary>What lies in the content folder, read once for all worlds.</summary>
public static class GameContent
{
    private static readonly Lazy<Content> assets = new(ReadAssets);

    private static readonly Lazy<TextTables> texts = new(static () => new(Content.Folder, Languages));

    /// <summary>By their numbers. English, the first, has every text.</summary>
    public static IReadOnlyList<string> Languages => ["en", "pt-BR", "zh-Hans", "zh-Hant", "fr", "de", "ja", "ko", "ru", "es"];

    /// <summary>Without art and texts the game can't even say what else it lacks.</summary>
    public static bool IsInstalled =>
        File.Exists(Path.Combine(Content.Folder, "art", "materials.json")) && Directory.Exists(Path.Combine(Content.Folder, "text"));

    public static Content Assets => assets.Value;

    public static TextTables Texts => texts.Value;

    /// <summary>Has other cores read the content, for whoever has a window to open meanwhile.</summary>
    public static void ReadAhead() => Task.Run(static () => Assets);

    /// <summary>Everything that is wrong with what a world has loaded.</summary>
    public static List<Problem> Check(World world)
    {
        using var _ = world.Enter();
        var ofAssets = world.Assets.Check(static key => Texts[0].Find(key) is not null);
        return Problem.InOrder([.. Texts.Problems, .. Gallery.Shared.Check(), .. ofAssets]);
    }

    /// <summary>The assets name pictures, and texts are needed right after them: other cores read both meanwhile.</summary>
    private static Content ReadAssets()
    {
        Task.Run(static () => Gallery.Shared.ReadAhead());
        Task.Run(static () => Texts);
        return Content.Read(Content.Folder, [typeof(Content).Assembly, typeof(GameContent).Assembly], Find);
    }

    private static object? Find(Type type, string name) => type == typeof(Sprite) ? Gallery.Shared.TryFind(name) : null;
}
