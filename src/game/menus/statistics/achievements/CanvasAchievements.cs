namespace Ondrel;

/// <summary>The tab of achievements: a panel of the general ones, and one for each character.</summary>
public sealed class CanvasAchievements : MenuPage
{
    private readonly List<AchievementsPanelInfo> achievementsPanels = [];
    private float spacingDefault;

    /// <summary>The scrolling column that holds the panels.</summary>
    public Box Content { get; set; } = null!;

    public Label UnlockedTMP { get; set; } = null!;

    /// <summary>The row that holds the count and its word.</summary>
    public HorizontalLayout UnlockedAchievementPanelHorizontalLayoutGroup { get; set; } = null!;

    /// <summary>The one whose name is a secret while the character is locked.</summary>
    public Character? HiddenCharacter { get; set; }

    public IReadOnlyList<AchievementsPanelInfo> AchievementsPanels => achievementsPanels;

    public ScrollView ScrollView => Content.Object.GetAbove<ScrollView>()!;

    public override void OnInitializeGameStatsAndCompendium()
    {
        var list = AchievementsList.Instance;
        var unlocked = list.GetAchievementsUnlockedAmount(forPercentage: false);
        UnlockedTMP.Text = $"{unlocked}/{list.GetTotalAchievementsAmount(forPercentage: false)}";
        Content.Clear();
        achievementsPanels.Clear();
        achievementsPanels.Add(new(Content, character: null, list.GetPlatformAchievementDatas(), HiddenCharacter));
        foreach (var own in list.CharacterAchievementDataList)
            achievementsPanels.Add(new(Content, own.Character, own.GetPlatformAchievementDatas(), HiddenCharacter));
        FollowLanguage();
        ScrollView.Position = 1;
    }

    public override void OnLanguageChanged()
    {
        foreach (var panel in achievementsPanels)
            panel.Refresh();
        FollowLanguage();
    }

    protected override void Start()
    {
        spacingDefault = UnlockedAchievementPanelHorizontalLayoutGroup.Spacing;
        base.Start();
    }

    private void FollowLanguage()
    {
        UnlockedAchievementPanelHorizontalLayoutGroup.Spacing = LanguagesIndexes.IsIgnoreSpacingOnSomeUI ? 0 : spacingDefault;
    }
}
