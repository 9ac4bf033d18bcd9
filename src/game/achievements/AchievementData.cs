namespace Ondrel;

/// <summary>A goal that stays met once the player has met it. The game asks to unlock it wherever it may have been met.</summary>
[Kind("achievements")]
public class AchievementData : DataAsset
{
    /// <summary>More than anybody gets.</summary>
    private const int NoAmount = int.MaxValue;

    private const int FramesUntilReportedAgain = 3;

    /// <summary>
    /// What saves and texts know the achievement by. A blank that stands in for a missing one has none, and is never met.
    /// </summary>
    public string Id { get; init; } = "";

    /// <summary>The achievement's name in the games service, if that is not its save key.</summary>
    public string? GooglePlayUnlockedId { get; init; }

    public Sprite AchievementSprite { get; init; } = null!;

    /// <summary>Words the name, the description and the save key, as far as the three switches below say.</summary>
    public AchievementDataCustomDescription? AchievementDataCustomDescription { get; init; }

    public bool EnableCustomName { get; init; }

    public bool EnableCustomDescription { get; init; }

    public bool EnableCustomSaveKey { get; init; }

    /// <summary>For achievements that share a sentence: its whole key, or its stem where a custom description words it.</summary>
    public string? DifferentIDForDescription { get; init; }

    public bool UseDifferentIDDescriptionOnName { get; init; }

    /// <summary>How much of something it takes; the description's first value.</summary>
    [Range(1)]
    public int AchievementVariableAmount { get; init; } = NoAmount;

    [Range(1)]
    public int AchievementSecondVariableAmount { get; init; } = NoAmount;

    /// <summary>Whose achievement it is. The description begins with this name.</summary>
    public Character? Character { get; init; }

    /// <summary>The goal can be met only while its character is played.</summary>
    public bool CurrentCharacterCheck { get; init; }

    public AchievementDataHiddenHandler? AchievementDataHiddenHandler { get; init; }

    /// <summary>Any of these counts for this one too.</summary>
    public IReadOnlyList<AchievementData> CanBeUnlockedUsingOtherAchievementsList { get; init; } = [];

    public bool DontCountTowardsPercentageProgression { get; init; }

    public bool Unlocked { get; private set; }

    private bool EnableAchievementVariableAmount => AchievementVariableAmount != NoAmount;

    private bool EnableSecondAchievementVariableAmount => AchievementSecondVariableAmount != NoAmount;

    private string NameKey => (UseDifferentIDDescriptionOnName ? DifferentIDForDescription : Id) + "_N";

    private string DescriptionKey =>
        EnableCustomDescription ? (DifferentIDForDescription ?? Id) + "_D" : DifferentIDForDescription ?? Id + "_D";

    private static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>
    /// Only the game as it is meant earns anything: no mods, no modifiers, no daily run, no virtues of the player's choice.
    /// </summary>
    private static bool IsPlainRun =>
        GameController.Instance is { IsModEnabled: false, IsDailyRun: false }
        && RunModifiersHandler.Instance.ActiveRunModifiers is []
        && !SaveSystem.Instance.VirtuesOfRun(PlayerData.Instance.CurrentCharacter.CharacterName).Exists;

    public bool IsUnlocked()
    {
        for (var i = 0; i < CanBeUnlockedUsingOtherAchievementsList.Count; i++)
            if (CanBeUnlockedUsingOtherAchievementsList[i].IsUnlocked())
                return true;
        return Unlocked;
    }

    public bool IsHidden() => AchievementDataHiddenHandler?.IsHidden() == true;

    public bool CharacterCheck() => Character is null || !CurrentCharacterCheck || Character == PlayerData.Instance.CurrentCharacter;

    /// <param name="saveAndStoreCache">Off where the caller writes the saved game right after.</param>
    public void Unlock(bool saveAndStoreCache = true)
    {
        if (Id.Length == 0 || !IsPlainRun || IsUnlocked() || !CharacterCheck() || !UnlockCustomRequirementCheck())
            return;
        Unlocked = true;
        SaveSystem.Instance.SaveAchievementUnlocked(GetSaveKey(), saveAndStoreCache);
        Debug.Log($"********* Achievement Unlocked: {(LocalizationManager.InstanceOrNull is null ? Id : GetName())} *********");
        AchievementsList.Instance.CheckArchOracleAchievementUnlock();
        TryUnlockAchievementAndroid();
    }

    /// <summary>Unlocks the achievement if so much is enough for it.</summary>
    public void UnlockAt(long reached)
    {
        if (reached >= AchievementVariableAmount)
            Unlock();
    }

    /// <summary>For developers: the game itself never takes an achievement back.</summary>
    public void Lock()
    {
        SaveSystem.Instance.DeleteAchievementUnlocked(GetSaveKey());
        Unlocked = false;
    }

    public string GetSaveKey() => EnableCustomSaveKey ? AchievementDataCustomDescription!.GetSaveKey(Id) : Id;

    public string GetName() => EnableCustomName ? AchievementDataCustomDescription!.GetName(NameKey) : Texts.GetLocalizedString(NameKey);

    public string GetDescription() =>
        Character is null
            ? GetSentence()
            : Character.LocalizedCharacterName + Texts.GetLocalizedString("Colon") + Texts.GetLocalizedString("Space") + GetSentence();

    /// <param name="gameInitializer">At the start of the game: an unlock that never reached the games service is sent again.</param>
    public void LoadAchievementUnlocked(Component? gameInitializer)
    {
        Unlocked = AchievementsList.Instance.UnlockedAchievements.Contains(GetSaveKey());
        // With nobody signed in, every start would only fill the log with refusals.
        if (Unlocked && gameInitializer is not null && AndroidManager.Instance.Authenticated)
            gameInitializer.InvokeAfterMultipleFrames(FramesUntilReportedAgain, TryUnlockAchievementAndroid);
    }

    public void TryUnlockAchievementAndroid()
    {
        var id = GooglePlayUnlockedId ?? GetSaveKey();
        AndroidManager.Instance.UnlockAchievement(id, result => Debug.Log($"Achievement Unlocked {id}/Result: {result}"));
    }

    /// <summary>What must hold besides the occasion on which the game asks to unlock it.</summary>
    protected virtual bool UnlockCustomRequirementCheck() => true;

    protected override void Check(AssetCheck check)
    {
        check.That(Id.Length > 0, "An achievement needs an id");
        check.That(
            AchievementDataCustomDescription is not null || !(EnableCustomName || EnableCustomDescription || EnableCustomSaveKey),
            "Without a custom description nothing can be custom"
        );
        check.That(AchievementsList.Instance.All.Count(listed => listed == this) == 1, "An achievement stands in exactly one list");
        check.HasText(NameKey, nameof(Id));
        if (AchievementDataCustomDescription is not BossesAchievementDataCustomDescription)
            check.HasText(DescriptionKey, nameof(Id));
    }

    private string GetSentence()
    {
        if (EnableCustomDescription)
            return EnableAchievementVariableAmount
                ? AchievementDataCustomDescription!.GetDescription(DescriptionKey, AchievementVariableAmount)
                : AchievementDataCustomDescription!.GetDescription(DescriptionKey);
        var text = Texts.GetLocalizedString(DescriptionKey);
        return EnableSecondAchievementVariableAmount ? SmartText.Format(text, AchievementVariableAmount, AchievementSecondVariableAmount)
            : EnableAchievementVariableAmount ? SmartText.Format(text, AchievementVariableAmount)
            : text;
    }
}
