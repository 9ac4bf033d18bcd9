namespace Ondrel;

/// <summary>
/// What a tab of the compendium or the statistics shows. It fills itself when it is first seen, so that the title starts without
/// it. The language is changed while the page is hidden and hears nothing, so the page looks for itself.
/// </summary>
public abstract class MenuPage : Component
{
    private int? shownLanguage;

    protected bool IsFilled => shownLanguage is not null;

    public abstract void OnInitializeGameStatsAndCompendium();

    /// <summary>Writes all texts of the page anew.</summary>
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
