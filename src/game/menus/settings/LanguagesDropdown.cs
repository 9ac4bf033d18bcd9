/*
 * Translates between rows of a dropdown and language indexes through the languages array, which
 * holds only active languages. InitializeOptions fills it once, and must run before a language is
 * selected or read. The row texts are rebuilt on activation and whenever the language changes.
 */
namespace Ondrel;

/// <summary>Lists the languages that can be chosen, each under its own name and in its own letters.</summary>
public sealed class LanguagesDropdown : Component
{
    /// <summary>
    /// The position is the language index, so the order must match LanguagesIndexes.
    /// </summary>
    private static readonly string[] Names =
    [
        "English",
        "PortugueseBrazilian",
        "SimplifiedChinese",
        "TraditionalChinese",
        "French",
        "German",
        "Japanese",
        "Korean",
        "Russian",
        "Spanish",
    ];

    private int[] languages = [];

    public DropDown DropDown => field ??= Object.Get<DropDown>()!;

    public void InitializeOptions()
    {
        // Runs once, or the row handler would be added again.
        if (languages is not [])
            return;
        // One more than the names, for automatic detection. If AUTO_INDEX, 0 and 2 are active, row
        // 2 means language 2, SimplifiedChinese.
        languages = [.. Enumerable.Range(LanguagesIndexes.AUTO_INDEX, Names.Length + 1).Where(LanguagesIndexes.GetLanguageActive)];
        DropDown.OnRowCreated.Add(
            (row, index) => row.GetBelow<Label>(withInactive: true)!.Writing = LanguagesIndexes.WritingOf(languages[index])
        );
        UpdateDropdownLocalizations();
    }

    /// <summary>
    /// A language that isn't offered gives -1.
    /// </summary>
    public void SetSelectedLanguage(int languageIndex) => DropDown.SetValueWithoutNotify(Array.IndexOf(languages, languageIndex));

    public int GetSelectedLanguage() => languages[DropDown.Value];

    protected override void OnActivated()
    {
        LocalizationManager.Instance.OnLanguageChanged += UpdateDropdownLocalizations;
        UpdateDropdownLocalizations();
    }

    protected override void OnDeactivated() => LocalizationManager.InstanceOrNull?.OnLanguageChanged -= UpdateDropdownLocalizations;

    private void UpdateDropdownLocalizations() =>
        DropDown.SetOptions(
            languages.Select(static language =>
                LocalizationManager.Instance.GetLocalizedString(language < 0 ? "AutoDetect" : Names[language])
            )
        );
}
