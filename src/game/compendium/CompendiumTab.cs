namespace Ondrel;

/// <summary>A page of the compendium.</summary>
public abstract class CompendiumTab : MenuPage
{
    /// <summary>Counts what the player has found of the page's things.</summary>
    public Label Title { get; set; } = null!;

    /// <summary>The scrolling column of the page.</summary>
    public SceneObject Content { get; set; } = null!;

    public ScrollView Scroll => Content.GetAbove<ScrollView>()!;

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    public static string Counted(string name, int discovered, int total) => $"{name} ({discovered}/{total})";

    /// <summary>The neutral character comes first.</summary>
    public static IReadOnlyList<Character> GetCharactersOrder() =>
        [.. CharactersList.Instance.Characters.OrderBy(static character => !character.CharacterEnum)];

    public virtual void TabPressed() => Object.SetActive(true);

    public virtual void OtherTabPressed() => Object.SetActive(false);

    public virtual void OnCompendiumButtonPressed()
    {
        if (Object.IsSwitchedOn)
            TabPressed();
    }

    public virtual void OnCompendiumBackButtonPressed() { }

    protected void EmptyContent()
    {
        foreach (var child in Content.Children.Reverse().ToArray())
            PoolHandler.Instance.StoreObject(child);
    }
}
