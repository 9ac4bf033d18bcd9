using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Ondrel.Engine;

/// <summary>
/// All pictures and figures of a content folder. They never change, so every world shares them. Each is called by its
/// file and its name there: "icons/star"; files are read when the first of their pictures is wanted. A picture can have
/// blanks ("$1", "$2") that its name fills: "dice/face:safe:ward:4".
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
        Converters = { new JsonStringEnumConverter() },
    };

    private readonly Dictionary<string, Lazy<Dictionary<string, Entry>>> files = [];
    private readonly ConcurrentDictionary<string, Entry> filled = new();
    private readonly ConcurrentDictionary<string, Picture?> found = new();
    private readonly Lazy<Palette> palette = new(() =>
        throw new ContentException(new("content/art/materials.json", 1, "Without this file nothing can be painted") { LosesFile = true })
    );

    public Gallery(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(Gallery).Module.ModuleVersionId.ToByteArray());
        foreach (var path in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            var file = new ArtFile(path);
            hash.AppendData(file.Bytes);
            var name = Path.GetFileNameWithoutExtension(path);
            if (name == "materials")
                palette = new(() => file.Use("", () => new Palette(file.Parse().Deserialize<PaletteFile>(format)!)));
            else
                files.Add(name, new(() => file.Use("", () => Read(name, file))));
        }
        Version = Convert.ToHexStringLower(hash.GetHashAndReset())[..16];
    }

    /// <summary>The game's own.</summary>
    public static Gallery Shared => shared.Value;

    public Palette Palette => palette.Value;

    /// <summary>Changes with every picture and with the way they are painted.</summary>
    public string Version { get; }

    /// <summary>All but those with blanks.</summary>
    public IEnumerable<Picture> Pictures =>
        files.Values.SelectMany(file => file.Value.Values).Where(entry => !entry.HasBlanks).SelectMany(entry => entry.Pictures);

    /// <summary>Has other cores read all files now. A file with a mistake keeps it for whoever wants one of its pictures.</summary>
    public void ReadAhead()
    {
        foreach (var file in files.Values)
            Task.Run(() => file.Value);
    }

    /// <summary>All but those with blanks.</summary>
    public IEnumerable<Figure> Figures =>
        files.Values.SelectMany(file => file.Value.Values).Where(entry => !entry.HasBlanks).Select(entry => entry.Figure).OfType<Figure>();

    /// <summary>The files that can't be read. Mistakes within a picture show when it is painted.</summary>
    public List<Problem> Check()
    {
        List<Problem> problems = [];
        Try(palette);
        foreach (var file in files.Values)
            Try(file);
        return problems;

        void Try<T>(Lazy<T> file)
        {
            try
            {
                _ = file.Value;
            }
            catch (ContentException mistake)
            {
                problems.Add(mistake.Problem);
            }
        }
    }

    public Sprite Find(string name) => Picture(name).Sprite;

    public Sprite? TryFind(string name) => TryPicture(name)?.Sprite;

    public Figure Figure(string name) => TryEntry(name)?.Figure ?? throw new KeyNotFoundException($"There is no figure '{name}'.");

    public Picture Picture(string name) => TryPicture(name) ?? throw new KeyNotFoundException($"There is no picture '{name}'.");

    /// <summary>As <see cref="Picture.Paint(Gallery, float, out int, out int)"/>, but a mistake is told by its file and line.</summary>
    internal (int Width, int Height, byte[] Pixels) Paint(string name, float scale)
    {
        var picture = Picture(name);
        return TryEntry(name)!
            .Use(() =>
            {
                var pixels = picture.Paint(this, scale, out var width, out var height);
                return (width, height, pixels);
            });
    }

    private Picture? TryPicture(string name) => found.GetOrAdd(name, static (name, gallery) => gallery.TryEntry(name)?.Picture(name), this);

    /// <summary>The first two words of a name lead to it; the rest tells a figure's bone and layer.</summary>
    private Entry? TryEntry(string name)
    {
        if (name.Split('/') is not [var file, var word, ..] || !files.TryGetValue(file, out var entries))
            return null;
        var fillings = word.Split(':');
        if (entries.Value.GetValueOrDefault(fillings[0]) is not { } entry || fillings.Length == 1)
            return entries.Value.GetValueOrDefault(word);
        return filled.GetOrAdd($"{file}/{word}", static (name, fill) => fill.entry.Filled(name, fill.fillings), (entry, fillings));
    }

    private Dictionary<string, Entry> Read(string name, ArtFile file) =>
        file.Parse()
            .EnumerateObject()
            .ToDictionary(entry => entry.Name, entry => new Entry($"{name}/{entry.Name}", entry.Value, file, this));

    /// <summary>A picture or a figure, read when it is wanted.</summary>
    private sealed class Entry
    {
        private readonly Lazy<Piece[]> pieces;
        private readonly Lazy<Picture> picture;
        private readonly Lazy<Figure>? figure;
        private readonly JsonElement source;
        private readonly ArtFile file;
        private readonly string nameInFile;
        private readonly Gallery gallery;

        public Entry(string name, JsonElement source, ArtFile file, Gallery gallery)
        {
            this.source = source;
            this.file = file;
            this.gallery = gallery;
            nameInFile = name.Split('/', ':')[1];
            if (source.TryGetProperty("bones", out _))
                figure = new(() => Use(() => new Figure(name, [.. ReadBones(source)], gallery)));
            pieces = new(() => source.GetProperty("pieces").Deserialize<Piece[]>(format)!);
            picture = new(() =>
            {
                Action<Easel> paint = easel => Piece.PaintWhole(easel, pieces.Value);
                var box = Numbers("box") is { } given
                    ? SKRect.Create(given[0], given[1], given[2], given[3])
                    : Easel.Measure(gallery, Guise.Pure, paint);
                var border = Numbers("border") ?? [0];
                return new(name, box, new(border[0], border[^1], border[0], border[^1]), Guise.Pure, paint);
            });

            float[]? Numbers(string field) =>
                source.TryGetProperty(field, out var value) ? [.. value.EnumerateArray().Select(number => number.GetSingle())] : null;
        }

        public Figure? Figure => figure?.Value;

        public bool HasBlanks => source.GetRawText().Contains("$1");

        public IEnumerable<Picture> Pictures => Figure?.Pictures ?? [picture.Value];

        public Entry Filled(string name, string[] fillings)
        {
            var text = source.GetRawText();
            for (var i = 1; i < fillings.Length; i++)
                text = text.Replace($"${i}", fillings[i]);
            return new(name, ArtFile.Parse(text), file, gallery);
        }

        public Picture? Picture(string name) => picture.IsValueCreated ? picture.Value : Measure(name);

        public T Use<T>(Func<T> work) => file.Use(nameInFile, work);

        /// <summary>
        /// A figure that is like another has that one's bones, in other materials if it says so, and its own among them or
        /// in their place.
        /// </summary>
        private List<BoneFile> ReadBones(JsonElement recipe)
        {
            var own = recipe.GetProperty("bones").Deserialize<List<BoneFile>>(format)!;
            if (!recipe.TryGetProperty("like", out var like))
                return own;
            if (gallery.TryEntry(like.GetString()!) is not { figure: not null } model)
                throw new FormatException($"There is no figure '{like}'.");
            var text = model.source.GetRawText();
            if (recipe.TryGetProperty("materials", out var materials))
                foreach (var material in materials.EnumerateObject())
                    text = text.Replace($"\"{material.Name}\"", material.Value.GetRawText());
            var bones = ReadBones(ArtFile.Parse(text));
            foreach (var bone in own)
            {
                var same = bones.FindIndex(other => other.Name == bone.Name);
                if (same >= 0)
                    bones.RemoveAt(same);
                var place =
                    same >= 0 ? same
                    : bone.Under is null ? bones.Count
                    : bones.FindIndex(other => other.Name == bone.Under);
                if (place < 0)
                    throw new FormatException($"There is no bone '{bone.Under}' in {like}.");
                bones.Insert(place, bone);
            }
            return bones;
        }

        private Picture? Measure(string name) => Use(() => Figure is null ? picture.Value : Figure.Picture(name));
    }
}
