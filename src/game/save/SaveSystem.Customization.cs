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
    public SavedValue<List<string>> ChosenModifiers(string characterName) =>
        InGame<List<string>>(characterName + "ModifiersRunCustomizationString", []);

    public SavedValue<List<string>> ModifiersOfRun(string characterName) =>
        InGame<List<string>>(characterName + "ModifiersRunCustomizationBattleString", []);

    public SavedValue<RuneSaves?> ChosenVirtues(string characterName) =>
        InGame<RuneSaves?>(characterName + "VirtuesRunCustomizationString", null);

    public SavedValue<RuneSaves?> VirtuesOfRun(string characterName) =>
        InGame<RuneSaves?>(characterName + "VirtuesRunCustomizationBattleString", null);

    public SavedValue<ModSetSave?> ModSetSelection(ModSetKind kind, string characterName) =>
        InGame<ModSetSave?>($"{characterName}Mod{kind}SetSelectionString", null);

    public SavedValue<ModSetSave?> ModSetBattle(ModSetKind kind, string characterName) =>
        InGame<ModSetSave?>($"{characterName}Mod{kind}SetBattleString", null);

    /// <summary>The modifiers that are chosen for the character become those of the new run.</summary>
    public void ResetRunModifiers()
    {
        var character = Player.CurrentCharacter.CharacterName;
        var names = ChosenModifiers(character).Load();
        ActivateRunModifiers(names);
        ModifiersOfRun(character).Save(names);
    }

    /// <summary>Those with which a new run of the current character would begin.</summary>
    public IEnumerable<RunModifier> FindChosenModifiers() =>
        FindRunModifiers(ChosenModifiers(Player.CurrentCharacter.CharacterName).Load());

    public void LoadRunModifiers() => ActivateRunModifiers(ModifiersOfRun(Player.CurrentCharacter.CharacterName).Load());

    private static void ActivateRunModifiers(List<string> names)
    {
        var active = RunModifiersHandler.Instance.ActiveRunModifiers;
        active.Clear();
        active.AddRange(FindRunModifiers(names));
    }

    /// <summary>Modifiers that no longer exist are left out.</summary>
    private static IEnumerable<RunModifier> FindRunModifiers(List<string> names) =>
        names.Select(RunModifiersHandler.Instance.GetRunModifier).OfType<RunModifier>();
}
