namespace Ondrel;

/// <summary>The language that the game is shown in, and who wants to know when it changes.</summary>
public sealed class LocalizationSettings
{
    public LocalizationSettings() => Select(LanguagesIndexes.CurrentLanguageIndex);

    public int SelectedLanguage { get; private set; }

    public TextTable SelectedTable => GameContent.Texts[SelectedLanguage];

    /// <summary>Comes first, so that whoever hears of the language finds its texts.</summary>
    public event Action<TextTable>? TableChanged;

    public event Action<int>? LanguageSelected;

    public void Select(int languageIndex)
    {
        if (SelectedLanguage == languageIndex)
            return;
        SelectedLanguage = languageIndex;
        World.Current.Get<TextSettings>().Writing = LanguagesIndexes.WritingOf(languageIndex) ?? Writing.SimplifiedChinese;
        TableChanged?.Invoke(SelectedTable);
        LanguageSelected?.Invoke(languageIndex);
    }
}
