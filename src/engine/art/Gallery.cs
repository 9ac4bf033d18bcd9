using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>
/// All pictures and figures of a content folder. They never change, so every world shares them. Each is called by its
/// file and its name there: "icons/star"; files are read when the first of their pictures is wanted.
/// </summary>
public sealed class Gallery
{
    private static readonly Lazy<Gallery> shared = new(() => new(Path.Combine(Content.Folder, "art")));

    private static readonly JsonSerializerOptions format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter() }
    };

    private readonly Dictionary<string, Lazy<Dictionary<string, Entry>>> files = [];

    public Gallery(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(Gallery).Module.ModuleVersionId.ToByteArray());
        foreach (var path in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            var bytes = File.ReadAllBytes(path);
            hash.AppendData(bytes);
            var name = Path.GetFileNameWithoutExtension(path);
            if (name == "materials") Palette = new(JsonSerializer.Deserialize<PaletteFile>(bytes, format)!);
            else files.Add(name, new(() => Read(name, bytes)));
        }
        Palette = Palette ?? throw new FileNotFoundException("Without materials.json nothing can be painted.");
        Version = Convert.ToHexString(hash.GetHashAndReset())[..16];
    }

    /// <summary>The game's own.</summary>
    public static Gallery Shared => shared.Value;

    public Palette Palette { get; }

    /// <summary>Changes with every picture and with the way they are painted.</summary>
    public string Version { get; }

    public IEnumerable<Picture> Pictures => files.Values.SelectMany(file => file.Value.Values).SelectMany(entry => entry.Pictures);

    public Sprite Find(string name) => Picture(name).Sprite;

    public Figure Figure(string name) => TryEntry(name)?.Figure ?? throw new KeyNotFoundException($"There is no figure '{name}'.");

    public Picture Picture(string name) => TryPicture(name) ?? throw new KeyNotFoundException($"There is no picture '{name}'.");

    /// <summary>Whether content that names this picture is right.</summary>
    public bool Has(string name) => TryPicture(name) is not null;

    internal IReadOnlyList<Piece> Pieces(string name) => TryEntry(name)?.Pieces ?? throw new KeyNotFoundException($"There is no picture '{name}'.");

    private Picture? TryPicture(string name) => TryEntry(name)?.Picture(name);

    /// <summary>The first two words of a name lead to it; the rest tells a figure's bone and layer.</summary>
    private Entry? TryEntry(string name)
    {
        var words = name.Split('/');
        return words.Length > 1 && files.TryGetValue(words[0], out var file) ? file.Value.GetValueOrDefault(words[1]) : null;
    }

    private Dictionary<string, Entry> Read(string file, byte[] bytes)
    {
        var entries = new Dictionary<string, Entry>();
        var document = JsonDocument.Parse(bytes, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        foreach (var entry in document.RootElement.EnumerateObject()) entries.Add(entry.Name, new($"{file}/{entry.Name}", entry.Value, this));
        return entries;
    }

    /// <summary>A picture or a figure, read when it is wanted.</summary>
    private sealed class Entry
    {
        private readonly Lazy<Piece[]> pieces;
        private readonly Lazy<Picture> picture;
        private readonly Lazy<Figure>? figure;

        public Entry(string name, JsonElement source, Gallery gallery)
        {
            if (source.TryGetProperty("bones", out var bones))
                figure = new(() => new(name, bones.Deserialize<BoneFile[]>(format)!, gallery));
            pieces = new(() => source.GetProperty("pieces").Deserialize<Piece[]>(format)!);
            picture = new(() =>
            {
                Action<Easel> paint = easel => Piece.PaintWhole(easel, pieces.Value);
                var box = Numbers("box") is { } given ? SKRect.Create(given[0], given[1], given[2], given[3]) : Engine.Picture.Measure(gallery, Guise.Pure, paint);
                var border = Numbers("border") ?? [0];
                return new(name, box, new(border[0], border[^1], border[0], border[^1]), Guise.Pure, paint);
            });

            float[]? Numbers(string field) => source.TryGetProperty(field, out var value) ? value.Deserialize<float[]>() : null;
        }

        public Figure? Figure => figure?.Value;

        public IReadOnlyList<Piece> Pieces => pieces.Value;

        public IEnumerable<Picture> Pictures => Figure?.Pictures ?? [picture.Value];

        public Picture? Picture(string name) => Figure is null ? picture.Value : Figure.Picture(name);
    }
}
