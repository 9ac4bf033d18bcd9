/*
 * Shows one ladder of levels for the current character and lets two buttons move along it.
 * Initialize decides whether the ladder is locked and, if not, goes through Climb as the buttons
 * do: change the level, redraw the text and badge, then set the buttons. The panel holds no level
 * itself but reads and writes the progress of the current character, so Initialize has to run
 * again for the display to follow a change of character.
 */
namespace Ondrel;

/// <summary>Steps the chosen character's level on one ladder, from 0 to the highest that is unlocked. Every step is saved.</summary>
public sealed class DifficultyLevelPanel : Component
{
    private const string AnomalyLevelTitleID = "AnomalyLevel",
        OndrelLevelTitleID = "OndrelLevel";

    public DifficultyLevel DifficultyLevel { get; set; } = null!;

    public Label DifficultyLevelTitleText { get; set; } = null!;

    public IReadOnlyList<SceneObject> ObjectsToHideIfHidden { get; set; } = [];

    public SceneObject LockedImage { get; set; } = null!;

    public Label DifficultyLevelDescriptionText { get; set; } = null!;

    public Label DifficultyLevelLevelText { get; set; } = null!;

    public SceneObject PreviousDifficultyLevelButton { get; set; } = null!;

    public SceneObject NextDifficultyLevelButton { get; set; } = null!;

    /// <summary>The level's badge, with the tooltip of the ladder.</summary>
    public SceneObject DifficultyLevelBackground { get; set; } = null!;

    public Image DifficultyLevelImage { get; set; } = null!;

    public bool AnomalyLevel => DifficultyLevel.AnomalyLevel;

    private LadderProgress Progress => PlayerData.Instance.CurrentCharacterProgression.On(DifficultyLevel);

    /// <summary>A save may name more levels than the ladder has.</summary>
    private int HighestLevel => Math.Min(GetUnlockedLevel(), DifficultyLevel.HiddenLevel);

    public int GetCurrentDifficultyLevel() => Progress.CurrentLevel;

    public int GetUnlockedLevel() => DifficultyLevel.UnlockedLevel;

    public bool IsHiddenLevel() => GetCurrentDifficultyLevel() == DifficultyLevel.HiddenLevel;

    public void Initialize()
    {
        // A negative unlocked level means that even level 0 is out of reach. Climb is then
        // skipped, as Math.Clamp throws when its upper bound lies below its lower bound of 0.
        var isLocked = GetUnlockedLevel() < 0;
        ToggleHiddenObjects(isHidden: isLocked);
        DifficultyLevelTitleText.Text = isLocked
            ? LocalizationManager.Instance.GetLocalizedQuestionMarkSixTimes()
            : GetDifficultyLevelTitleLocalizedText();
        // A step of 0 still clamps the level and draws the panel: on a ladder of ten, a stored 7
        // with only 3 unlocked becomes 3 and is saved.
        if (!isLocked)
            Climb(0);
    }

    public void PreviousDifficultyLevelButtonPressed() => Climb(-1);

    public void NextDifficultyLevelButtonPressed() => Climb(1);

    /// <summary>The level never leaves the part of the ladder that is unlocked.</summary>
    public void ModifyCurrentDifficultyLevel(int amount)
    {
        var level = Math.Clamp(GetCurrentDifficultyLevel() + amount, 0, HighestLevel);
        // At either end a press changes nothing, for instance 0 - 1 clamped back to 0, and then
        // nothing is written to the save.
        if (level == GetCurrentDifficultyLevel())
            return;
        Progress.CurrentLevel = level;
        SaveSystem.Instance.SaveCharacterProgression(PlayerData.Instance.CurrentCharacter);
    }

    public void SetDifficultyLevelText()
    {
        var level = GetCurrentDifficultyLevel();
        DifficultyLevelDescriptionText.Text = GetCurrentDifficultyLevelLocalizedDescription();
        DifficultyLevelLevelText.Text = DifficultyLevel.GetLevelSign(level);
        // A defeated level shows the defeated sprite even when it is the hidden one.
        DifficultyLevelImage.Sprite = Progress.DefeatedLevels.Contains(level)
            ? DifficultyLevel.DefeatedLevelSprite
            : DifficultyLevel.GetLevelSprite(IsHiddenLevel());
    }

    public void InitializeDifficultyLevelButtons()
    {
        // With only level 0 unlocked, both buttons vanish.
        PreviousDifficultyLevelButton.SetActive(GetCurrentDifficultyLevel() > 0);
        NextDifficultyLevelButton.SetActive(GetCurrentDifficultyLevel() < HighestLevel);
    }

    public void ToggleHiddenObjects(bool isHidden)
    {
        foreach (var thing in ObjectsToHideIfHidden)
            thing.SetActive(!isHidden);
        LockedImage.SetActive(isHidden);
    }

    public string GetDifficultyLevelTitleLocalizedText() =>
        LocalizationManager.Instance.GetLocalizedString(AnomalyLevel ? AnomalyLevelTitleID : OndrelLevelTitleID);

    public string GetCurrentDifficultyLevelLocalizedDescription()
    {
        // The effect that comes every few turns takes precedence, and the other is asked for only
        // when that is null. Effect and tag may each be missing and then add nothing to the words
        // to be tinted.
        var effect = DifficultyLevel.GetCurrentDifficultyLevelEveryXTurnsEffect() ?? DifficultyLevel.GetCurrentDifficultyLevelEffect();
        var tag = DifficultyLevel.GetCurrentDifficultyTag();
        var text = TintWordHandler.GetTintedDescriptionWithTags(
            DifficultyLevel.GetLocalizedDifficultyLevelDescription(GetCurrentDifficultyLevel()),
            effect is null ? [] : [effect],
            tag is null ? [] : [tag]
        );
        return TintWordHandler.GetTintedDescriptionPurifyCorrupt(RuleSpelling.ContinueAfterColon(text));
    }

    private void Climb(int amount)
    {
        // The level must be stored first, since the two calls after it read it back from the
        // progress.
        ModifyCurrentDifficultyLevel(amount);
        SetDifficultyLevelText();
        InitializeDifficultyLevelButtons();
    }
}
