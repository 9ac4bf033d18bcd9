namespace Ondrel;

/// <summary>
/// A tab of the statistics screen. It fills itself when it is first seen. The language is changed while the tab is hidden
/// and hears nothing, so the tab looks for itself.
/// </summary>
public abstract class GameStatsTab : Component
{
    private int shownLanguage;

    public abstract void OnInitializeGameStatsAndCompendium();

    public abstract void OnLanguageChanged();

    protected override void Start()
    {
        shownLanguage = LanguagesIndexes.CurrentLanguageIndex;
        OnInitializeGameStatsAndCompendium();
    }

    protected override void Step()
    {
        if (shownLanguage == LanguagesIndexes.CurrentLanguageIndex)
            return;
        shownLanguage = LanguagesIndexes.CurrentLanguageIndex;
        OnLanguageChanged();
    }
}
