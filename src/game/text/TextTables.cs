namespace Ondrel;

/// <summary>The texts in all ten languages, each read when it is first asked for.</summary>
public sealed class TextTables(string folder)
{
    /// <summary>The files, in the order of <see cref="LanguagesIndexes"/>.</summary>
    public static readonly IReadOnlyList<string> Languages = ["en", "pt-BR", "zh-Hans", "zh-Hant", "fr", "de", "ja", "ko", "ru", "es"];

    private readonly Lazy<TextTable>[] tables = [.. Languages.Select(language => new Lazy<TextTable>(() => new TextTable(Path.Combine(folder, language + ".json"))))];

    public TextTable this[int languageIndex] => tables[languageIndex].Value;
}
