using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>One picture as content describes it. Its pieces are only read when it has to be painted.</summary>
public sealed class Recipe
{
    private readonly JsonElement source;
    private readonly Lazy<Piece[]> pieces;

    internal Recipe(string name, JsonElement source)
    {
        this.source = source;
        var box = Numbers("box") ?? [-28, -28, 56, 56];
        var border = Numbers("border") ?? [0, 0, 0, 0];
        Box = SKRect.Create(box[0], box[1], box[2], box[3]);
        Sprite = new(name, new(box[2], box[3]))
        {
            Pivot = new(-box[0] / box[2], 1 + box[1] / box[3]),
            Border = new(border[0], border[^1], border[0], border[^1])
        };
        pieces = new(() => source.GetProperty("pieces").Deserialize<Piece[]>(Gallery.Format)!);
    }

    public Sprite Sprite { get; }

    /// <summary>What the picture covers, around the point that stands on the object's position; y runs down.</summary>
    public SKRect Box { get; }

    public IReadOnlyList<Piece> Pieces => pieces.Value;

    internal string Text => source.GetRawText();

    private float[]? Numbers(string field) =>
        source.TryGetProperty(field, out var value) ? value.Deserialize<float[]>() : null;
}

/// <summary>
/// All pictures of a content folder. They never change, so every world shares them. A picture is called by its file and
/// its name there: "icons/star".
/// </summary>
public sealed class Gallery
{
    private static readonly Lazy<Gallery> shared = new(() => new(Path.Combine(AppContext.BaseDirectory, "content", "art")));

    internal static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
        Converters = { new System.Text.Json.Serialization.JsonStringEnumConverter() }
    };

    private readonly Dictionary<string, Recipe> recipes = [];
    private readonly string paletteText;

    public Gallery(string folder)
    {
        paletteText = File.ReadAllText(Path.Combine(folder, "materials.json"));
        Palette = new(JsonSerializer.Deserialize<PaletteFile>(paletteText, Format)!);
        foreach (var file in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories))
        {
            var group = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            if (group == "materials") continue;
            var pictures = JsonDocument.Parse(File.ReadAllBytes(file), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            foreach (var picture in pictures.RootElement.EnumerateObject())
                recipes.Add($"{group}/{picture.Name}", new($"{group}/{picture.Name}", picture.Value));
        }
    }

    /// <summary>The game's own.</summary>
    public static Gallery Shared => shared.Value;

    public Palette Palette { get; }

    public IEnumerable<Recipe> Recipes => recipes.Values;

    public Sprite Find(string name) => Recipe(name).Sprite;

    public Recipe Recipe(string name) =>
        recipes.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"There is no picture '{name}'.");

    /// <summary>Paints a picture: RGBA, premultiplied, rows from the top.</summary>
    public byte[] Paint(Recipe recipe, float scale, out int width, out int height)
    {
        width = Math.Max(1, (int)MathF.Ceiling(recipe.Box.Width * scale));
        height = Math.Max(1, (int)MathF.Ceiling(recipe.Box.Height * scale));
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(width / recipe.Box.Width, height / recipe.Box.Height);
        canvas.Translate(-recipe.Box.Left, -recipe.Box.Top);
        Piece.PaintAll(new(canvas, Palette, name => Recipe(name).Pieces), recipe.Pieces);
        canvas.Flush();
        return bitmap.Bytes;
    }

    /// <summary>Changes whenever the picture would.</summary>
    internal string Key(Recipe recipe) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(recipe.Text + paletteText)))[..32];
}
