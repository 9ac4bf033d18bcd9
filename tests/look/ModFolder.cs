using System.Text.RegularExpressions;
using SkiaSharp;

namespace Ondrel.Look;

/// <summary>A player's data folder with mods in it.</summary>
internal sealed partial class ModFolder : IDisposable
{
    public ModFolder() => Directory.CreateDirectory(PathOf("Mods"));

    public string Path { get; } = Directory.CreateTempSubdirectory("mods").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);

    public string PathOf(string file) => System.IO.Path.Combine(Path, file);

    /// <summary>A file of a mod, such as "DiceModifications/Charm.json". The mod gets a manifest, unless it has one.</summary>
    public void Write(string file, string text, string mod = "Mods/Frost") => Write(file, System.Text.Encoding.UTF8.GetBytes(text), mod);

    public void Write(string file, byte[] bytes, string mod = "Mods/Frost")
    {
        var manifest = PathOf(System.IO.Path.Combine(mod, ModBase.ManifestName));
        var path = PathOf(System.IO.Path.Combine(mod, file));
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        if (!File.Exists(manifest))
            File.WriteAllText(manifest, """{ "publishedId": "0", "title": "Frost" }""");
        File.WriteAllBytes(path, bytes);
    }

    /// <summary>Does what the page on mods says, and nothing else. Each file that it names is followed by its text.</summary>
    public void FollowPage()
    {
        var page = File.ReadAllText(WorkshopBase.ModsPage);
        var names = FileName().Matches(page).Select(static match => match.Groups[1].Value).ToList();
        var texts = Json().Matches(page).Select(static match => match.Groups[1].Value).ToList();
        if (names.Count != texts.Count)
            throw new InvalidDataException($"The page names {names.Count} files and has the texts of {texts.Count}.");
        foreach (var (name, text) in names.Zip(texts))
            Write(name, text);
        Write("SentinelsModifications/Frost Owl.png", Draw("animals/fox"));
        Write("SentinelsModifications/Frost Owl Broken.png", Draw("animals/fox/blighted"));
    }

    /// <summary>One of the game's pictures as a PNG, as if a player had drawn it.</summary>
    public static byte[] Draw(string picture)
    {
        var pixels = Gallery.Shared.Picture(picture).Paint(Gallery.Shared, .8f, out var width, out var height);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);
        using var png = image.Encode();
        return png.ToArray();
    }

    /// <summary>The world's title reads the mods, as if the game had just been started.</summary>
    public void OpenTitle()
    {
        var world = World.Current;
        world.Storage.Folder = Path;
        world.Scenes.Load("MainMenu");
        world.Step(10);
    }

    [GeneratedRegex(@"`([A-Za-z]+/[^`]+\.json|modmanifest\.json)`")]
    private static partial Regex FileName();

    [GeneratedRegex(@"```json\n(.*?)```", RegexOptions.Singleline)]
    private static partial Regex Json();
}
