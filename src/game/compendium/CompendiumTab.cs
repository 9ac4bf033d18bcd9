namespace Ondrel;

/// <summary>A page of the compendium. It fills itself when it is first turned to, so that the title starts without it.</summary>
public abstract class CompendiumTab : Component
{
    private bool languageChanged;

    /// <summary>Counts what the player has found of the page's things.</summary>
    public Label Title { get; set; } = null!;

    /// <summary>The scrolling column of the page.</summary>
    public SceneObject Content { get; set; } = null!;

    public ScrollBar Scrollbar => Scroll.Bar!;

    public ScrollView Scroll => Content.GetAbove<ScrollView>()!;

    public bool IsInitialized { get; private set; }

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    public static string Counted(string name, int discovered, int total) => $"{name} ({discovered}/{total})";

    /// <summary>The neutral character comes first.</summary>
    public static IReadOnlyList<Character> GetCharactersOrder() =>
        [.. CharactersList.Instance.Characters.OrderBy(static character => !character.CharacterEnum)];

    public virtual void TabPressed()
    {
        Object.SetActive(true);
        if (!IsInitialized)
        {
            IsInitialized = true;
            Initialize();
        }
        else if (languageChanged)
            UpdateCanvas();
        languageChanged = false;
    }

    public virtual void OtherTabPressed() => Object.SetActive(false);

    public virtual void OnCompendiumButtonPressed()
    {
        if (Object.IsSwitchedOn)
            TabPressed();
    }

    public virtual void OnCompendiumBackButtonPressed() { }

    /// <summary>The page is written anew when it is next seen.</summary>
    public void OnLanguageChanged() => languageChanged = true;

    /// <summary>Writes all texts of the page anew.</summary>
    public abstract void UpdateCanvas();

    protected abstract void Initialize();

    protected void EmptyContent()
    {
        foreach (var child in Content.Children.Reverse().ToArray())
            PoolHandler.Instance.StoreObject(child);
    }
}
