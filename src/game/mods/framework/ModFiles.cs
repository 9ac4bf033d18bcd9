using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ondrel;

/// <summary>
/// Reads what lies in the folders of mods. It may come from anybody: links that lead out of a folder count as missing.
/// </summary>
public static class ModFiles
{
    private static readonly EnumerationOptions WithoutLinks = new()
    {
        AttributesToSkip = FileAttributes.ReparsePoint | FileAttributes.Hidden | FileAttributes.System,
        MatchCasing = MatchCasing.CaseInsensitive,
    };

    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        WriteIndented = true,
        Converters = { new NumberAsText() },
    };

    /// <summary>By name, so that the same mods give the same game on every disk.</summary>
    public static IReadOnlyList<string> FoldersIn(string folder) =>
        Directory.Exists(folder) ? [.. Directory.EnumerateDirectories(folder, "*", WithoutLinks).Order(StringComparer.Ordinal)] : [];

    /// <inheritdoc cref="FoldersIn"/>
    public static IReadOnlyList<string> FilesIn(string folder) =>
        Directory.Exists(folder) ? [.. Directory.EnumerateFiles(folder, "*", WithoutLinks).Order(StringComparer.Ordinal)] : [];

    /// <summary>A part of a mod, whatever the case of its name; nothing if the mod has none.</summary>
    public static string? FindFolder(string mod, string name) =>
        FoldersIn(mod).FirstOrDefault(folder => Path.GetFileName(folder).Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>What the mod says of itself. Without a manifest, that is a <see cref="FileNotFoundException"/>.</summary>
    /// <exception cref="InvalidDataException">It passes itself off as all mods.</exception>
    public static WorkshopBase.ModInfo? ReadManifest(string mod)
    {
        var file = FilesIn(mod).FirstOrDefault(static file => Path.GetFileName(file) == ModBase.ManifestName);
        var manifest = Parse<WorkshopBase.ModInfo>(
            WholeFile.Read(file ?? throw new FileNotFoundException($"Without a {ModBase.ManifestName} this is no mod."))
        );
        return ModLoaderMod.Id == manifest?.PublishedId || ModLoaderMod.Id == Path.GetFileName(mod)
            ? throw new InvalidDataException($"{ModLoaderMod.Id} stands for all mods. No single one can be called so.")
            : manifest;
    }

    /// <summary>
    /// Nothing if the text says so; anything that is no such record is a <see cref="JsonException"/>, which names the line as editors
    /// count it.
    /// </summary>
    public static T? Parse<T>(byte[] json)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(ToText(json), Format);
        }
        catch (JsonException mistake)
        {
            throw new JsonException($"Line {mistake.LineNumber + 1}: {mistake.Message.Split(" | LineNumber:")[0]}");
        }
    }

    public static string ToJson<T>(T record) => JsonSerializer.Serialize(record, Format);

    /// <summary>Whether somebody's file is to blame, and not the game.</summary>
    public static bool IsOfFile(Exception exception) =>
        exception is IOException or UnauthorizedAccessException or InvalidDataException or JsonException;

    /// <summary>Editors may put a mark before the first letter.</summary>
    private static string ToText(byte[] bytes)
    {
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>Amounts are texts, but nobody should have to remember it.</summary>
    private sealed class NumberAsText : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? Encoding.UTF8.GetString(reader.ValueSpan) : reader.GetString();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }
}
