namespace Ondrel;

/// <summary>What the player has been taught, and is not told again in later runs.</summary>
public sealed partial class SaveSystem
{
    private const string SentinelTutorialWarningKey = "SentinelTutorialWarningActivated";

    public SavedValue<bool> PlayedTutorial => InGame("PlayedTutorial", missing: false);

    public SavedValue<bool> SentinelShopTutorialShowed => InGame("SentinelShopTutorialShowed", missing: false);

    public SavedValue<bool> ChapterMuteTutorialShowed => InGame("ChapterMuteTutorialShowed", missing: false);

    public bool IsSentinelTutorialWarningPlayed() => LoadKey(SentinelTutorialWarningKey, defaultValue: false);

    /// <summary>It reaches the disk with the run.</summary>
    public void SaveSentinelTutorialWarningPlayed(bool value) => SaveKey(SentinelTutorialWarningKey, value);
}
