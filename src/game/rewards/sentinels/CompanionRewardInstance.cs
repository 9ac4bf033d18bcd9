namespace Ondrel;

/// <summary>The card of a sentinel, wherever one is shown. Its window holds the sentinel or its die, at any of the five levels.</summary>
public sealed partial class CompanionRewardInstance : DicePreview
{
    public const int MinLevel = 0,
        MaxLevel = CompanionData.MaxLevel;

    private CompendiumItemState compendiumItemState;

    /// <summary>None until the card is first filled.</summary>
    public RuntimeCompanion? RuntimeCompanion { get; private set; }

    /// <summary>The level that the player has paged to.</summary>
    public int CurrentLevel { get; private set; }

    /// <summary>None once the sentinel is bought, and where it could only be raised and is at the top.</summary>
    public int? OfferedLevel { get; private set; }

    public bool IsSoldOut => OfferedLevel is null;

    /// <summary>The sentinel as the player would get it.</summary>
    public string OfferName => $"{Companion.CompanionData.GetLocalizedCompanionName()}\n{Texts.Format("LevelGauge", OfferedLevel! + 1)}";

    /// <summary>Else the window holds the die.</summary>
    public bool ShowingCompanion { get; set; } = true;

    /// <summary>Only on a card that lies in a shop.</summary>
    public ShopItemInstance? ShopItemInstance { get; set; }

    /// <summary>Only where that shop sells an upgrade.</summary>
    public SentinelUpgradeShopItemInstance? SentinelUpgradeShopItemInstance => ShopItemInstance as SentinelUpgradeShopItemInstance;

    public SentinelShopPanel? SentinelShopPanel { get; set; }

    /// <summary>The shade lies on a level that the card doesn't offer.</summary>
    public bool IsShaded => NoCurrentLevelShadow.IsSwitchedOn;

    private static CompanionChannels Channels => CompanionChannels.Current;

    private RuntimeCompanion Companion => RuntimeCompanion!;

    private bool IsUnknown => Compendium && Companion.CompanionData.CompendiumItemState == CompendiumItemState.Undiscovered;

    private string TierLine =>
        SmartText.PlainFormat(
            Texts.GetLocalizedString("DiceTypeCharacterOwnerFormatt"),
            Texts.GetLocalizedString("Sentinel"),
            GetOwnerName(Companion.CompanionData.Character, keepsSecrets: IsUnknown)
        );

    /// <summary>The same sentinel, where it stands beside the player.</summary>
    private CompanionInitializer SentinelInScene => CurrentCompanions.Instance.GetActiveCompanion(Companion).Sentinel;

    /// <param name="companionUpgraded">The card shows the same sentinel as before, and keeps its texts and its view.</param>
    public void InitializeCompanionReward(
        RuntimeCompanion runtimeCompanion,
        int? offeredLevel,
        bool companionUpgraded = false,
        CompendiumItemState compendiumItemState = CompendiumItemState.Discovered
    )
    {
        this.compendiumItemState = compendiumItemState;
        RuntimeCompanion = runtimeCompanion;
        if (offeredLevel is not { } level)
        {
            Withdraw();
            return;
        }
        OfferedLevel = level;
        CurrentLevel = level;
        NoCurrentLevelShadow.SetActive(false);
        ToggleSceneObjectToHideWhenBought(value: true);
        ToggleArrows(value: true);
        FadeArrows();
        CompanionInitializer.Object.SetActive(true);
        CompanionInitializer.InitializeCompanionEntirely(AtCurrentLevel(withAddedEffects: !Compendium));
        CompanionInitializer.Object.SetActive(!Compendium || compendiumItemState == CompendiumItemState.Discovered);
        if (!companionUpgraded && !Compendium)
            ShowingCompanion = true;
        ShowLevel();
        if (!companionUpgraded)
            FinishSetup();
    }

    /// <summary>From now on the card offers nothing.</summary>
    public void Withdraw()
    {
        OfferedLevel = null;
        ToggleArrows(value: false);
        ToggleSceneObjectToHideWhenBought(value: false);
    }

    public void NextLevelPreview() => PageTo(CurrentLevel + 1);

    public void PreviousLevelPreview() => PageTo(CurrentLevel - 1);

    /// <summary>Whoever takes the card sees what they get.</summary>
    public void ShowOfferedLevel()
    {
        if (IsShaded && OfferedLevel is { } level)
            PageTo(level);
    }

    public void FadeArrowJoystickGlyphs(bool value)
    {
        LeftArrow.FadeGlyph(value);
        RightArrow.FadeGlyph(value);
    }

    /// <summary>From now on the card shows what the button says. It is told also while its screen is closed.</summary>
    public void Follow(SwitchBetweenDiceCompanionButton button) =>
        button.OnSwitchBetweenDiceCompanionButtonPressed.Add(() =>
        {
            if (ShowingCompanion != button.ShowingCompanion)
                OnSwitchBetweenDiceCompanion();
        });

    public void ToggleDiceAndCompanion(bool showsDie, CompendiumItemState state = CompendiumItemState.Discovered)
    {
        if (IsSoldOut)
            return;
        ShowingCompanion = !showsDie;
        ShowView(state);
    }

    public void OnSwitchBetweenDiceCompanion() => ToggleDiceAndCompanion(showsDie: ShowingCompanion, compendiumItemState);

    /// <summary>Its page has come back.</summary>
    public void ShowAgain() => ToggleDiceAndCompanion(showsDie: !ShowingCompanion, compendiumItemState);

    public void ToggleDiceSceneObjects(bool value) => dieView.SetActive(value);

    public void ToggleCompanionSceneObjects(bool value) => companionView.SetActive(value);

    /// <summary>The die in the window is the one whose faces lie on the card.</summary>
    public void Spawn3DDice(CompendiumItemState state)
    {
        if (!IsSoldOut)
            Spawn3DDice(shownDie, state);
    }

    public void ToggleSceneObjectToHideWhenBought(bool value) => SentinelUpgradeShopItemInstance?.ToggleSceneObjectToHideWhenBought(value);

    public void CompanionRewardChosen()
    {
        Channels.OnRuntimeCompanionRewardChosen.Raise(Companion);
        StoreDice3DSpawned();
    }

    /// <param name="afterCompanionBoughtAction">Runs only once the sentinel is sure of a place: the player may still back out.</param>
    public void CompanionBought(Action afterCompanionBoughtAction)
    {
        SentinelShopPanel!.NewCompanionBought(() =>
        {
            Withdraw();
            afterCompanionBoughtAction();
        });
        Channels.OnCompanionBought.Raise(Companion);
        Channels.OnHideSentinelShopPanel.Raise();
    }

    public void UpgradeCompanion()
    {
        Channels.OnHideSentinelShopPanel.Raise();
        SentinelInScene.UpgradeCompanion(Channels.OnShowShopPanel.Raise);
        InitializeCompanionReward(Companion, Companion.NextLevel, companionUpgraded: true);
        SentinelUpgradeShopItemInstance!.CompanionUpgradedUpdateValue();
        (ShowingCompanion ? dieView : companionView).SetActive(false);
    }

    public void MaxUpgradeCompanion() => SentinelInScene.MaxUpgradeCompanion();

    private RuntimeCompanion AtCurrentLevel(bool withAddedEffects) =>
        new(
            Companion.CompanionData,
            CurrentLevel,
            Companion.GetStartingEffects(CurrentLevel),
            withAddedEffects ? Companion.StartingEffectsAdded : []
        );

    private void PageTo(int level)
    {
        if (level is < MinLevel or > MaxLevel)
            return;
        CurrentLevel = level;
        Debug.Log($"SETTING CURRENT LEVEL: {level}");
        FadeArrows();
        NoCurrentLevelShadow.SetActive(!Compendium && level != OfferedLevel);
        var preview = AtCurrentLevel(withAddedEffects: Compendium || level >= Companion.CompanionLevel);
        CompanionInitializer.InitializeCompanionNoSpriteControl(preview);
        ShowLevel();
    }

    private void ShowLevel()
    {
        shownDie = Companion.CompanionData.GetCompanionLevels()[CurrentLevel].CompanionDice;
        shownDie.ResetActionValueModifiers();
        SpawnDiceInstances2DPreviews(shownDie, compendiumItemState);
        window.Sprite = WindowOf(Companion.CompanionData.CompanionTier);
        TierText.Text =
            !IsShaded ? TierLine
            : CurrentLevel == Companion.CompanionLevel ? Texts.GetLocalizedString("SentinelLevelNow")
            : Texts.GetLocalizedString("SentinelLevelPreview");
        ShopItemInstance?.TogglePrice(!IsShaded);
        stars.Show(CurrentLevel, Compendium ? CurrentLevel : Companion.CompanionLevel);
        ShowWear();
        ShowView(compendiumItemState);
    }

    /// <summary>During a battle, an own sentinel can take no more on its card than where it stands.</summary>
    private void ShowWear()
    {
        if (CurrentLevel != Companion.CompanionLevel)
            return;
        var own = CompanionPanel.InstanceOrNull?.FindCompanions().Find(unit => unit.Sentinel.RuntimeCompanion == Companion);
        if (own?.Sentinel.CompanionCorruptionStats is { } stats)
            CompanionInitializer.CompanionCorruptionStats.CompanionCorruptionGauge.UpdateMaxCorruption(
                stats.CurrentCorruption,
                (int)stats.MaxCorruption
            );
    }

    private void ShowView(CompendiumItemState state)
    {
        ToggleDiceSceneObjects(!ShowingCompanion);
        ToggleCompanionSceneObjects(ShowingCompanion);
        if (ShowingCompanion)
            StoreDice3DSpawned();
        else
            Spawn3DDice(state);
    }

    private void FadeArrows()
    {
        LeftArrow.Fade(isUsable: CurrentLevel > MinLevel);
        RightArrow.Fade(isUsable: CurrentLevel < MaxLevel);
    }

    private void ToggleArrows(bool value)
    {
        LeftArrow.Object.SetActive(value);
        RightArrow.Object.SetActive(value);
    }

    private void FinishSetup()
    {
        var data = Companion.CompanionData;
        NameText.Text = IsUnknown ? Texts.GetLocalizedQuestionMarkSixTimes() : NameOf(data);
        DescriptionText.Text = IsUnknown ? Texts.GetLocalizedQuestionMarkSixTimes() : DescriptionOf(data);
        if (IsUnknown)
            ToggleArrows(value: false);
    }

    private static string NameOf(CompanionData data) =>
        data.GetLocalizedCompanionName() + (data.IsCustom ? Texts.GetLocalizedString("Space") + Texts.GetLocalizedString("Custom") : "");

    private static string DescriptionOf(CompanionData data) =>
        data.IsNewModdedCompanion() ? data.CompanionDescriptionModded : Texts.GetLocalizedString(data.CompanionDescription);
}
