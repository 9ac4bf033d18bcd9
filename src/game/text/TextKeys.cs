namespace Ondrel;

public static class TextKeys
{
    /// <summary>The text of this key in the player's language.</summary>
    public static string GetLocalizedString(this string key) => LocalizationManager.Instance.GetLocalizedString(key);
}
