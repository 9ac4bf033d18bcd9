namespace Ondrel;

/// <summary>What a mod can give a character to start with. The names are part of the save's keys.</summary>
public enum ModSetKind
{
    Virtues,
    StarterDice,
    Blessings,
    Sentinels,
}

/// <summary>
/// What the player has chosen for a character's next run, and beside each choice the copy that the run at hand is played
/// with. These keys begin with the <see cref="Character.CharacterName"/>.
/// </summary>
public sealed partial class SaveSystem
{
    private const string ChosenModifiersKey = "ModifiersRunCustomizationString",
        RunModifiersKey = "ModifiersRunCustomizationBattleString",
        ChosenVirtuesKey = "VirtuesRunCustomizationString",
        RunVirtuesKey = "VirtuesRunCustomizationBattleString";

    public void SaveModifiersRunCustomization(List<string> value, string characterName) =>
        SaveKey(characterName + ChosenModifiersKey, value, saveAndStoreCache: true);

    public List<string> LoadModifiersRunCustomization(string characterName) => LoadKey<List<string>>(characterName + ChosenModifiersKey);

    public bool HasModifiersRunCustomizationSaveKey(string characterName) => HasKey<List<string>>(characterName + ChosenModifiersKey);

    public void DeleteModifiersRunCustomizationSaveKey(string characterName) => DeleteKey(characterName + ChosenModifiersKey);

    public void SaveModifiersRunCustomizationBattle(List<string> value, string characterName) =>
        SaveKey(characterName + RunModifiersKey, value, saveAndStoreCache: true);

    public List<string> LoadModifiersRunCustomizationBattle(string characterName) => LoadKey<List<string>>(characterName + RunModifiersKey);

    public bool HasModifiersRunCustomizationBattleSaveKey(string characterName) => HasKey<List<string>>(characterName + RunModifiersKey);

    public void DeleteModifiersRunCustomizationBattleSaveKey(string characterName) => DeleteKey(characterName + RunModifiersKey);

    public void SaveVirtuesRunCustomization(RuneSaves value, string characterName) =>
        SaveKey(characterName + ChosenVirtuesKey, value, saveAndStoreCache: true);

    public RuneSaves LoadVirtuesRunCustomization(string characterName) => LoadKey<RuneSaves>(characterName + ChosenVirtuesKey);

    public bool HasVirtuesRunCustomizationSaveKey(string characterName) => HasKey<RuneSaves>(characterName + ChosenVirtuesKey);

    public void DeleteVirtuesRunCustomizationSaveKey(string characterName) => DeleteKey(characterName + ChosenVirtuesKey);

    public void SaveVirtuesRunCustomizationBattle(RuneSaves value, string characterName) =>
        SaveKey(characterName + RunVirtuesKey, value, saveAndStoreCache: true);

    public RuneSaves LoadVirtuesRunCustomizationBattle(string characterName) => LoadKey<RuneSaves>(characterName + RunVirtuesKey);

    public bool HasVirtuesRunCustomizationBattleSaveKey(string characterName) => HasKey<RuneSaves>(characterName + RunVirtuesKey);

    public void DeleteVirtuesRunCustomizationBattleSaveKey(string characterName) => DeleteKey(characterName + RunVirtuesKey);

    public ModSetKey ModSetSelection(ModSetKind kind, string characterName) => new(this, $"{characterName}Mod{kind}SetSelectionString");

    public ModSetKey ModSetBattle(ModSetKind kind, string characterName) => new(this, $"{characterName}Mod{kind}SetBattleString");

    /// <summary>The modifiers that are chosen for the character become those of the new run.</summary>
    public void ResetRunModifiers()
    {
        var names = LoadChosenModifiers();
        ActivateRunModifiers(names);
        SaveModifiersRunCustomizationBattle(names, Player.CurrentCharacter.CharacterName);
    }

    /// <summary>Those with which a new run of the current character would begin.</summary>
    public IEnumerable<RunModifier> FindChosenModifiers() => FindRunModifiers(LoadChosenModifiers());

    public void LoadRunModifiers() =>
        ActivateRunModifiers(LoadKey<List<string>>(Player.CurrentCharacter.CharacterName + RunModifiersKey, []));

    private List<string> LoadChosenModifiers() => LoadKey<List<string>>(Player.CurrentCharacter.CharacterName + ChosenModifiersKey, []);

    private static void ActivateRunModifiers(List<string> names)
    {
        var active = RunModifiersHandler.Instance.ActiveRunModifiers;
        active.Clear();
        active.AddRange(FindRunModifiers(names));
    }

    /// <summary>Modifiers that no longer exist are left out.</summary>
    private static IEnumerable<RunModifier> FindRunModifiers(List<string> names) =>
        names.Select(RunModifiersHandler.Instance.GetRunModifier).OfType<RunModifier>();

    /// <summary>The place of one choice of a mod's set in the save.</summary>
    public readonly struct ModSetKey(SaveSystem saves, string key)
    {
        public bool Exists => saves.HasKey(key);

        public ModSetSave? Load() => saves.LoadKey<ModSetSave?>(key, null);

        public void Save(ModSetSave set) => saves.SaveKey(key, set, saveAndStoreCache: true);

        public void Delete() => saves.DeleteKey(key);
    }
}
