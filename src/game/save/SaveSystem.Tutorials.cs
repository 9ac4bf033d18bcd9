namespace Ondrel;

/// <summary>What the player has been taught, and is not told again in later runs.</summary>
public sealed partial class SaveSystem
{
    private const string PlayedTutorialKey = "PlayedTutorial",
        ChapterMuteTutorialKey = "ChapterMuteTutorialShowed",
        SentinelTutorialWarningKey = "SentinelTutorialWarningActivated",
        SentinelShopTutorialKey = "SentinelShopTutorialShowed";

    public bool IsSentinelTutorialWarningPlayed() => LoadKey(SentinelTutorialWarningKey, defaultValue: false);

    public void SaveSentinelTutorialWarningPlayed(bool value) => SaveKey(SentinelTutorialWarningKey, value);

    public bool IsSentinelShopTutorialShowed() => LoadKey(SentinelShopTutorialKey, defaultValue: false);

    public void SaveSentinelShopTutorialShowed(bool value) => SaveKey(SentinelShopTutorialKey, value, saveAndStoreCache: true);

    public bool IsChapterMuteTutorialShowed() => LoadKey(ChapterMuteTutorialKey, defaultValue: false);

    public void SaveChapterMuteTutorialShowed(bool value) => SaveKey(ChapterMuteTutorialKey, value, saveAndStoreCache: true);

    public bool PlayerAlreadyPlayedTutorial() => LoadKey(PlayedTutorialKey, defaultValue: false);

    public void SavePlayedTutorial(bool value) => SaveKey(PlayedTutorialKey, value, saveAndStoreCache: true);

    public void SetPlayedTutorial() => SavePlayedTutorial(value: true);

    public void DeletePlayedTutorial() => DeleteKey(PlayedTutorialKey);
}
