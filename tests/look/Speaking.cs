namespace Ondrel.Look;

internal static class Speaking
{
    /// <summary>Changes the language at once, without the settings.</summary>
    public static void Speak(this World world, int language)
    {
        LanguagesIndexes.LanguageIndex = language;
        world.Get<LocalizationSettings>().Select(language);
    }
}
