namespace Ondrel;

/// <summary>A playable character, or the neutral one that owns what every character can get.</summary>
[Kind("characters")]
public sealed class Character : DataAsset
{
    /// <summary>The asset name of the neutral character.</summary>
    public const string Any = "Any";

    /// <summary>Marks the neutral character: nobody plays it, and whatever speaks of all characters skips it.</summary>
    public bool CharacterEnum { get; init; }

    /// <summary>What saves know the character by, and the stem of its text keys.</summary>
    public string CharacterName { get; init; } = null!;

    [TextKey]
    public string CharacterRaceName { get; init; } = "";

    [TextKey]
    public string CharacterPlanetName { get; init; } = "";

    /// <summary>How many hearts a run begins with.</summary>
    [Range(1)]
    public int StartingHearts { get; init; } = 3;

    /// <summary>How hard the character is to learn, in stars.</summary>
    [Range(1, 5)]
    public int Complexity { get; init; } = 1;

    /// <summary>How many dice are drawn each turn.</summary>
    [Range(1, 8)]
    public int DefaultDrawDiceAmount { get; init; } = 5;

    [Range(0, 2)]
    public int StartingCompanionsAmount { get; init; }

    /// <summary>What the character carries from the first moment of every battle.</summary>
    public IReadOnlyList<StartingEffect> StartingEffects { get; init; } = [];

    /// <summary>Put on the player at the start of a battle.</summary>
    public Template? StartingTemplate { get; init; }

    public UnitDetailJoystickInput? UnitDetailJoystickInput { get; init; }

    public AnimationData? AnimationData { get; init; }

    public UnitsMiscData? UnitsMiscData { get; init; }

    /// <summary>The dice bag shows the <see cref="ZizadudavSprite"/>.</summary>
    public bool EnableSprite { get; init; }

    public Sprite? ClanIconSprite { get; init; }

    public Sprite? ClanIconOndrelHeartReachedSprite { get; init; }

    public Sprite? ClanIconOndrelHeartReachedGlowSprite { get; init; }

    public Sprite? ClanIconOndrelDefeatedSprite { get; init; }

    public Sprite? ClanIconOndrelDefeatedGlowSprite { get; init; }

    public Vector2 ClanIconGlowSpritePosition { get; init; }

    public Vector2 ClanIconGlowSpritePositionCharSelectScreen { get; init; }

    public float ClanIconGlowSpriteSize { get; init; } = 106;

    public Sprite? AvatarSprite { get; init; }

    /// <summary>The same face, painted for the dial at the end of a run.</summary>
    public Sprite? LargeAvatarSprite { get; init; }

    /// <summary>The relic in which the character carries the dice.</summary>
    public Sprite? ZizadudavSprite { get; init; }

    public Vector3 ZizadudavSpritePositionAdjustment { get; init; }

    public Sprite? PlanetSprite { get; init; }

    public float PlanetSpriteRotation { get; init; }

    public Sprite? PlanetMistSprite { get; init; }

    public Vector2 PlanetMistSpritePositionAdjustment { get; init; }

    /// <summary>In place of the shadow that all planets share.</summary>
    public Sprite? PlanetShadow { get; init; }

    public Vector2 PlanetShadowSpritePositionAdjustment { get; init; }

    public float PlanetShadowSpriteRotation { get; init; }

    public bool EnablePlanetAurora { get; init; }

    /// <summary>Where the tip of speech bubbles stands in a battle, if not in the usual place.</summary>
    public Vector3? DialogueBoxPositionAdjustment { get; init; }

    /// <summary>The same in a cutscene.</summary>
    public Vector3? DialogueBoxPositionAdjustmentTransform { get; init; }

    public Vector2 SkeletonPositionOffset { get; init; }

    public Vector3 SkeletonFinalScale { get; init; } = new(.7f);

    /// <summary>Shown beside the figure where characters are chosen.</summary>
    public Template? CharSelectionZizadudavTemplate { get; init; }

    public CharacterSFXData? CharacterSFXData { get; init; }

    public CharacterDice CharacterDice { get; init; } = new();

    public CharacterOmens CharacterOmens { get; init; } = new();

    public CharacterCompanions CharacterCompanions { get; init; } = new();

    public CharacterRunes CharacterRunes { get; init; } = new();

    public CharacterProgression CharacterProgression { get; init; } = new();

    public CharacterAchievement CharacterAchievement { get; init; } = new();

    public string LocalizedCharacterName => GetLocalizedString(CharacterName + "_N");

    /// <summary>Duzuv is not even named until the player has unlocked that character.</summary>
    public bool IsSecret => CharacterName == "Duzuv" && !CharacterProgression.CharacterUnlocked;

    /// <summary>How the compendium calls the owner of a thing.</summary>
    public string CompendiumName =>
        CharacterEnum ? LocalizationManager.Instance.GetLocalizedString("Neutral")
        : IsSecret ? LocalizationManager.Instance.GetLocalizedQuestionMarkSixTimes()
        : LocalizedCharacterName;

    public string LocalizedTitle => GetLocalizedString(CharacterName + "Title");

    public string LocalizedProfession => GetLocalizedString(CharacterName + "Profession");

    public string LocalizedZizadudav => GetLocalizedString(CharacterName + "Zizadudav");

    /// <summary>What is peculiar to playing the character.</summary>
    public string LocalizedPlayStyle => GetLocalizedString(CharacterName + "PlayStyle");

    public string LocalizedLore => GetLocalizedString(CharacterName + "Lore");

    public string LocalizedCharacterRaceName => GetLocalizedString(CharacterRaceName);

    public string LocalizedCharacterPlanetName => GetLocalizedString(CharacterPlanetName);

    /// <summary>The hearts at the start of a run with these modifiers, and the most that there can be. The character's own blessing has a say in both.</summary>
    public (int Hearts, int Most) CountStartingHearts(IEnumerable<RunModifier> modifiers)
    {
        var modifier = modifiers.OfType<HeartModificationRunModifier>().FirstOrDefault();
        var hearts = modifier?.RunModifierVariableAmount ?? StartingHearts;
        var most = CharacterOmens.DefaultOmens.Min(blessing => blessing.GetMostHearts(modifier)) ?? hearts;
        return (Math.Min(hearts, most), most);
    }

    public int GetCharacterLevel() => CharacterProgression.GetCharacterLevel();

    /// <summary>A daily run begins alike for everybody.</summary>
    public bool IsStartingStarBlessingAndDiceUnlocked() => GetCharacterLevel() > 0 || GameController.Instance.IsDailyRun;

    public int GetCharacterCurrentLevelXP(int level) => CharacterProgression.GetCharacterCurrentLevelXP(level);

    /// <summary>The button with which the player chooses the character.</summary>
    public string SlotButton => Name + "Slot";

    public int GetCharacterNextLevelXP(int level) => CharacterProgression.GetCharacterNextLevelXP(level);

    public List<DiceFace> GetLockedDiceFaces() => CharacterProgression.GetLockedDiceFaces();

    public List<string> GetLockedDiceNames() => CharacterProgression.GetLockedDiceNames();

    public List<OmenData> GetLockedOmenDatas() => CharacterProgression.GetLockedOmenDatas();

    protected override void Check(AssetCheck check)
    {
        if (CharacterEnum)
            return;
        foreach (var ending in (ReadOnlySpan<string>)["_N", "Title", "Profession", "Zizadudav", "PlayStyle", "Lore"])
            check.HasText(CharacterName + ending, nameof(CharacterName));
        check.That(
            AnimationData is not null && ClanIconSprite is not null && PlanetSprite is not null && PlanetMistSprite is not null,
            "Whoever can be chosen has a figure, a clan icon, a planet and its mist"
        );
        check.That(
            World.Current.Assets.Find<ButtonDescriptionData>(SlotButton) is not null,
            $"The choice of characters needs the button {SlotButton}"
        );
        var slots = CharacterRunes.DefaultRunes.Select(static rune => rune.Index);
        check.That(
            slots.SequenceEqual(Enumerable.Range(0, Rune.SlotCount)),
            "Virtues fill the slots 0 to 6 in order",
            nameof(CharacterRunes)
        );
    }

    private static string GetLocalizedString(string id) => LocalizationManager.Instance.GetLocalizedString(id);
}
